/*
 * Shows a badge image above a wrapping title. The constructor builds the layout once, and
 * configureWithHotel() then replaces the image, font and text, so it can be called again for
 * another hotel.
 */
#include "UI/BusinessTravel/RZBusinessSummaryCell.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/BusinessTravel/BusinessFacilitiesText.h"
#include "UI/BusinessTravel/RZBusinessBookersIcon.h"

RZBusinessSummaryCell::RZBusinessSummaryCell()
    : iconView_(std::make_shared<UIImageView>()), titleLabel_(std::make_shared<UILabel>())
{
    setAccessoryType(UITableViewCellAccessoryType::DisclosureIndicator);
    titleLabel_->setNumberOfLines(0);
    titleLabel_->setTextColor(resvanaBrightBlueColor());
    addFillingSubview(*contentView(), columnOf({iconView_, titleLabel_}, 6, UIStackViewAlignment::Leading),
                      {12, 15, 12, 8});
}

void RZBusinessSummaryCell::configureWithHotel(const Hotel &hotel, const UIFont &titleFont)
{
    RZBusinessBookersIcon icon;
    icon.height = 20;
    icon.rating = hotel.businessReviewScore;
    // Only the characters are taken; the colours of the attributed string are dropped, because the
    // badge paints its own. The default style leaves inactive facilities out, and an empty string
    // adds no item to the badge.
    icon.facilitiesString = businessFacilitiesString(hotel).string();
    icon.isBusiness = hotel.hasBusinesBookersBadge;
    // The direction is part of the badge's cache key. hasDiscount keeps its default, so no
    // percentage item appears.
    icon.isRTL = isRightToLeft();
    iconView_->setImage(icon.image());
    titleLabel_->setFont(titleFont);
    titleLabel_->setText(translatedStringForTag("ios_business_travelers_summary"));
}
