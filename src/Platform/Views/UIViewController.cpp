#include "Platform/Views/UIViewController.h"

#include "Platform/Foundation/Fields.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"

UIViewController::~UIViewController()
{
    if (view_)
        view_->viewController_ = nullptr;
    for (const auto &child : children_)
        child->parent_ = nullptr;
}

const Fields &UIViewController::fields() const
{
    static const Fields table(UIResponder::fields(), {
        property("title", &UIViewController::title, &UIViewController::setTitle),
        property("preferredContentSize", &UIViewController::preferredContentSize, &UIViewController::setPreferredContentSize),
    });
    return table;
}

const std::shared_ptr<UIView> &UIViewController::view()
{
    if (!view_) {
        loadView();
        viewDidLoad();
    }
    return view_;
}

void UIViewController::setView(std::shared_ptr<UIView> view)
{
    if (view_)
        view_->viewController_ = nullptr;
    view_ = std::move(view);
    topGuide_ = bottomGuide_ = nullptr;
    if (view_)
        view_->viewController_ = this;
}

const std::shared_ptr<UILayoutSupport> &UIViewController::topLayoutGuide()
{
    if (!topGuide_)
        topGuide_ = UILayoutSupport::along(*view(), NSLayoutAttribute::Top);
    return topGuide_;
}

const std::shared_ptr<UILayoutSupport> &UIViewController::bottomLayoutGuide()
{
    if (!bottomGuide_)
        bottomGuide_ = UILayoutSupport::along(*view(), NSLayoutAttribute::Bottom);
    return bottomGuide_;
}

void UIViewController::loadView()
{
    auto view = std::make_shared<UIView>(UIScreen::main().bounds());
    view->setAutoresizingMask(FlexibleSize);
    setView(std::move(view));
}

void UIViewController::setPreferredContentSize(const QSizeF &size)
{
    if (change("preferredContentSize", preferredContentSize_, size) && parent_)
        parent_->preferredContentSizeDidChangeForChild(*this);
}

void UIViewController::viewWillAppear(bool) {}
void UIViewController::viewDidAppear(bool) {}
void UIViewController::viewWillDisappear(bool) {}
void UIViewController::viewDidDisappear(bool) {}

void UIViewController::viewWillTransitionToSize(const QSizeF &size)
{
    for (const auto &child : children_)
        child->viewWillTransitionToSize(size);
}

void UIViewController::beginAppearanceTransition(bool isAppearing, bool animated)
{
    const bool isOrBecomesSeen = appearance_ == Appearance::Seen || appearance_ == Appearance::Appearing;
    if (isAppearing == isOrBecomesSeen)
        return;
    appearance_ = isAppearing ? Appearance::Appearing : Appearance::Disappearing;
    isAnimated_ = animated;
    view(); // loaded before it is said to appear
    isAppearing ? viewWillAppear(animated) : viewWillDisappear(animated);
    if (shouldAutomaticallyForwardAppearanceMethods()) {
        const auto children = children_;
        for (const auto &child : children) {
            if (child->isViewLoaded() && child->view()->isDescendantOf(view_.get()))
                child->beginAppearanceTransition(isAppearing, animated);
        }
    }
}

void UIViewController::endAppearanceTransition()
{
    if (appearance_ != Appearance::Appearing && appearance_ != Appearance::Disappearing)
        return;
    const bool isSeen = appearance_ == Appearance::Appearing;
    appearance_ = isSeen ? Appearance::Seen : Appearance::Unseen;
    if (shouldAutomaticallyForwardAppearanceMethods()) {
        const auto children = children_;
        for (const auto &child : children)
            child->endAppearanceTransition();
    }
    isSeen ? viewDidAppear(isAnimated_) : viewDidDisappear(isAnimated_);
}

void UIViewController::setAppearance(bool isSeen, bool animated)
{
    beginAppearanceTransition(isSeen, animated);
    endAppearanceTransition();
}

void UIViewController::addChildViewController(const std::shared_ptr<UIViewController> &child)
{
    if (child->parent_ == this)
        return;
    const auto keptAlive = child;
    child->removeFromParentViewController();
    child->willMoveToParentViewController(this);
    child->parent_ = this;
    children_.push_back(child);
}

void UIViewController::removeFromParentViewController()
{
    if (!parent_)
        return;
    auto &siblings = parent_->children_;
    const auto self = std::ranges::find(siblings, this, &std::shared_ptr<UIViewController>::get);
    const auto keptAlive = *self;
    siblings.erase(self);
    parent_ = nullptr;
    didMoveToParentViewController(nullptr);
}

UIResponder *UIViewController::nextResponder() const
{
    return view_ ? view_->superview() : nullptr;
}

UIWindow *UIViewController::responderWindow() const
{
    return view_ ? view_->window() : nullptr;
}
