#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Foundation/Weak.h"
#include "Platform/Views/Presentation/UIViewControllerTransitioningDelegate.h"

#include <QRectF>

class URLImageView;

// Moves the photo of a stay's card into the destination screen's header, and back when the screen is dismissed.
class RZDestinationOSViewTransitionProvider : public UIViewControllerTransitioningDelegate
{
public:
    // The photo can be null or outside of the window.
    explicit RZDestinationOSViewTransitionProvider(const std::shared_ptr<URLImageView> &presentFromView);
    ~RZDestinationOSViewTransitionProvider() override;

    Animator animationControllerForPresentedController(const Controller &presented, const Controller &,
                                                       const Controller &) override;
    Animator animationControllerForDismissedController(const Controller &dismissed) override;

private:
    Animator transitionFor(const Controller &controller, bool isPresentation) const;

    const Weak<URLImageView> presentFromView_;
    const UIImage presentedImage_;
    const QRectF cardFrame_; // in the window
};
