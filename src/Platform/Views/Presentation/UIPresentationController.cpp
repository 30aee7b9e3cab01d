/*
 * Carries a presented controller from its first appearance to its removal. present() builds the
 * container and remembers the presenter's place and the keyboard focus; run() then drives a
 * presentation or a dismissal through a transition context, and settle() brings views, appearance
 * calls and links into line with the outcome. A cancelled transition ends in the opposite state,
 * so both directions share that code. replaceFrom() and leave() take lower presentations out of a
 * stack without a transition. The presenter, its old superview and the focused responders are held
 * weakly and may disappear meanwhile.
 */
#include "Platform/Views/Presentation/UIPresentationController.h"

#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Views/ArrangedView.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "Platform/Views/Presentation/ModalTransition.h"
#include "Platform/Views/Presentation/UIViewControllerContextTransitioning.h"
#include "Platform/Views/Presentation/UIViewControllerTransitioningDelegate.h"
#include "Platform/Views/UIViewController.h"
#include "Platform/Views/UIWindow.h"

// The style is copied once, so changing the controller's modalPresentationStyle() later does not
// affect this presentation.
UIPresentationController::UIPresentationController(const std::shared_ptr<UIViewController> &presented,
                                                   const std::shared_ptr<UIViewController> &presenting)
    : presented_(presented), presenting_(presenting), style_(presented->modalPresentationStyle())
{
}

UIPresentationController::~UIPresentationController() = default;

std::shared_ptr<UIView> UIPresentationController::presentedView() const
{
    const auto presented = presentedViewController();
    return presented ? presented->view() : nullptr;
}

QRectF UIPresentationController::frameOfPresentedViewInContainerView() const
{
    return container_ ? container_->bounds() : QRectF();
}

bool UIPresentationController::shouldPresentInFullscreen() const
{
    return style_ != UIModalPresentationStyle::CurrentContext && style_ != UIModalPresentationStyle::OverCurrentContext;
}

bool UIPresentationController::shouldRemovePresentersView() const
{
    return style_ == UIModalPresentationStyle::FullScreen || style_ == UIModalPresentationStyle::CurrentContext;
}

void UIPresentationController::escape()
{
    if (const auto presented = presentedViewController())
        presented->dismissViewController(true);
}

void UIPresentationController::containerViewWillLayoutSubviews()
{
    // A custom presentation positions its own view, and a view being dismissed is left alone.
    if (style_ != UIModalPresentationStyle::Custom && phase_ != Phase::Dismissing)
        presentedView()->setFrame(frameOfPresentedViewInContainerView());
}

void UIPresentationController::viewWillTransitionToSize(const QSizeF &size,
                                                        UIViewControllerTransitionCoordinator &coordinator)
{
    presentedViewController()->viewWillTransitionToSize(size, coordinator);
}

void UIPresentationController::preferredContentSizeDidChangeForChildContentContainer(UIViewController &)
{
    // The layout pass leads to containerViewWillLayoutSubviews(), which asks for the frame again
    // with the new preferred size.
    if (container_ && style_ != UIModalPresentationStyle::Custom)
        container_->setNeedsLayout();
}

std::shared_ptr<UIViewControllerAnimatedTransitioning> UIPresentationController::animator(bool isPresenting) const
{
    return std::make_shared<ModalTransition>(presentedViewController()->modalTransitionStyle(), isPresenting);
}

void UIPresentationController::present(UIViewController &presenter, UIViewController &source, bool animated,
                                       std::function<void()> completion)
{
    presenting_ = &presenter;
    source_ = &source;
    // Kept for the whole presentation, so that the dismissal undoes exactly what was done here,
    // whatever an override would answer later.
    removesPresenter_ = shouldRemovePresentersView();
    UIView *const covered = presenter.view().get();
    UIWindow *const window = covered->window();
    // Noted while the view is still in place, since settle() may remove it. A view that is third
    // among its siblings gets index 2 and later returns there.
    home_ = covered->superview();
    const auto &siblings = home_->subviews();
    placeAtHome_ = size_t(std::ranges::find(siblings, covered, &std::shared_ptr<UIView>::get) - siblings.begin());
    const bool isWhole = shouldPresentInFullscreen();
    // The container fills the window, or else takes the covered view's frame, which is in the
    // coordinates of the superview they then share.
    container_ = std::make_shared<ArrangedView>(*this, isWhole ? window->bounds() : covered->frame(), [this] {
        containerViewWillLayoutSubviews();
        containerViewDidLayoutSubviews();
    });
    container_->setAccessibilityViewIsModal(true);
    if (isWhole)
        window->addSubview(container_);
    else
        covered->superview()->insertSubviewAbove(container_, covered);
    const UIWindow::FocusChange focus(*window); // the new screen may take over the keyboard
    rememberFocus(window->firstResponder());
    run(true, animated, std::move(completion));
}

