/*
 * Clamps a number between two bounds, displays it and notifies listeners.
 */
#include "UI/Presentation/Forms/RZStepper.h"

#include "UI/DesignSystem/Labels/RZInsetLabel.h"

RZStepper::RZStepper(const QRectF &frame) : CounterControl(frame, {32, 30}, 0)
{
    constexpr double smallestLine = 14;
    const UIFont font = UIFont::boldSystemFont(28);
    contentLabel()->setFont(font);
    contentLabel()->setMinimumScaleFactor(smallestLine / font.lineHeight());
    setValue(0);
}

void RZStepper::setValue(qint64 value)
{
    // The lower bound is applied last and wins if the bounds cross: with a minimum of 5 and a
    // maximum of 3, every value becomes 5.
    value_ = std::max(minValue_, std::min(value, maxValue_));
    show(QString::number(value_), value_ != minValue_, value_ != maxValue_);
    sendActions(ValueChanged);
}

void RZStepper::count(int steps)
{
    setValue(value_ + steps);
    sendActions(ValueChanged); // for the tap; setting the value has already sent one
}
