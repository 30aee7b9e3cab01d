#pragma once

#include <QPointF>

#include <memory>

class UIView;

// Says what flies when a screen comes or goes with RZFadeTransparentAnimatedTransitioning, and how far.
class RZFadeTransparentAnimationProtocol
{
public:
    virtual ~RZFadeTransparentAnimationProtocol() = default;

    virtual std::shared_ptr<UIView> mainView() const = 0;
    // Its origin before it comes, and once it is there.
    virtual QPointF startAnimationPoint() const = 0;
    virtual QPointF endAnimationPoint() const = 0;
};
