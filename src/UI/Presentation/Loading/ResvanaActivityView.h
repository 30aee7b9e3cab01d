#pragma once

#include "Platform/Layers/Animation/CAAnimation.h"
#include "Platform/Views/UIView.h"

class CAShapeLayer;
class UIImageView;

// The branded spinner: a letter on a tile that flips periodically, beside a bouncing dot.
class ResvanaActivityView : public UIView
{
public:
    explicit ResvanaActivityView(const QRectF &frame = {});

    void startAnimating();
    void stopAnimating();
    bool isAnimating() const { return animating_; }

    QSizeF intrinsicContentSize() const override;

private:
    void flipLetter();
    void flipLetterLater();

    std::shared_ptr<UIImageView> tile_, letter_;
    std::shared_ptr<CAShapeLayer> dotLayer_;
    CAAnimationGroup animationGroup_;
    Subscription nextFlip_;
    bool animating_ = false;
};
