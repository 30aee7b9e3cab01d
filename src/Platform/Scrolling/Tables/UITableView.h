/*
 * Declares a scrolling list that lays out headers, rows and footers as one column of numbered
 * slots and holds views for the visible ones in a map keyed by slot. Section counts and geometry
 * are asked of the column, while cells and header or footer views come from two reuse pools fed by
 * registered factory functions. Inserts, deletes and reloads of rows and sections run through one
 * private recorder into a shared list of changes, and ending an update hands over to a single
 * apply step. The data source and delegate are held weakly, so their owner must keep them alive.
 */
#pragma once

#include "Platform/Scrolling/ListView.h"
#include "Platform/Scrolling/ReusableViews.h"
#include "Platform/Scrolling/Tables/TableSource.h"
#include "Platform/Scrolling/Tables/TableTransition.h"
#include "Platform/Scrolling/Tables/UITableViewDataSource.h"
#include "Platform/Scrolling/Tables/UITableViewDelegate.h"
#include "Platform/Scrolling/Tables/UITableViewHeaderFooterView.h"

#include <map>

// Forward declarations are enough here because the table holds these types only through smart
// pointers or names them as friends.
class TableIndexBar;
class TableReordering;
class TableSwipe;

enum class UITableViewStyle { Plain, Grouped };
enum class UITableViewCellSeparatorStyle { None, SingleLine };
enum class UITableViewScrollPosition { None, Top, Middle, Bottom };

// A list of rows in sections. Only visible rows have views.
class UITableView : public ListView
{
public:
    // The style is fixed for the table's lifetime, since it is stored in a const member and has no
    // setter.
    explicit UITableView(const QRectF &frame = {}, UITableViewStyle style = UITableViewStyle::Plain);
    // Has no body here because swipe_ and reordering_ are unique_ptrs to types that are only
    // forward-declared. Destroying them needs the complete types, so an inline or defaulted
    // destructor in this header would not compile for files that include it alone.
    ~UITableView() override;

    UITableViewStyle style() const { return style_; }
    // Fetches a raw pointer from the weak member on each call. Ask again rather than storing the
    // result, as holding it keeps nothing alive.
    UITableViewDataSource *dataSource() const { return dataSource_.get(); }
    void setDataSource(Weak<UITableViewDataSource> dataSource);
    UITableViewDelegate *delegate() const { return delegate_.get(); }
    void setDelegate(Weak<UITableViewDelegate> delegate);

    // Defaults for when the delegate provides no height. UITableViewAutomaticDimension means self-sizing.
    virtual double rowHeight() const { return rowHeight_; }
    void setRowHeight(double height);
    virtual double estimatedRowHeight() const { return estimatedRowHeight_; }
    void setEstimatedRowHeight(double height);
    virtual double sectionHeaderHeight() const { return sectionHeaderHeight_; }
    void setSectionHeaderHeight(double height);
    virtual double sectionFooterHeight() const { return sectionFooterHeight_; }
    void setSectionFooterHeight(double height);

    void setSeparatorStyle(UITableViewCellSeparatorStyle style);
    const QColor &separatorColor() const { return separatorColor_; }
    void setSeparatorColor(const QColor &color);
    // `left` is the leading edge.
    const UIEdgeInsets &separatorInset() const { return separatorInset_; }
    void setSeparatorInset(const UIEdgeInsets &inset);

    // Shown above the first and below the last section. They keep their height; set them again after changing it.
    const std::shared_ptr<UIView> &tableHeaderView() const { return tableHeaderView_; }
    void setTableHeaderView(std::shared_ptr<UIView> view);
    const std::shared_ptr<UIView> &tableFooterView() const { return tableFooterView_; }
    void setTableFooterView(std::shared_ptr<UIView> view);

    // Reuse. Dequeuing returns null if the pool is empty and no class is registered for the identifier.
    template <std::derived_from<UITableViewCell> Cell>
    void registerClassForCellReuseIdentifier(const QString &identifier);
    // The template overload can't be virtual, so it wraps the class in a factory and calls this
    // one. A subclass that overrides this method therefore sees registrations made either way.
    virtual void registerCellReuseIdentifier(const QString &identifier,
                                             std::function<std::shared_ptr<UITableViewCell>()> make);
    template <std::derived_from<UITableViewCell> Cell = UITableViewCell>
    std::shared_ptr<Cell> dequeueReusableCellWithIdentifier(const QString &identifier);
    template <std::derived_from<UITableViewHeaderFooterView> View>
    void registerClassForHeaderFooterViewReuseIdentifier(const QString &identifier);
    virtual void
    registerHeaderFooterViewReuseIdentifier(const QString &identifier,
                                            std::function<std::shared_ptr<UITableViewHeaderFooterView>()> make);
    template <std::derived_from<UITableViewHeaderFooterView> View = UITableViewHeaderFooterView>
    std::shared_ptr<View> dequeueReusableHeaderFooterViewWithIdentifier(const QString &identifier);

