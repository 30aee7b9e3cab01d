/*
 * Lays out headers, rows and footers as the numbered slots of column_ and keeps views in shown_
 * for the slots near the viewport. A layout pass runs showContent(), which loads the data if
 * needed, measures estimated slots, corrects a running scroll and then retires and creates views.
 * Updates gather in changes_ until applyUpdates() carries the shown views over to their new slots
 * and lets a TableTransition animate the difference. Code that may run before the data is loaded
 * has to call column() rather than read column_.
 */
#include "Platform/Scrolling/Tables/UITableView.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Scrolling/CellContents.h"
#include "Platform/Scrolling/ListMapping.h"
#include "Platform/Scrolling/Tables/TableColors.h"
#include "Platform/Scrolling/Tables/TableIndexBar.h"
#include "Platform/Scrolling/Tables/TableReordering.h"
#include "Platform/Scrolling/Tables/TableSwipe.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"

UITableView::UITableView(const QRectF &frame, UITableViewStyle style)
    : ListView(frame), style_(style), swipe_(std::make_unique<TableSwipe>(*this)),
      reordering_(std::make_unique<TableReordering>(*this))
{
    setBackgroundColor(style == UITableViewStyle::Plain ? QColor(Qt::white) : groupTableViewBackgroundColor);
    setAlwaysBounceVertical(true);
}

UITableView::~UITableView() = default;

void UITableView::setDataSource(Weak<UITableViewDataSource> dataSource)
{
    dataSource_ = std::move(dataSource);
    reloadData();
}

void UITableView::setDelegate(Weak<UITableViewDelegate> delegate)
{
    // Passed to the base class first, since the move below gives the pointer away.
    UIScrollView::setDelegate(delegate);
    delegate_ = std::move(delegate);
    heightsChanged();
}

void UITableView::setRowHeight(double height)
{
    rowHeight_ = height;
    heightsChanged();
}

void UITableView::setEstimatedRowHeight(double height)
{
    estimatedRowHeight_ = height;
    heightsChanged();
}

void UITableView::setSectionHeaderHeight(double height)
{
    sectionHeaderHeight_ = height;
    heightsChanged();
}

void UITableView::setSectionFooterHeight(double height)
{
    sectionFooterHeight_ = height;
    heightsChanged();
}

void UITableView::setSeparatorStyle(UITableViewCellSeparatorStyle style)
{
    separatorStyle_ = style;
    // Updates the shown cells; cells made later get the same settings in makeCell().
    prepareCells();
}

void UITableView::setSeparatorColor(const QColor &color)
{
    separatorColor_ = color;
    prepareCells();
}

void UITableView::setSeparatorInset(const UIEdgeInsets &inset)
{
    separatorInset_ = inset;
    prepareCells();
}

void UITableView::setTableHeaderView(std::shared_ptr<UIView> view)
{
    // Setting the same view again leaves it in place but still updates the content size, in case
    // its height has changed.
    if (tableHeaderView_ && tableHeaderView_ != view)
        tableHeaderView_->removeFromSuperview();
    tableHeaderView_ = std::move(view);
    if (tableHeaderView_)
        addSubview(tableHeaderView_);
    contentSizeChanged();
}

void UITableView::setTableFooterView(std::shared_ptr<UIView> view)
{
    if (tableFooterView_ && tableFooterView_ != view)
        tableFooterView_->removeFromSuperview();
    tableFooterView_ = std::move(view);
    if (tableFooterView_)
        addSubview(tableFooterView_);
    contentSizeChanged();
}

void UITableView::registerCellReuseIdentifier(const QString &identifier,
                                              std::function<std::shared_ptr<UITableViewCell>()> make)
{
    cells_.setMaker(identifier, std::move(make));
}

void UITableView::registerHeaderFooterViewReuseIdentifier(
    const QString &identifier, std::function<std::shared_ptr<UITableViewHeaderFooterView>()> make)
{
    headersAndFooters_.setMaker(identifier, std::move(make));
}

// The delegate, or a default implementation if there is none.
UITableViewDelegate &UITableView::delegateOrDefault() const
{
    static UITableViewDelegate standard;
    return delegate_ ? *delegate_.get() : standard;
}

// Heights

TableColumn &UITableView::column()
{
    // The flag is cleared before the data source is asked, so a call back into the table from
    // there doesn't start a second load.
    if (std::exchange(needsLoad_, false)) {
        showing([this] {
            // A path that also existed in the old layout passes on its height there as an
            // estimate, even if it now shows other data.
            queryHeights(source_.rowsInSections(),
                         [this](const Slot &slot) { return column_.has(slot.path) ? slot.path : IndexPath(); });
            reloadSectionIndexTitles();
        });
    }
    return column_;
}

