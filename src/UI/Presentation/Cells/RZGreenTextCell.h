#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

// A positive message: icon, title and description.
class RZGreenTextCell : public UITableViewCell
{
public:
    explicit RZGreenTextCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                             const QString &reuseIdentifier = {});

    const std::shared_ptr<UILabel> &greenTitleLabel() const { return greenTitleLabel_; }
    const std::shared_ptr<UILabel> &greenSubtitleLabel() const { return greenSubtitleLabel_; }
    // A glyph of the brand's icon font
    const std::shared_ptr<UILabel> &iconLabel() const { return iconLabel_; }

private:
    std::shared_ptr<UILabel> greenTitleLabel_, greenSubtitleLabel_, iconLabel_;
};
