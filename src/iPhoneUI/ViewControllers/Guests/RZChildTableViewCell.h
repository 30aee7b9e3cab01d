/*
 * Styles and lays out two labels once and leaves their texts to the caller, who sets them through
 * the accessors; the cell itself stores no age.
 */
#pragma once

#include "UI/Presentation/Cells/RZTableViewCell.h"

// A child's age; tapping opens the age picker.
class RZChildTableViewCell : public RZTableViewCell
{
public:
    explicit RZChildTableViewCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                  const QString &reuseIdentifier = {});

    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }
    const std::shared_ptr<UILabel> &ageLabel() const { return ageLabel_; }

private:
    const std::shared_ptr<UILabel> titleLabel_, ageLabel_;
};
