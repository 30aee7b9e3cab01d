/*
 * Shows one weekday name in a centred label that fills the cell. The autoresizing mask makes the
 * label follow the cell's size, so no layout code is needed here.
 */
#include "iPhoneUI/ViewControllers/Calendar/RZCalendarCollectionViewWeekdayCell.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZCalendarCollectionViewWeekdayCell::RZCalendarCollectionViewWeekdayCell()
    : weekdayLabel_(std::make_shared<UILabel>(contentView()->bounds()))
{
    weekdayLabel_->setAutoresizingMask(FlexibleSize);
    weekdayLabel_->setTextAlignment(TextAlignment::Center);
    weekdayLabel_->setMinimumScaleFactor(0.5);
    weekdayLabel_->setFont(resvanaBodySmall());
    weekdayLabel_->setTextColor(resvanaGrayColor());
    contentView()->addSubview(weekdayLabel_);
}
