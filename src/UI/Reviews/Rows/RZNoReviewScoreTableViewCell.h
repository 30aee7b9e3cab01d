#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

// Replaces the score on the phone's property page while there are too few reviews. Self-sizing.
class RZNoReviewScoreTableViewCell : public UITableViewCell
{
public:
    explicit RZNoReviewScoreTableViewCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                          const QString &reuseIdentifier = {});

    void setReviewCount(int count);

private:
    const std::shared_ptr<UILabel> titleLabel_, subtitleLabel_;
};
