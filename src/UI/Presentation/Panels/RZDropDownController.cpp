/*
 * Slides a panel down from the top of a host view over a dark overlay and takes it back up.
 * Presenting adds the overlay, then the panel, places the panel just above the host and animates
 * it in; dismissing runs the same way backwards. The phase guards each step, so repeated calls are
 * ignored and a dismissal may begin while the panel is still dropping. When the content is a view
 * controller, its appearance and parenting calls are paired around these steps, and a weakly held
 * delegate hears about them.
 */
#include "UI/Presentation/Panels/RZDropDownController.h"

#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Views/Gestures/UISwipeGestureRecognizer.h"
#include "Platform/Views/Presentation/PopoverBackdrop.h"
#include "Platform/Views/UIApplication.h"
#include "UI/Presentation/Panels/RZDropDownControllerDelegate.h"

static constexpr double fadeDuration = 0.45, overlayAlpha = 0.4;
static constexpr UIViewAnimation drop{.duration = 1.2, .springDamping = 0.5, .springVelocity = 0.5};

// The controller must not be null, since its view is read here. It is copied rather than moved
// because the order in which the two arguments are evaluated is unspecified, and a move could
// empty it before view() is called.
RZDropDownController::RZDropDownController(std::shared_ptr<UIViewController> viewController)
    : RZDropDownController(viewController, viewController->view())
{
}

RZDropDownController::RZDropDownController(std::shared_ptr<UIView> view)
    : RZDropDownController(nullptr, std::move(view))
{
}

RZDropDownController::RZDropDownController(std::shared_ptr<UIViewController> viewController,
                                           std::shared_ptr<UIView> view)
    : viewController_(std::move(viewController)), view_(std::move(view)),
      darkOverlayView_(std::make_shared<PopoverBackdrop>(guarded(this, [this] { dismiss(true, false); }))),
      viewSwipeGestureRecognizer_(swipeThatDismisses())
{
    darkOverlayView_->setClosesOnEscape(true);
    darkOverlayView_->setBackgroundColor(Qt::black);
    darkOverlayView_->setAccessibilityViewIsModal(true);
    darkOverlayView_->addGestureRecognizer(swipeThatDismisses());
}

// The delegate is cleared first so that didFinishDismissing() doesn't hand it an object that is
// being destroyed.
RZDropDownController::~RZDropDownController()
{
    delegate_ = nullptr;
    if (isPresented())
        didFinishDismissing(bool(parentViewController_));
}

// Called once for the overlay and once for the panel, so that each has a recognizer of its own.
std::shared_ptr<UISwipeGestureRecognizer> RZDropDownController::swipeThatDismisses()
{
    auto swipe = std::make_shared<UISwipeGestureRecognizer>(guarded(this, [this] { dismiss(true, false); }));
    swipe->setDirection(SwipeUp);
    return swipe;
}

void RZDropDownController::tell(void (RZDropDownControllerDelegate::*event)(RZDropDownController &))
{
    if (delegate_)
        (delegate_.get()->*event)(*this);
}

// The view must already have a superview. For a superview at the origin, 400 wide, and a content
// height of 300, the hidden frame starts at y = -300 and the shown one at y = 0, both 400 wide.
// Content that can't compute a height for that width keeps the height its view has now.
QRectF RZDropDownController::frameWhen(bool isHidden) const
{
    const QRectF bounds = view_->superview()->bounds();
    auto *const content = dynamic_cast<RZDropDownContent *>(viewController_.get());
    const double height = content ? content->heightForDropDownFittingWidth(bounds.width()) : view_->frame().height();
    return {bounds.x(), isHidden ? -height : bounds.y(), bounds.width(), height};
}

void RZDropDownController::presentOnViewController(UIViewController &controller, bool animated)
{
    presentOnView(*controller.view(), &controller, animated);
}

