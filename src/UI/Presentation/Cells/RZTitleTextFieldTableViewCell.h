#pragma once

#include "UI/Presentation/Cells/RZTextFieldTableViewCell.h"

// A text field cell with a leading title. Shown only in the catalogue.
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
