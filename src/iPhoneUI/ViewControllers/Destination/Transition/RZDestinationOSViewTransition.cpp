/*
 * Moves a copy of the card's photo between the card's frame and the screen's header while the
 * screen's view fades in or out. One closure describes both end states: it is applied directly for
 * the start and once more inside the animation for the end, so dismissal runs the same code with
 * the flag turned round. The real header stays transparent until the completion block has removed
 * the moving copy.
 */
#include "iPhoneUI/ViewControllers/Destination/Transition/RZDestinationOSViewTransition.h"

#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Views/Presentation/UIViewControllerContextTransitioning.h"
#include "UI/Images/URLImageView.h"
#include "iPhoneUI/ViewControllers/Destination/Screen/RZDestinationOSScreenViewController.h"
#include "iPhoneUI/ViewControllers/Destination/Screen/ShadedPhotoView.h"

// A header that has been scrolled away starts just above the screen.
static QRectF frameOfHeader(const UIView &header, const UIView &container)
{
    QRectF frame = header.convertRectTo(header.bounds(), &container);
    // A header 200 high that has scrolled to -500 is taken to be at -200, so its lower edge
    // touches the container's top and the photo has a short way to go.
    frame.moveTop(std::max(frame.top(), -frame.height()));
    return frame;
}

RZDestinationOSViewTransition::RZDestinationOSViewTransition(const QRectF &cardFrame, UIImage photo,
                                                             bool isPresentation)
    : cardFrame_(cardFrame), photo_(std::move(photo)), isPresentation_(isPresentation)
{
}

void RZDestinationOSViewTransition::animateTransition(
    const std::shared_ptr<UIViewControllerContextTransitioning> &context)
{
    using enum UITransitionSide;
    const UITransitionSide side = isPresentation_ ? To : From;
    const auto stack = std::static_pointer_cast<UINavigationController>(context->viewController(side));
    // This cast isn't checked: the provider creates a transition only when the top controller is a
    // destination screen.
    const auto &screen = static_cast<const RZDestinationOSScreenViewController &>(*stack->topViewController());
    const std::shared_ptr<UIView> view = context->view(side);
    UIView &container = *context->containerView();
    if (isPresentation_) {
        view->setFrame(context->finalFrame(To));
        container.addSubview(view);
        // The header's frame is measured below, so the new view needs its layout first.
        view->layoutIfNeeded();
    }

    const std::shared_ptr<UIView> header = screen.cityPhoto();
    const auto moving = std::make_shared<ShadedPhotoView>();
    moving->photo()->setDefaultImage(photo_);
    container.addSubview(moving);
    const auto show = [=, this, headerFrame = frameOfHeader(*header, container)](bool isOpen) {
        moving->setFrame(isOpen ? headerFrame : cardFrame_);
        moving->setShadeAlpha(isOpen ? ShadedPhotoView::usualShadeAlpha : 0);
        moving->layoutIfNeeded();
        view->setAlpha(isOpen ? 1 : 0);
    };
    show(!isPresentation_);
    header->setAlpha(0);
    UIView::animate(
        context->movement(), [&] { show(isPresentation_); },
        [=](bool) {
            moving->removeFromSuperview();
            header->setAlpha(1);
            context->completeTransition(!context->transitionWasCancelled());
        });
}
