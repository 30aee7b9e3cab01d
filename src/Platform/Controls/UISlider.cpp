/*
 * Maps a value to a knob position and a dragged position back to a value. part() gives the value
 * as a fraction of the range and knobCenter() turns that into an x coordinate, from which
 * showValue() places the three layers. Dragging runs the inverse formula and hands the result to
 * choose(), so the two formulas must stay in step.
 */
#include "Platform/Controls/UISlider.h"

#include <cmath>

static constexpr double sliderHeight = 31;
static constexpr double knobSize = 28;
static constexpr double trackHeight = 2;

UISlider::UISlider(const QRectF &frame)
    : ValueControl({frame.topLeft(), QSizeF(frame.width(), sliderHeight)}, 1), track_(std::make_shared<CALayer>()),
      filled_(std::make_shared<CALayer>()), knob_(std::make_shared<CALayer>())
{
    track_->setBackgroundColor({183, 183, 183});
    knob_->setBackgroundColor(Qt::white);
    knob_->setCornerRadius(knobSize / 2);
    knob_->setBorderWidth(0.5);
    knob_->setBorderColor({0, 0, 0, 25});
    knob_->setShadowOpacity(0.25);
    knob_->setShadowOffset({0, 2});
    // The knob comes last so that it is drawn over both tracks.
    for (const auto &part : {track_, filled_, knob_})
        layer()->addSublayer(part);
    UISlider::showValue();
}

void UISlider::setValue(double value, bool animated)
{
    if (animated)
        animate(0.25, [&] { setValue(value); });
    else
        setValue(value);
}

double UISlider::part() const
{
    const double way = maximumValue() - minimumValue();
    // An empty range would divide by zero, so the knob then rests at the start.
    return way > 0 ? (value() - minimumValue()) / way : 0;
}

double UISlider::knobCenter() const
{
    const double along = isRightToLeft() ? 1 - part() : part();
    // The centre stays half a knob away from either end. With a width of 128 the knob travels 100,
    // so a part of 0.25 puts it at 14 + 25 = 39, or at 89 from right to left.
    return knobSize / 2 + along * (bounds().width() - knobSize);
}

void UISlider::showValue()
{
    const double middle = bounds().height() / 2, knob = knobCenter(), width = bounds().width();
    track_->setFrame({0, middle - trackHeight / 2, width, trackHeight});
    filled_->setFrame(
        {isRightToLeft() ? knob : 0, middle - trackHeight / 2, isRightToLeft() ? width - knob : knob, trackHeight});
    filled_->setBackgroundColor(tintColor());
    knob_->setFrame({knob - knobSize / 2, middle - knobSize / 2, knobSize, knobSize});
    layer()->setOpacity(isEnabled() ? 1 : 0.5);
}

bool UISlider::beginTracking(UITouch &touch)
{
    // Remembering the offset keeps the knob from jumping to the finger. The limit of 22 reaches 8
    // beyond the knob's radius of 14; a touch farther away returns false.
    grip_ = touch.locationIn(this).x() - knobCenter();
    return std::abs(grip_) <= 22;
}

bool UISlider::continueTracking(UITouch &touch)
{
    const double way = bounds().width() - knobSize;
    // Inverse of knobCenter(): at width 128, a touch at 43 with a grip of 4 gives (43 - 4 - 14) /
    // 100 = 0.25. The result isn't clamped here, so choose() can get a value outside the range.
    const double along = way > 0 ? (touch.locationIn(this).x() - grip_ - knobSize / 2) / way : 0;
    choose(minimumValue() + (isRightToLeft() ? 1 - along : along) * (maximumValue() - minimumValue()));
    return true;
}

QSizeF UISlider::intrinsicContentSize() const
{
    return {noIntrinsicMetric, sliderHeight};
}

QSizeF UISlider::sizeThatFits(const QSizeF &size) const
{
    return {size.width(), sliderHeight};
}

QString UISlider::defaultAccessibilityValue() const
{
    return QStringLiteral("%1%").arg(std::round(part() * 100));
}
