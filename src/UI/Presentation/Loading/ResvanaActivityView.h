#pragma once

#include "Platform/Layers/CAAnimation.h"
#include "Platform/Views/UIView.h"

class CAShapeLayer;
class UIImageView;

// The brand at work: its letter on a tile, with a dot that bounces beside it. Now and then the letter turns over.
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
