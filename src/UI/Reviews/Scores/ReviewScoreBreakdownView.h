#pragma once

#include "UI/Reviews/Scores/ReviewScoreView.h"

// Lists the score of each question.
class ReviewScoreBreakdownView : public ReviewScoreView
{
public:
    explicit ReviewScoreBreakdownView(std::shared_ptr<const ReviewScoreBreakdown> breakdown);

    // A customer type without scores shows those of all guests.
    void displayBreakdownForReviewerType(const QString &customerType);

private:
    struct Row
    {
        QString criterion;
        std::shared_ptr<UILabel> name, score;
    };

    void addChart() override;
    QSizeF arrange(const FrameLayout &layout) const override;

    std::vector<Row> rows_;
    QString customerType_ = AllCustomersType;
};
