/*
 * Keeps a stack of controllers and brings the top one on screen. Pushes and pops go through
 * changeStack, which replaces stack_ at once and calls showTop. That either exchanges the views
 * directly or calls run, whose transition ends in settle. Changes made in the meantime only set
 * nextChange_, and settle then goes on to whatever is on top. shown_ is the controller that was
 * last settled on screen, so it can differ from the top one during a transition. The edge swipe
 * drives an ordinary animated pop through swipe_.
 */
#include "Platform/Containers/Navigation/UINavigationController.h"

#include "Platform/Containers/ChildExchange.h"
#include "Platform/Containers/EnclosingController.h"
#include "Platform/Containers/Navigation/NavigationTransition.h"
#include "Platform/Containers/ScreenBars.h"
#include "Platform/Containers/Tabs/UITabBarController.h"
#include "Platform/Controls/UIBarButtonItem.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Views/ArrangedView.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "Platform/Views/Gestures/UIPanGestureRecognizer.h"
#include "Platform/Views/Presentation/UIPercentDrivenInteractiveTransition.h"
#include "Platform/Views/UIScreen.h"

// Lets the edge swipe begin only if there is a screen to go back to. The plain reference relies on
// the controller owning this object.
class UINavigationController::PopGestureDelegate : public Object, public UIGestureRecognizerDelegate
{
public:
    explicit PopGestureDelegate(UINavigationController &controller) : controller_(controller) {}

    bool gestureRecognizerShouldBegin(UIGestureRecognizer &) override { return controller_.canGoBack(); }

private:
    UINavigationController &controller_;
};

// One transition between screens.
struct UINavigationController::Change
{
    std::shared_ptr<UIViewController> from, to;
    Controllers before; // the stack to restore on cancellation
    // True if the old screen is still in the new stack.
    bool isPush;
    bool animated;
    // Null until run creates it.
    std::shared_ptr<UIViewControllerContextTransitioning> context;
};

UINavigationController::UINavigationController(const std::shared_ptr<UIViewController> &root)
    : navigationBar_(std::make_shared<UINavigationBar>()),
      popGesture_(std::make_shared<UIScreenEdgePanGestureRecognizer>(guarded(this, [this] { swipeBack(); }))),
      popGestureDelegate_(std::make_shared<PopGestureDelegate>(*this))
{
    popGesture_->setDelegate(popGestureDelegate_);
    navigationBar_->onBack(guarded(this, [this] { goBack(); }));
    // The view isn't loaded yet, so showTop only settles the children and gives the bar its items.
    // loadView shows the screen later.
    if (root)
        changeStack({root}, false);
}

UINavigationController::~UINavigationController() = default;

// Stack

bool UINavigationController::holds(const UIViewController *controller) const
{
    return std::ranges::find(stack_, controller, &std::shared_ptr<UIViewController>::get) != stack_.end();
}

void UINavigationController::setViewControllers(const Controllers &controllers, bool animated)
{
    changeStack(controllers, animated);
}

void UINavigationController::pushViewController(const std::shared_ptr<UIViewController> &controller, bool animated)
{
    if (holds(controller.get())) {
        qWarning("A controller can't be pushed: it is in the stack already.");
        return;
    }
    Controllers controllers = stack_;
    controllers.push_back(controller);
    changeStack(controllers, animated);
}

std::shared_ptr<UIViewController> UINavigationController::popViewController(bool animated)
{
    if (stack_.size() < 2)
        return nullptr;
    const auto popped = stack_.back();
    changeStack({stack_.begin(), stack_.end() - 1}, animated);
    return popped;
}

UINavigationController::Controllers
UINavigationController::popToViewController(const std::shared_ptr<UIViewController> &controller, bool animated)
{
    const auto place = std::ranges::find(stack_, controller);
    // While the user swipes back to it, the stack is set again, so that they can't return to the screen above.
    if (place == stack_.end() || (controller == stack_.back() && !change_))
        return {};
    // Copied before changeStack replaces stack_, which makes the iterator invalid. In [A, B, C], a
    // pop to A returns [B, C].
    const Controllers popped(place + 1, stack_.end());
    changeStack({stack_.begin(), place + 1}, animated);
    return popped;
}

UINavigationController::Controllers UINavigationController::popToRootViewController(bool animated)
{
    if (stack_.size() < 2)
        return {};
    const Controllers popped(stack_.begin() + 1, stack_.end());
    changeStack({stack_.front()}, animated);
    return popped;
}

std::shared_ptr<UIViewController> UINavigationController::visibleViewController() const
{
    const auto presented = presentedViewController();
    return presented ? presented : topViewController();
}

