#pragma once

#include "UI/Reviews/Cards/RZRBadgedTitleView.h"
#include "UI/Reviews/Cards/RZRReviewViewCellContentStatsView.h"

// The city expert's badge and the reviewer's statistics in one row. It hides itself while it has neither.
class RZRReviewViewCellContentReviewerInfoView : public FrameLayoutView
{
public:
    RZRReviewViewCellContentReviewerInfoView();

    // An empty title hides the badge.
    void setCityExpertTitle(const QString &title);
    // Two zeros hide the statistics.
    void setStats(qint64 reviews, qint64 helpfulVotes);

    std::function<void()> cityExpertTapped, statsTapped;

private:
    void updateVisibility();
    QSizeF arrange(const FrameLayout &layout) const override;

    const std::shared_ptr<RZRBadgedTitleView> badgedTitleView_ = std::make_shared<RZRBadgedTitleView>();
    const std::shared_ptr<UIView> separatorView_ = std::make_shared<UIView>();
    const std::shared_ptr<RZRReviewViewCellContentStatsView> statsView_ =
        std::make_shared<RZRReviewViewCellContentStatsView>();
};
