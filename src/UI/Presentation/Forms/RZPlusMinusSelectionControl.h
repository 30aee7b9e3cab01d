#pragma once

#include "UI/Presentation/Forms/CounterControl.h"

#include <limits>

// A non-negative counter. Only user changes are clamped to the bounds and reported to listeners.
class RZPlusMinusSelectionControl : public CounterControl
{
public:
    using FormatValue = std::function<QString(quint64)>;

    explicit RZPlusMinusSelectionControl(const QRectF &frame = {});

    quint64 value() const { return value_; }
    void setValue(quint64 value) { set(value_, value); }
    quint64 minValue() const { return minValue_; }
    void setMinValue(quint64 value) { set(minValue_, value); }
    quint64 maxValue() const { return maxValue_; }
    void setMaxValue(quint64 value) { set(maxValue_, value); }
    // If unset, the plain number is shown.
    void setFormatValue(FormatValue format);

private:
    void count(int steps) override;
    void set(quint64 &member, quint64 value);
    void update();

    quint64 value_ = 0, minValue_ = 0, maxValue_ = std::numeric_limits<quint64>::max();
    FormatValue formatValue_;
};
