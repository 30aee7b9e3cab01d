#pragma once

#include "Platform/Foundation/Subscriptions.h"
#include "Platform/Scrolling/Tables/UITableViewController.h"

enum class P2GInboxState { Initial, Empty, NotLoaded, Threads };

// What the inbox and the contacts list have in common: a table of threads with pull to refresh, the empty state, and a
// height that fits the content when a popover shows it. It follows the inbox model while it is visible.
class P2GThreadListViewController : public UIViewController, public UITableViewDataSource, public UITableViewDelegate
{
public:
    // Its table's selection can be configured once the view is loaded.
    const std::shared_ptr<UITableViewController> &tableViewController() const { return tableViewController_; }
    P2GInboxState state() const { return state_; }
    // Ends the list above something that covers the bottom of the view.
    void setCoveredHeight(double height);

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidDisappear(bool animated) override;
    void textSizeDidChange() override { adjustPopoverHeight(false); }
    void languageDidChange() override;
    unsigned supportedInterfaceOrientations() const override { return portraitOnPhones(); }

protected:
    // Shown below the table.
    virtual std::shared_ptr<UIView> makeFooterView() { return std::make_shared<UIView>(); }
    // Called before the rows are shown again.
    virtual void prepareRows() {}
    virtual void threadsChanged(const Notification &notification) = 0;
    virtual void stateChanged() {}
    virtual bool hasVisibleRows() { return tableViewNumberOfRowsInSection(table(), 0) > 0; }

    UITableView &table() const { return *tableViewController_->tableView(); }
    void reload();
    void updateState(bool animated);
    void adjustPopoverHeight(bool animated);
    // They end when the screen disappears.
    Subscriptions &observers() { return observers_; }

private:
    void tableViewDidEndDisplayingCell(UITableView &, UITableViewCell &cell, const IndexPath &) override;
    void updateRefreshControl();

    const std::shared_ptr<UITableViewController> tableViewController_ = std::make_shared<UITableViewController>();
    const std::shared_ptr<UIView> noDataView_ = std::make_shared<UIView>();
    std::shared_ptr<UIView> footerView_;
    std::shared_ptr<NSLayoutConstraint> bottomConstraint_;
    P2GInboxState state_ = P2GInboxState::Initial;
    Subscriptions observers_;
};
