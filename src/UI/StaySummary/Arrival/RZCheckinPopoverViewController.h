/*
 * Declares a controller that is its own table's data source and delegate. It takes the items, the
 * chosen index and a callback when it is made, and only the index changes afterwards.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/UIViewController.h"

// The tablet's list of arrival times.
class RZCheckinPopoverViewController : public UIViewController, public UITableViewDataSource, public UITableViewDelegate
{
public:
    RZCheckinPopoverViewController(QStringList checkinItems, int checkinTime, std::function<void(int)> didSelect);

    void viewDidLoad() override;

private:
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(checkinItems_.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

    const QStringList checkinItems_;
    const std::function<void(int)> didSelect_;
    // Starts as the caller's choice and follows each tap.
    int checkinTime_;
};
