#pragma once

#include "UI/Presentation/Forms/CounterControl.h"

#include <limits>

// A bounded counter. Set the bounds first, because setValue() clamps.
class RZStepper : public CounterControl
{
public:
    explicit RZStepper(const QRectF &frame = {0, 0, 110, 30});

    qint64 value() const { return value_; }
    // Notifies listeners, also for programmatic changes.
    void setValue(qint64 value);
    qint64 minValue() const { return minValue_; }
    void setMinValue(qint64 value) { minValue_ = value; }
    qint64 maxValue() const { return maxValue_; }
    void setMaxValue(qint64 value) { maxValue_ = value; }

private:
    void count(int steps) override;

    qint64 value_ = 0;
    qint64 minValue_ = std::numeric_limits<qint64>::min(), maxValue_ = std::numeric_limits<qint64>::max();
};
