/*
 * Helps with scrolling, headers, separators and index paths of table views.
 */
#include "UI/ViewUtilities/TableViewAdditions.h"

void scrollToTop(UITableView &table, bool animated)
{
    // With no row in the first section the table isn't scrolled.
    if (containsIndexPath(table, {0, 0}))
        table.scrollRectToVisible({0, 0, 1, 1}, animated);
}

QRectF realRectForHeaderInSection(UITableView &table, int section)
{
    const QRectF visible = table.bounds() & table.rectForSection(section);
    if (visible.isEmpty())
        return {};
    QRectF header = table.rectForHeaderInSection(section);
    // The bounds move with scrolling. For a section that starts at 100 in a table scrolled to 150,
    // the header is placed at 150, where it sticks.
    header.moveTop(std::max(header.top(), visible.top()));
    return header;
}

void setInsets(UITableView &table, const UIEdgeInsets &insets)
{
    table.setSeparatorInset(insets);
    table.setLayoutMargins(insets);
}

void useInsetsForCell(const UITableView &table, UITableViewCell &cell)
{
    // The cell gets copies, so call this again after setInsets.
    cell.setSeparatorInset(table.separatorInset());
    cell.setLayoutMargins(table.layoutMargins());
}

void hideSeparator(UITableViewCell &cell)
{
    // An inset this wide pushes the separator out of the cell.
    cell.setSeparatorInset({.left = UILayoutFittingExpandedSize.width()});
}

bool containsIndexPath(UITableView &table, const IndexPath &path)
{
    // The section is checked first, so that the table is never asked for the rows of a section it
    // doesn't have.
    return path.section >= 0 && path.section < table.numberOfSections() && path.row >= 0
        && path.row < table.numberOfRowsInSection(path.section);
}

std::vector<IndexPath> pathsOfRows(const std::vector<int> &rows)
{
    std::vector<IndexPath> paths;
    // All rows are taken to be in section 0; order and duplicates are kept.
    for (const int row : rows)
        paths.push_back({0, row});
    return paths;
}
