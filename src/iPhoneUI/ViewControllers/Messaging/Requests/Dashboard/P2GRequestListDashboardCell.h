#pragma once

#include "UI/Presentation/Cells/DarkeningTableViewCell.h"

class UILabel;
struct P2GRequestDashboardItem;

// A kind of request, with the status of the latest one in colour.
class P2GRequestListDashboardCell : public DarkeningTableViewCell
{
public:
    P2GRequestListDashboardCell(UITableViewCellStyle style, const QString &reuseIdentifier);

    void setItem(const P2GRequestDashboardItem &item);

private:
    const std::shared_ptr<UILabel> iconLabel_, titleLabel_, subtitleLabel_;
    const std::shared_ptr<UIView> indicatorView_;
    const std::shared_ptr<UIView> stateLine_;
};
