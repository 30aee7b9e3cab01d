#pragma once

#include "Platform/Containers/Navigation/UINavigationController.h"

class RZGGalleryViewController;

// The navigation controller's delegate while a gallery is in its stack. It supplies the transitions between the gallery
// and its child, and forwards everything else to the original delegate.
class RZGNavigationHandover : public Object, public UINavigationControllerDelegate
{
public:
    explicit RZGNavigationHandover(RZGGalleryViewController &gallery) : gallery_(gallery) {}

    void captureOriginalDelegate(UINavigationController &navigation);
    void restoreOriginalDelegate();

    void navigationControllerWillShowViewController(UINavigationController &navigation, UIViewController &controller,
                                                    bool animated) override;
    void navigationControllerDidShowViewController(UINavigationController &navigation, UIViewController &controller,
                                                   bool animated) override;
    Animator animationControllerForOperation(UINavigationController &navigation,
                                             UINavigationControllerOperation operation, const Controller &from,
                                             const Controller &to) override;
    std::shared_ptr<UIViewControllerInteractiveTransitioning>
    interactionControllerForAnimationController(UINavigationController &navigation, const Animator &animator) override;

private:
    RZGGalleryViewController &gallery_;
    Weak<UINavigationController> navigation_;
    Weak<UINavigationControllerDelegate> original_;
};
