/*
 * Lets the user move either end of a range by touch, keys or screen reader actions. All of these
 * end in choose(), which snaps the value, stores it through setSelection() and reports it if it
 * changed; setSelection() alone is silent. xForValue() and valueForX() convert between values and
 * positions and are each other's inverse. beginTracking() fixes the handle and the grip that
 * continueTracking() then relies on.
 */
#include "UI/DesignSystem/Controls/TTRangeSlider.h"

#include "Platform/Views/Gestures/UITouch.h"
#include "UI/DesignSystem/Controls/RangeSliderHandle.h"
#include "UI/DesignSystem/ResvanaColors.h"

// Both the control's height and the width around a handle's centre in which a drag can start.
static constexpr double touchTargetSize = 44;

TTRangeSlider::TTRangeSlider() : minimumHandle_(makeHandle(End::Minimum)), maximumHandle_(makeHandle(End::Maximum))
{
    track_->setBackgroundColor(resvanaGrayColor04());
    layer()->addSublayer(track_);
    layer()->addSublayer(selection_);
    addSubview(minimumHandle_);
    addSubview(maximumHandle_);
}

std::shared_ptr<RangeSliderHandle> TTRangeSlider::makeHandle(End end)
{
    // The step is read on each call, so handles made in the constructor follow a later
    // setLimits().
    return std::make_shared<RangeSliderHandle>([this, end](int steps) { choose(end, valueOf(end) + steps * step_); });
}

UIView &TTRangeSlider::minimumHandle() const
{
    return *minimumHandle_;
}

UIView &TTRangeSlider::maximumHandle() const
{
    return *maximumHandle_;
}

void TTRangeSlider::setLimits(double minValue, double maxValue, double step)
{
    // A range shorter than one step would put the upper bound of the clamp in setSelection() below
    // the lower one, which std::clamp doesn't allow.
    Q_ASSERT(step > 0 && maxValue - minValue >= step);
    minValue_ = minValue;
    maxValue_ = maxValue;
    step_ = step;
    setSelection(minValue, maxValue);
}

void TTRangeSlider::setSelection(double minimum, double maximum)
{
    // The minimum is settled first and leaves room for one step, then the maximum is pushed above
    // it. With limits 0 to 100 and a step of 10, 95 and 95 become 90 and 100.
    selectedMinimum_ = std::clamp(minimum, minValue_, maxValue_ - step_);
    selectedMaximum_ = std::min(std::max(maximum, selectedMinimum_ + step_), maxValue_);
    setNeedsLayout();
}

void TTRangeSlider::choose(End end, double value)
{
    // Steps count from minValue_, not from 0: with a minimum of 5 and a step of 10, 22 snaps to
    // 25.
    const double snapped = minValue_ + std::round((value - minValue_) / step_) * step_;
    const double before = valueOf(end);
    // The moved end stops one step before the other and doesn't push it. For the maximum,
    // setSelection() sees to that.
    if (end == End::Minimum)
        setSelection(std::min(snapped, selectedMaximum_ - step_), selectedMaximum_);
    else
        setSelection(selectedMinimum_, snapped);
    // Compared after snapping and limiting, so a drag within one step or beyond a limit reports
    // nothing.
    if (valueOf(end) == before)
        return;
    sendActions(ValueChanged);
    if (delegate_)
        delegate_->rangeSliderDidChangeSelectedValues(*this, selectedMinimum_, selectedMaximum_);
}

double TTRangeSlider::xForValue(double value) const
{
    const double part = (value - minValue_) / (maxValue_ - minValue_);
    const double radius = RangeSliderHandle::diameter / 2;
    // Centres stay one radius inside the edges. At a width of 128, value 25 of 0 to 100 lies at 14
    // + 0.25 * 100 = 39, or at 89 right to left.
    return std::lerp(radius, bounds().width() - radius, isRightToLeft() ? 1 - part : part);
}

double TTRangeSlider::valueForX(double x) const
{
    const double start = xForValue(minValue_), end = xForValue(maxValue_);
    // Right to left, start is the larger x and both differences change sign, so the formula still
    // holds. When the width equals one diameter, the two meet and the division has to be avoided.
    return start == end ? minValue_ : std::lerp(minValue_, maxValue_, (x - start) / (end - start));
}

QSizeF TTRangeSlider::intrinsicContentSize() const
{
    return {noIntrinsicMetric, touchTargetSize};
}

void TTRangeSlider::layoutSubviews()
{
    constexpr double thickness = 4;
    const double middle = bounds().height() / 2;
    const auto span = [&](CALayer &line, double from, double to) {
        // Right to left, from is the larger x, and a frame needs its left edge and a positive
        // width.
        line.setFrame({std::min(from, to), middle - thickness / 2, std::abs(to - from), thickness});
        line.setCornerRadius(thickness / 2);
    };
    span(*track_, 0, bounds().width());
    span(*selection_, xForValue(selectedMinimum_), xForValue(selectedMaximum_));
    selection_->setBackgroundColor(tintColor());
    minimumHandle_->setCenter({xForValue(selectedMinimum_), middle});
    maximumHandle_->setCenter({xForValue(selectedMaximum_), middle});
}

// A drag of a handle must not scroll the list or go back.
bool TTRangeSlider::gestureRecognizerShouldBegin(UIGestureRecognizer &recognizer)
{
    return !isTracking() && UIControl::gestureRecognizerShouldBegin(recognizer);
}

bool TTRangeSlider::beginTracking(UITouch &touch)
{
    const double x = touch.locationIn(this).x();
    // The nearer handle is taken: with 20 and 60 selected, a touch at 35 takes the minimum and one
    // at 40 the maximum.
    dragged_ = valueForX(x) < std::midpoint(selectedMinimum_, selectedMaximum_) ? End::Minimum : End::Maximum;
    // Subtracted again on each move, so the handle doesn't jump to centre itself under the finger.
    grip_ = x - xForValue(valueOf(dragged_));
    // Refused before the focus moves or the delegate hears of a drag.
    if (std::abs(grip_) > touchTargetSize / 2)
        return false;
    UIView &handle = dragged_ == End::Minimum ? minimumHandle() : maximumHandle();
    handle.becomeFirstResponder();
    if (delegate_)
        delegate_->rangeSliderDidStartDrag(*this, handle);
    return true;
}

bool TTRangeSlider::continueTracking(UITouch &touch)
{
    choose(dragged_, valueForX(touch.locationIn(this).x() - grip_));
    return true;
}

void TTRangeSlider::endTracking(UITouch *)
{
    if (delegate_)
        delegate_->rangeSliderDidEndDrag(*this);
}
