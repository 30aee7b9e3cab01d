/*
 * Draws a tile with a letter and a dot and animates them independently. The dot repeats one
 * prepared animation group until it is removed. The letter flips at random intervals: each flip
 * schedules the next, and the chain ends when stopAnimating() drops the pending one.
 */
#include "UI/Presentation/Loading/ResvanaActivityView.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Layers/CAShapeLayer.h"
#include "UI/DesignSystem/ResvanaColors.h"

#include <QRandomGenerator>

#include <limits>

static const QRectF dotFrame(37, 35, 8, 8);
static const QRectF letterFrame(14, 15, 20, 29);

static QPainterPath oval(const QRectF &rect)
{
    QPainterPath path;
    path.addEllipse(rect);
    return path;
}

static CABasicAnimation move(const QPointF &from, const QPointF &to, double delay, double duration,
                             const CAMediaTimingFunction &curve)
{
    CABasicAnimation move("position", from, to);
    move.delay = delay;
    move.duration = duration;
    move.timingFunction = curve;
    return move;
}

// The three values are evenly spaced, so the flat shape is reached halfway, at 0.775 seconds.
static CAKeyframeAnimation squash(const char *key, const QVariant &rest, const QVariant &flat)
{
    CAKeyframeAnimation squash(key, {rest, flat, rest});
    squash.delay = 0.7;
    squash.duration = 0.15;
    return squash;
}

// One round lasts 1.2 seconds: the dot rises until 0.45, falls until 0.75, is squashed from 0.7 to
// 0.85 and then rests. Its centre moves between y = 39 and y = 15.
static CAAnimationGroup bounce()
{
    const QPointF ground = dotFrame.center(), top(ground.x(), 15), pressed = ground + QPointF(0, 3);
    const QRectF dot({}, dotFrame.size());
    CAAnimationGroup bounce;
    bounce.duration = 1.2;
    bounce.repeatCount = std::numeric_limits<double>::infinity();
    bounce.timingFunction = CAMediaTimingFunction::linear();
    // Turns the 8 by 8 circle into an oval 11 wide and 5 high. Together with the centre moving
    // down by 3, the lower edge sinks 1.5 below its resting place.
    bounce.add(squash("path", QVariant::fromValue(oval(dot)), QVariant::fromValue(oval(inset(dot, -1.5, 1.5)))));
    bounce.add(squash("position", ground, pressed));
    // Later animations take precedence: the dot is still falling when it starts to flatten.
    bounce.add(move(ground, top, 0, 0.45, CAMediaTimingFunction::easeOut()));
    bounce.add(move(top, ground, 0.45, 0.3, CAMediaTimingFunction::easeIn()));
    return bounce;
}

ResvanaActivityView::ResvanaActivityView(const QRectF &frame)
    : UIView(frame), tile_(std::make_shared<UIImageView>(UIImage::named("ActivityTile"))),
      letter_(std::make_shared<UIImageView>(UIImage::named("ActivityLetter"))),
      dotLayer_(std::make_shared<CAShapeLayer>()), animationGroup_(bounce())
{
    addSubview(tile_);
    dotLayer_->setFrame(dotFrame);
    dotLayer_->setFillColor(resvanaBrightBlueColor());
    // The path is relative to the layer, so it starts at zero and not at the dot's position in the
    // view.
    dotLayer_->setPath(oval({{}, dotFrame.size()}));
    layer()->addSublayer(dotLayer_);
    letter_->setFrame(letterFrame);
    addSubview(letter_);
}

QSizeF ResvanaActivityView::intrinsicContentSize() const
{
    // The tile takes its size from its image, so the result doesn't depend on the frame passed in.
    return tile_->bounds().size();
}

void ResvanaActivityView::startAnimating()
{
    // A second start would otherwise restart the bounce halfway.
    if (std::exchange(animating_, true))
        return;
    dotLayer_->addAnimation(animationGroup_, "bounce-squash");
    flipLetterLater();
}

void ResvanaActivityView::stopAnimating()
{
    if (!std::exchange(animating_, false))
        return;
    nextFlip_ = {};
    dotLayer_->removeAllAnimations();
    letter_->layer()->removeAllAnimations();
}

void ResvanaActivityView::flipLetterLater()
{
    // Between 3 and 8 seconds, well above the 0.6 seconds a flip takes, so flips don't overlap.
    const double delay = 3 + 5 * QRandomGenerator::global()->generateDouble();
    nextFlip_ = Clock::after(delay, [this] { flipLetter(); });
}

void ResvanaActivityView::flipLetter()
{
    const char *axis = QRandomGenerator::global()->bounded(2) ? "transform.scale.x" : "transform.scale.y";
    CABasicAnimation flip(axis, 1.0, -1.0);
    flip.duration = 0.3;
    // Mirrors the letter in 0.3 seconds and turns it back in another 0.3, so it ends as it began.
    flip.autoreverses = true;
    letter_->layer()->removeAllAnimations();
    letter_->layer()->addAnimation(flip, "flip");
    flipLetterLater();
}
