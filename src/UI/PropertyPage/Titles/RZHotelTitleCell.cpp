/*
 * Shows a hotel's attributed name in a label that wraps, and can be configured again for another
 * hotel.
 */
#include "UI/PropertyPage/Titles/RZHotelTitleCell.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Properties/HotelAttributedTexts.h"
#include "UI/PropertyPage/PageLayout.h"

RZHotelTitleCell::RZHotelTitleCell() : hotelNameLabel_(std::make_shared<UILabel>())
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    hotelNameLabel_->setNumberOfLines(0);
    addFillingSubview(*contentView(), hotelNameLabel_, pageRowInsets);
}

void RZHotelTitleCell::configureWithHotel(const Hotel &hotel)
{
    hotelNameLabel_->setAttributedText(nameWithIcons(hotel));
    // Has to follow the new text, since the wording is taken from the label.
    setAccessibilityLabel(hotelNameLabel_->accessibilityLabel());
}
