#pragma once

#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/IndexPath.h"

#include <vector>

class Object;
class RZDataSource;
class UITableView;

// Receives a data source's changes. Within a batch, indices of removed, refreshed and moved-from items refer to the
// state before the batch, all others to the state after it.
class RZDataSourceDelegate
{
public:
    virtual ~RZDataSourceDelegate() = default;

    virtual void dataSourceDidInsertItemsAtIndexPaths(RZDataSource &, const std::vector<IndexPath> &) {}
    virtual void dataSourceDidRemoveItemsAtIndexPaths(RZDataSource &, const std::vector<IndexPath> &) {}
    virtual void dataSourceDidRefreshItemsAtIndexPaths(RZDataSource &, const std::vector<IndexPath> &) {}
    virtual void dataSourceDidMoveItemAtIndexPath(RZDataSource &, const IndexPath & /*from*/, const IndexPath & /*to*/)
    {
    }
    virtual void dataSourceDidInsertSections(RZDataSource &, const std::vector<int> &) {}
    virtual void dataSourceDidRemoveSections(RZDataSource &, const std::vector<int> &) {}
    virtual void dataSourceDidRefreshSections(RZDataSource &, const std::vector<int> &) {}
    virtual void dataSourceDidMoveSection(RZDataSource &, int /*from*/, int /*to*/) {}
    virtual void dataSourceDidReloadData(RZDataSource &) {}
    virtual void dataSourcePerformBatchUpdate(RZDataSource &, const std::function<void()> &update,
                                              const std::function<void()> &complete)
    {
        update();
        if (complete)
            complete();
    }

    virtual void dataSourceWillLoadContent(RZDataSource &) {}
    virtual void dataSourceDidLoadContentWithError(RZDataSource &, const Error &) {}

    // The table that shows the data source, in local sections.
    virtual UITableView *tableViewForDataSource(RZDataSource &) { return nullptr; }
    // Runs the block with the table's owner, usually a view controller.
    virtual void dataSourcePerformBlock(RZDataSource &, const std::function<void(Object &performer)> &) {}
};
