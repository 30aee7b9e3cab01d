#pragma once

#include "Core/Reviews/List/ReviewerFilter.h"
#include "UI/Reviews/Scores/ReviewScoreBreakdownView.h"
#include "UI/Reviews/Scores/ReviewScoreDistributionView.h"

// The average score beside its breakdown and its distribution.
class ReviewScorePanel : public FrameLayoutView
{
public:
    static constexpr double preferredHeight = 180;

    ReviewScorePanel(std::shared_ptr<const Hotel> hotel, const std::shared_ptr<const ReviewScoreBreakdown> &breakdown);

    // Shows the totals while there are no scores for the filter.
    void setFilter(const ReviewerFilter &filter);

private:
    void updateLabels();
    QSizeF arrange(const FrameLayout &layout) const override;

    const std::shared_ptr<const Hotel> hotel_;
    const std::shared_ptr<const ReviewScoreBreakdown> breakdown_;
    const std::shared_ptr<UILabel> totalScoreTitle_, averageScoreLabel_, numberOfReviewsLabel_;
    const std::shared_ptr<ReviewScoreBreakdownView> breakdownView_;
    const std::shared_ptr<ReviewScoreDistributionView> distributionView_;
    ReviewerFilter filter_ = ReviewerFilter::allReviewers();
    Subscription breakdownLoad_;
};
