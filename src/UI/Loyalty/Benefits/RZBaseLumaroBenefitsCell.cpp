/*
 * Fills a table row with a title, a badge and a legend that explains the badge. The constructor
 * makes the views and the title's style, while whatever depends on a property arrives later
 * through setHotel(), so one row can be filled repeatedly.
 */
#include "UI/Loyalty/Benefits/RZBaseLumaroBenefitsCell.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UIImageView.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Loyalty/Benefits/RZLumaroBenefitsView.h"
#include "UI/Loyalty/RZLumaroTubeIcon.h"

// The experiment is read once per cell, so the title's colour is settled at construction.
RZBaseLumaroBenefitsCell::RZBaseLumaroBenefitsCell()
    : titleLabel_(styledLabel(resvanaBoldParagraph(),
                              trackVariant("hp_improve_labels_consistency_iphone") != 0 ? resvanaNavyBlueColor()
                                                                                        : resvanaBrightBlueColor(),
                              0)),
      badgeView_(std::make_shared<UIImageView>()), legendView_(std::make_shared<RZLumaroBenefitsView>())
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
}

void RZBaseLumaroBenefitsCell::setupBenefitsView(const Hotel &hotel)
{
    constexpr double badgeHeight = 23;
    titleLabel_->setText(translatedStringForTag("hotel_lumaro_benefits_head"));
    badgeView_->setImage(teaserIconForHotel(hotel, badgeHeight));
    // Comes after the badge's image is set, because the offset is worked out from that image's
    // size.
    legendView_->setPinPositionX(lumaroPlateOffset(badgeView_->image()));
    legendView_->setHotel(hotel, hotel.isLumaroDeal);
}
