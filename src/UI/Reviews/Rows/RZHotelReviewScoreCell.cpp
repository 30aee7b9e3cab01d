/*
 * Shows the business score in a pill, with the number of business reviews beside it. The
 * constructor settles the look and the layout, and configureCellForHotel replaces just the two
 * texts, so a reused cell needs no other reset.
 */
#include "UI/Reviews/Rows/RZHotelReviewScoreCell.h"

#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TrailingAlignment.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Reviews/Rows/ScorePill.h"

RZHotelReviewScoreCell::RZHotelReviewScoreCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier), titleLabel_(makeScorePill(resvanaBodyMedium())),
      subtitleLabel_(
          styledLabel(resvanaBody(), usesConsistentLabels() ? resvanaBrightBlueColor() : resvanaNavyBlueColor(), 0))
{
    setAccessoryType(UITableViewCellAccessoryType::DisclosureIndicator);
    subtitleLabel_->setTextAlignment(trailingAlignment(*this));
    addFillingSubview(*contentView(), rowOf({titleLabel_, subtitleLabel_}, 10, UIStackViewAlignment::Center),
                      {10, 10, 10, 10});
    // Leaves room for the count beside a long text: in a content view 320 wide the pill gets at
    // most 320 * 0.5 + 30 = 190. The pill's compression resistance is just below required, so it
    // gives way to this limit and its text can shrink.
    activate({titleLabel_->width() <= contentView()->width() * 0.5 + 30});
}

void RZHotelReviewScoreCell::configureCellForHotel(const Hotel &hotel)
{
    titleLabel_->setText(businessReviewString(hotel));
    subtitleLabel_->setText(pluralizedStringForTag("ios_business_reviews_count", hotel.businessReviewCount));
}
