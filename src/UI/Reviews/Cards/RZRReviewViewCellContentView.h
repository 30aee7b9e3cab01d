/*
 * Assembles one review card from six child views that are created with the card and live as long
 * as it does. setReview() supplies the header and the body, while the owner reaches the remaining
 * parts through accessors and fills them itself. Because those parts depend on the owner, call
 * setReview() first and then update them for the same review.
 */
#pragma once

#include "UI/Reviews/Cards/RZRReviewPhotosView.h"
#include "UI/Reviews/Cards/RZRReviewViewCellContentBodyView.h"
#include "UI/Reviews/Cards/RZRReviewViewCellContentHeaderView.h"
#include "UI/Reviews/Cards/RZRReviewViewCellContentHelpfulVotesView.h"
#include "UI/Reviews/Cards/RZRReviewViewCellContentResponseBodyView.h"
#include "UI/Reviews/Cards/RZRReviewViewCellContentReviewerInfoView.h"

struct HotelReview;

// The card of one review. Its optional parts start hidden; the owner fills and shows them after setReview().
class RZRReviewViewCellContentView : public FrameLayoutView
{
public:
    explicit RZRReviewViewCellContentView(bool minimalStyle = false);

    // Fills the header and the body.
    void setReview(const HotelReview &review);

    // The accessors hand out references into the card, so don't keep one longer than the card
    // itself.
    RZRReviewViewCellContentHeaderView &headerView() const { return *headerView_; }
    RZRReviewViewCellContentReviewerInfoView &reviewerInfoView() const { return *reviewerInfoView_; }
    RZRReviewPhotosView &photoGridView() const { return *photoGridView_; }
    RZRReviewViewCellContentHelpfulVotesView &helpfulVotesView() const { return *helpfulVotesView_; }
    RZRReviewViewCellContentResponseBodyView &responseView() const { return *responseView_; }
    // In a card of the given width.
    QSizeF photoSize(double width) const;

private:
    QSizeF arrange(const FrameLayout &layout) const override;

    const bool minimalStyle_;
    const std::shared_ptr<RZRReviewViewCellContentHeaderView> headerView_;
    const std::shared_ptr<RZRReviewViewCellContentReviewerInfoView> reviewerInfoView_;
    // Has no accessor, so setReview() is the way to change the body from outside.
    const std::shared_ptr<RZRReviewViewCellContentBodyView> bodyView_;
    const std::shared_ptr<RZRReviewPhotosView> photoGridView_;
    const std::shared_ptr<RZRReviewViewCellContentHelpfulVotesView> helpfulVotesView_;
    const std::shared_ptr<RZRReviewViewCellContentResponseBodyView> responseView_;
};
