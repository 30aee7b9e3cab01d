#pragma once

#include "Platform/Scrolling/UITableView.h"
#include "iPhoneUI/ViewControllers/Results/Sorting/SortPickerSetup.h"

class SortPickerTable;

class SortPickerTableDelegate
{
public:
    virtual ~SortPickerTableDelegate() = default;
    // The user has chosen another order than before.
    virtual void sortPickerTableDidChangeSort(SortPickerTable &table, HotelSortType type) = 0;
};

// The orders as a list with a tick at the chosen one.
class SortPickerTable : public UITableView,
                        public SortPickerSetup,
                        public UITableViewDataSource,
                        public UITableViewDelegate
{
public:
    explicit SortPickerTable(const QRectF &frame = {});

    void setSortDelegate(Weak<SortPickerTableDelegate> delegate) { sortDelegate_ = std::move(delegate); }
    // In which all rows can be seen.
    QSizeF tableSize();

private:
    void sortOptionsDidChange() override { reloadData(); }
    void selectedSortDidChange() override { reloadData(); }
    int tableViewNumberOfRowsInSection(UITableView &, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path) override;

    Weak<SortPickerTableDelegate> sortDelegate_;
};
