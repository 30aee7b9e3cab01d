/*
 * Supplies the animators for showing and closing a destination screen, and hides the card's photo
 * in between. The image and the card's frame are taken once at construction, so both directions
 * use the same values even if the card has since scrolled or gone. The card's view itself is held
 * weakly and checked before each use.
 */
#include "iPhoneUI/ViewControllers/Destination/Transition/RZDestinationOSViewTransitionProvider.h"

#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Views/UIScreen.h"
#include "UI/Images/URLImageView.h"
#include "iPhoneUI/ViewControllers/Destination/Screen/RZDestinationOSScreenViewController.h"
#include "iPhoneUI/ViewControllers/Destination/Transition/RZDestinationOSViewTransition.h"

// Without a visible photo, a strip below the screen.
static QRectF frameInWindow(const URLImageView *photo)
{
    const QRectF screen = UIScreen::main().bounds();
    const QRectF frame = photo && photo->window() ? photo->convertRectTo(photo->bounds(), nullptr) : QRectF();
    // On a screen of 390 by 844, the fallback is a strip at y = 844, so the photo rises from below
    // the edge. A photo scrolled out of sight gets the same strip, as the empty rectangle of a
    // missing one intersects nothing either.
    return frame.intersects(screen) ? frame : QRectF(0, screen.height(), screen.width(), 120);
}

RZDestinationOSViewTransitionProvider::RZDestinationOSViewTransitionProvider(
    const std::shared_ptr<URLImageView> &presentFromView)
    : presentFromView_(presentFromView), presentedImage_(presentFromView ? presentFromView->image() : UIImage()),
      cardFrame_(frameInWindow(presentFromView.get()))
{
}

// A screen that is dismissed together with another one above it has no transition of its own.
RZDestinationOSViewTransitionProvider::~RZDestinationOSViewTransitionProvider()
{
    if (presentFromView_)
        presentFromView_->setHidden(false);
}

auto RZDestinationOSViewTransitionProvider::animationControllerForPresentedController(const Controller &presented,
                                                                                      const Controller &,
                                                                                      const Controller &) -> Animator
{
    if (presentFromView_)
        presentFromView_->setHidden(true);
    return transitionFor(presented, true);
}

auto RZDestinationOSViewTransitionProvider::animationControllerForDismissedController(const Controller &dismissed)
    -> Animator
{
    // Visible again before the animation starts, so the card has its photo when the moving one
    // arrives.
    if (presentFromView_)
        presentFromView_->setHidden(false);
    return transitionFor(dismissed, false);
}

auto RZDestinationOSViewTransitionProvider::transitionFor(const Controller &controller, bool isPresentation) const
    -> Animator
{
    const auto top = static_cast<UINavigationController &>(*controller).topViewController();
    // A null top controller ends here too, as a dynamic_cast of null gives null. Without this
    // check, the transition's own unchecked cast could meet another type.
    if (!dynamic_cast<RZDestinationOSScreenViewController *>(top.get()))
        return nullptr;
    return std::make_shared<RZDestinationOSViewTransition>(cardFrame_, presentedImage_, isPresentation);
}