void UINavigationController::changeStack(Controllers controllers, bool animated)
{
    // The callbacks below already see the new stack. Both loops go over local copies, so a
    // callback that changes the stack again can't invalidate them.
    const Controllers before = std::exchange(stack_, controllers);
    for (const auto &controller : before) {
        // This only announces the removal. The view may still be needed for the transition, so
        // settleChildren removes the controller later.
        if (!holds(controller.get()))
            controller->willMoveToParentViewController(nullptr);
    }
    for (const auto &controller : controllers) {
        if (controller->parentViewController() != this) {
            addChildViewController(controller);
            arriving_.push_back(controller);
        }
    }
    showTop(before, animated);
}

// Finishes the parent changes that changeStack began. Once the view is loaded, a top controller
// that isn't shown yet stays in arriving_ until it is; others in the stack get their callback now.
// Arriving controllers that have left the stack again are dropped here and removed by the second
// loop.
void UINavigationController::settleChildren()
{
    for (const auto &controller : std::exchange(arriving_, {})) {
        if (screens_ && controller == topViewController() && controller != shown_)
            arriving_.push_back(controller);
        else if (holds(controller.get()))
            controller->didMoveToParentViewController(this);
    }
    // A copy, because removing a child changes the list during the loop.
    const auto children = childViewControllers();
    for (const auto &child : children) {
        // A popped controller that is still on screen remains a child until its transition has
        // settled.
        if (!holds(child.get()) && child != shown_)
            child->removeFromParentViewController();
    }
}

// Transitions

void UINavigationController::loadView()
{
    const auto view = std::make_shared<ArrangedView>(*this, UIScreen::main().bounds(), [this] { arrange(); });
    view->setClipsToBounds(true);
    view->setBackgroundColor(Qt::white);
    screens_ = std::make_shared<UIView>(view->bounds());
    screens_->setAutoresizingMask(FlexibleSize);
    view->addSubview(screens_);
    // Added after the screens, so that the bar lies above those that extend under it.
    view->addSubview(navigationBar_);
    view->addGestureRecognizer(popGesture_);
    setView(view);
    // The stack may have been filled before the view existed.
    showTop(stack_, false);
}

void UINavigationController::showTop(const Controllers &before, bool animated)
{
    // The flag is enough to queue a change, because stack_ is already up to date. Several changes
    // during one transition become a single one, to the last top controller, with the last flag.
    if (change_) {
        nextChange_ = animated;
        return;
    }
    const auto from = shown_, to = topViewController();
    const bool isSeen = isVisible() && view()->window();
    // A transition needs a stack that is seen and two different controllers. Otherwise, as for the
    // first screen or an empty stack, the views are exchanged at once.
    if (isSeen && from && to && from != to) {
        // The direction depends on whether the old screen remains in the stack. From [A, B] to [A,
        // B, C] is a push; from [A, B] to [A, C] is a pop, since B is gone.
        run(std::make_unique<Change>(Change{from, to, before, holds(from.get()), animated, nullptr}));
        return;
    }
    const bool showsOther = screens_ && from != to;
    if (showsOther && to && delegate_)
        delegate_->navigationControllerWillShowViewController(*this, *to, false);
    if (showsOther) {
        shown_ = to;
        exchangeShownChild(*this, *screens_, from, to);
    }
    settleChildren();
    showBars(nullptr);
    if (showsOther && to && delegate_)
        delegate_->navigationControllerDidShowViewController(*this, *to, false);
}