void UITableView::queryHeights(const std::vector<int> &rows, const std::function<IndexPath(const Slot &)> &placeBefore)
{
    // Remembered so that showContent() notices when the width or scale no longer matches the
    // heights.
    width_ = bounds().width();
    screenScale_ = UIScreen::main().scale();
    // The new layout is complete before it is assigned, so the function can still read old heights
    // from column_.
    column_ = TableColumn(rows, [&](const Slot &slot) {
        const TableColumn::Height height = source_.height(slot);
        if (!height.isEstimate)
            return height;
        // A previously measured height is the best estimate.
        const IndexPath before = placeBefore(slot);
        // Stays marked as an estimate, so the slot is measured again when it comes near the
        // viewport.
        return before ? TableColumn::Height{column_.height(column_.slot({slot.kind, before})), true} : height;
    });
    contentSizeChanged();
}

double UITableView::measuredHeight(size_t slot)
{
    const Slot place = column_[slot];
    if (place.kind == Kind::Row) {
        // source_ may have returned an estimate without asking for the exact height, so it is
        // asked for here. A negative answer means that the cell determines it.
        if (const double height = delegateOrDefault().tableViewHeightForRowAtIndexPath(*this, place.path); height >= 0)
            return height;
    }
    // The view made for measuring stays in shown_ and is the one displayed later. A missing header
    // or footer is remembered there as null.
    const std::shared_ptr<UIView> view = viewFor(slot).view;
    if (!view)
        return source_.gap(slot == 0);
    const double fitting = view->systemLayoutSizeFitting({bounds().width(), 0}, UILayoutPriorityRequired).height();
    // A view without a fitting height of its own keeps the one it already has.
    return fitting > 0 ? fitting : view->bounds().height();
}

// Runs a change of heights while keeping the first visible row at its position on screen.
void UITableView::preservingScrollPosition(const std::function<void()> &change)
{
    // Converted to the coordinates of column_, which start below the table's header view.
    const double top = bounds().top() + contentInset().top - headerViewHeight();
    const auto first = std::ranges::find_if(shown_, [&](const auto &one) { return column_.bottom(one.first) > top; });
    // At the very top the offset stays as it is, so that new heights push the content down rather
    // than scroll it.
    const bool isAtStart = bounds().top() <= -contentInset().top;
    if (isAtStart || first == shown_.end()) {
        change();
        return;
    }
    // The slot number has to mean the same row after the change, so the change may alter heights
    // but not row counts.
    const size_t slot = first->first;
    const double before = column_.top(slot);
    change();
    // If the row's top went from 400 to 430, the offset also grows by 30.
    if (const double shift = column_.top(slot) - before; shift != 0)
        shiftContentOffset({0, shift});
}

void UITableView::heightsChanged()
{
    // The pending load will query the heights anyway.
    if (needsLoad_)
        return;
    // The rows are the same, so each slot is its own predecessor and keeps its height as an
    // estimate.
    preservingScrollPosition(
        [this] { queryHeights(column_.rowsInSections(), [](const Slot &slot) { return slot.path; }); });
}

void UITableView::textSizeDidChange()
{
    heightsChanged(); // keeps the first visible row in its place
    const auto *edited = window() ? dynamic_cast<UIView *>(window()->firstResponder()) : nullptr;
    const auto isEdited = [&](const auto &one) {
        return edited && one.second.view && edited->isDescendantOf(one.second.view.get());
    };
    if (std::ranges::none_of(shown_, isEdited))
        return ListView::textSizeDidChange();
    // A reload would end the editing, so all rows but the edited one are made anew.
    for (auto next = shown_.begin(); next != shown_.end();) {
        // Advances first, because extracting the node invalidates its own iterator but not the
        // others.
        const auto one = next++;
        if (!isEdited(*one)) {
            const auto node = shown_.extract(one);
            retire(column_[node.key()], node.mapped(), {});
        }
    }
    // Runs later, once the rows have been replaced. By then the table may have left its window or
    // the edited view may be gone, so both are checked again.
    DispatchQueue::main().async(guarded(this, [this, edited = Weak<const UIView>(edited)] {
        if (!window() || !edited || !edited->isDescendantOf(this))
            return;
        window()->layoutIfNeeded();
        scrollRectToVisible(edited->convertRectTo(edited->bounds(), this), false);
    }));
}

// With unchanged row counts the paths stay valid, and a row being edited can survive. Otherwise
// the old layout is useless and a reload is needed.
void UITableView::languageDidChange()
{
    // The data source may have other content in that language.
    if (needsLoad_ || source_.rowsInSections() != column_.rowsInSections())
        reloadData();
    else
        textSizeDidChange();
}

void UITableView::contentSizeChanged()
{
    const double footer = tableFooterView_ ? tableFooterView_->bounds().height() : 0;
    setContentSize({bounds().width(), headerViewHeight() + column_.total() + footer});
    setNeedsLayout();
}

// Geometry

