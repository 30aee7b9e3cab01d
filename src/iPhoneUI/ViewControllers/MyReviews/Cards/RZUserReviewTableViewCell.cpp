/*
 * Lays the review card on a grey cell, with margins that let the grey show around it and leave
 * room for its shadow.
 */
#include "iPhoneUI/ViewControllers/MyReviews/Cards/RZUserReviewTableViewCell.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"

RZUserReviewTableViewCell::RZUserReviewTableViewCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier)
{
    using namespace ReviewSpacing;
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    setBackgroundColor(resvanaGrayColor04());
    CALayer &card = *userReviewContentView_->layer();
    // With an opacity of 1, the colour alone sets how strong the shadow is. It falls 1 below the
    // card.
    card.setShadowColor(resvanaGrayColor03());
    card.setShadowOffset({0, 1});
    card.setShadowRadius(1);
    card.setShadowOpacity(1);
    addFillingSubview(*contentView(), userReviewContentView_, {tiny, small, tiny, small});
}
