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