int UITableView::numberOfRowsInSection(int section)
{
    // column() loads pending data first, so column_ can be read directly after it.
    return column().has({section}) ? column_.rows(section) : 0;
}

// In a plain table, headers and footers are pinned while rows of their section are visible.
QRectF UITableView::frameOf(size_t slot) const
{
    double y = column_.top(slot);
    const double height = column_.height(slot);
    const Slot place = column_[slot];
    if (style_ == UITableViewStyle::Plain && place.kind != Kind::Row) {
        // The visible area without its insets, in the coordinates of column_.
        const QRectF seen = inset(bounds(), contentInset()).translated(0, -headerViewHeight());
        const double rowsTop = column_.bottom(column_.header(place.path.section));
        const double rowsBottom = column_.top(column_.footer(place.path.section));
        // A header at 100 with height 30, whose rows end at 500, sits at 300 when the visible area
        // starts there. At 480 it is held at 470, so the end of its section pushes it out. Footers
        // mirror this at the lower edge.
        y = place.kind == Kind::Header ? std::max(y, std::min(seen.top(), rowsBottom - height))
                                       : std::min(y, std::max(seen.bottom() - height, rowsTop));
    }
    // While a row is dragged, push() makes room for it by shifting the slots between its old and
    // new place.
    return {0, headerViewHeight() + y + reordering_->push(slot), bounds().width(), height};
}

// Leaves out pinning and dragging, so the result doesn't depend on the current scroll position.
// Scroll targets are computed from it.
QRectF UITableView::restingFrame(size_t first, size_t last) const
{
    return {0, headerViewHeight() + column_.top(first), bounds().width(), column_.bottom(last) - column_.top(first)};
}

QRectF UITableView::rectForSection(int section)
{
    return column().has({section}) ? restingFrame(column_.header(section), column_.footer(section)) : QRectF();
}

QRectF UITableView::rectForHeaderInSection(int section)
{
    return column().has({section}) ? restingFrame(column_.header(section), column_.header(section)) : QRectF();
}

QRectF UITableView::rectForFooterInSection(int section)
{
    return column().has({section}) ? restingFrame(column_.footer(section), column_.footer(section)) : QRectF();
}

QRectF UITableView::rectForRowAtIndexPath(const IndexPath &path)
{
    return column().has(path) ? restingFrame(column_.row(path), column_.row(path)) : QRectF();
}

IndexPath UITableView::indexPathForRowAtPoint(const QPointF &point)
{
    const double y = point.y() - headerViewHeight();
    // Points in the table's header or footer view, or beyond the content, belong to no row. This
    // also keeps an empty table from looking up a slot.
    if (y < 0 || y >= column().total())
        return {};
    const Slot slot = column_[column_.at(y)];
    return slot.kind == Kind::Row ? slot.path : IndexPath();
}

std::vector<IndexPath> UITableView::indexPathsForRowsInRect(const QRectF &rect)
{
    std::vector<IndexPath> paths;
    const double top = rect.top() - headerViewHeight();
    // Starts at the slot under the top edge and stops at the first one that begins at or below the
    // bottom edge. Headers and footers on the way are skipped.
    for (size_t slot = column().at(top); slot < column_.size() && column_.top(slot) < top + rect.height(); ++slot) {
        if (const Slot place = column_[slot]; place.kind == Kind::Row)
            paths.push_back(place.path);
    }
    return paths;
}

IndexPath UITableView::indexPathForCell(const UITableViewCell &cell) const
{
    // shown_ is ordered by slot, so finding a view takes a search. A cell that isn't shown gives
    // an empty path.
    const auto found = std::ranges::find_if(shown_, [&](const auto &one) { return one.second.view.get() == &cell; });
    return found == shown_.end() ? IndexPath() : column_[found->first].path;
}

std::shared_ptr<UIView> UITableView::shownView(size_t slot) const
{
    const auto found = shown_.find(slot);
    return found == shown_.end() ? nullptr : found->second.view;
}

std::shared_ptr<UITableViewCell> UITableView::cellForRowAtIndexPath(const IndexPath &path)
{
    // The lookup reads column_ and shown_ directly, so they have to be brought up to date first.
    showNow();
    return column_.has(path) ? std::static_pointer_cast<UITableViewCell>(shownView(column_.row(path))) : nullptr;
}

std::shared_ptr<UIView> UITableView::headerViewForSection(int section)
{
    showNow();
    return column_.has({section}) ? shownView(column_.header(section)) : nullptr;
}

std::shared_ptr<UIView> UITableView::footerViewForSection(int section)
{
    showNow();
    return column_.has({section}) ? shownView(column_.footer(section)) : nullptr;
}

std::vector<IndexPath> UITableView::indexPathsForVisibleRows()
{
    showNow();
    std::vector<IndexPath> paths;
    for (const auto &[slot, shown] : shown_) {
        // Leaves out rows whose cells were made for measuring but haven't been displayed.
        if (const Slot place = column_[slot]; place.kind == Kind::Row && shown.isDisplayed)
            paths.push_back(place.path);
    }
    return paths;
}

