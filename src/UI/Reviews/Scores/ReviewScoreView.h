#pragma once

#include "UI/Presentation/Arrangement/FrameLayoutView.h"
#include "UI/Reviews/Scores/BreakdownWaiter.h"

class UILabel;

// Base class for titled charts of a breakdown. They stay empty if it fails.
class ReviewScoreView : public FrameLayoutView
{
public:
    void setInsets(const UIEdgeInsets &insets);

protected:
    ReviewScoreView(std::shared_ptr<const ReviewScoreBreakdown> breakdown, const QString &title);

    const ReviewScoreBreakdown &breakdown() const { return *breakdown_; }
    const UIEdgeInsets &insets() const { return insets_; }
    UILabel &titleLabel() const { return *titleLabel_; }
    // Adds the chart if the scores are there. A subclass calls it at the end of its constructor.
    void loadBreakdown();
    virtual void addChart() = 0;

private:
    const std::shared_ptr<const ReviewScoreBreakdown> breakdown_;
    const std::shared_ptr<UILabel> titleLabel_;
    UIEdgeInsets insets_;
    BreakdownWaiter waiter_;
};
