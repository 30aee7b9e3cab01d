/*
 * Shows one weekday name, centred, with half size as the lower limit for shrinking. The label's
 * frame is worked out again from the content view in each layout pass, and the text comes from
 * whoever fills the cell.
 */
#include "iPhoneUI/ViewControllers/Calendar/Month/RZCalendarCollectionViewWeekdayCell.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZCalendarCollectionViewWeekdayCell::RZCalendarCollectionViewWeekdayCell() : weekdayLabel_(std::make_shared<UILabel>())
{
    weekdayLabel_->setTextAlignment(TextAlignment::Center);
    weekdayLabel_->setMinimumScaleFactor(0.5);
    weekdayLabel_->setFont(resvanaBodySmall());
    weekdayLabel_->setTextColor(resvanaGrayColor());
    contentView()->addSubview(weekdayLabel_);
    setAccessibilityTraits(TraitStaticText);
}

void RZCalendarCollectionViewWeekdayCell::layoutSubviews()
{
    UICollectionViewCell::layoutSubviews();
    // So that long names don't touch.
    weekdayLabel_->setFrame(inset(contentView()->bounds(), 2, 0));
}