std::vector<std::shared_ptr<UITableViewCell>> UITableView::visibleCells()
{
    std::vector<std::shared_ptr<UITableViewCell>> cells;
    for (const IndexPath &path : indexPathsForVisibleRows())
        cells.push_back(cellForRowAtIndexPath(path));
    return cells;
}

// Visible rows

void UITableView::showContent()
{
    column();
    if (bounds().isEmpty())
        return;
    // Heights may depend on the width and scale. heightsChanged() records the new values, so this
    // happens once per change.
    if (width_ != bounds().width() || screenScale_ != UIScreen::main().scale())
        heightsChanged();
    if (tableHeaderView_)
        tableHeaderView_->setFrame({0, 0, bounds().width(), headerViewHeight()});
    // The order matters: measuring can move the scroll target, and following the target can move
    // the viewport, which decides the slots to show.
    measureSlots();
    followScrollTarget();
    showSlots();
    // Placed after measuring, because it follows the last slot.
    if (tableFooterView_)
        tableFooterView_->setFrame(
            {0, headerViewHeight() + column_.total(), bounds().width(), tableFooterView_->bounds().height()});
    // Its top follows the content offset, so the bar stays still on screen while the rows scroll.
    if (indexBar_)
        indexBar_->setFrame({isRightToLeft() ? 0 : bounds().width() - TableIndexBar::width, bounds().top(),
                             TableIndexBar::width, bounds().height()});
}

size_t UITableView::firstVisibleSlot() const
{
    size_t slot = column_.at(bounds().top() - headerViewHeight() - reordering_->reach());
    // Also includes slots of zero height that end at the same position, since they take up no
    // space of their own to be found by.
    while (slot > 0 && column_.height(slot - 1) == 0)
        --slot;
    return slot;
}

bool UITableView::intersectsViewport(size_t slot) const
{
    // Tests the lower edge alone, as callers walk down from firstVisibleSlot(). An outdated layout
    // also ends the walk.
    return slot < column_.size() && !isOutdated()
        && column_.top(slot) < bounds().bottom() - headerViewHeight() + reordering_->reach();
}

void UITableView::measureSlots()
{
    const double before = column_.total();
    bool isSettled = false;
    const auto measure = [&](size_t slot) {
        if (!column_.isEstimate(slot))
            return;
        // The new height isn't marked as an estimate, so the slot is skipped in the next pass and
        // the loop comes to an end.
        column_.setHeight(slot, {measuredHeight(slot)});
        isSettled = false;
    };
    // Real heights can move the first visible slot or bring others into view, so passes repeat
    // until one finds nothing to measure.
    while (!std::exchange(isSettled, true) && column_.size() > 0) {
        preservingScrollPosition([&] {
            // In a plain table this header can be pinned even though its own place is off screen,
            // so it has to be measured too.
            measure(column_.header(column_[firstVisibleSlot()].path.section));
            for (size_t slot = firstVisibleSlot(); intersectsViewport(slot); ++slot)
                measure(slot);
        });
    }
    if (column_.total() != before)
        contentSizeChanged();
}

std::vector<size_t> UITableView::visibleSlots() const
{
    std::vector<size_t> slots;
    for (size_t slot = firstVisibleSlot(); intersectsViewport(slot); ++slot) {
        // Slots of zero height are kept, even at the upper edge.
        const bool isAbove = column_.height(slot) > 0
            && column_.bottom(slot) <= bounds().top() - headerViewHeight() - reordering_->reach();
        if (!isAbove)
            slots.push_back(slot);
    }
    if (style_ == UITableViewStyle::Plain && !slots.empty()) {
        // The header of the first visible section and the footer of the last may be pinned into
        // view from outside. They go to the ends of the list, which keeps it sorted for the binary
        // search in showSlots().
        const size_t header = column_.header(column_[slots.front()].path.section);
        const size_t footer = column_.footer(column_[slots.back()].path.section);
        if (header < slots.front())
            slots.insert(slots.begin(), header);
        if (footer > slots.back())
            slots.push_back(footer);
    }
    return slots;
}

void UITableView::showSlots()
{
    const std::vector<size_t> visible = visibleSlots();
    for (auto next = shown_.begin(); next != shown_.end();) {
        const auto one = next++;
        const auto &view = one->second.view;
        // Keep the row that contains the first responder, so that typing can continue off screen.
        const bool isHeld = view && (view == reordering_->cell() || holdsFirstResponder(*view));
        if (!isHeld && !std::ranges::binary_search(visible, one->first)) {
            const auto node = shown_.extract(one);
            // The frame tells a running transition where the view would be now; without a
            // transition it isn't used.
            retire(column_[node.key()], node.mapped(), {frameOf(node.key())});
        }
    }
    for (const size_t slot : visible) {
        // Making a view or notifying the delegate runs other code, which may outdate the layout
        // between two slots.
        if (isOutdated())
            return;
        Shown &shown = viewFor(slot);
        // The dragged cell is positioned by TableReordering; setting its frame here would pull it
        // away from the finger.
        if (!shown.view || shown.view == reordering_->cell())
            continue;
        shown.view->setFrame(frameOf(slot));
        // The delegate is told once per appearance, however often the slot is laid out.
        if (!std::exchange(shown.isDisplayed, true))
            source_.notifyDisplay(column_[slot], *shown.view, true);
    }
}

