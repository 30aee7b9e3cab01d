/*
 * Declares a table screen that is its own data source and delegate, so the table's callbacks
 * arrive at the private overrides. The row count comes straight from items_, so changes have to go
 * through setItems, which reloads the table to match.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/UIViewController.h"
#include "iPhoneUI/ViewControllers/Messaging/Requests/Dashboard/P2GRequestDashboardItem.h"

// Lists the kinds of request. A tap runs the item's action.
class P2GRequestListDashboardViewController : public UIViewController,
                                              public UITableViewDataSource,
                                              public UITableViewDelegate
{
public:
    // The reference is to the controller's own list, so a later setItems changes what it shows.
    const std::vector<P2GRequestDashboardItem> &items() const { return items_; }
    void setItems(std::vector<P2GRequestDashboardItem> items);

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;

private:
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(items_.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    bool tableViewShouldHighlightRowAtIndexPath(UITableView &, const IndexPath &path) override;
    IndexPath tableViewWillSelectRowAtIndexPath(UITableView &, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path) override;

    // Created with the controller rather than in viewDidLoad, so setItems can use it before the
    // view has loaded.
    const std::shared_ptr<UITableView> tableView_ = std::make_shared<UITableView>();
    std::vector<P2GRequestDashboardItem> items_;
};
