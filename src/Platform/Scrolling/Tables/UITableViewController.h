#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/UIViewController.h"

class UIRefreshControl;

// A view controller whose view is a table, and which is the table's data source and delegate.
class UITableViewController : public UIViewController, public UITableViewDataSource, public UITableViewDelegate
{
public:
    explicit UITableViewController(UITableViewStyle style = UITableViewStyle::Plain) : style_(style) {}

    std::shared_ptr<UITableView> tableView() { return std::static_pointer_cast<UITableView>(view()); }
    const std::shared_ptr<UIRefreshControl> &refreshControl() const { return refreshControl_; }
    void setRefreshControl(std::shared_ptr<UIRefreshControl> control);
    // If set, the selected row is deselected with an animation when the screen reappears.
    void setClearsSelectionOnViewWillAppear(bool clears) { clearsSelection_ = clears; }

    void loadView() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;

    int tableViewNumberOfRowsInSection(UITableView &, int) override { return 0; }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &) override
    {
        return nullptr;
    }

private:
    const UITableViewStyle style_;
    std::shared_ptr<UIRefreshControl> refreshControl_;
    bool clearsSelection_ = true;
};