void RZDropDownController::presentOnView(UIView &view, UIViewController *parent, bool animated)
{
    if (isPresented())
        return;
    // Set before controllers or the delegate are called, so that a nested request to present
    // returns early.
    phase_ = Phase::Presenting;
    parentViewController_ = parent;
    if (viewController_) {
        if (parent)
            parent->addChildViewController(viewController_);
        viewController_->beginAppearanceTransition(true, animated);
    }
    darkOverlayView_->setFrame(view.bounds());
    darkOverlayView_->setAlpha(0);
    view.addSubview(darkOverlayView_);
    view.addSubview(view_);
    view_->addGestureRecognizer(viewSwipeGestureRecognizer_);
    // Comes after addSubview() because frameWhen() reads the superview. Laying out now keeps the
    // subviews' first layout out of the drop animation.
    view_->setFrame(frameWhen(true));
    view_->layoutIfNeeded();
    tell(&RZDropDownControllerDelegate::willPresentDropDown);

    if (!animated) {
        darkOverlayView_->setAlpha(overlayAlpha);
        view_->setFrame(frameWhen(false));
        didFinishPresenting();
        return;
    }
    // The fade ends well before the springing drop, so only the drop reports that presenting is
    // finished.
    UIView::animate(fadeDuration, [&] { darkOverlayView_->setAlpha(overlayAlpha); });
    UIView::animate(
        drop, [&] { view_->setFrame(frameWhen(false)); }, guarded(this, [this](bool) { didFinishPresenting(); }));
}

void RZDropDownController::didFinishPresenting()
{
    // A dismissal can start in the Presenting phase, and the drop's completion may still arrive
    // after that. Going on would overwrite the Dismissing phase and announce a panel that is
    // leaving.
    if (phase_ != Phase::Presenting)
        return; // already being dismissed
    phase_ = Phase::Presented;
    if (viewController_) {
        viewController_->endAppearanceTransition();
        if (parentViewController_)
            viewController_->didMoveToParentViewController(parentViewController_.get());
    }
    tell(&RZDropDownControllerDelegate::didPresentDropDown);
}

void RZDropDownController::dismiss(bool animated, bool programmatically)
{
    if (!isPresented() || phase_ == Phase::Dismissing)
        return;
    // The delegate can refuse before anything has changed, so a refusal leaves the panel fully
    // presented.
    if (delegate_ && !delegate_->shouldDismissDropDown(*this, programmatically))
        return;
    phase_ = Phase::Dismissing;
    tell(&RZDropDownControllerDelegate::willDismissDropDown);
    // Remembered now because the parent is held weakly and may be gone when the slide ends. The
    // final removal then still matches the willMove call below.
    const bool hadParent = bool(parentViewController_);
    if (viewController_) {
        if (hadParent)
            viewController_->willMoveToParentViewController(nullptr);
        viewController_->beginAppearanceTransition(false, animated);
    }
    // A delegate may drop the last outside reference when it hears of the dismissal. This one
    // keeps the object alive until didFinishDismissing() has returned, also across the animation.
    const auto keptAlive = sharedPointerTo(*this);
    if (!animated) {
        didFinishDismissing(hadParent);
        return;
    }
    // What is closing takes no touches, so the second click of a double click would reach the screen behind.
    UIApplication::shared().beginIgnoringInteractionEvents();
    UIView::animate(
        fadeDuration,
        [&] {
            view_->setFrame(frameWhen(true));
            darkOverlayView_->setAlpha(0);
        },
        [keptAlive, hadParent](bool) {
            UIApplication::shared().endIgnoringInteractionEvents();
            keptAlive->didFinishDismissing(hadParent);
        });
}

void RZDropDownController::didFinishDismissing(bool hadParent)
{
    darkOverlayView_->removeFromSuperview();
    view_->removeFromSuperview();
    view_->removeGestureRecognizer(viewSwipeGestureRecognizer_.get());
    // Set before the delegate is told, so that it can present the panel again from
    // didDismissDropDown().
    phase_ = Phase::Away;
    if (viewController_) {
        viewController_->endAppearanceTransition();
        if (hadParent)
            viewController_->removeFromParentViewController();
    }
    tell(&RZDropDownControllerDelegate::didDismissDropDown);
}

std::shared_ptr<RZDropDownController>
presentDropDownViewController(UIViewController &presenter, std::shared_ptr<UIViewController> content, bool animated)
{
    auto dropDown = std::make_shared<RZDropDownController>(std::move(content));
    dropDown->presentOnViewController(presenter, animated);
    return dropDown;
}