void UINavigationController::run(std::unique_ptr<Change> change)
{
    using Context = UIViewControllerContextTransitioning;
    change_ = std::move(change);
    const auto from = change_->from, to = change_->to;
    const bool isPush = change_->isPush, animated = change_->animated;
    Context::Leaders leaders;
    // The delegate isn't asked about unanimated changes, which use the default transition.
    if (delegate_ && animated) {
        const auto operation = isPush ? UINavigationControllerOperation::Push : UINavigationControllerOperation::Pop;
        leaders.animator = delegate_->animationControllerForOperation(*this, operation, from, to);
        if (leaders.animator)
            leaders.interactor = delegate_->interactionControllerForAnimationController(*this, leaders.animator);
    }
    const bool isOwn = !leaders.animator;
    // The swipe drives only the default animation. swipe_ is null unless swipeBack started this
    // pop, and then the transition isn't interactive.
    if (isOwn)
        leaders = {std::make_shared<NavigationTransition>(isPush), swipe_};
    const auto context =
        std::make_shared<Context>(screens_, Context::Side{from, from->view(), from->view()->frame(), {}},
                                  Context::Side{to, to->view(), {}, {}}, leaders, animated);
    // Takes the animator's 0.4 seconds, with a damping of 1 so that the spring doesn't overshoot.
    // A swipe doesn't get this movement.
    if (isOwn && context->isAnimated() && !context->isInteractive())
        context->setMovement({.duration = context->transitionDuration(), .springDamping = 1});
    change_->context = context;
    setTransitionCoordinator(context);

    from->beginAppearanceTransition(false, animated);
    to->beginAppearanceTransition(true, animated);
    // This comes before the bars and frames are computed. If the delegate hides the bar here,
    // setNavigationBarHidden only stores the wish, because change_ is set, and showBars and
    // frameOf then apply it within this transition.
    if (delegate_)
        delegate_->navigationControllerWillShowViewController(*this, *to, animated);
    showBars(context.get());
    context->setFinalFrame(UITransitionSide::To, frameOf(*to));
    to->view()->setFrame(frameOf(*to));
    adjustScrollViewInsets(*to);
    setNeedsStatusBarAppearanceUpdate();
    // The captured pointer keeps this controller alive until the transition has settled.
    context->run([this, keptAlive = shared_from_this()](bool completed) { settle(completed); });
}

void UINavigationController::settle(bool completed)
{
    // Cleared first, because the calls below, such as showBars and showTop, must find no running
    // transition.
    const auto change = std::move(change_);
    HastyTaps::shared().screenChanged(change->isPush);
    swipe_.reset();
    setTransitionCoordinator(nullptr);
    const auto shown = completed ? change->to : change->from, left = completed ? change->from : change->to;
    shown_ = shown;
    // A cancelled transition brings back the old stack, unless the stack was changed in the
    // meantime. That newer stack is kept and shown at the end.
    if (!completed && !nextChange_)
        stack_ = change->before;
    left->view()->removeFromSuperview();
    // The shown view has to end up in screens_, whatever a delegate's animator did with it.
    if (shown->view()->superview() != screens_.get())
        screens_->addSubview(shown->view());
    // If the transition was cancelled, both controllers get the reverse appearance callbacks.
    left->beginAppearanceTransition(false, change->animated);
    shown->beginAppearanceTransition(isVisibleOrAppearing(), change->animated); // another screen may cover the stack
    left->endAppearanceTransition();
    shown->endAppearanceTransition();
    // Needs the new shown_: the arrived controller now gets its parent callback, and the one that
    // left can be removed.
    settleChildren();
    showBars(nullptr);
    if (completed) {
        change->isPush ? navigationBarDidPushItem(*navigationBar_, navigationItem(*change->to))
                       : navigationBarDidPopItem(*navigationBar_, navigationItem(*change->from));
        if (delegate_)
            delegate_->navigationControllerDidShowViewController(*this, *shown, change->animated);
    }
    // Emptied before the call, since showTop may start a transition that queues a change of its
    // own. If the top controller is already shown, showTop only settles the children and the bars.
    if (const auto next = std::exchange(nextChange_, {}))
        showTop(stack_, *next);
}

// Bars

void UINavigationController::showBars(UIViewControllerTransitionCoordinator *coordinator)
{
    UINavigationBar::Items items;
    for (const auto &controller : stack_)
        items.push_back(sharedPointerTo(navigationItem(*controller)));
    // A stack that isn't on screen, for example in an unselected tab, must not change the tab bar.
    if (auto *tabs = tabBarController(*this); tabs && isVisibleOrAppearing())
        tabs->setTabBarHidden(hidesBottomBar(), coordinator, change_ && change_->isPush);

    // Differs if the bar was hidden or shown during a transition, when setNavigationBarHidden
    // leaves barIsHidden_ alone.
    const bool changesBar = std::exchange(barIsHidden_, navigationBarHidden_) != navigationBarHidden_;
    if (coordinator) {
        const bool isPush = change_->isPush;
        // The bar gets its frame before its items, because setItems sizes the new content from the
        // bar's bounds. Inside this animation, setItems moves the titles too and keeps the old
        // content until the settle call below.
        coordinator->animateAlongsideTransition([=, this](auto &) {
            placeBars();
            navigationBar_->layoutIfNeeded();
            navigationBar_->setItems(items);
            if (changesBar)
                slideBar(*navigationBar_, !barIsHidden_, isPush);
        });
        return;
    }
    // The state at rest: the items match the stack, also after a cancelled transition, the old
    // content is removed, and the transform left by a sliding bar is cleared.
    navigationBar_->setItems(items);
    navigationBar_->settle();
    navigationBar_->setTransform({});
    navigationBar_->setHidden(navigationBarHidden_);
    if (screens_)
        view()->setNeedsLayout();
}

