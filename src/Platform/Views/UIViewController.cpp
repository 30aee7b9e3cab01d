#include "Platform/Views/UIViewController.h"

#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Views/Presentation/SheetPresentationController.h"
#include "Platform/Views/Presentation/UIPopoverPresentationController.h"
#include "Platform/Views/Presentation/UIViewControllerTransitioningDelegate.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"

UIViewController::UIViewController() = default;

UIViewController::~UIViewController()
{
    if (presented_ && presented_->presentation_)
        presented_->presentation_->leave();
    if (view_)
        view_->viewController_ = nullptr;
    for (const auto &child : children_)
        child->parent_ = nullptr;
}

const Fields &UIViewController::fields() const
{
    static const Fields table = UIResponder::fields().with({
        property("title", &UIViewController::title, &UIViewController::setTitle),
        property("preferredContentSize", &UIViewController::preferredContentSize,
                 &UIViewController::setPreferredContentSize),
        derived("visible", &UIViewController::isVisible),
        derived("editing", &UIViewController::isEditing),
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
    if (!change("preferredContentSize", preferredContentSize_, size))
        return;
    if (parent_)
        parent_->preferredContentSizeDidChangeForChild(*this);
    if (presentation_)
        presentation_->preferredContentSizeDidChangeForChildContentContainer(*this);
}

void UIViewController::viewWillAppear(bool) {}
void UIViewController::viewDidAppear(bool) {}
void UIViewController::viewWillDisappear(bool) {}
void UIViewController::viewDidDisappear(bool) {}

void UIViewController::beginAppearanceTransition(bool isAppearing, bool animated)
{
    if (isAppearing == isVisibleOrAppearing())
        return;
    appearance_ = isAppearing ? Appearance::Appearing : Appearance::Disappearing;
    isAnimated_ = animated;
    view(); // load the view before viewWillAppear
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
    hasAppearedInParent_ |= isSeen;
    didChange("visible");
}

void UIViewController::setAppearance(bool isSeen, bool animated)
{
    beginAppearanceTransition(isSeen, animated);
    endAppearanceTransition();
}

void UIViewController::addChildViewController(std::shared_ptr<UIViewController> child)
{
    if (child->parent_ == this)
        return;
    child->removeFromParentViewController();
    child->willMoveToParentViewController(this);
    child->parent_ = this;
    child->hasAppearedInParent_ = false;
    children_.push_back(std::move(child));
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

// Presenting

void UIViewController::setTransitioningDelegate(Weak<UIViewControllerTransitioningDelegate> delegate)
{
    transitioningDelegate_ = std::move(delegate);
}

UIPopoverPresentationController *UIViewController::popoverPresentationController()
{
    if (modalPresentationStyle() != UIModalPresentationStyle::Popover)
        return nullptr;
    if (!presentation_) {
        const auto self = std::static_pointer_cast<UIViewController>(shared_from_this());
        presentation_ = std::make_shared<UIPopoverPresentationController>(self, nullptr);
    }
    return dynamic_cast<UIPopoverPresentationController *>(presentation_.get());
}

UIModalPresentationStyle UIViewController::presentationStyleIn(const UITraitCollection &traits)
{
    using enum UIModalPresentationStyle;
    const UIModalPresentationStyle style = modalPresentationStyle();
    if (!traits.isCompact())
        return style;
    if (style == PageSheet || style == FormSheet)
        return FullScreen;
    return style == Popover ? popoverPresentationController()->adaptivePresentationStyle() : style;
}

std::shared_ptr<UIPresentationController> UIViewController::makePresentation(UIViewController &source)
{
    using enum UIModalPresentationStyle;
    const auto self = std::static_pointer_cast<UIViewController>(shared_from_this());
    const auto presenting = std::static_pointer_cast<UIViewController>(source.shared_from_this());
    const UIModalPresentationStyle style = presentationStyleIn(source.traitCollection());
    std::shared_ptr<UIPresentationController> presentation;
    if (style == Popover) {
        popoverPresentationController();
        return presentation_;
    }
    if (style == Custom && transitioningDelegate())
        presentation =
            transitioningDelegate()->presentationControllerForPresentedViewController(self, presenting, presenting);
    if (style == PageSheet || style == FormSheet)
        presentation = std::make_shared<SheetPresentationController>(self, presenting);
    if (!presentation)
        presentation = std::make_shared<UIPresentationController>(self, presenting);
    presentation->style_ = style;
    return presentation;
}

UIPresentationController *UIViewController::presentationInTransition() const
{
    for (const UIViewController *controller = this; controller; controller = controller->parent_) {
        for (const auto &presentation :
             {controller->presented_ ? controller->presented_->presentation_ : nullptr, controller->presentation_}) {
            if (presentation && presentation->isInTransition())
                return presentation.get();
        }
    }
    return nullptr;
}

void UIViewController::presentViewController(const std::shared_ptr<UIViewController> &controller, bool animated,
                                             std::function<void()> completion)
{
    if (UIPresentationController *busy = presentationInTransition()) {
        busy->whenSettled(guarded(this, [this, controller, animated, completion = std::move(completion)] {
            presentViewController(controller, animated, completion);
        }));
        return;
    }
    const auto refuse = [](const char *reason) { qWarning("A controller can't be presented: %s.", reason); };
    if (controller->presentingViewController())
        return refuse("it is presented already");
    const auto presentation = controller->makePresentation(*this);
    const bool isInContext = !presentation->shouldPresentInFullscreen();
    UIViewController *presenter = this;
    while (presenter->parent_ && !(isInContext && presenter->definesPresentationContext_))
        presenter = presenter->parent_;
    if (presenter->presented_)
        return refuse("its presenter already presents another one");
    if (!presenter->view_ || !presenter->view_->window())
        return refuse("its presenter isn't on the screen");
    presenter->presented_ = controller;
    controller->presentation_ = presentation;
    presentation->present(*presenter, *this, animated, std::move(completion));
}

void UIViewController::dismissViewController(bool animated, std::function<void()> completion)
{
    UIViewController *presenter = this;
    while (presenter && !presenter->presented_)
        presenter = presenter->parent_;
    if (!presenter)
        presenter = presentingViewController().get();
    if (presenter)
        presenter->dismissPresented(animated, std::move(completion));
    else if (completion)
        completion();
}

void UIViewController::dismissPresented(bool animated, std::function<void()> completion)
{
    const auto lowest = presented_->presentation_;
    const auto whenSettled = [&](UIPresentationController &presentation) {
        presentation.whenSettled([self = Weak<UIViewController>(this), lowest, animated, completion] {
            if (self && self->presented_ && self->presented_->presentation_ == lowest)
                self->dismissPresented(animated, completion);
            else if (completion)
                completion();
        });
    };
    auto top = presented_;
    while (top->presented_ && !top->presentation_->isInTransition())
        top = top->presented_;
    if (top->presentation_->isInTransition())
        return whenSettled(*top->presentation_);
    if (top != presented_)
        top->presentation_->replaceFrom(*lowest);
    top->presentation_->dismiss(animated, std::move(completion));
}

std::shared_ptr<UIViewController> UIViewController::presentedViewController() const
{
    const UIViewController *controller = this;
    while (controller->parent_ && !controller->presented_)
        controller = controller->parent_;
    return controller->presented_;
}

std::shared_ptr<UIViewController> UIViewController::presentingViewController() const
{
    using Phase = UIPresentationController::Phase;
    for (const UIViewController *controller = this; controller; controller = controller->parent_) {
        if (controller->presentation_ && controller->presentation_->phase_ != Phase::Away)
            return controller->presentation_->presentingViewController();
    }
    return nullptr;
}

bool UIViewController::isBeingPresented() const
{
    return presentation_ && presentation_->phase_ == UIPresentationController::Phase::Presenting;
}

bool UIViewController::isBeingDismissed() const
{
    return presentation_ && presentation_->phase_ == UIPresentationController::Phase::Dismissing;
}

std::shared_ptr<UIViewControllerTransitionCoordinator> UIViewController::transitionCoordinator() const
{
    const UIViewController *controller = this;
    while (controller->parent_ && !controller->coordinator_)
        controller = controller->parent_;
    return controller->coordinator_.lock();
}

void UIViewController::setTransitionCoordinator(
    const std::shared_ptr<UIViewControllerTransitionCoordinator> &coordinator)
{
    coordinator_ = coordinator;
}

UIViewController *UIViewController::coveringViewController() const
{
    if (presented_ && presented_->presentation_->shouldRemovePresentersView() && !presented_->isBeingDismissed())
        return presented_.get();
    for (const auto &child : children_) {
        if (UIViewController *covering = child->isVisible() ? child->coveringViewController() : nullptr)
            return covering;
    }
    return nullptr;
}

// Traits and bar insets

UITraitCollection UIViewController::traitCollection() const
{
    if (overrideTraits_)
        return *overrideTraits_;
    if (const auto own = presentation_ ? presentation_->overrideTraitCollection() : std::nullopt)
        return *own;
    return parent_ ? parent_->traitCollection() : UITraitCollection::of(UIScreen::main().bounds().size());
}

void UIViewController::traitsChanged(const UITraitCollection &before)
{
    traitCollectionDidChange(before);
    const auto children = children_;
    for (const auto &child : children)
        child->traitsChanged(before);
    if (presented_)
        presented_->traitsChanged(before);
}

void UIViewController::viewWillTransitionToSize(const QSizeF &size, UIViewControllerTransitionCoordinator &coordinator)
{
    for (const auto &child : children_)
        child->viewWillTransitionToSize(size, coordinator);
    if (presented_)
        presented_->presentation_->viewWillTransitionToSize(size, coordinator);
}

UIEdgeInsets UIViewController::barInsets() const
{
    if (parent_)
        return parent_->barInsetsForChild(*this);
    if (!view_ || !view_->window())
        return {};
    const double top = view_->convertPointTo({}, nullptr).y();
    return {.top = std::max(0.0, UIApplication::shared().statusBarFrame().bottom() - top)};
}

UIEdgeInsets UIViewController::barInsetsForChild(const UIViewController &child) const
{
    if (!child.view_ || !view_ || !child.view_->isDescendantOf(view_.get()))
        return {};
    const UIEdgeInsets own = barInsets();
    const QRectF place = child.view_->convertRectTo(child.view_->bounds(), view_.get());
    return {.top = std::max(0.0, own.top - place.top()),
            .bottom = std::max(0.0, own.bottom - (view_->bounds().height() - place.bottom()))};
}

void UIViewController::placeBarGuides()
{
    if ((!topGuide_ && !bottomGuide_) || !view_->window())
        return;
    const UIEdgeInsets insets = barInsets();
    if (topGuide_)
        topGuide_->setLength(insets.top);
    if (bottomGuide_)
        bottomGuide_->setLength(insets.bottom);
}

void UIViewController::barsChanged()
{
    if (view_)
        view_->setNeedsLayout();
    for (const auto &child : children_)
        child->barsChanged();
    if (presented_)
        presented_->barsChanged();
}

// Status bar and orientation

bool UIViewController::prefersStatusBarHidden() const
{
    return traitCollection().verticalSizeClass == UIUserInterfaceSizeClass::Compact;
}

void UIViewController::setNeedsStatusBarAppearanceUpdate()
{
    UIApplication::shared().updateStatusBar();
}

unsigned UIViewController::supportedInterfaceOrientations() const
{
    return Device::isTablet() ? UIInterfaceOrientationMaskAll : UIInterfaceOrientationMaskAllButUpsideDown;
}

UIInterfaceOrientation UIViewController::preferredInterfaceOrientationForPresentation() const
{
    using enum UIInterfaceOrientation;
    for (const auto orientation : {UIScreen::main().interfaceOrientation(), Portrait, LandscapeRight, LandscapeLeft}) {
        if (supportedInterfaceOrientations() & maskOf(orientation))
            return orientation;
    }
    return PortraitUpsideDown;
}

void UIViewController::attemptRotationToDeviceOrientation()
{
    UIScreen::main().rotateIfAllowed();
}

bool UIViewController::accessibilityPerformEscape()
{
    if (!presentation_ || presentation_->presentedViewController().get() != this || !presentingViewController())
        return false;
    presentation_->escape();
    return true;
}

UIResponder *UIViewController::nextResponder() const
{
    if (presentation_ && presentation_->containerView())
        return presentation_->presentingViewController().get();
    return view_ ? view_->superview() : nullptr;
}

UIWindow *UIViewController::responderWindow() const
{
    return view_ ? view_->window() : nullptr;
}