UITableView::Shown &UITableView::viewFor(size_t slot)
{
    // An existing entry is returned even if its view is null, so a section without a header isn't
    // asked for one again in each layout.
    const auto [place, isNew] = shown_.try_emplace(slot);
    if (!isNew)
        return place->second;
    const Slot what = column_[slot];
    const std::shared_ptr<UIView> view = what.kind == Kind::Row ? makeCell(what.path) : source_.headerOrFooter(what);
    place->second.view = view;
    if (!view || view->superview() == this)
        return place->second;
    // Rows go to the back and headers and footers to the front, so that pinned ones cover the
    // rows. The index bar, if there is one, stays above them: with 10 subviews a header is
    // inserted at index 9.
    if (what.kind == Kind::Row)
        putBehindHeaders(view);
    else
        insertSubview(view, subviews().size() - (indexBar_ != nullptr));
    return place->second;
}

void UITableView::putBehindHeaders(const std::shared_ptr<UIView> &view)
{
    // The index is 1 if there is a background view, which has to stay behind the rows, and
    // otherwise 0.
    insertSubview(view, backgroundView() != nullptr);
}

bool UITableView::isShown(const std::shared_ptr<UIView> &view) const
{
    return std::ranges::any_of(shown_, [&](const auto &one) { return one.second.view == view; });
}

std::shared_ptr<UITableViewCell> UITableView::makeCell(const IndexPath &path)
{
    const auto cell = source_.cell(path);
    // The editing controls are set before the cell enters editing.
    prepare(*cell, path);
    cell->setEditing(editing_);
    return cell;
}

void UITableView::prepare(UITableViewCell &cell, const IndexPath &path)
{
    const bool isGrouped = style_ == UITableViewStyle::Grouped;
    const bool isLast = path.row == column_.rows(path.section) - 1;
    // An invalid colour stands for no separators.
    const QColor lines = separatorStyle_ == UITableViewCellSeparatorStyle::SingleLine ? separatorColor_ : QColor();
    cell.setRoomAtEnd(indexBar_ ? TableIndexBar::width : 0);
    // In a grouped table the first and last rows of a section are marked, so cells have to be
    // prepared again when rows are inserted or removed.
    cell.setSeparators({lines, isGrouped && path.row == 0, isGrouped && isLast}, separatorInset_);
    // Outside editing the data source and delegate aren't asked; setEditing() prepares the shown
    // cells again when it starts.
    if (editing_) {
        cell.setEditingControls(canEdit(path) ? delegateOrDefault().tableViewEditingStyleForRowAtIndexPath(*this, path)
                                              : UITableViewCellEditingStyle::None,
                                dataSource_ && dataSource_->tableViewCanMoveRowAtIndexPath(*this, path));
    }
    cell.setSelected(selected().contains(path));
}

void UITableView::prepareCells()
{
    for (const auto &[slot, shown] : shown_) {
        if (const Slot place = column_[slot]; place.kind == Kind::Row)
            prepare(static_cast<UITableViewCell &>(*shown.view), place.path);
    }
}

void UITableView::retire(const Slot &slot, const Shown &shown, const TableTransition::Pose &end)
{
    if (!shown.view)
        return;
    // A view made just for measuring was never announced, so its end isn't either.
    if (shown.isDisplayed)
        source_.notifyDisplay(slot, *shown.view, false);
    // During an update the view stays in the table until its animation has ended. Otherwise it can
    // be reused at once.
    if (transition_)
        transition_->addLeaving(shown.view, end);
    else
        discard(shown.view);
}

void UITableView::discard(const std::shared_ptr<UIView> &view)
{
    // A delegate that owns the view may have returned it again, or for two slots.
    if (isShown(view) || view->superview() != this)
        return;
    // Takes the buttons off the cell before it can be reused for another row.
    if (view == swipe_->openCell())
        swipe_->close(false);
    view->removeFromSuperview();
    // The type selects the reuse pool. A view of another type is removed but not kept.
    if (const auto cell = std::dynamic_pointer_cast<UITableViewCell>(view))
        cells_.keep(cell->reuseIdentifier(), cell);
    else if (const auto headerOrFooter = std::dynamic_pointer_cast<UITableViewHeaderFooterView>(view))
        headersAndFooters_.keep(headerOrFooter->reuseIdentifier(), headerOrFooter);
}

