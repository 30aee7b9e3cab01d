#pragma once

#include "UI/DataSources/RZFieldListDataSource.h"

class Resvana;

// The steps of a reservation, below the banner of a deal.
class RZResvanaProgressDataSource : public RZFieldListDataSource
{
public:
    explicit RZResvanaProgressDataSource(const Resvana &stay);

    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &, int) override { return headerView_; }
    double tableViewHeightForHeaderInSection(UITableView &, int) override;

private:
    std::shared_ptr<UIView> headerView_; // null without a deal
};
