#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"
#include "iPhoneUI/ViewControllers/Results/Sorting/SortPickerSetup.h"

class SortPickerTable;

class SortPickerTableDelegate
{
public:
    virtual ~SortPickerTableDelegate() = default;
    // Called when the user selects a different sort order.
    virtual void sortPickerTableDidChangeSort(SortPickerTable &table, HotelSortType type) = 0;
    // Called when the user selects the current one.
    virtual void sortPickerTableDidKeepSort(SortPickerTable &) {}
};

// A list of sort orders with a checkmark on the selected one.
class SortPickerTable : public UITableView,
                        public SortPickerSetup,
                        public UITableViewDataSource,
                        public UITableViewDelegate
{
public:
    explicit SortPickerTable(const QRectF &frame = {});

    void setSortDelegate(Weak<SortPickerTableDelegate> delegate) { sortDelegate_ = std::move(delegate); }
    // The size that fits all rows.
    QSizeF tableSize();

private:
    void sortOptionsDidChange() override { reloadData(); }
    void selectedSortDidChange() override { reloadData(); }
    int tableViewNumberOfRowsInSection(UITableView &, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path) override;

    Weak<SortPickerTableDelegate> sortDelegate_;
};