// Scrolling to a row

QPointF UITableView::offsetFor(const ScrollTarget &aim)
{
    // The current destination is returned, so a target that no longer exists causes no movement.
    if (!column().has(aim.path)) // it has been removed since
        return glideTarget().value_or(contentOffset());
    using enum UITableViewScrollPosition;
    const QRectF row = rectForRowAtIndexPath(aim.path);
    QRectF seen = inset(bounds(), contentInset());
    // The pinned header covers the top of the visible area, so a row counts as visible below it.
    if (style_ == UITableViewStyle::Plain)
        seen.setTop(seen.top() + column_.height(column_.header(aim.path.section)));
    double delta = 0;
    switch (aim.position) {
    case Top: delta = row.top() - seen.top(); break;
    case Middle: delta = row.center().y() - seen.center().y(); break;
    case Bottom: delta = row.bottom() - seen.bottom(); break;
    case None:
        // Scrolls the shortest way: a row from 500 to 544 in a visible area from 64 to 480 needs
        // 64, and one that is fully visible needs nothing.
        delta = row.top() < seen.top() ? row.top() - seen.top() : std::max(0.0, row.bottom() - seen.bottom());
        break;
    }
    return clamped(contentOffset() + QPointF(0, delta));
}

void UITableView::scrollToRowAtIndexPath(const IndexPath &path, UITableViewScrollPosition position, bool animated)
{
    if (!column().has(path))
        return;
    const ScrollTarget aim{path, position};
    if (animated) {
        setContentOffset(offsetFor(aim), true);
        // Set after setContentOffset(), which clears the previous target. Layouts during the
        // animation then correct its destination.
        scrollTarget_ = aim;
        return;
    }
    jumpTo([&] { return offsetFor(aim); });
}

// Measuring the rows near the target may change its offset.
void UITableView::jumpTo(const std::function<QPointF()> &target)
{
    // Each attempt lays out the rows at the new place, which can replace estimates and move the
    // target again. The limit ends the loop if the target doesn't settle.
    constexpr int attempts = 5;
    for (int attempt = 0; attempt < attempts && target() != contentOffset(); ++attempt) {
        setContentOffset(target(), false);
        showNow();
    }
}

void UITableView::setContentOffset(const QPointF &offset, bool animated)
{
    // A new scroll replaces the target that an earlier one was following.
    scrollTarget_.reset();
    UIScrollView::setContentOffset(offset, animated);
}

void UITableView::followScrollTarget()
{
    if (!scrollTarget_)
        return;
    const QPointF target = offsetFor(*scrollTarget_);
    // While the animation runs, its destination is corrected instead of the current position.
    if (glideTarget()) {
        setGlideTarget(target);
        return;
    }
    // The animation is over, so this is the last correction. It is skipped if the user has started
    // to scroll.
    scrollTarget_.reset();
    if (!isTracking() && !isDecelerating())
        setBounds(QRectF(target, bounds().size()));
}

// Selection

void UITableView::touchesBegan(const UITouches &touches, const UIEvent &event)
{
    // The touch that closes an open row isn't passed on, so it doesn't also select something.
    if (swipe_->openCell())
        swipe_->close(true);
    else
        ListView::touchesBegan(touches, event);
}

IndexPath UITableView::pathOf(const UIView &cell) const
{
    const auto *row = dynamic_cast<const UITableViewCell *>(&cell);
    return row ? indexPathForCell(*row) : IndexPath();
}

bool UITableView::mayHighlight(const IndexPath &path)
{
    return (!editing_ || allowsSelectionDuringEditing_)
        && delegateOrDefault().tableViewShouldHighlightRowAtIndexPath(*this, path);
}

void UITableView::didHighlight(const IndexPath &path, bool highlighted)
{
    // The cell is null when the row is off screen; the delegate is told in either case.
    if (const auto cell = cellForRowAtIndexPath(path))
        cell->setHighlighted(highlighted);
    highlighted ? delegateOrDefault().tableViewDidHighlightRowAtIndexPath(*this, path)
                : delegateOrDefault().tableViewDidUnhighlightRowAtIndexPath(*this, path);
}

IndexPath UITableView::willSelect(const IndexPath &path, bool selected)
{
    // The delegate's answer is returned as it is, so it can name another row or none.
    return selected ? delegateOrDefault().tableViewWillSelectRowAtIndexPath(*this, path)
                    : delegateOrDefault().tableViewWillDeselectRowAtIndexPath(*this, path);
}

void UITableView::didSelect(const IndexPath &path, bool selected)
{
    selected ? delegateOrDefault().tableViewDidSelectRowAtIndexPath(*this, path)
             : delegateOrDefault().tableViewDidDeselectRowAtIndexPath(*this, path);
}

