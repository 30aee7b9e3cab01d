/*
 * Shows a title beside a plus/minus control and reports by how much the count changed. The control
 * holds absolute values, whereas the callback gets a difference, worked out from the last count
 * the cell knows. Both have to be set together, which is what setCount does.
 */
#include "iPhoneUI/ViewControllers/Guests/RZGuestsCountTableViewCell.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Forms/RZPlusMinusSelectionControl.h"

RZGuestsCountTableViewCell::RZGuestsCountTableViewCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : RZTableViewCell(style, reuseIdentifier), typeLabel_(std::make_shared<UILabel>()),
      counterView_(std::make_shared<RZPlusMinusSelectionControl>())
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    typeLabel_->setFont(resvanaSubtitle());
    typeLabel_->setTextColor(resvanaNavyBlueColor());
    // Zero means no limit on the number of lines, so a long title wraps before it reaches the
    // counter.
    typeLabel_->setNumberOfLines(0);
    counterView_->on(ValueChanged, [this] {
        const int count = int(counterView_->value());
        // Going from 2 to 3 gives a step of 1, and from 3 to 2 a step of -1. count_ is updated
        // before the callback, so a setCount made inside the callback isn't overwritten.
        const int step = count - std::exchange(count_, count);
        if (counterCallback_)
            counterCallback_(step);
    });
    addConstrainedSubviews(*contentView(), {typeLabel_, counterView_});
    constexpr double margin = 16, marginAbove = 8;
    activate({
        typeLabel_->leading() == contentView()->leading() + margin,
        typeLabel_->trailing() <= counterView_->leading() - margin,
        typeLabel_->centerY() == contentView()->centerY(),
        typeLabel_->height() <= contentView()->height() - 2 * marginAbove,
        counterView_->trailing() == contentView()->trailing() - margin,
        counterView_->top() == contentView()->top() + marginAbove,
        counterView_->bottom() == contentView()->bottom() - marginAbove,
    });
}

void RZGuestsCountTableViewCell::setType(const QString &type)
{
    typeLabel_->setText(type);
    counterView_->setAccessibilityLabel(type);
}

void RZGuestsCountTableViewCell::setCount(int count, int least)
{
    // Later steps are measured from this count. Neither argument may be negative, as the
    // conversion to quint64 would turn it into a huge number.
    count_ = count;
    counterView_->setMinValue(quint64(least));
    counterView_->setValue(quint64(count));
}
