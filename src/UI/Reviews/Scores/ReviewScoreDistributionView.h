#pragma once

#include "UI/Reviews/Scores/ReviewScoreView.h"

// A bar chart of how many reviews gave each score. The bars grow when they first appear.
class ReviewScoreDistributionView : public ReviewScoreView
{
public:
    explicit ReviewScoreDistributionView(std::shared_ptr<const ReviewScoreBreakdown> breakdown);

    void setUseVerticalBars(bool vertical);
    void layoutSubviews() override;

private:
    struct Bar
    {
        double share; // of the longest bar
        std::shared_ptr<UILabel> score, percentage;
        std::shared_ptr<UIView> fill;
    };

    void addChart() override;
    QSizeF arrange(const FrameLayout &layout) const override;
    void arrangeRows(const FrameLayout &layout, const QRectF &chart) const;
    void arrangeColumns(const FrameLayout &layout, const QRectF &chart) const;
    double lengthOf(const Bar &bar, double longest) const;

    std::vector<Bar> bars_; // from 10 down to 1
    bool useVerticalBars_ = false;
    bool hasGrown_ = false;
};
