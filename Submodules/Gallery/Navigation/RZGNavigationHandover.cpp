/*
 * Stands in as the navigation controller's delegate between capture and restore. A push from the
 * gallery to its child takes its animation from the gallery, and the pop back takes it from the
 * child. Other requests go to the original delegate, or get null if there is none.
 */
#include "Gallery/Navigation/RZGNavigationHandover.h"

#include "Gallery/RZGGalleryViewController.h"

void RZGNavigationHandover::captureOriginalDelegate(UINavigationController &navigation)
{
    // Capture may be called repeatedly. A second run would store this object as its own original,
    // and each forwarded call would then recurse without end.
    if (navigation_)
        return;
    navigation_ = &navigation;
    original_ = navigation.weakDelegate();
    navigation.setDelegate(this);
}

// A delegate that is not a handover, such as the one the lower gallery has just put back, stays in
// place.
void RZGNavigationHandover::restoreOriginalDelegate()
{
    // When two galleries are popped together, the lower one leaves first and has the right delegate.
    if (navigation_ && dynamic_cast<RZGNavigationHandover *>(navigation_->delegate()))
        navigation_->setDelegate(original_);
    // Lets a later capture take effect again, for example after a cancelled swipe back.
    navigation_ = nullptr;
}

void RZGNavigationHandover::navigationControllerWillShowViewController(UINavigationController &navigation,
                                                                       UIViewController &controller, bool animated)
{
    if (original_)
        original_->navigationControllerWillShowViewController(navigation, controller, animated);
}

void RZGNavigationHandover::navigationControllerDidShowViewController(UINavigationController &navigation,
                                                                      UIViewController &controller, bool animated)
{
    if (original_)
        original_->navigationControllerDidShowViewController(navigation, controller, animated);
}

RZGNavigationHandover::Animator
RZGNavigationHandover::animationControllerForOperation(UINavigationController &navigation,
                                                       UINavigationControllerOperation operation,
                                                       const Controller &from, const Controller &to)
{
    RZGGalleryViewController *child = gallery_.childGalleryViewController();
    if (from.get() == &gallery_ && to.get() == child)
        return gallery_.appearanceTransitionForChild();
    if (from.get() == child && to.get() == &gallery_)
        return child->dismissalTransition();
    return original_ ? original_->animationControllerForOperation(navigation, operation, from, to) : nullptr;
}

std::shared_ptr<UIViewControllerInteractiveTransitioning>
RZGNavigationHandover::interactionControllerForAnimationController(UINavigationController &navigation,
                                                                   const Animator &animator)
{
    RZGGalleryViewController *child = gallery_.childGalleryViewController();
    // Without an interaction from the child, the choice falls to the original delegate.
    if (const auto interaction = child ? child->dismissalInteraction() : nullptr)
        return interaction;
    return original_ ? original_->interactionControllerForAnimationController(navigation, animator) : nullptr;
}
