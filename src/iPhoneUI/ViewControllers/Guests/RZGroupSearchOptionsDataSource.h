#pragma once

#include "DataSources/RZDataSource.h"

class RZTableViewHeaderFooterView;

// Sections of the choice of guests. One that has a title shows it in a header as high as it needs.
class RZGroupSearchOptionsDataSource : public RZDataSource
{
public:
    void registerReusableViewsWithTableView(UITableView &table) override;
    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &table, int section) override;
    double tableViewHeightForHeaderInSection(UITableView &table, int section) override;

private:
    std::shared_ptr<RZTableViewHeaderFooterView> measurementHeaderFooterView_;
};