void UIPresentationController::rememberFocus(UIResponder *responder)
{
    // Walks up the responder chain from the focused responder, which may itself be the owner, to
    // the first with an accessory view. Ends at null if there is none.
    firstResponder_ = accessoryOwner_ = responder;
    while (accessoryOwner_ && !accessoryOwner_->inputAccessoryView())
        accessoryOwner_ = accessoryOwner_->nextResponder();
    if (responder)
        responder->resignFirstResponder();
}

void UIPresentationController::restoreFocus()
{
    // Focus is left alone if something else has already taken it, or if the presenter is not in a
    // window.
    const UIWindow *window = presentingViewController()->view()->window();
    if (!window || window->firstResponder())
        return;
    // A text field in an accessory bar has no window until the bar's owner has shown the bar again.
    for (const auto &responder : {accessoryOwner_, firstResponder_}) {
        if (responder)
            responder->becomeFirstResponder();
    }
}

using Leaders = UIViewControllerContextTransitioning::Leaders;
using Controller = std::shared_ptr<UIViewController>;

// Those that the controller's delegate provides, if any.
static Leaders leadersOfPresentation(const Controller &presented, const Controller &presenter, const Controller &source)
{
    auto *delegate = presented->transitioningDelegate();
    const auto animator =
        delegate ? delegate->animationControllerForPresentedController(presented, presenter, source) : nullptr;
    // An interaction controller is requested only together with an animator. Empty leaders make
    // run() use the default animator.
    return animator ? Leaders{animator, delegate->interactionControllerForPresentation(animator)} : Leaders();
}

static Leaders leadersOfDismissal(const Controller &presented)
{
    auto *delegate = presented->transitioningDelegate();
    const auto animator = delegate ? delegate->animationControllerForDismissedController(presented) : nullptr;
    return animator ? Leaders{animator, delegate->interactionControllerForDismissal(animator)} : Leaders();
}

void UIPresentationController::run(bool isPresenting, bool animated, std::function<void()> completion)
{
    using Context = UIViewControllerContextTransitioning;
    // The completion closure below copies this reference, so the object outlives a transition that
    // its owners have stopped waiting for.
    const auto self = sharedPointerTo(*this);
    const auto presented = presentedViewController(), presenter = presentingViewController();
    phase_ = isPresenting ? Phase::Presenting : Phase::Dismissing;
    UIViewController::attemptRotationToDeviceOrientation();

    Context::Leaders leaders =
        isPresenting ? leadersOfPresentation(presented, presenter, source_.lock()) : leadersOfDismissal(presented);
    if (!leaders.animator)
        leaders.animator = animator(isPresenting);

    // A side that is off screen at one end has a null rectangle there. A form sheet might go from
    // null to (242, 74, 540, 620) when presented, and back to null when dismissed; the presenter
    // has a null end only if its view is removed.
    const QRectF whole = container_->bounds(), place = frameOfPresentedViewInContainerView();
    Context::Side below{presenter, presenter->view(), whole, whole};
    Context::Side above{presented, presentedView(), place, place};
    (isPresenting ? above.initialFrame : above.finalFrame) = {};
    if (removesPresenter_)
        (isPresenting ? below.finalFrame : below.initialFrame) = {};
    transition_ = std::make_shared<Context>(container_, isPresenting ? below : above, isPresenting ? above : below,
                                            std::move(leaders), animated);
    // Set before the WillBegin hooks run, because subclasses fetch the coordinator there to
    // animate their shade or backdrop.
    presenter->setTransitionCoordinator(transition_);
    presented->setTransitionCoordinator(transition_);

    beginAppearance(isPresenting, animated);
    // The presenter's view must be back in the hierarchy before the dismissal uncovers it.
    if (!isPresenting)
        putPresenterBack();
    isPresenting ? presentationTransitionWillBegin() : dismissalTransitionWillBegin();
    presenter->setNeedsStatusBarAppearanceUpdate();
    transition_->run([=, this, completion = std::move(completion)](bool completed) {
        // Releasing transition_ may destroy this closure along with its reference, and settle()
        // clears presentation_. The local copy keeps the object alive until the queued work is
        // done.
        const auto keptAlive = self;
        transition_.reset();
        presenter->setTransitionCoordinator(nullptr);
        presented->setTransitionCoordinator(nullptr);
        settle(isPresenting, completed, animated);
        if (completion)
            completion();
        // The list is emptied before it is walked, so work that calls whenSettled() again does not
        // disturb the loop.
        for (const auto &work : std::exchange(afterwards_, {}))
            work();
    });
}

