/*
 * Applies changes of a thread to the table and decides whether it scrolls. The scroll position is
 * judged before the rows change, then the difference is played into the table as one batch, and
 * finally the visible cells are refreshed from the data source. The thread must already hold its
 * new content when this starts, because the data source is asked for it during the update.
 */
#include "iPhoneUI/ViewControllers/Messaging/Thread/Rows/P2GMessageTableView.h"

#include "UI/ViewUtilities/TableViewAdditions.h"

P2GMessageTableView::P2GMessageTableView()
{
    setSeparatorStyle(UITableViewCellSeparatorStyle::None);
    // Buttons in the cells react to a touch at once, without waiting to see whether it becomes a
    // scroll.
    setDelaysContentTouches(false);
    setKeyboardDismissMode(UIKeyboardDismissMode::Interactive);
}

bool P2GMessageTableView::isAtEnd() const
{
    constexpr double tolerance = 20;
    // During a scroll, its target counts instead of the current offset. If the furthest offset is
    // 900, then 880 is still the end and 879 is not.
    const double offset = glideTarget().value_or(contentOffset()).y();
    return clamped({0, contentSize().height()}).y() <= offset + tolerance;
}

void P2GMessageTableView::scrollToEnd(bool animated)
{
    // The last section can be empty, and then it has no row to scroll to. A table without rows
    // stays as it is.
    for (int section = numberOfSections() - 1; section >= 0; --section) {
        if (const int rows = numberOfRowsInSection(section); rows > 0)
            return scrollToRowAtIndexPath({section, rows - 1}, UITableViewScrollPosition::Bottom, animated);
    }
}

bool P2GMessageTableView::insertsAboveVisibleRows(const std::vector<int> &insertedIndexes)
{
    // Compares with the rows from before the update, so it must run first. Only the first inserted
    // index is looked at, which relies on ascending order.
    const std::vector<IndexPath> visible = indexPathsForVisibleRows();
    return !visible.empty() && !insertedIndexes.empty() && visible.front().section == 0
        && insertedIndexes.front() <= visible.front().row;
}

void P2GMessageTableView::noteChanges(const P2GEntityCollectionDiffResult &difference,
                                      const P2GMessageThreadDataSource &source)
{
    using enum UITableViewRowAnimation;
    // Within a batch, deletions and the start of a move use the old indexes, while insertions and
    // the end of a move use the new ones.
    deleteRowsAtIndexPaths(pathsOfRows(difference.deletedIndexes), Automatic);
    insertRowsAtIndexPaths(pathsOfRows(difference.insertedIndexes), Automatic);
    for (const auto &[from, to] : difference.movedIndexPairs)
        moveRowAtIndexPath({0, from}, {0, to});
    // The feedback section is the only one that comes or goes. Going from one section to two
    // inserts section 1, and going back deletes section 1.
    const int sections = numberOfSections(), expected = source.expectedNumberOfSections();
    if (sections < expected)
        insertSections({sections}, Automatic);
    else if (sections > expected)
        deleteSections({expected}, Automatic);
}

void P2GMessageTableView::applyDifference(const P2GEntityCollectionDiffResult &difference,
                                          P2GMessageThreadDataSource &source)
{
    // These three values describe the table before the change and would be wrong if read after the
    // update. A guest who is dragging is never pulled to the end.
    const bool wasEmpty = indexPathsForVisibleRows().empty();
    const bool insertsAbove = insertsAboveVisibleRows(difference.insertedIndexes);
    const bool followsEnd = isAtEnd() && !insertsAbove && !isDragging();
    const auto update = [&] {
        beginUpdates();
        noteChanges(difference, source);
        followsEnd ? endUpdates() : endUpdatesInPlace();
        refreshVisibleCells(source);
        if (followsEnd)
            scrollToEnd(!wasEmpty);
    };
    // Filling an empty table or adding rows above the visible ones would look like a jump if
    // animated, so both happen without animation.
    if (!wasEmpty && !insertsAbove)
        return update();
    UIView::performWithoutAnimation(update);
    if (insertsAbove)
        flashScrollIndicators();
}

// A change can also affect the neighbours' dates, footers and bubbles.
void P2GMessageTableView::refreshVisibleCells(P2GMessageThreadDataSource &source)
{
    std::vector<IndexPath> outdated;
    for (const IndexPath &path : indexPathsForVisibleRows()) {
        // A cell that fits its row is refreshed in place. Only rows that now need another class of
        // cell are reloaded, together after the loop.
        if (const auto cell = cellForRowAtIndexPath(path); cell && !source.refreshCell(*cell, path))
            outdated.push_back(path);
    }
    if (!outdated.empty())
        reloadRowsAtIndexPaths(outdated, UITableViewRowAnimation::Fade);
}
