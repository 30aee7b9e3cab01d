/*
 * Arranges the title, badge and legend inherited from the base class, and fills them for one offer
 * and its hotel. The discount comes from the offer and is fixed at construction, while the
 * freebies are looked up from the hotel whenever setupBenefitsView() runs.
 */
#include "UI/RoomInfo/Cells/RZRoomInfoLumaroBenefitsCell.h"

#include "Core/DataModel/Loyalty/RZLumaroFreebiesHelper.h"
#include "Core/DataModel/Rooms/RZRoomBlock.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Loyalty/Benefits/RZLumaroBenefitsView.h"
#include "UI/Loyalty/RZLumaroTubeIcon.h"
#include "UI/PropertyPage/PageLayout.h"

RZRoomInfoLumaroBenefitsCell::RZRoomInfoLumaroBenefitsCell(const RZRoomBlock &room, const Hotel &hotel)
    : hasDiscount_(room.isLumaroDeal)
{
    setBackgroundColor(QColor(0xF5F7F8));
    titleLabel_->setFont(resvanaHeader2());
    titleLabel_->setTextColor(resvanaNavyBlueColor());
    legendView_->setBackgroundVisible(false);
    // The badge keeps its own width, so the title has to make do with the rest of the row.
    keepNaturalWidth(*badgeView_);
    const auto heading = rowOf({titleLabel_, badgeView_}, 8, UIStackViewAlignment::Center);
    addFillingSubview(*contentView(), columnOf({heading, legendView_}), {10, pageMargin, 8, pageMargin});
    // Comes last, when the views are in place. hasDiscount_ is already set by then, and
    // setupBenefitsView() needs it.
    setHotel(hotel);
}

void RZRoomInfoLumaroBenefitsCell::setupBenefitsView(const Hotel &hotel)
{
    const bool hasFreebies = RZLumaroFreebiesHelper::freebiesAvailableForHotel(hotel);
    titleLabel_->setText(translatedStringForTag("hotel_lumaro_benefits_head"));
    // The icon combines both perks, so it has to be made again for another hotel.
    badgeView_->setImage(RZLumaroTubeIcon({.discount = hasDiscount_, .freebies = hasFreebies}).image());
    legendView_->setHotel(hotel, hasDiscount_);
}
