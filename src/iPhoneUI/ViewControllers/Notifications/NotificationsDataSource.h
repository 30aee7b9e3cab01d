#pragma once

#include "Core/Notifications/Center/NotificationRecord.h"
#include "Platform/Foundation/Object.h"
#include "Platform/Scrolling/Tables/UITableViewDataSource.h"

// The rows of the notification centre.
class NotificationsDataSource : public Object, public UITableViewDataSource
{
public:
    // Called when the user deletes a row, which stays until the items change.
    std::function<void(const NotificationRecord &)> didDelete;

    // Incomplete notifications are left out.
    void setItems(const NotificationRecords &notifications);
    // Also updates the table, with animations for the rows that come and go.
    void setItems(const NotificationRecords &notifications, UITableView &table);
    bool isEmpty() const { return items_.empty(); }
    const NotificationRecord &itemAtIndexPath(const IndexPath &path) const { return items_[size_t(path.row)]; }

    void registerReusableCellsWithTableView(UITableView &table) const;
    // Their ages and marks change while the rows stay.
    void updateVisibleCells(UITableView &table) const;

    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(items_.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    bool tableViewCanEditRowAtIndexPath(UITableView &, const IndexPath &) override { return true; }
    void tableViewCommitEditingStyle(UITableView &, UITableViewCellEditingStyle style, const IndexPath &path) override;

private:
    NotificationRecords items_;
};
