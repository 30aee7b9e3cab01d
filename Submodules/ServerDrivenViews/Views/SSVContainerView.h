#pragma once

#include "Platform/Foundation/Subscriptions.h"
#include "ServerDrivenViews/Bindings/SSVBindings.h"
#include "ServerDrivenViews/Layouts/SSVLayout.h"

// Shows one component: the layout that the server has put in force under its name, or else the shipped one.
//
// A subclass passes its name, calls loadServerSideView() at the end of its constructor, puts its models into
// boundObjects() and calls rebindProperties() whenever they change. Loading turns off the autoresizing mask.
class SSVContainerView : public UIView, public SSVBindingScope
{
public:
    // `localSSVNibName` names the shipped layout if that differs from the component's name.
    explicit SSVContainerView(QString componentName, QString localSSVNibName = {});

    // The owner of the layout's outlets and actions, if it isn't the container.
    void setFilesOwner(Weak<Object> owner) { filesOwner_ = std::move(owner); }
    // Offers an action to downloaded layouts. Call it before loading. It never runs after the owner is destroyed.
    void addAction(const QString &name, std::function<void()> action) { actions_.insert(name, std::move(action)); }

    // The component's root view. The first access loads it, and a failed load isn't repeated.
    const std::shared_ptr<UIView> &serverSideView();
    bool loadServerSideView() { return serverSideView() != nullptr; }
    bool hasServerSideView() const { return serverSideView_ != nullptr; }

    // Starts with "UIFont" and "UIColor". Inside another component, it falls back to that one's objects.
    const std::shared_ptr<SSVBindingsDictionary> &boundObjects();
    void rebindProperties();
    void relocalizeAndRebindProperties();

    void rebindSubviewPropertiesTo(const std::shared_ptr<SSVBindingsDictionary> &objects) override;
    void updateConstraints() override;

protected:
    virtual void didLoadServerSideView() {}

private:
    void load();
    void localizeSubviews();
    void rebindSubviews();

    const QString componentName_, localSSVNibName_;
    Weak<Object> filesOwner_;
    SSVActions actions_;
    std::shared_ptr<UIView> serverSideView_;
    std::shared_ptr<SSVBindingsDictionary> boundObjects_;
    Subscriptions notifications_;
    bool hasAttempedToLoadNib_ = false;
};
