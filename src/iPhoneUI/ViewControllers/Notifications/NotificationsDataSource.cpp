/*
 * Holds the complete notifications and turns them into table rows. New items either just replace
 * the old ones or are compared with them by identifier, so that the table animates the difference.
 * Cells get their content on creation and again from updateVisibleCells().
 */
#include "iPhoneUI/ViewControllers/Notifications/NotificationsDataSource.h"

#include "UI/ViewUtilities/TableViewAdditions.h"
#include "iPhoneUI/ViewControllers/Notifications/NotificationTableViewCell.h"

static const QString cellIdentifier = QStringLiteral("NotificationTableViewCell");

void NotificationsDataSource::setItems(const NotificationRecords &notifications)
{
    items_.clear();
    std::ranges::copy_if(notifications, std::back_inserter(items_), &NotificationRecord::isComplete);
}

void NotificationsDataSource::setItems(const NotificationRecords &notifications, UITableView &table)
{
    // Deleted rows are positions in the old list and inserted rows positions in the new one, so
    // both lists are needed. From A, B, C to D, B, C, row 0 is deleted and row 0 is inserted.
    const NotificationRecords before = std::exchange(items_, {});
    setItems(notifications);
    const auto identifier = &NotificationRecord::identifier;
    table.beginUpdates();
    table.deleteRowsAtIndexPaths(rowsMissingFrom(items_, before, identifier), UITableViewRowAnimation::Fade);
    table.insertRowsAtIndexPaths(rowsMissingFrom(before, items_, identifier), UITableViewRowAnimation::Top);
    table.endUpdates();
    // Rows in both lists were neither deleted nor inserted, so their cells still show the old
    // record.
    updateVisibleCells(table);
}

void NotificationsDataSource::registerReusableCellsWithTableView(UITableView &table) const
{
    table.registerClassForCellReuseIdentifier<NotificationTableViewCell>(cellIdentifier);
}

void NotificationsDataSource::updateVisibleCells(UITableView &table) const
{
    table.beginUpdates();
    for (const IndexPath &path : table.indexPathsForVisibleRows()) {
        if (const auto cell = std::dynamic_pointer_cast<NotificationTableViewCell>(table.cellForRowAtIndexPath(path)))
            cell->setNotification(itemAtIndexPath(path), true);
    }
    table.endUpdates();
}

std::shared_ptr<UITableViewCell> NotificationsDataSource::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                         const IndexPath &path)
{
    const auto cell = table.dequeueReusableCellWithIdentifier<NotificationTableViewCell>(cellIdentifier);
    cell->setNotification(itemAtIndexPath(path));
    return cell;
}

void NotificationsDataSource::tableViewCommitEditingStyle(UITableView &, UITableViewCellEditingStyle style,
                                                          const IndexPath &path)
{
    // The handler gets a copy, because deleting can replace items_ while the handler is still
    // using the record.
    if (style == UITableViewCellEditingStyle::Delete)
        didDelete(NotificationRecord(itemAtIndexPath(path)));
}