void UINavigationController::setNavigationBarHidden(bool hidden, bool animated)
{
    if (std::exchange(navigationBarHidden_, hidden) == hidden || change_)
        return; // during a transition the bar slides horizontally instead
    barIsHidden_ = hidden;
    // The bar must be visible while it slides, in either direction. The completion block reads the
    // member and not the argument, so that a later call made during the animation decides.
    navigationBar_->setHidden(false);
    UIView::animate(
        animated && isVisible() ? 0.2 : 0, [this] { layoutBars(); },
        guarded(this, [this](bool) { navigationBar_->setHidden(navigationBarHidden_); }));
}

// Forces the layout inside the caller's animation block, so that the new frames from arrange are
// animated.
void UINavigationController::layoutBars()
{
    if (!screens_)
        return;
    view()->setNeedsLayout();
    view()->layoutIfNeeded();
}

bool UINavigationController::hidesBottomBar() const
{
    return std::ranges::any_of(stack_, [](const auto &controller) { return hidesBottomBarWhenPushed(*controller); });
}

// Gives the area of a screen, which stops at a bar unless it extends to that edge and the bar is
// translucent or opaque bars are included. With a top inset of 20 and a bar of 44, the screen
// starts at 64 or, if it reaches under the bar, at 0. With a hidden bar it starts at 0.
QRectF UINavigationController::frameOf(const UIViewController &controller) const
{
    const auto reachesUnder = [&](Qt::Edge edge, bool isTranslucent) {
        return (controller.edgesForExtendedLayout() & edge)
            && (isTranslucent || controller.extendedLayoutIncludesOpaqueBars());
    };
    const UITabBarController *tabs = tabBarController(*this);
    const bool isBottomTranslucent = !tabs || tabs->tabBar()->isTranslucent();
    QRectF frame = screens_->bounds();
    if (!navigationBarHidden_ && !reachesUnder(Qt::TopEdge, navigationBar_->isTranslucent()))
        frame.setTop(barInsets().top + barHeight());
    if (!reachesUnder(Qt::BottomEdge, isBottomTranslucent))
        frame.setBottom(frame.bottom() - barInsets().bottom);
    return frame;
}

// Returns only the part of the bars that overlaps the child's frame. With a top inset of 20 and a
// bar of 44, a frame that starts at 0 gets 64 and one that starts at 64 gets 0.
UIEdgeInsets UINavigationController::barInsetsForChild(const UIViewController &child) const
{
    if (!screens_)
        return {};
    const QRectF all = screens_->bounds(), place = frameOf(child);
    const double bar = navigationBarHidden_ ? 0 : barHeight();
    return {.top = std::max(0.0, barInsets().top + bar - place.top()),
            .bottom = std::max(0.0, barInsets().bottom - (all.bottom() - place.bottom()))};
}

double UINavigationController::barHeight() const
{
    // The bar derives its height from the screen and not from the given size, so an empty size
    // will do.
    return navigationBar_->sizeThatFits({}).height();
}

void UINavigationController::placeBars()
{
    const QRectF all = view()->bounds();
    const double above = barInsets().top;
    navigationBar_->setHeightAbove(above);
    // A hidden bar rests just outside the view: with a height of 44, at y = -45. During a
    // transition it keeps its normal place, because it slides sideways then.
    navigationBar_->setFrame(
        {0, navigationBarHidden_ && !change_ ? -barHeight() - 1 : above, all.width(), barHeight()});
}

void UINavigationController::arrange()
{
    placeBars();
    popGesture_->setEdge(view()->isRightToLeft() ? Qt::RightEdge : Qt::LeftEdge);
    // During a transition the frames belong to the animation. settle asks for another layout
    // through showBars, which then places the shown screen.
    if (shown_ && !change_) {
        shown_->view()->setFrame(frameOf(*shown_));
        adjustScrollViewInsets(*shown_);
        shown_->barsChanged();
    }
}

// Passes on the top child's size plus the bars, so that the child itself gets the size it wants. A
// child of 300 x 200 under a bar of 44, with no bottom inset, gives 300 x 244. Empty sizes and
// those of covered children are ignored.
void UINavigationController::preferredContentSizeDidChangeForChild(UIViewController &child)
{
    const QSizeF size = child.preferredContentSize();
    const double bars = (navigationBarHidden_ ? 0 : barHeight()) + barInsets().bottom;
    if (&child == topViewController().get() && !size.isEmpty())
        setPreferredContentSize({size.width(), size.height() + bars});
}

