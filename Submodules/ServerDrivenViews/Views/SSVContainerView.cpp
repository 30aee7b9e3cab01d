/*
 * Loads a component's view tree on first access, makes it fill the container and binds it to a
 * dictionary of objects. Each rebind, whether started by the component, a notification or an
 * enclosing component, ends in rebindSubviews(). That passes the dictionary down to the subviews
 * and asks for a constraint update, in which updateConstraints() collapses or restores the views
 * that the bindings have changed.
 */
#include "ServerDrivenViews/Views/SSVContainerView.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "ServerDrivenViews/Layouts/SSVLocalization.h"
#include "ServerDrivenViews/Layouts/SSVNibLoader.h"
#include "ServerDrivenViews/SSVHost.h"
#include "ServerDrivenViews/Views/SSVCollapse.h"

SSVContainerView::SSVContainerView(QString componentName, QString localSSVNibName)
    : componentName_(std::move(componentName)), localSSVNibName_(std::move(localSSVNibName))
{
    // Observed before a subclass observes them, which may replace the texts of the layout.
    const auto observe = [this](const QStringList &names, void (SSVContainerView::*update)()) {
        for (const QString &name : names)
            notifications_.on(name, [this, update] {
                // A notification must not cause the first load, which rebindProperties() would
                // otherwise do for a component nobody has shown yet.
                if (hasServerSideView())
                    (this->*update)();
            });
    };
    observe(SSVHost::shared().rebindNotifications, &SSVContainerView::rebindProperties);
    observe(SSVHost::shared().relocalizeNotifications, &SSVContainerView::relocalizeAndRebindProperties);
}

const std::shared_ptr<UIView> &SSVContainerView::serverSideView()
{
    // The flag is set before load() runs, so that didLoadServerSideView() may call
    // rebindProperties() without loading a second time.
    if (!std::exchange(hasAttempedToLoadNib_, true))
        load();
    return serverSideView_;
}

void SSVContainerView::load()
{
    const SSVOwner owner{filesOwner_ ? *filesOwner_.get() : *this, std::move(actions_)};
    const SSVLayout::Views views = SSVNibLoader::shared().loadViews(componentName_, localSSVNibName_, owner);
    if (views.empty())
        return;
    serverSideView_ = views.front();
    serverSideView_->setFrame(bounds());
    setTranslatesAutoresizingMaskIntoConstraints(false);
    addFillingSubview(*this, serverSideView_);
    // The view is already stored and added here, so a subclass can reach it and rebind from this
    // hook.
    didLoadServerSideView();
    localizeSubviews();
}

const std::shared_ptr<SSVBindingsDictionary> &SSVContainerView::boundObjects()
{
    if (!boundObjects_) {
        boundObjects_ = std::make_shared<SSVBindingsDictionary>();
        boundObjects_->set("UIFont", SSVHost::shared().fonts);
        boundObjects_->set("UIColor", SSVHost::shared().colors);
    }
    return boundObjects_;
}

void SSVContainerView::rebindProperties()
{
    if (loadServerSideView())
        rebindSubviews();
}

void SSVContainerView::relocalizeAndRebindProperties()
{
    localizeSubviews();
    // Rebinding comes second, so a property that is both localized and bound ends with its bound
    // value.
    rebindProperties();
}

void SSVContainerView::rebindSubviewPropertiesTo(const std::shared_ptr<SSVBindingsDictionary> &objects)
{
    boundObjects()->setParent(objects.get());
    rebindSubviews();
}

void SSVContainerView::localizeSubviews()
{
    for (const auto &subview : subviews())
        localizeText(*subview, componentName_);
}

void SSVContainerView::rebindSubviews()
{
    // Loops over a copy, because binding a subview may add or remove subviews and so invalidate
    // the iterators.
    for (const auto &subview : std::vector(subviews()))
        rebindPropertiesTo(*subview, boundObjects());
    setNeedsUpdateConstraints();
}

void SSVContainerView::updateConstraints()
{
    if (serverSideView_)
        updateConstraintsOfCollapsedViews(*serverSideView_);
    UIView::updateConstraints();
}
