/*
 * Turns each change reported by a data source into the matching edit of one table. Inserts,
 * removals and refreshes use the animation set for that kind of change, while moves and full
 * reloads take none. The table is held weakly, so once it is gone the single changes are dropped
 * silently, but a batch still runs its blocks.
 */
#include "DataSources/RZDefaultDataSourceDelegate.h"

#include "Platform/Scrolling/Tables/UITableView.h"

RZDefaultDataSourceDelegate::RZDefaultDataSourceDelegate(UITableView &table) : table_(&table)
{
    // Every kind of change starts out as Automatic, so setAnimation is needed just for the
    // exceptions.
    animations_.fill(UITableViewRowAnimation::Automatic);
}

void RZDefaultDataSourceDelegate::setAnimation(UITableViewRowAnimation animation, RZDataSourceChange forChange)
{
    animations_[size_t(forChange)] = animation;
}

void RZDefaultDataSourceDelegate::dataSourceDidInsertItemsAtIndexPaths(RZDataSource &,
                                                                       const std::vector<IndexPath> &paths)
{
    if (table_)
        table_->insertRowsAtIndexPaths(paths, animation(RZDataSourceChange::InsertedItems));
}

void RZDefaultDataSourceDelegate::dataSourceDidRemoveItemsAtIndexPaths(RZDataSource &,
                                                                       const std::vector<IndexPath> &paths)
{
    if (table_)
        table_->deleteRowsAtIndexPaths(paths, animation(RZDataSourceChange::RemovedItems));
}

void RZDefaultDataSourceDelegate::dataSourceDidRefreshItemsAtIndexPaths(RZDataSource &,
                                                                        const std::vector<IndexPath> &paths)
{
    if (table_)
        table_->reloadRowsAtIndexPaths(paths, animation(RZDataSourceChange::RefreshedItems));
}

void RZDefaultDataSourceDelegate::dataSourceDidMoveItemAtIndexPath(RZDataSource &, const IndexPath &from,
                                                                   const IndexPath &to)
{
    // Both paths go on unchanged: `from` counts rows before the batch and `to` counts them after
    // it.
    if (table_)
        table_->moveRowAtIndexPath(from, to);
}

void RZDefaultDataSourceDelegate::dataSourceDidInsertSections(RZDataSource &, const std::vector<int> &sections)
{
    if (table_)
        table_->insertSections(sections, animation(RZDataSourceChange::InsertedSections));
}

void RZDefaultDataSourceDelegate::dataSourceDidRemoveSections(RZDataSource &, const std::vector<int> &sections)
{
    if (table_)
        table_->deleteSections(sections, animation(RZDataSourceChange::RemovedSections));
}

void RZDefaultDataSourceDelegate::dataSourceDidRefreshSections(RZDataSource &, const std::vector<int> &sections)
{
    if (table_)
        table_->reloadSections(sections, animation(RZDataSourceChange::RefreshedSections));
}

void RZDefaultDataSourceDelegate::dataSourceDidMoveSection(RZDataSource &, int from, int to)
{
    if (table_)
        table_->moveSection(from, to);
}

void RZDefaultDataSourceDelegate::dataSourceDidReloadData(RZDataSource &)
{
    if (table_)
        table_->reloadData();
}

void RZDefaultDataSourceDelegate::dataSourcePerformBatchUpdate(RZDataSource &, const std::function<void()> &update,
                                                               const std::function<void()> &complete)
{
    // The strong reference keeps the table alive through `update`, so a beginUpdates is matched by
    // its endUpdates even if the block releases the table elsewhere.
    const std::shared_ptr<UITableView> table = table_.lock();
    if (table)
        table->beginUpdates();
    // Runs without a table too, because the block may change the data source's own state as well
    // as report it.
    update();
    if (table)
        table->endUpdates();
    // Called as soon as endUpdates returns, and may be empty.
    if (complete)
        complete();
}
