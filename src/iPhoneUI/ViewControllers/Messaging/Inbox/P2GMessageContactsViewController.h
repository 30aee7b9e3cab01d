/*
 * Declares the contacts list, a table over its own sorted copy of the threads.
 */
#pragma once

#include "Core/Messaging/Entities/P2GMessageThread.h"
#include "iPhoneUI/ViewControllers/Messaging/Inbox/P2GThreadListViewController.h"

// Every property that the user can write to, the latest stay first.
class P2GMessageContactsViewController : public P2GThreadListViewController
{
public:
    void viewDidLoad() override;

private:
    void prepareRows() override;
    void threadsChanged(const Notification &) override;

    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(contacts_.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

    // Holds copies, so rows stay valid when the model changes; prepareRows must run again before
    // the table is reloaded.
    std::vector<P2GMessageThread> contacts_;
};
