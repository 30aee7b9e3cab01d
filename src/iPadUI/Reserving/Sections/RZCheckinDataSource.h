#pragma once

#include "iPadUI/Reserving/Editable/RZEditableDetailsDataSource.h"

// The expected time of arrival, which homes ask for.
class RZCheckinDataSource : public RZEditableDetailsDataSource
{
public:
    explicit RZCheckinDataSource(const std::shared_ptr<Resvana> &stay);

    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &, int) override { return headerView_; }

private:
    const std::shared_ptr<UIView> headerView_;
};
