/*
 * A table cell for one row of the business summary, which can be configured again whenever the
 * table reuses it.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

struct BusinessSummaryRow;

// Self-sizing.
class RZBusinessSummaryDetailCell : public UITableViewCell
{
public:
    RZBusinessSummaryDetailCell(UITableViewCellStyle style, const QString &reuseIdentifier);
    // The row is needed only during the call; the cell has no reference to it.
    void configure(const BusinessSummaryRow &row);

protected:
    QString defaultAccessibilityLabel() const override;

private:
    const std::shared_ptr<UILabel> titleLabel_, subtitleLabel_, accessoryLabel_;
};
