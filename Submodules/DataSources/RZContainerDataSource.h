/*
 * Declares the shared base for data sources that are built from others. It acts as a data source
 * towards the table and its own delegate, and as the delegate of its children. A subclass supplies
 * the mappings by overriding the two lookups and placeDataSources; this class uses them to convert
 * section numbers in both directions. It also counts nested batches and holds back work that needs
 * the section numbers from after a batch.
 */
#pragma once

#include "DataSources/RZComposedMapping.h"
#include "DataSources/RZDataSource.h"

// A data source composed of children. Forwards table calls to the child that owns the section, and child notifications
// to the delegate, converting sections both ways. Subclasses handle unmapped sections.
class RZContainerDataSource : public RZDataSource, public RZDataSourceDelegate
{
public:
    // The children as they are now. During a batch this list may already differ from the mappings.
    const std::vector<std::shared_ptr<RZDataSource>> &dataSources() const { return dataSources_; }

    // Null means that no child owns the section, and table calls then go to an empty data source.
    // Callers must check for it.
    virtual RZComposedMapping *mappingForSection(int /*section*/) { return nullptr; }
    // Only the section counts; the row isn't checked.
    RZComposedMapping *mappingForIndexPath(const IndexPath &path) { return mappingForSection(path.section); }
    // Null means that the child is hidden, and most of its notifications are then dropped.
    virtual RZComposedMapping *mappingForDataSource(const RZDataSource &) { return nullptr; }

    // Null if no child owns the section.
    std::shared_ptr<Object> itemAtIndexPath(const IndexPath &path) override;
    // The paths are in this container's sections.
    std::vector<IndexPath> indexPathsForItem(const Object &item) override;
    void registerReusableViewsWithTableView(UITableView &table) override;
    // Loads the children only; the container's own state isn't changed here.
    void loadContent() override;
    void resetContent() override;
    // The first of these states that any child is in: loading, refreshing, error, no content, loaded.
    QString loadingState() const override;
    // Besides passing the batch on, this keeps the nesting count and runs the waiting work when
    // the outermost batch ends.
    void notifyBatchUpdate(const std::function<void()> &update, const std::function<void()> &complete = {}) override;

    // Table data source and delegate
    int tableViewNumberOfRowsInSection(UITableView &table, int section) override;
    // Paths and sections in these calls are global to this container, and the child sees them in
    // its own numbers.
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    QString tableViewTitleForHeaderInSection(UITableView &table, int section) override;
    QString tableViewTitleForFooterInSection(UITableView &table, int section) override;
    bool tableViewCanEditRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewCommitEditingStyle(UITableView &table, UITableViewCellEditingStyle style,
                                     const IndexPath &path) override;
    double tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    double tableViewEstimatedHeightForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    double tableViewHeightForHeaderInSection(UITableView &table, int section) override;
    double tableViewHeightForFooterInSection(UITableView &table, int section) override;
    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &table, int section) override;
    std::shared_ptr<UIView> tableViewViewForFooterInSection(UITableView &table, int section) override;
    void tableViewWillDisplayCell(UITableView &table, UITableViewCell &cell, const IndexPath &path) override;
    void tableViewDidEndDisplayingCell(UITableView &table, UITableViewCell &cell, const IndexPath &path) override;
    void tableViewWillDisplayHeaderView(UITableView &table, UIView &view, int section) override;
    void tableViewWillDisplayFooterView(UITableView &table, UIView &view, int section) override;
    void tableViewDidEndDisplayingHeaderView(UITableView &table, UIView &view, int section) override;
    void tableViewDidEndDisplayingFooterView(UITableView &table, UIView &view, int section) override;
    bool tableViewShouldHighlightRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewDidHighlightRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewDidUnhighlightRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    // The returned path is converted back to this container's sections.
    IndexPath tableViewWillSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    IndexPath tableViewWillDeselectRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewDidDeselectRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewAccessoryButtonTappedForRowWithIndexPath(UITableView &table, const IndexPath &path) override;
    UITableViewCellEditingStyle tableViewEditingStyleForRowAtIndexPath(UITableView &table,
                                                                       const IndexPath &path) override;
    QString tableViewTitleForDeleteConfirmationButtonForRowAtIndexPath(UITableView &table,
                                                                       const IndexPath &path) override;

    // Child notifications
    void dataSourceDidInsertItemsAtIndexPaths(RZDataSource &source, const std::vector<IndexPath> &paths) override;
    // Must be called while the mappings still have the old numbers, unlike the insertions, which
    // wait for the new ones.
    void dataSourceDidRemoveItemsAtIndexPaths(RZDataSource &source, const std::vector<IndexPath> &paths) override;
    void dataSourceDidRefreshItemsAtIndexPaths(RZDataSource &source, const std::vector<IndexPath> &paths) override;
    // The two paths belong to different states: from is counted before the batch and to after it.
    void dataSourceDidMoveItemAtIndexPath(RZDataSource &source, const IndexPath &from, const IndexPath &to) override;
    void dataSourceDidInsertSections(RZDataSource &source, const std::vector<int> &sections) override;
    void dataSourceDidRemoveSections(RZDataSource &source, const std::vector<int> &sections) override;
    void dataSourceDidRefreshSections(RZDataSource &source, const std::vector<int> &sections) override;
    void dataSourceDidMoveSection(RZDataSource &source, int from, int to) override;
    void dataSourceDidReloadData(RZDataSource &source) override;
    // Runs as a batch of this container, whichever child asks for it.
    void dataSourcePerformBatchUpdate(RZDataSource &source, const std::function<void()> &update,
                                      const std::function<void()> &complete) override;
    void dataSourceWillLoadContent(RZDataSource &source) override;
    void dataSourceDidLoadContentWithError(RZDataSource &source, const Error &error) override;
    // The table wrapper is reused by later calls for the same child, so the pointer shouldn't be
    // kept.
    UITableView *tableViewForDataSource(RZDataSource &source) override;
    void dataSourcePerformBlock(RZDataSource &source, const std::function<void(Object &)> &block) override;

protected:
    // Updates the section mappings, which are frozen during a batch.
    virtual void placeDataSources() {}
    // True also while an enclosing container updates, so that mappings at different levels freeze
    // and refresh together.
    bool isUpdating() const;
    // Runs immediately, or after the current batch, when the mappings are up to date.
    void afterInsertion(std::function<void()> work);

    // Changing this list has no effect on the mappings until placeDataSources runs outside a
    // batch.
    std::vector<std::shared_ptr<RZDataSource>> dataSources_;

private:
    // Calls a child's method with the place converted. The place is given before the other
    // arguments here, but passed to the method after them.
    template <class Method, class Place, class... Given>
    auto routed(Method method, UITableView &table, const Place &place, Given &...given);
    // Like the overload above, for a child's notification. It is dropped if the child is hidden by then.
    void afterInsertion(RZDataSource &source, std::function<void(const RZComposedMapping &)> notify);
    // Passes a move up to the root. The destination is a function because it is only evaluated
    // once the batch is over; a path without a row stands for a whole section.
    void moved(RZDataSource &source, const IndexPath &from, const std::function<IndexPath()> &to);

    int updates_ = 0; // nesting depth of batch updates
    // Work held until updates_ is back to 0 and no enclosing container is updating. It runs in the
    // order it was added.
    std::vector<std::function<void()>> waiting_;
};
