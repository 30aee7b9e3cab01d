/*
 * Declares a screen that is its own table's data source and delegate. It doesn't store the places:
 * the row methods ask the shared list each time, and changes_ reports when that list is different.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/UIViewController.h"

class RZResizableTableHeaderView;

// The places that the user has marked with a heart. An empty list explains the heart.
class DestinationFavoritesViewController : public UIViewController,
                                           public UITableViewDataSource,
                                           public UITableViewDelegate
{
public:
    DestinationFavoritesViewController();

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void languageDidChange() override;

private:
    void showList();
    void load();
    std::shared_ptr<RZResizableTableHeaderView> makeHeader() const;

    int tableViewNumberOfRowsInSection(UITableView &, int) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path) override;

    const std::shared_ptr<UITableView> table_;
    // The observer's callback uses this screen, so it must not outlive it.
    Subscription changes_;
};