    // Heights, registration and all methods below that take or return an index path are virtual, so that a proxy table
    // can offset the sections for a child data source.

    // Geometry, in content coordinates
    virtual int numberOfSections() { return column().sections(); }
    virtual int numberOfRowsInSection(int section);
    virtual QRectF rectForSection(int section);
    virtual QRectF rectForHeaderInSection(int section);
    virtual QRectF rectForFooterInSection(int section);
    virtual QRectF rectForRowAtIndexPath(const IndexPath &path);
    virtual IndexPath indexPathForRowAtPoint(const QPointF &point);
    virtual IndexPath indexPathForCell(const UITableViewCell &cell) const;
    virtual std::vector<IndexPath> indexPathsForRowsInRect(const QRectF &rect);

    // Visible rows. These return null for off-screen ones.
    virtual std::shared_ptr<UITableViewCell> cellForRowAtIndexPath(const IndexPath &path);
    virtual std::vector<std::shared_ptr<UITableViewCell>> visibleCells();
    virtual std::vector<IndexPath> indexPathsForVisibleRows();
    virtual std::shared_ptr<UIView> headerViewForSection(int section);
    virtual std::shared_ptr<UIView> footerViewForSection(int section);
    virtual void scrollToRowAtIndexPath(const IndexPath &path, UITableViewScrollPosition position, bool animated);

    // Selection. Programmatic changes don't call the delegate.
    void setAllowsSelectionDuringEditing(bool allows) { allowsSelectionDuringEditing_ = allows; }
    IndexPath indexPathForSelectedRow() const;
    // Returns a copy, so a caller can loop over it and deselect rows without invalidating its own
    // iteration.
    virtual std::vector<IndexPath> indexPathsForSelectedRows() const { return {selected().begin(), selected().end()}; }
    virtual void selectRowAtIndexPath(const IndexPath &path, bool animated, UITableViewScrollPosition position);
    virtual void deselectRowAtIndexPath(const IndexPath &path, bool animated);

    // Updates. Call these after changing the data source. Calls between beginUpdates and endUpdates form one update.
    // Heights are queried again. Updates that don't match the data source are logged and cause a full reload.
    void reloadData() override;
    // Only raises the depth counter. Each call needs its own endUpdates() or endUpdatesInPlace(),
    // because nested callers share the counter: two nested calls raise it from 0 to 2.
    virtual void beginUpdates() { ++updates_; }
    virtual void endUpdates() { applyUpdates(false); }
    // Like endUpdates(), but the first visible row that remains keeps its place on the screen, even during a scroll.
    void endUpdatesInPlace() { applyUpdates(true); }
    // Takes a whole batch with one animation. Calls with different animations can still be
    // combined by placing them between beginUpdates() and endUpdates().
    virtual void insertRowsAtIndexPaths(const std::vector<IndexPath> &paths, UITableViewRowAnimation animation)
    {
        note(ListChange::Kind::Insert, paths, animation);
    }
    virtual void deleteRowsAtIndexPaths(const std::vector<IndexPath> &paths, UITableViewRowAnimation animation)
    {
        note(ListChange::Kind::Delete, paths, animation);
    }
    virtual void reloadRowsAtIndexPaths(const std::vector<IndexPath> &paths, UITableViewRowAnimation animation)
    {
        note(ListChange::Kind::Reload, paths, animation);
    }
    virtual void moveRowAtIndexPath(const IndexPath &from, const IndexPath &to);
    // Section numbers are turned into paths first, so that row and section changes go through the
    // same recorder and end up in one list.
    virtual void insertSections(const std::vector<int> &sections, UITableViewRowAnimation animation)
    {
        note(ListChange::Kind::Insert, pathsOfSections(sections), animation);
    }
    virtual void deleteSections(const std::vector<int> &sections, UITableViewRowAnimation animation)
    {
        note(ListChange::Kind::Delete, pathsOfSections(sections), animation);
    }
    virtual void reloadSections(const std::vector<int> &sections, UITableViewRowAnimation animation)
    {
        note(ListChange::Kind::Reload, pathsOfSections(sections), animation);
    }
    // A path holding just a section number stands for the whole section: moveSection(2, 0) becomes
    // moveRowAtIndexPath({2}, {0}). Since that call is virtual, an override of moveRowAtIndexPath
    // also receives section moves and must cope with paths that have no row.
    virtual void moveSection(int from, int to) { moveRowAtIndexPath({from}, {to}); }