void UIPresentationController::settle(bool wasPresenting, bool completed, bool animated)
{
    const auto presented = presentedViewController(), presenter = presentingViewController();
    // True after a completed presentation or a cancelled dismissal; false after a completed
    // dismissal or a cancelled presentation.
    const bool isThere = wasPresenting == completed;
    HastyTaps::shared().screenChanged(isThere);
    if (isThere) {
        // Covers an animator that did not add the view itself.
        if (!presentedView()->isDescendantOf(container_.get()))
            container_->addSubview(presentedView());
        if (removesPresenter_)
            presenter->view()->removeFromSuperview();
    } else {
        putPresenterBack();
        presentedView()->removeFromSuperview();
        container_->removeFromSuperview();
        presenter->presented_.reset();
    }
    wasPresenting ? presentationTransitionDidEnd(completed) : dismissalTransitionDidEnd(completed);
    beginAppearance(isThere, animated); // reversed if the transition was cancelled
    if (isThere) {
        presented->endAppearanceTransition();
        presenter->endAppearanceTransition();
        phase_ = Phase::Presented;
        return;
    }
    presenter->endAppearanceTransition();
    presented->endAppearanceTransition();
    phase_ = Phase::Away;
    container_.reset();
    // Cleared only if it still refers to this object, so that a newer presentation of the same
    // controller is kept.
    if (presented->presentation_.get() == this)
        presented->presentation_.reset();
    // Comes after putPresenterBack(), because restoring focus requires the presenter's view to be
    // in a window.
    restoreFocus();
    presenter->setNeedsStatusBarAppearanceUpdate();
}

// The controller that is leaving is told first, then the one that is arriving. The presenter is
// included only if its view is removed, since otherwise it never left the screen.
void UIPresentationController::beginAppearance(bool isComing, bool animated)
{
    const auto presented = presentedViewController(), presenter = presentingViewController();
    if (isComing && removesPresenter_)
        presenter->beginAppearanceTransition(false, animated);
    presented->beginAppearanceTransition(isComing, animated);
    if (!isComing && removesPresenter_)
        presenter->beginAppearanceTransition(true, animated);
}

void UIPresentationController::putPresenterBack()
{
    const auto view = presentingViewController()->view();
    UIView *const home = home_.get();
    // Harmless to repeat: run() calls this before a dismissal and settle() calls it again
    // afterwards, when the view is already home.
    if (!home || view->superview() == home)
        return;
    // With a shared superview, the view takes over the container's frame, which may have changed
    // while the view was out.
    if (container_->superview() == home)
        view->setFrame(container_->frame());
    home->insertSubview(view, placeAtHome_);
}

// Suppose A presents B, B presents C and C presents D. Calling this on D's presentation with B's
// as the lowest leaves A presenting D directly, and B and C are removed. The presented controller
// must be reachable from the lowest presenter through the presented_ links, or the loop would run
// off the end of the chain.
void UIPresentationController::replaceFrom(UIPresentationController &lowest)
{
    const auto presented = presentedViewController(), presenter = lowest.presentingViewController();
    std::vector<std::shared_ptr<UIViewController>> between;
    for (auto controller = presenter->presented_; controller != presented; controller = controller->presented_)
        between.push_back(controller);

    UIView *const around = lowest.container_->superview();
    // Converted before the container moves, so that it keeps its position on screen under its new
    // superview.
    const QRectF place = container_->convertRectTo(container_->bounds(), around);
    around->insertSubviewAbove(container_, lowest.container_.get());
    container_->setFrame(place);
    // A dismissal must now return to the lowest presenter, so its view's place and the focus saved
    // from it are taken over before leave() lets go of the lowest presentation.
    home_ = lowest.home_;
    placeAtHome_ = lowest.placeAtHome_;
    removesPresenter_ = lowest.removesPresenter_;
    firstResponder_ = lowest.firstResponder_;
    accessoryOwner_ = lowest.accessoryOwner_;
    presenting_ = presenter;
    presenter->presented_ = presented;
    // Goes from the top down, C before B in the example. The vector keeps the controllers alive
    // while their links are cut.
    for (auto controller = between.rbegin(); controller != between.rend(); ++controller) {
        (*controller)->presented_.reset();
        (*controller)->presentation_->leave();
    }
}

// Does the work of a completed dismissal at once, without animation or a coordinator. Unlike
// settle(), it neither restores focus nor sends the presenter appearance calls; in replaceFrom()
// the remaining presentation has taken over those duties.
void UIPresentationController::leave()
{
    const auto presented = presentedViewController();
    // Clearing presentation_ at the end may drop the last other reference to this object.
    const auto keptAlive = shared_from_this();
    const bool hasPresenter = presentingViewController() != nullptr; // the presenter may already have been removed
    phase_ = Phase::Dismissing;
    if (hasPresenter)
        dismissalTransitionWillBegin();
    presented->beginAppearanceTransition(false, false);
    presentedView()->removeFromSuperview();
    container_->removeFromSuperview();
    if (hasPresenter)
        dismissalTransitionDidEnd(true);
    presented->endAppearanceTransition();
    phase_ = Phase::Away;
    container_.reset();
    presented->presentation_.reset();
}
