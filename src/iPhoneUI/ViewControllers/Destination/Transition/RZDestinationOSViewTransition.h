#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Views/Presentation/UIViewControllerAnimatedTransitioning.h"

#include <QRectF>

// Fades the destination screen in while a photo moves from its card into the header; reversed on dismissal.
class RZDestinationOSViewTransition : public UIViewControllerAnimatedTransitioning
{
public:
    // The card's frame is in the window.
    RZDestinationOSViewTransition(const QRectF &cardFrame, UIImage photo, bool isPresentation);

    double transitionDuration(const UIViewControllerContextTransitioning &) const override
    {
        return isPresentation_ ? 0.3 : 0.4;
    }
    void animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) override;

private:
    const QRectF cardFrame_;
    const UIImage photo_;
    const bool isPresentation_;
};