void UITableView::showSelected(const IndexPath &path, bool selected, bool animated)
{
    if (const auto cell = cellForRowAtIndexPath(path))
        cell->setSelected(selected, animated);
}

IndexPath UITableView::indexPathForSelectedRow() const
{
    const std::vector<IndexPath> paths = indexPathsForSelectedRows();
    return paths.empty() ? IndexPath() : paths.front();
}

void UITableView::selectRowAtIndexPath(const IndexPath &path, bool animated, UITableViewScrollPosition position)
{
    // A path that isn't in the table is replaced by an empty one.
    selectOnly(column().has(path) ? path : IndexPath(), animated);
    // None means no scrolling here, while scrollToRowAtIndexPath() takes it as the shortest scroll
    // that shows the row.
    if (position != UITableViewScrollPosition::None)
        scrollToRowAtIndexPath(path, position, animated);
}

void UITableView::deselectRowAtIndexPath(const IndexPath &path, bool animated)
{
    setSelected(path, false, animated);
}

void UITableView::accessoryTapped(const UITableViewCell &cell)
{
    delegateOrDefault().tableViewAccessoryButtonTappedForRowWithIndexPath(*this, indexPathForCell(cell));
}

// Editing

bool UITableView::canEdit(const IndexPath &path)
{
    return dataSource_ && dataSource_->tableViewCanEditRowAtIndexPath(*this, path);
}

void UITableView::setEditing(bool editing, bool animated)
{
    // An open row is closed even if the editing state turns out to be the same.
    swipe_->close(animated);
    if (!change("editing", editing_, editing))
        return;
    // prepare() reads editing_, so the controls are set after the change and before the cells
    // animate to the new state.
    prepareCells();
    for (const auto &cell : visibleCells())
        cell->setEditing(editing, animated);
}

// The table removes or inserts nothing by itself here; it just tells the data source.
void UITableView::commit(UITableViewCellEditingStyle style, const IndexPath &path)
{
    if (dataSource_)
        dataSource_->tableViewCommitEditingStyle(*this, style, path);
}

void UITableView::editingControlTapped(const UITableViewCell &cell)
{
    const IndexPath path = indexPathForCell(cell);
    // An insertion is committed at once. Otherwise the row opens to show its buttons, so that a
    // deletion takes a second tap.
    if (delegateOrDefault().tableViewEditingStyleForRowAtIndexPath(*this, path) == UITableViewCellEditingStyle::Insert)
        commit(UITableViewCellEditingStyle::Insert, path);
    else
        swipe_->open(cellForRowAtIndexPath(path));
}

// While a row's actions are revealed, a touch outside the buttons only closes them.
UIView *UITableView::hitTest(const QPointF &point, const UIEvent *event)
{
    // Returning the table sends the touch to touchesBegan(), which closes the row.
    UIView *hit = UIScrollView::hitTest(point, event);
    return hit && swipe_->openCell() && !swipe_->isButton(*hit) ? this : hit;
}

bool UITableView::gestureRecognizerShouldBegin(UIGestureRecognizer &recognizer)
{
    // A yes from mayBegin() for a new row has already attached its buttons.
    return &recognizer == swipe_->recognizer().get() ? swipe_->mayBegin()
                                                     : UIScrollView::gestureRecognizerShouldBegin(recognizer);
}

void UITableView::didScroll()
{
    swipe_->close(true);
}

// Section index

void UITableView::setSectionIndexColor(const QColor &color)
{
    sectionIndexColor_ = color;
    if (indexBar_)
        indexBar_->setColor(color);
}

void UITableView::reloadSectionIndexTitles()
{
    if (indexBar_)
        indexBar_->removeFromSuperview();
    indexBar_.reset();
    const QStringList titles = dataSource_ ? dataSource_->sectionIndexTitlesForTableView(*this) : QStringList();
    if (titles.isEmpty())
        return;
    // The titles are captured by value, so an index from this bar refers to the titles it was
    // built with.
    indexBar_ = std::make_shared<TableIndexBar>(titles, [this, titles](int index) {
        const int section =
            dataSource_ ? dataSource_->tableViewSectionForSectionIndexTitle(*this, titles[index], index) : -1;
        // Without a data source the section is -1, and an answer outside the table is ignored as
        // well.
        if (section < 0 || section >= numberOfSections())
            return;
        // Evaluated anew for each attempt of jumpTo(), because measuring can move the section. Its
        // header ends up just below the top inset.
        jumpTo([&] { return clamped({contentOffset().x(), rectForSection(section).top() - contentInset().top}); });
    });
    indexBar_->setColor(sectionIndexColor_);
    addSubview(indexBar_);
}

// Updates

