#pragma once

#include "Platform/Scrolling/Tables/UITableViewController.h"

struct RZROptionListItem
{
    QString title;
    bool isSelected = false;
};

// A list of options with a check mark beside the selected one. A tap is only reported; the owner closes the list.
class RZROptionListViewController : public UITableViewController
{
public:
    RZROptionListViewController(const QString &title, std::vector<RZROptionListItem> items);

    std::function<void(size_t index)> didSelectItem;

    void viewDidLoad() override;

private:
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(items_.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

    const std::vector<RZROptionListItem> items_;
};
