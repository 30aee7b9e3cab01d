/*
 * Shows a hotel's score, review count and best review in one column, and refills them at each
 * reload. The nested review view gets the same hotel and is hidden when it has nothing to quote.
 */
#include "UI/Reviews/Summary/HotelReviewView.h"

#include "Core/DataModel/Reviews/HotelReview.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Localization/Strings/ResultsStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"

HotelReviewView::HotelReviewView() : scoreLabel_(styledLabel(UIFont::boldSystemFont(19), resvanaNavyBlueColor(), 0))
{
    scoreLabel_->setTextAlignment(reviewCountView_->readLabel()->textAlignment());
    addFillingSubview(*this, columnOf({scoreLabel_, reviewCountView_, topRatedReview_}, 4));
}

void HotelReviewView::reloadData()
{
    const Hotel &shown = orEmpty(hotel());
    scoreLabel_->setText(ratedScoreOrJudgementString(shown));
    // No reviews leave the text empty instead of showing a count of 0.
    reviewCountView_->readLabel()->setText(shown.reviewCount == 0 ? QString() : localizedScoreFrom(shown.reviewCount));
    topRatedReview_->didUpdateHotel(hotel());
    // A missing best review counts as one with empty pros.
    topRatedReview_->setHidden(orEmpty(shown.bestReview).pros.isEmpty());
}
