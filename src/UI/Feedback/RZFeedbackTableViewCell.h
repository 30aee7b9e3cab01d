#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

class RZFeedbackTableViewCell;
class UIButton;

class RZFeedbackCellDelegate
{
public:
    virtual ~RZFeedbackCellDelegate() = default;
    // Called for each tap.
    virtual void feedbackCellIsUseful(RZFeedbackTableViewCell &cell, bool isUseful) = 0;
};

// Asks whether something was useful. The delegate records the answer and removes the row.
class RZFeedbackTableViewCell : public UITableViewCell
{
public:
    explicit RZFeedbackTableViewCell(const QString &reuseIdentifier = {});

    // The question.
    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }
    void setDelegate(Weak<RZFeedbackCellDelegate> delegate) { delegate_ = std::move(delegate); }
    // Replaces the question with a message that fades away. The row is empty afterwards.
    void showThankYouDuration(double seconds, std::function<void(bool finished)> completion);

private:
    std::shared_ptr<UIButton> makeButton(const QString &title, bool isUseful);

    const std::shared_ptr<UILabel> titleLabel_, thankYouMessage_;
    const std::shared_ptr<UIButton> yesButton_, noButton_;
    const std::shared_ptr<UIView> divider_;
    Weak<RZFeedbackCellDelegate> delegate_;
    Subscription reading_;
};
