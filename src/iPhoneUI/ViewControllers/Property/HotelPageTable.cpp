/*
 * Shows a filtered list of rows in a table view and keeps the table in step when the filter's
 * result changes. setRows() replaces the whole list and reloads, while refresh() keeps the row
 * objects and animates the difference. The table's callbacks read visibleRows_, so that list must
 * be up to date before the table is told of a change.
 */
#include "iPhoneUI/ViewControllers/Property/HotelPageTable.h"

#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/ViewUtilities/TableViewAdditions.h"

HotelPageTable::HotelPageTable() : table_(std::make_shared<UITableView>())
{
    table_->setBackgroundColor(resvanaGrayColor05());
    table_->setSeparatorColor(resvanaGrayColor04());
    table_->setSeparatorInset({});
    table_->setEstimatedRowHeight(80);
    table_->setTableFooterView(std::make_shared<UIView>(QRectF(0, 0, 0, 24)));
    table_->setDataSource(this);
    table_->setDelegate(this);
}

HotelPageTable::Rows HotelPageTable::rowsToShow() const
{
    Rows rows;
    std::ranges::copy_if(allRows_, std::back_inserter(rows), &HotelTableRow::isShown);
    return rows;
}

void HotelPageTable::setRows(Rows rows)
{
    allRows_ = std::move(rows);
    visibleRows_ = rowsToShow();
    table_->reloadData();
}

void HotelPageTable::refresh()
{
    // The new list is computed first, then stored, and the old one is returned for comparison.
    const Rows before = std::exchange(visibleRows_, rowsToShow());
    std::ranges::for_each(visibleRows_, &HotelTableRow::refill);
    // Without a window there is nothing to animate, so a plain reload is enough.
    if (!table_->window())
        return table_->reloadData();

    // Deletions count in the old list and insertions in the new one: going from A, B, C to A, C, D
    // deletes row 1 and inserts row 2. Even an empty batch makes the table ask for heights again.
    table_->beginUpdates();
    table_->deleteRowsAtIndexPaths(rowsMissingFrom(visibleRows_, before), UITableViewRowAnimation::Fade);
    table_->insertRowsAtIndexPaths(rowsMissingFrom(before, visibleRows_), UITableViewRowAnimation::Fade);
    table_->endUpdates();
}

std::shared_ptr<UITableViewCell> HotelPageTable::tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path)
{
    return visibleRows_.at(size_t(path.row))->cell();
}

void HotelPageTable::tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path)
{
    table_->deselectRowAtIndexPath(path, true);
    const auto row = visibleRows_.at(size_t(path.row)); // its action may replace the rows
    row->didSelect();
}
