#pragma once

#include "Platform/Controls/UIControl.h"

class RangeSliderHandle;
class TTRangeSlider;

class TTRangeSliderDelegate
{
public:
    virtual ~TTRangeSliderDelegate() = default;
    // Only for changes by the user.
    virtual void rangeSliderDidChangeSelectedValues(TTRangeSlider &slider, double minimum, double maximum) = 0;
    virtual void rangeSliderDidStartDrag(TTRangeSlider &, UIView & /*handle*/) {}
    // Also when the touch is cancelled.
    virtual void rangeSliderDidEndDrag(TTRangeSlider &) {}
};

// Selects a range with two handles, which stay at least one step apart. Each handle is an accessibility element and
// follows the arrow keys while it is the first responder.
class TTRangeSlider : public UIControl
{
public:
    TTRangeSlider();

    void setDelegate(Weak<TTRangeSliderDelegate> delegate) { delegate_ = std::move(delegate); }
    // Selects the whole range.
    void setLimits(double minValue, double maxValue, double step);
    double step() const { return step_; }
    double selectedMinimum() const { return selectedMinimum_; }
    double selectedMaximum() const { return selectedMaximum_; }
    void setSelection(double minimum, double maximum);

    // Set their accessibility labels and values.
    UIView &minimumHandle() const;
    UIView &maximumHandle() const;

    QSizeF intrinsicContentSize() const override;
    void layoutSubviews() override;
    void tintColorDidChange() override { setNeedsLayout(); }
    bool gestureRecognizerShouldBegin(UIGestureRecognizer &recognizer) override;

protected:
    bool beginTracking(UITouch &touch) override;
    bool continueTracking(UITouch &touch) override;
    void endTracking(UITouch *touch) override;
    bool isElementByDefault() const override { return false; }

private:
    enum class End { Minimum, Maximum };

    std::shared_ptr<RangeSliderHandle> makeHandle(End end);
    double valueOf(End end) const { return end == End::Minimum ? selectedMinimum_ : selectedMaximum_; }
    void choose(End end, double value);
    double xForValue(double value) const;
    double valueForX(double x) const;

    double minValue_ = 0, maxValue_ = 100, step_ = 1;
    double selectedMinimum_ = 0, selectedMaximum_ = 100;
    const std::shared_ptr<CALayer> track_ = std::make_shared<CALayer>(), selection_ = std::make_shared<CALayer>();
    const std::shared_ptr<RangeSliderHandle> minimumHandle_, maximumHandle_;
    Weak<TTRangeSliderDelegate> delegate_;
    End dragged_ = End::Minimum;
    double grip_ = 0; // from the dragged handle's centre to the touch
};
