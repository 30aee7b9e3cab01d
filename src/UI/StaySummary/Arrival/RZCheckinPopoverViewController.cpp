/*
 * Lists the arrival times in a table and marks the current one with a checkmark. The table asks
 * this controller for its cells, and a tap moves the mark, then passes the row to didSelect_. Row
 * numbers are indices into checkinItems_, so they need no conversion.
 */
#include "UI/StaySummary/Arrival/RZCheckinPopoverViewController.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"

RZCheckinPopoverViewController::RZCheckinPopoverViewController(QStringList checkinItems, int checkinTime,
                                                               std::function<void(int)> didSelect)
    : checkinItems_(std::move(checkinItems)), didSelect_(std::move(didSelect)), checkinTime_(checkinTime)
{
    setPreferredContentSize({300, 300});
}

void RZCheckinPopoverViewController::viewDidLoad()
{
    const auto table = std::make_shared<UITableView>(QRectF({}, preferredContentSize()));
    table->registerClassForCellReuseIdentifier<UITableViewCell>("cell");
    table->setDataSource(this);
    table->setDelegate(this);
    addFillingSubview(*view(), table);
    // Opens the list at the current choice, which could otherwise lie below the visible rows.
    table->scrollToRowAtIndexPath({0, checkinTime_}, UITableViewScrollPosition::Middle, false);
}

std::shared_ptr<UITableViewCell> RZCheckinPopoverViewController::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                                const IndexPath &path)
{
    using enum UITableViewCellAccessoryType;
    auto cell = table.dequeueReusableCellWithIdentifier("cell");
    styleNavySubtitle(*cell->textLabel());
    cell->textLabel()->setText(checkinItems_[path.row]);
    // Cells are reused, so None has to be set too, or an old checkmark could show up on another
    // row.
    cell->setAccessoryType(path.row == checkinTime_ ? Checkmark : None);
    return cell;
}

void RZCheckinPopoverViewController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    checkinTime_ = path.row;
    // Makes the visible cells compare their rows with the new checkinTime_, which clears the old
    // checkmark.
    table.reloadData();
    didSelect_(checkinTime_);
}
