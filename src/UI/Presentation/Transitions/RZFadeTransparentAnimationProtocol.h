#pragma once

#include <QPointF>

#include <memory>

class UIView;

// Provides the animated view and its end points for RZFadeTransparentAnimatedTransitioning.
class RZFadeTransparentAnimationProtocol
{
public:
    virtual ~RZFadeTransparentAnimationProtocol() = default;

    virtual std::shared_ptr<UIView> mainView() const = 0;
    // The view's origin before and after presentation.
    virtual QPointF startAnimationPoint() const = 0;
    virtual QPointF endAnimationPoint() const = 0;
};
