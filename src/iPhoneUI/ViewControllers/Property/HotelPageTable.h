#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"
#include "iPhoneUI/ViewControllers/Property/HotelTableRow.h"

// Shows those of its rows that currently apply.
class HotelPageTable : public Object, public UITableViewDataSource, public UITableViewDelegate
{
public:
    using Rows = std::vector<std::shared_ptr<HotelTableRow>>;

    HotelPageTable();

    const std::shared_ptr<UITableView> &view() const { return table_; }
    void setRows(Rows rows);
    // Refills the cells, and animates rows that appear, disappear or change their height.
    void refresh();

    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(visibleRows_.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path) override;

private:
    Rows rowsToShow() const;

    const std::shared_ptr<UITableView> table_;
    Rows allRows_, visibleRows_;
};
