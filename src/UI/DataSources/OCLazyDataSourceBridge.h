/*
 * Keeps lazily produced items in sections and answers a table's questions about counts, cells,
 * heights, headers, footers and row events from them. Each stored item points to the section it
 * came from, which leads to the factories for its cell, header and footer. The table addresses
 * rows by index path, so itemForIndexPath is the link between a callback and its item. The bridge
 * is also a scroll delegate, and for that reason it holds a second, weak delegate for the scroll
 * callbacks.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"
#include "UI/DataSources/OCLazyDataSourceSection.h"

// Adapts a lazy data source to a table's data source and delegate.
class OCLazyDataSourceBridge : public Object, public UITableViewDataSource, public UITableViewDelegate
{
public:
    explicit OCLazyDataSourceBridge(UITableView &table);

    // Receives the table's scroll callbacks.
    void setScrollViewDelegate(Weak<UIScrollViewDelegate> delegate) { scrollViewDelegate_ = std::move(delegate); }

    // Starts a new table section wherever an item's section differs from the previous item's. Reloads the table without
    // forwarding the scroll callbacks that this causes.
    void setItems(const std::vector<OCLazyDataSourceItems> &sources);
    // Returns an empty item if the row doesn't exist.
    const OCLazyDataSourceItem &itemForIndexPath(const IndexPath &path) const;

    // Counts runs of items, not sources. Items from sections A, A, B, A give three table sections,
    // because the last A differs from the B before it.
    int numberOfSectionsInTableView(UITableView &) override { return int(sections_.size()); }
    int tableViewNumberOfRowsInSection(UITableView &table, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    double tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    double tableViewEstimatedHeightForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    double tableViewHeightForHeaderInSection(UITableView &table, int section) override;
    double tableViewHeightForFooterInSection(UITableView &table, int section) override;
    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &table, int section) override;
    std::shared_ptr<UIView> tableViewViewForFooterInSection(UITableView &table, int section) override;
    void tableViewWillDisplayCell(UITableView &table, UITableViewCell &cell, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

    void scrollViewDidScroll(UIScrollView &view) override;
    void scrollViewWillBeginDragging(UIScrollView &view) override;
    void scrollViewWillEndDragging(UIScrollView &view, const QPointF &velocity, QPointF &target) override;
    void scrollViewDidEndDragging(UIScrollView &view, bool willDecelerate) override;
    void scrollViewWillBeginDecelerating(UIScrollView &view) override;
    void scrollViewDidEndDecelerating(UIScrollView &view) override;
    void scrollViewDidEndScrollingAnimation(UIScrollView &view) override;
    bool scrollViewShouldScrollToTop(UIScrollView &view) override;
    void scrollViewDidScrollToTop(UIScrollView &view) override;

private:
    using Section = std::vector<OCLazyDataSourceItem>; // never empty

    const OCLazyDataSourceSection *source(int section) const;
    // Returns a reference, so the path must name an existing row: an empty item has a null section
    // and therefore no factory to refer to.
    const OCLazyTableViewCellFactory &factory(const IndexPath &path) const;
    UIScrollViewDelegate &listener() const;

    // Weak, so the bridge doesn't keep its table alive, and const, so it belongs to one table for
    // life.
    const Weak<UITableView> table_;
    Weak<UIScrollViewDelegate> scrollViewDelegate_;
    // The items in one entry share a source section, so the first can stand for all of them. They
    // also own that section jointly, which keeps its factories alive while the rows are stored.
    std::vector<Section> sections_;
};

std::shared_ptr<OCLazyDataSourceBridge> OCLazyDataSourceBridgeForTableView(UITableView &table);
