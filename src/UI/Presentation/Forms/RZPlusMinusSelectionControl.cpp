/*
 * Shows a 64-bit count between two bounds and steps it on user input. Value, bounds and format
 * share one refresh, which updates the text and both buttons.
 */
#include "UI/Presentation/Forms/RZPlusMinusSelectionControl.h"

#include "UI/DesignSystem/Labels/RZInsetLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/TextSizeConstraint.h"

RZPlusMinusSelectionControl::RZPlusMinusSelectionControl(const QRectF &frame) : CounterControl(frame, {44, 44}, 9)
{
    contentLabel()->setFont(resvanaExtraLargeBold());
    contentLabel()->setTextInsets({0, 12, 0, 12});
    contentLabel()->setTextColor(resvanaNavyBlueColor());
    activate({
        // Wide enough for any digit, so that the buttons don't move: 42 at the default text size.
        withTextSize(contentLabel()->width() >= 0, [] { return 24 + 0.75 * resvanaExtraLargeBold().pointSize(); }),
        (height() == 44).withPriority(UILayoutPriorityDefaultHigh),
        height() >= contentLabel()->height(),
    });
    update();
}

void RZPlusMinusSelectionControl::set(quint64 &member, quint64 value)
{
    if (std::exchange(member, value) != value)
        update();
}

void RZPlusMinusSelectionControl::setFormatValue(FormatValue format)
{
    formatValue_ = std::move(format);
    update();
}

void RZPlusMinusSelectionControl::update()
{
    // Strict comparisons stop the count at its bounds: at 0 with a minimum of 0 it can't decrease,
    // so the unsigned value doesn't wrap.
    show(formatValue_ ? formatValue_(value_) : QString::number(value_), minValue_ < value_, value_ < maxValue_);
}

void RZPlusMinusSelectionControl::count(int steps)
{
    // A step of -1 converts to the largest quint64 and the addition wraps around, so 5 becomes 4.
    setValue(value_ + quint64(steps));
    sendActions(ValueChanged);
}
