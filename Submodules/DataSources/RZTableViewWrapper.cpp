/*
 * Makes a range of sections in a real table look like a table of its own whose sections start at
 * 0. Calls that take a position are shifted with outer() and sent to the real table; positions
 * that come back pass through own(), which drops those outside the range. wrap() must come first,
 * since the other methods use the table, offset and count it stores.
 */
#include "DataSources/RZTableViewWrapper.h"

// Can be called again to point the wrapper at another range or table. With firstSection 5 and
// numberOfSections 2, own sections 0 and 1 stand for 5 and 6.
void RZTableViewWrapper::wrap(UITableView &table, int firstSection, int numberOfSections)
{
    table_ = &table;
    first_ = firstSection;
    count_ = numberOfSections;
    // Heights depend on the width.
    if (const QSizeF size = table.bounds().size(); size != bounds().size())
        setFrame({{}, size});
}

// Works on its by-value copy, leaving the caller's list as it was. There is no range check, so a
// section just past the end can be translated too, as an insertion at the end needs.
std::vector<int> RZTableViewWrapper::outer(std::vector<int> sections) const
{
    for (int &section : sections)
        section += first_;
    return sections;
}

std::vector<IndexPath> RZTableViewWrapper::outer(std::vector<IndexPath> paths) const
{
    for (IndexPath &path : paths)
        path.section += first_;
    return paths;
}

// Gives an empty path for a row outside the wrapped range. With first_ 5 and count_ 2, section 6
// becomes 1, while 4 gives -1 and 7 gives 2, both rejected.
IndexPath RZTableViewWrapper::own(const IndexPath &path) const
{
    const int section = path.section - first_;
    return section >= 0 && section < count_ ? IndexPath{section, path.row} : IndexPath();
}

// The result can be shorter than the input, so positions in the two lists don't correspond.
std::vector<IndexPath> RZTableViewWrapper::own(const std::vector<IndexPath> &paths) const
{
    std::vector<IndexPath> found;
    for (const IndexPath &path : paths) {
        if (const IndexPath here = own(path))
            found.push_back(here);
    }
    return found;
}

void RZTableViewWrapper::registerCellReuseIdentifier(const QString &identifier,
                                                     std::function<std::shared_ptr<UITableViewCell>()> make)
{
    // Registrations land in the real table, so wrappers around the same table share their
    // identifiers.
    table_->registerCellReuseIdentifier(identifier, std::move(make));
}

void RZTableViewWrapper::registerHeaderFooterViewReuseIdentifier(
    const QString &identifier, std::function<std::shared_ptr<UITableViewHeaderFooterView>()> make)
{
    table_->registerHeaderFooterViewReuseIdentifier(identifier, std::move(make));
}

std::shared_ptr<UITableViewCell> RZTableViewWrapper::dequeueCell(const QString &identifier)
{
    return table_->dequeueReusableCellWithIdentifier(identifier);
}

std::shared_ptr<UITableViewHeaderFooterView> RZTableViewWrapper::dequeueHeaderOrFooter(const QString &identifier)
{
    return table_->dequeueReusableHeaderFooterViewWithIdentifier(identifier);
}

// Index paths and geometry

IndexPath RZTableViewWrapper::indexPathForRowAtPoint(const QPointF &point)
{
    // The point isn't converted: it must be in the real table's coordinates.
    return own(table_->indexPathForRowAtPoint(point));
}

IndexPath RZTableViewWrapper::indexPathForCell(const UITableViewCell &cell) const
{
    return own(table_->indexPathForCell(cell));
}

std::vector<IndexPath> RZTableViewWrapper::indexPathsForRowsInRect(const QRectF &rect)
{
    return own(table_->indexPathsForRowsInRect(rect));
}

std::shared_ptr<UITableViewCell> RZTableViewWrapper::cellForRowAtIndexPath(const IndexPath &path)
{
    return table_->cellForRowAtIndexPath(outer(path));
}

std::vector<std::shared_ptr<UITableViewCell>> RZTableViewWrapper::visibleCells()
{
    std::vector<std::shared_ptr<UITableViewCell>> cells = table_->visibleCells();
    // A cell whose path own() rejects belongs to another range of the table.
    std::erase_if(cells, [this](const auto &cell) { return !indexPathForCell(*cell); });
    return cells;
}

std::vector<IndexPath> RZTableViewWrapper::indexPathsForVisibleRows()
{
    return own(table_->indexPathsForVisibleRows());
}

std::shared_ptr<UIView> RZTableViewWrapper::headerViewForSection(int section)
{
    return table_->headerViewForSection(outer(section));
}

std::shared_ptr<UIView> RZTableViewWrapper::footerViewForSection(int section)
{
    return table_->footerViewForSection(outer(section));
}

void RZTableViewWrapper::scrollToRowAtIndexPath(const IndexPath &path, UITableViewScrollPosition position,
                                                bool animated)
{
    table_->scrollToRowAtIndexPath(outer(path), position, animated);
}

// Selection

std::vector<IndexPath> RZTableViewWrapper::indexPathsForSelectedRows() const
{
    return own(table_->indexPathsForSelectedRows());
}

void RZTableViewWrapper::selectRowAtIndexPath(const IndexPath &path, bool animated, UITableViewScrollPosition position)
{
    // An empty path is passed on as it is, because shifting its section could make it look like a
    // real row.
    table_->selectRowAtIndexPath(path ? outer(path) : path, animated, position);
}

void RZTableViewWrapper::deselectRowAtIndexPath(const IndexPath &path, bool animated)
{
    table_->deselectRowAtIndexPath(outer(path), animated);
}

// Changes

void RZTableViewWrapper::insertRowsAtIndexPaths(const std::vector<IndexPath> &paths, UITableViewRowAnimation animation)
{
    table_->insertRowsAtIndexPaths(outer(paths), animation);
}

void RZTableViewWrapper::deleteRowsAtIndexPaths(const std::vector<IndexPath> &paths, UITableViewRowAnimation animation)
{
    table_->deleteRowsAtIndexPaths(outer(paths), animation);
}

void RZTableViewWrapper::reloadRowsAtIndexPaths(const std::vector<IndexPath> &paths, UITableViewRowAnimation animation)
{
    table_->reloadRowsAtIndexPaths(outer(paths), animation);
}

void RZTableViewWrapper::moveRowAtIndexPath(const IndexPath &from, const IndexPath &to)
{
    // Both ends are shifted by the same offset, so a move stays relative to this range.
    table_->moveRowAtIndexPath(outer(from), outer(to));
}

void RZTableViewWrapper::insertSections(const std::vector<int> &sections, UITableViewRowAnimation animation)
{
    // Inserting own sections 0 and 2 with first_ 5 inserts 5 and 7. count_ isn't adjusted here; it
    // changes with the next wrap().
    table_->insertSections(outer(sections), animation);
}

void RZTableViewWrapper::deleteSections(const std::vector<int> &sections, UITableViewRowAnimation animation)
{
    table_->deleteSections(outer(sections), animation);
}

void RZTableViewWrapper::reloadSections(const std::vector<int> &sections, UITableViewRowAnimation animation)
{
    table_->reloadSections(outer(sections), animation);
}
