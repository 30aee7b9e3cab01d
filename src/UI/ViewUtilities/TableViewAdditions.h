#pragma once

#include "Platform/Scrolling/UITableView.h"

void scrollToTop(UITableView &table, bool animated);
// Where the header stands now: at the top of the table for as long as its section is there. Null out of sight.
QRectF realRectForHeaderInSection(UITableView &table, int section);
// Of separators and contents
void setInsets(UITableView &table, const UIEdgeInsets &insets);
void useInsetsForCell(const UITableView &table, UITableViewCell &cell);
bool containsIndexPath(UITableView &table, const IndexPath &path);