    virtual bool isEditing() const { return editing_; }
    virtual void setEditing(bool editing, bool animated = false);

    void setSectionIndexColor(const QColor &color);
    void reloadSectionIndexTitles();

    using UIScrollView::setContentOffset;
    // Declaring this override would hide the base class's other overloads of the same name; the
    // using-declaration above keeps them callable on a table.
    void setContentOffset(const QPointF &offset, bool animated) override;
    UIView *hitTest(const QPointF &point, const UIEvent *event = nullptr) override;
    bool gestureRecognizerShouldBegin(UIGestureRecognizer &recognizer) override;
    void touchesBegan(const UITouches &touches, const UIEvent &event) override;

protected:
    // The public dequeue templates can't be virtual, so they funnel through this hook and the one
    // below. A subclass overrides these to take views from somewhere else.
    virtual std::shared_ptr<UITableViewCell> dequeueCell(const QString &identifier) { return cells_.take(identifier); }
    virtual std::shared_ptr<UITableViewHeaderFooterView> dequeueHeaderOrFooter(const QString &identifier)
    {
        return headersAndFooters_.take(identifier);
    }

    void textSizeDidChange() override;
    void languageDidChange() override;
    void didScroll() override;
    void showContent() override;
    IndexPath pathOf(const UIView &cell) const override;
    bool mayHighlight(const IndexPath &path) override;
    void didHighlight(const IndexPath &path, bool highlighted) override;
    IndexPath willSelect(const IndexPath &path, bool selected) override;
    void didSelect(const IndexPath &path, bool selected) override;
    void showSelected(const IndexPath &path, bool selected, bool animated) override;

private:
    // These helpers can reach the private state below, so changing a private member may also mean
    // changing them.
    friend class TableReordering;
    friend class TableSource;
    friend class TableSwipe;
    friend class TableTransition;
    friend class UITableViewCell;
    using Kind = TableColumn::Kind;
    using Slot = TableColumn::Slot;

    // A visible header, row or footer.
    struct Shown
    {
        std::shared_ptr<UIView> view;
        bool isDisplayed = false; // the delegate's willDisplay callback has run
    };
    // Keeps the goal as a row and a position instead of an offset. An offset goes stale when
    // heights above the row change, whereas offsetFor() can work it out again from this.
    struct ScrollTarget
    {
        IndexPath path;
        UITableViewScrollPosition position;
    };

    // Returns a reference, unlike delegate(), so callers can invoke callbacks without a null
    // check.
    UITableViewDelegate &delegateOrDefault() const;

    // Not const, which is why geometry queries built on it, such as numberOfSections(), aren't
    // const either. Read column_ directly only where no loading must happen.
    TableColumn &column();
    void queryHeights(const std::vector<int> &rows, const std::function<IndexPath(const Slot &)> &placeBefore);
    double measuredHeight(size_t slot);
    void preservingScrollPosition(const std::function<void()> &change);
    void heightsChanged();
    void contentSizeChanged();
    // Counts as 0 without a header view, so it can be added to a position unconditionally. The
    // height is read from the view each time, not cached.
    double headerViewHeight() const { return tableHeaderView_ ? tableHeaderView_->bounds().height() : 0; }
    QRectF frameOf(size_t slot) const;
    QRectF restingFrame(size_t first, size_t last) const;

    size_t firstVisibleSlot() const;
    bool intersectsViewport(size_t slot) const;
    std::vector<size_t> visibleSlots() const;
    void measureSlots();
    void showSlots();
    Shown &viewFor(size_t slot);
    std::shared_ptr<UIView> shownView(size_t slot) const;
    bool isShown(const std::shared_ptr<UIView> &view) const;
    void putBehindHeaders(const std::shared_ptr<UIView> &view);
    std::shared_ptr<UITableViewCell> makeCell(const IndexPath &path);
    void prepare(UITableViewCell &cell, const IndexPath &path);
    void prepareCells();
    void retire(const Slot &slot, const Shown &shown, const TableTransition::Pose &end);
    void discard(const std::shared_ptr<UIView> &view);

    QPointF offsetFor(const ScrollTarget &aim);
    // Takes a function instead of a point, so the destination can be computed late and again once
    // heights have changed.
    void jumpTo(const std::function<QPointF()> &target);
    void followScrollTarget();

