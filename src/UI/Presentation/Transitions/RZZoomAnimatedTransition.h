#pragma once

#include "Platform/Views/Presentation/UIViewControllerAnimatedTransitioning.h"

#include <QRectF>

// Zooms a screen out of its source frame, or back into it.
class RZZoomAnimatedTransition : public UIViewControllerAnimatedTransitioning
{
public:
    // In the coordinates of the container.
    void setStartFrame(const QRectF &frame) { startFrame_ = frame; }
    void setEndFrame(const QRectF &frame) { endFrame_ = frame; }
    // For a pop, the outgoing screen is animated.
    void setIsPop(bool isPop) { isPop_ = isPop; }

    double transitionDuration(const UIViewControllerContextTransitioning &) const override { return 0.3; }
    void animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) override;

private:
    QRectF startFrame_, endFrame_;
    bool isPop_ = false;
};
