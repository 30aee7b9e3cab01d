#pragma once

#include "DataSources/RZDataSource.h"

class RZTableViewHeaderFooterView;

// Base data source of the guest picker's sections. A section with a title gets a self-sizing header.
class RZGroupSearchOptionsDataSource : public RZDataSource
{
public:
    void registerReusableViewsWithTableView(UITableView &table) override;
    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &table, int section) override;
    double tableViewHeightForHeaderInSection(UITableView &table, int section) override;

private:
    std::shared_ptr<RZTableViewHeaderFooterView> measurementHeaderFooterView_;
};