void UITableView::reloadData()
{
    if (deferReloadIfUpdating())
        return;
    // Removing the row being edited hides the keyboard. Its observers may lay out the table, so they have to wait.
    std::optional<UIWindow::FocusChange> focusChange;
    if (window())
        focusChange.emplace(*window());
    // The drag, the open row, the noted changes, the selection and the scroll target refer to old
    // rows, so they are dropped before the new data is loaded.
    reordering_->cancel();
    swipe_->close(false);
    changes_.clear();
    forgetSelection();
    scrollTarget_.reset();
    // The reuse pool is LIFO, so each row gets its previous cell back, with its loaded content.
    const auto before = std::exchange(shown_, {});
    // shown_ has been emptied by now, which discard() needs, as it keeps a view that is still in
    // there. column_ still describes the old rows, so the delegate gets their old paths.
    for (auto shown = before.rbegin(); shown != before.rend(); ++shown)
        retire(column_[shown->first], shown->second, {});
    needsLoad_ = true;
    // In a window the data is loaded right away; elsewhere it waits until something asks for it.
    if (window())
        column();
    setNeedsLayout();
}

void UITableView::note(ListChange::Kind kind, const std::vector<IndexPath> &paths, UITableViewRowAnimation animation)
{
    // A single call forms its own update. Inside an outer one the count goes from 1 to 2 and back,
    // so the change just waits for the outer end.
    ++updates_;
    for (const IndexPath &path : paths)
        changes_.push_back({ListChange::at(kind, path), animation});
    UITableView::endUpdates();
}

void UITableView::moveRowAtIndexPath(const IndexPath &from, const IndexPath &to)
{
    ++updates_;
    changes_.push_back({{ListChange::Kind::Move, from, to}, UITableViewRowAnimation::Automatic});
    // The qualified call skips an override in a subclass.
    UITableView::endUpdates();
}

// Scrolls without a visible movement, so that the row ends at the given place.
void UITableView::putBack(size_t slot, double bottom)
{
    // Measured first, because replacing the estimate later would move the row again. If its bottom
    // then went from 600 to 644, the offset grows by 44.
    column_.setHeight(slot, {measuredHeight(slot)});
    contentSizeChanged();
    if (const double shift = column_.bottom(slot) - bottom; shift != 0)
        shiftContentOffset({0, shift});
}

void UITableView::applyUpdates(bool inPlace)
{
    // Only the end of the outermost update goes on. An end without a beginning is ignored.
    if (updates_ == 0 || --updates_ > 0)
        return;
    // Taken out before the early returns, so that these changes can't leak into a later update.
    const std::vector<TableChange> changes = std::exchange(changes_, {});
    // A pending load will read the new data as a whole, so there is nothing to map.
    if (needsLoad_ || deferReloadIfUpdating())
        return;
    reordering_->cancel();
    std::vector<ListChange> listChanges;
    for (const TableChange &one : changes)
        listChanges.push_back(one.change);
    const std::vector<int> rows = source_.rowsInSections();
    const ListMapping mapping(column_.rowsInSections(), rows, listChanges);
    if (!mapping.fault().isEmpty()) {
        // A mismatch isn't fatal: the reload shows the data source's current rows, without row
        // animations.
        qWarning("Table view updates don't match the data source; reloading. %s", qPrintable(mapping.fault()));
        reloadData();
        return;
    }

    // Created before the layout is replaced below, since it records the old slots and the poses on
    // screen.
    TableTransition transition(*this, changes, mapping);
    // From here on retire() hands views to the transition. The pointer refers to a local variable,
    // so it has to be cleared before this method returns.
    transition_ = &transition;
    showing([&] {
        // The keys are slots of the old layout, so the map is emptied and filled again under the
        // new numbers.
        const std::map<size_t, Shown> shownBefore = std::exchange(shown_, {});
        queryHeights(rows, [&](const Slot &slot) { return mapping.placeBefore(slot.path); });
        const double seenTop = bounds().top() + contentInset().top - headerViewHeight();
        std::optional<std::pair<size_t, double>> first; // the first visible row, and where it ended
        for (const auto &[slot, shown] : shownBefore) {
            const Slot was = transition.before()[slot];
            const IndexPath now = mapping.after(was.path);
            // Finds the first surviving row that reaches into the visible area and notes its old
            // bottom for putBack().
            if (now && !first && was.kind == Kind::Row && transition.before().bottom(slot) > seenTop)
                first = {column_.row(now), transition.before().bottom(slot)};
            if (now)
                shown_[column_.slot({was.kind, now})] = shown;
            else if (shown.view)
                retire(was, shown, transition.exit(slot, *shown.view));
        }
        followChanges(mapping);
        if (inPlace && first)
            putBack(first->first, first->second);
    });
    // Brings the views to their final frames at once; run() reads these as the ends of its
    // animation. Cells are prepared again because a row may have become the first or last of its
    // section.
    UIView::performWithoutAnimation([this] {
        prepareCells();
        layoutIfNeeded();
    });
    // Cleared before run(), so that views retired from then on are discarded directly.
    transition_ = nullptr;
    transition.run();
}