UIStatusBarStyle UINavigationController::preferredStatusBarStyle() const
{
    return navigationBar_->barStyle() == UIBarStyle::Black ? UIStatusBarStyle::LightContent : UIStatusBarStyle::Default;
}

UIViewController *UINavigationController::childViewControllerForStatusBarStyle() const
{
    // With a hidden bar, the top screen decides the style. Null leaves the decision to this
    // controller, which follows the bar's style.
    return navigationBarHidden_ ? topViewController().get() : nullptr;
}

bool UINavigationController::shouldAutorotate() const
{
    return stack_.empty() || stack_.back()->shouldAutorotate();
}

unsigned UINavigationController::supportedInterfaceOrientations() const
{
    return stack_.empty() ? UIViewController::supportedInterfaceOrientations()
                          : stack_.back()->supportedInterfaceOrientations();
}

// Back navigation

bool UINavigationController::canGoBack() const
{
    // This limits only the edge swipe. goBack and the escape gesture don't ask it, so they also
    // work with a hidden bar.
    return !navigationBarHidden_ && stack_.size() > 1 && navigationItem(*stack_.back()).showsBackButton();
}

void UINavigationController::goBack()
{
    // Ignored during a transition, so that a quick second tap doesn't pop another screen.
    // navigationBarShouldPopItem can refuse the pop.
    if (!change_ && navigationBarShouldPopItem(*navigationBar_, *navigationBar_->topItem()))
        popViewController(true);
}

bool UINavigationController::accessibilityPerformEscape()
{
    if (stack_.size() < 2)
        return UIViewController::accessibilityPerformEscape();
    const UINavigationItem &item = navigationItem(*stack_.back());
    if (item.showsBackButton()) { // even if the screen hides the bar and has a button of its own
        // The gesture counts as handled even if the pop is refused.
        goBack();
        return true;
    }
    // A screen can replace the back button, for example with "Cancel".
    const auto left = navigationBarHidden_ ? nullptr : item.leftBarButtonItem();
    return (left && left->isEnabled() && left->view() && left->view()->accessibilityActivate())
        || UIViewController::accessibilityPerformEscape();
}

void UINavigationController::swipeBack()
{
    const double width = view()->bounds().width();
    const double direction = view()->isRightToLeft() ? -1 : 1;
    // Distance and speed are fractions of the width, positive in the direction that goes back,
    // whichever side the swipe starts from.
    const double way = direction * popGesture_->translationIn(view().get()).x() / width;
    const double speed = direction * popGesture_->velocityIn(view().get()).x() / width;
    switch (popGesture_->state()) {
    case UIGestureState::Began:
        if (change_ || stack_.size() < 2)
            return;
        // Must exist before the pop, because run takes it as the interactor.
        swipe_ = std::make_shared<UIPercentDrivenInteractiveTransition>();
        popViewController(true);
        if (!change_)
            swipe_.reset(); // the pop was refused
        break;
    case UIGestureState::Changed:
        if (swipe_)
            swipe_->updateInteractiveTransition(way);
        break;
    default:
        // The local copy keeps the interactor alive if ending the transition leads to settle,
        // which resets swipe_. States other than Ended cancel the pop.
        if (const auto swipe = swipe_) {
            // Decides by where the finger would be a quarter of a second later. At 0.3 of the
            // width with a speed of 1 width per second, 0.3 + 0.25 = 0.55 completes the pop; at
            // 0.4 without speed it is cancelled.
            const bool goesOn = popGesture_->state() == UIGestureState::Ended && way + speed / 4 > 0.5;
            // A faster swipe finishes faster, within limits: 5 widths per second give 2, while
            // anything up to 2.5 gives 1.
            swipe->setCompletionSpeed(std::clamp(std::abs(speed) * 0.4, 1.0, 3.0));
            goesOn ? swipe->finishInteractiveTransition() : swipe->cancelInteractiveTransition();
        }
    }
}

// Accessors for child controllers

namespace {

// Attached to a controller when the flag is set. A controller without it counts as not hiding the
// bar.
struct PartInNavigation
{
    bool hidesBottomBar = false;
};

} // namespace

UINavigationController *navigationController(const UIViewController &controller)
{
    return enclosingController<UINavigationController>(controller);
}

bool hidesBottomBarWhenPushed(const UIViewController &controller)
{
    const auto *part = controller.attachedIfAny<PartInNavigation>();
    return part && part->hidesBottomBar;
}

void setHidesBottomBarWhenPushed(const UIViewController &controller, bool hides)
{
    controller.attached<PartInNavigation>().hidesBottomBar = hides;
}
