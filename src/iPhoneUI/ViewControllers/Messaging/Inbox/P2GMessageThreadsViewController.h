/*
 * Builds the inbox on the shared thread list. The base class owns the table, the empty state and
 * the subscriptions, and calls the private overrides here for the footer, the row check and the
 * reaction to changes. The table asks for its rows through the same class, since the base
 * registers itself as data source and delegate. A delegate can take over a tap or learn that the
 * rows are current again.
 */
#pragma once

#include "iPhoneUI/ViewControllers/Messaging/Inbox/P2GMessageThreadsViewControllerDelegate.h"
#include "iPhoneUI/ViewControllers/Messaging/Inbox/P2GThreadListViewController.h"

class P2GMessageThreadCell;
class P2GMessageThreadsFooterView;

// The inbox: the signed-in user's conversations with properties, the latest message first.
class P2GMessageThreadsViewController : public P2GThreadListViewController
{
public:
    void setDelegate(Weak<P2GMessageThreadsViewControllerDelegate> delegate) { delegate_ = std::move(delegate); }

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;

private:
    std::shared_ptr<UIView> makeFooterView() override;
    void threadsChanged(const Notification &notification) override;
    void stateChanged() override;
    bool hasVisibleRows() override;
    void finishedUpdating();
    void updateVisibleCells();
    void openReservationsOrContacts();

    int tableViewNumberOfRowsInSection(UITableView &, int) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    double tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

    // Weak, so the inbox doesn't keep its delegate alive.
    Weak<P2GMessageThreadsViewControllerDelegate> delegate_;
    std::shared_ptr<P2GMessageThreadsFooterView> footerView_;
    Subscription cellRefreshTimer_;
};
