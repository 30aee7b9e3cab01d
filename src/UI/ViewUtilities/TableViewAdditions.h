#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"

void scrollToTop(UITableView &table, bool animated);
// The header's current frame, pinned to the top while its section is visible. Null if off screen.
QRectF realRectForHeaderInSection(UITableView &table, int section);
// Sets the separator and content insets.
void setInsets(UITableView &table, const UIEdgeInsets &insets);
void useInsetsForCell(const UITableView &table, UITableViewCell &cell);
// Hides the line below the cell.
void hideSeparator(UITableViewCell &cell);
bool containsIndexPath(UITableView &table, const IndexPath &path);
// Rows of the first section.
std::vector<IndexPath> pathsOfRows(const std::vector<int> &rows);

// For updates of a table with one section: the rows of the items that the other list lacks.
template <class Items, class Key = std::identity>
std::vector<IndexPath> rowsMissingFrom(const Items &others, const Items &items, Key key = {})
{
    std::vector<IndexPath> rows;
    for (size_t row = 0; row < items.size(); ++row) {
        if (std::ranges::find(others, std::invoke(key, items[row]), key) == others.end())
            rows.push_back({0, int(row)});
    }
    return rows;
}
