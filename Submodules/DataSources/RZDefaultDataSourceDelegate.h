/*
 * Connects a data source to a table by overriding the delegate's change callbacks with table
 * edits. The kind of change serves as an index into a small array of animations, which the insert,
 * remove and refresh callbacks read. The table is fixed at construction and not owned.
 */
#pragma once

#include "DataSources/RZDataSourceDelegate.h"
#include "Platform/Foundation/Weak.h"
#include "Platform/Scrolling/Tables/UITableViewRowAnimation.h"

#include <array>

// The values index animations_ directly, so they must stay contiguous from 0. RefreshedSections is
// 5, the last slot of the array; a new kind needs a larger array too.
enum class RZDataSourceChange {
    InsertedItems,
    RemovedItems,
    RefreshedItems,
    InsertedSections,
    RemovedSections,
    RefreshedSections
};

// Applies a data source's changes to a table.
class RZDefaultDataSourceDelegate : public Object, public RZDataSourceDelegate
{
public:
    explicit RZDefaultDataSourceDelegate(UITableView &table);

    void setAnimation(UITableViewRowAnimation animation, RZDataSourceChange forChange);

    void dataSourceDidInsertItemsAtIndexPaths(RZDataSource &, const std::vector<IndexPath> &paths) override;
    void dataSourceDidRemoveItemsAtIndexPaths(RZDataSource &, const std::vector<IndexPath> &paths) override;
    void dataSourceDidRefreshItemsAtIndexPaths(RZDataSource &, const std::vector<IndexPath> &paths) override;
    void dataSourceDidMoveItemAtIndexPath(RZDataSource &, const IndexPath &from, const IndexPath &to) override;
    void dataSourceDidInsertSections(RZDataSource &, const std::vector<int> &sections) override;
    void dataSourceDidRemoveSections(RZDataSource &, const std::vector<int> &sections) override;
    void dataSourceDidRefreshSections(RZDataSource &, const std::vector<int> &sections) override;
    void dataSourceDidMoveSection(RZDataSource &, int from, int to) override;
    void dataSourceDidReloadData(RZDataSource &) override;
    void dataSourcePerformBatchUpdate(RZDataSource &, const std::function<void()> &update,
                                      const std::function<void()> &complete) override;
    // Null once the table has been destroyed, so callers must check it.
    UITableView *tableViewForDataSource(RZDataSource &) override { return table_.get(); }

private:
    UITableViewRowAnimation animation(RZDataSourceChange change) const { return animations_[size_t(change)]; }

    // Weak, so this delegate doesn't prolong the table's life.
    const Weak<UITableView> table_;
    std::array<UITableViewRowAnimation, 6> animations_;
};
