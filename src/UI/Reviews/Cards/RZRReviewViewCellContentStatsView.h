#pragma once

#include "UI/Reviews/Cards/RZRCustomViewLabel.h"

// How many reviews a reviewer has written, and how often they were found helpful. A count of 0 is left out.
class RZRReviewViewCellContentStatsView : public FrameLayoutView
{
public:
    RZRReviewViewCellContentStatsView();

    void setNumbers(qint64 reviews, qint64 helpfulVotes);

private:
    QSizeF arrange(const FrameLayout &layout) const override;

    const std::shared_ptr<RZRCustomViewLabel> reviewsLabel_, helpfulVotesLabel_;
};
