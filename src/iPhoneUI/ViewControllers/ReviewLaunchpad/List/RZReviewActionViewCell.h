#pragma once

#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "UI/Reviews/Rating/RZRCompletionView.h"

// One step of reviewing a stay, with a lock or a check mark at its end. Self-sizing.
class RZReviewActionViewCell : public UITableViewCell
{
public:
    enum class Style { Large, Light };
    struct Content
    {
        QString icon, title, subtitle;
        Style style = Style::Large;
        bool isEnabled = false, isCompleted = false;
    };

    RZReviewActionViewCell(UITableViewCellStyle style, const QString &reuseIdentifier);

    void show(const Content &content);
    // The check mark of a completed step.
    const std::shared_ptr<RZRCompletionView> &completionView() const { return completionView_; }

private:
    const std::shared_ptr<UILabel> iconLabel_, titleLabel_, subtitleLabel_, lockLabel_;
    const std::shared_ptr<RZRCompletionView> completionView_ =
        std::make_shared<RZRCompletionView>(RZRCompletionViewStyle::Small);
    std::shared_ptr<NSLayoutConstraint> iconWidth_;
};