    // Taps arrive with the cell, not a path, because updates can shift a visible cell to another
    // row. The path has to be looked up at the time of the tap.
    void accessoryTapped(const UITableViewCell &cell);
    void editingControlTapped(const UITableViewCell &cell);
    // Dereferences without a check, so reordering_ must be set before the first call.
    TableReordering &reordering() { return *reordering_; }
    bool canEdit(const IndexPath &path);
    void commit(UITableViewCellEditingStyle style, const IndexPath &path);

    // The common entry for inserts, deletes and reloads, of rows as well as sections. A section
    // arrives as a path without a row.
    void note(ListChange::Kind kind, const std::vector<IndexPath> &paths, UITableViewRowAnimation animation);
    void applyUpdates(bool inPlace);
    void putBack(size_t slot, double bottom);

    const UITableViewStyle style_;
    Weak<UITableViewDataSource> dataSource_;
    Weak<UITableViewDelegate> delegate_;
    // Rows size themselves until a height is set or the delegate provides one.
    double rowHeight_ = UITableViewAutomaticDimension, estimatedRowHeight_ = 0;
    double sectionHeaderHeight_ = UITableViewAutomaticDimension, sectionFooterHeight_ = UITableViewAutomaticDimension;
    UITableViewCellSeparatorStyle separatorStyle_ = UITableViewCellSeparatorStyle::SingleLine;
    QColor separatorColor_{200, 199, 204};
    // The order is top, left, bottom, right, so separators start 15 points in from the leading
    // edge.
    UIEdgeInsets separatorInset_{0, 15, 0, 0};
    std::shared_ptr<UIView> tableHeaderView_, tableFooterView_;
    // Cells and header or footer views have separate pools, so the same identifier can be used in
    // both without a clash.
    ReusableViews<UITableViewCell> cells_;
    ReusableViews<UITableViewHeaderFooterView> headersAndFooters_;

    // Receives the table while it is still being constructed. Members declared below this line
    // don't exist yet at that point, so the TableSource constructor must not touch them, and
    // moving this line changes what it may use.
    TableSource source_{*this};
    TableColumn column_;
    // Ordered, so iteration runs from the top of the table to the bottom. Keys are positions, not
    // identities: inserting a row before slot 5 means the view stored under 5 belongs under 6, so
    // an update has to rekey the entries.
    std::map<size_t, Shown> shown_;      // by slot
    double width_ = 0, screenScale_ = 0; // at which the heights were measured
    // Starts true because no data source can have been set yet during construction.
    bool needsLoad_ = true;

    int updates_ = 0; // nesting depth of beginUpdates
    // Collects the recorded changes until they are applied.
    std::vector<TableChange> changes_;
    // Not owned, and null outside an update, so check it before use.
    TableTransition *transition_ = nullptr; // set during an update

    bool allowsSelectionDuringEditing_ = false;
    bool editing_ = false;
    std::unique_ptr<TableSwipe> swipe_;
    std::unique_ptr<TableReordering> reordering_;
    std::shared_ptr<TableIndexBar> indexBar_;
    QColor sectionIndexColor_;

    // Empty when no such animation is running.
    std::optional<ScrollTarget> scrollTarget_; // the target of the running scroll animation
};

template <std::derived_from<UITableViewCell> Cell>
void UITableView::registerClassForCellReuseIdentifier(const QString &identifier)
{
    // The identifier is captured by value because the factory outlives this call. Cell must have a
    // constructor taking a style and an identifier, or registering it fails to compile; cells made
    // this way get the Default style.
    registerCellReuseIdentifier(
        identifier, [identifier] { return std::make_shared<Cell>(UITableViewCellStyle::Default, identifier); });
}

template <std::derived_from<UITableViewCell> Cell>
std::shared_ptr<Cell> UITableView::dequeueReusableCellWithIdentifier(const QString &identifier)
{
    // The cast also gives null when the cell is of another class, so a null result doesn't prove
    // that the identifier is unregistered.
    return std::dynamic_pointer_cast<Cell>(dequeueCell(identifier));
}

template <std::derived_from<UITableViewHeaderFooterView> View>
void UITableView::registerClassForHeaderFooterViewReuseIdentifier(const QString &identifier)
{
    // Unlike a cell class, View is constructed from the identifier alone.
    registerHeaderFooterViewReuseIdentifier(identifier, [identifier] { return std::make_shared<View>(identifier); });
}

template <std::derived_from<UITableViewHeaderFooterView> View>
std::shared_ptr<View> UITableView::dequeueReusableHeaderFooterViewWithIdentifier(const QString &identifier)
{
    // With the default View the cast can't fail, so null then means that the hook returned
    // nothing. With a specific class it can also mean a mismatch.
    return std::dynamic_pointer_cast<View>(dequeueHeaderOrFooter(identifier));
}
