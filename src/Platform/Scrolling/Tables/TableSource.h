#pragma once

#include "Platform/Scrolling/Tables/TableColumn.h"

#include <memory>
#include <vector>

class UITableView;
class UITableViewCell;
class UIView;

// Queries a table's data source and delegate, and supplies what they don't provide.
class TableSource
{
public:
    using Slot = TableColumn::Slot;

    explicit TableSource(UITableView &table) : table_(table) {}

    std::vector<int> rowsInSections() const;
    TableColumn::Height height(const Slot &slot) const;
    // The height of a header or footer without a view.
    double gap(bool isFirst) const;
    std::shared_ptr<UITableViewCell> cell(const IndexPath &path) const;
    // Null if the section has none.
    std::shared_ptr<UIView> headerOrFooter(const Slot &slot) const;
    void notifyDisplay(const Slot &slot, UIView &view, bool begins) const;

private:
    std::shared_ptr<UIView> titleView(const QString &title, bool isHeader) const;

    UITableView &table_;
};
