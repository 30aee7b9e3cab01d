/*
 * Assembles a review card from its parts and stacks them from top to bottom. setReview passes the
 * texts, the flag and the score of a review to the header and the body. The photos, votes and
 * response start hidden and are not touched by it. arrange has one path for each style, and only
 * the minimal one places more than the header and the body.
 */
#include "UI/Reviews/Cards/RZRReviewViewCellContentView.h"

#include "Core/DataModel/Reviews/HotelReview.h"
#include "Core/DataModel/Reviews/ReviewerTexts.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"
#include "UI/ViewUtilities/ImageDrawing.h"

// The body is inset by the medium margin and indents its title by titleLeading. The same sum lines
// up the reviewer info and the photos with that title.
static constexpr double cardTextLeading = ReviewSpacing::medium + RZRReviewViewCellContentHeaderView::titleLeading;

RZRReviewViewCellContentView::RZRReviewViewCellContentView(bool minimalStyle)
    : minimalStyle_(minimalStyle), headerView_(std::make_shared<RZRReviewViewCellContentHeaderView>(minimalStyle)),
      reviewerInfoView_(std::make_shared<RZRReviewViewCellContentReviewerInfoView>()),
      bodyView_(std::make_shared<RZRReviewViewCellContentBodyView>(minimalStyle)),
      photoGridView_(std::make_shared<RZRReviewPhotosView>()),
      helpfulVotesView_(std::make_shared<RZRReviewViewCellContentHelpfulVotesView>()),
      responseView_(std::make_shared<RZRReviewViewCellContentResponseBodyView>())
{
    if (!minimalStyle) {
        setBackgroundColor(resvanaGrayColor05());
        headerView_->setBackgroundColor(Qt::white);
        bodyView_->setBackgroundColor(Qt::white);
    }
    if (trackVariant("ugc_city_expert_recognition") != 0)
        headerView_->setReviewInfoFont(resvanaBody());
    photoGridView_->setHidden(true);
    helpfulVotesView_->setHidden(true);
    responseView_->setHidden(true);
    addSubviews({headerView_, reviewerInfoView_, bodyView_, photoGridView_, helpfulVotesView_, responseView_});
}

void RZRReviewViewCellContentView::setReview(const HotelReview &review)
{
    headerView_->setReviewer(shownReviewerName(review), countryAndDate(review));
    headerView_->setFlagImage(flagForCountry(review.country.code()));
    headerView_->setScore(formattedScore(review));
    // A moderated review loses its title here, and a placeholder that isn't empty makes the body
    // hide both comments.
    bodyView_->setTexts(
        {review.moderated ? QString() : review.title, review.pros, review.cons, commentPlaceholder(review)});
    setNeedsLayout();
}

QSizeF RZRReviewViewCellContentView::photoSize(double width) const
{
    // Subtracts the same leading and trailing space that arrange gives the photo grid, so the two
    // must change together.
    return photoGridView_->itemSize(width - cardTextLeading - ReviewSpacing::medium);
}

QSizeF RZRReviewViewCellContentView::arrange(const FrameLayout &layout) const
{
    using namespace ReviewSpacing;
    if (!minimalStyle_) {
        // The background shows through the gap as a hairline.
        const double headerBottom = layout.stack(*headerView_, 0, small);
        return {layout.width(), layout.stack(*bodyView_, headerBottom, 0.5)};
    }
    const bool showsVotes = !helpfulVotesView_->isHidden();
    double y = layout.stack(*headerView_, 0, large, medium, medium);
    y = layout.stack(*reviewerInfoView_, y, small, cardTextLeading, medium);
    y = layout.stack(*bodyView_, y, large, medium, medium);
    y = layout.stack(*photoGridView_, y, large, cardTextLeading, medium);
    y = layout.stack(*helpfulVotesView_, y, large, medium, medium);
    // Without a response the card ends with its own margin, a smaller one below the votes.
    if (responseView_->isHidden())
        return {layout.width(), y + (showsVotes ? medium : large)};
    // The response spans the full width and ends flush with the card's bottom.
    return {layout.width(), layout.stack(*responseView_, y, showsVotes ? tiny : 0)};
}
