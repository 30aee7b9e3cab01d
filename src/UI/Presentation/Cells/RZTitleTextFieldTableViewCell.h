#pragma once

#include "UI/Presentation/Cells/RZTextFieldTableViewCell.h"

// With the name of the field before it.
class RZTitleTextFieldTableViewCell : public RZTextFieldTableViewCell
{
public:
    explicit RZTitleTextFieldTableViewCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                           const QString &reuseIdentifier = {});

    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }

    void layoutSubviews() override;

private:
    std::shared_ptr<UILabel> titleLabel_;
};
