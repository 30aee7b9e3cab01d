/*
 * Puts the quoted praise in the inherited bubble, and the reviewer's name, the date and the flag
 * beside the figure below it. The constructor sets up the layout once, and a reload changes only
 * the contents.
 */
#include "UI/Reviews/Summary/TopRatedReviewView.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Reviews/HotelReview.h"
#include "Core/DataModel/Reviews/ReviewerTexts.h"
#include "Core/Localization/LabelText.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/ImageDrawing.h"

TopRatedReviewView::TopRatedReviewView()
    : reviewerNameLabel_(styledLabel(resvanaBodyBold(), resvanaNavyBlueColor())),
      dateLabel_(styledLabel(UIFont::italicSystemFont(13), resvanaNavyBlueColor()))
{
    constexpr double gap = 10, flagSide = 16;
    const auto &figure = reviewerImageView();
    const auto &flag = reviewerCountryFlagImageView_;
    flag->setContentMode(UIViewContentMode::ScaleAspectFit);
    addConstrainedSubviews(*this, {reviewerNameLabel_, dateLabel_, flag});
    // The row is built from the figure towards the leading side. The flag ends 10 before the
    // figure and is 16 wide, so the date ends 10 + 16 + 10 = 36 before it. The name may not start
    // before the view's leading edge.
    activate({
        reviewerNameLabel_->top() == figure->top() + 20,
        reviewerNameLabel_->leading() >= leading(),
        reviewerNameLabel_->trailing() == figure->leading() - gap,
        flag->width() == flagSide,
        flag->height() == flagSide,
        flag->bottom() == figure->bottom(),
        flag->trailing() == figure->leading() - gap,
        dateLabel_->trailing() == flag->leading() - gap,
        dateLabel_->centerY() == flag->centerY(),
    });
}

void TopRatedReviewView::reloadData()
{
    const auto &review = orEmpty(hotel()).bestReview;
    // The earlier contents stay in place here. HotelReviewView hides this view in that case, so
    // they aren't seen.
    if (!review)
        return;
    contentLabel()->setText(quoted(review->pros));
    reviewerNameLabel_->setText(shownReviewerName(*review));
    dateLabel_->setText(formattedDate(*review));
    reviewerCountryFlagImageView_->setImage(flagForCountry(review->country.code()));
}
