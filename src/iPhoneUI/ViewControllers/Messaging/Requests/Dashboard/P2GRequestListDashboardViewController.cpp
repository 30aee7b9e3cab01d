/*
 * Keeps the dashboard's items and shows them in a table, one row for each. Data comes in through
 * setItems, and the table's callbacks look the items up by row index. A tap passes three steps:
 * highlighting and selection are refused for a disabled item, and an accepted tap runs the item's
 * own action, if it has one.
 */
#include "iPhoneUI/ViewControllers/Messaging/Requests/Dashboard/P2GRequestListDashboardViewController.h"

#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "iPhoneUI/ViewControllers/Messaging/Requests/Dashboard/P2GRequestListDashboardCell.h"

static const QString cellIdentifier = QStringLiteral("DashboardItemCell");

void P2GRequestListDashboardViewController::setItems(std::vector<P2GRequestDashboardItem> items)
{
    // The comparison leaves out the actions, so items that differ only there skip the reload. They
    // are stored all the same, and the next tap runs the new action.
    const bool changes = items != items_;
    items_ = std::move(items);
    if (changes)
        tableView_->reloadData();
}

void P2GRequestListDashboardViewController::viewDidLoad()
{
    const auto topSeparatorView = std::make_shared<UIView>();
    topSeparatorView->setBackgroundColor(resvanaGrayColor03());
    view()->setBackgroundColor(resvanaGrayColor04());
    tableView_->registerClassForCellReuseIdentifier<P2GRequestListDashboardCell>(cellIdentifier);
    tableView_->setDataSource(this);
    tableView_->setDelegate(this);
    tableView_->setEstimatedRowHeight(60);
    tableView_->setBackgroundColor(resvanaGrayColor04());
    tableView_->setSeparatorColor(resvanaGrayColor03());
    tableView_->setTableFooterView(std::make_shared<UIView>());
    addConstrainedSubviews(*view(), {topSeparatorView, tableView_});
    for (const auto &part : view()->subviews())
        activate({part->leading() == view()->leading(), part->trailing() == view()->trailing()});
    // The separator is one physical pixel high: at a screen scale of 3, a third of a point.
    activate({
        topSeparatorView->top() == view()->top(),
        topSeparatorView->height() == 1 / UIScreen::main().scale(),
        tableView_->top() == topSeparatorView->bottom(),
        tableView_->bottom() == view()->bottom(),
    });
}

void P2GRequestListDashboardViewController::viewWillAppear(bool)
{
    tableView_->flashScrollIndicators();
    // A row stays selected while the screen it opened is shown, and the selection fades on the way
    // back.
    if (const IndexPath selected = tableView_->indexPathForSelectedRow(); selected)
        tableView_->deselectRowAtIndexPath(selected, true);
}

std::shared_ptr<UITableViewCell>
P2GRequestListDashboardViewController::tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    const auto cell = table.dequeueReusableCellWithIdentifier<P2GRequestListDashboardCell>(cellIdentifier);
    cell->setItem(items_[size_t(path.row)]);
    return cell;
}

bool P2GRequestListDashboardViewController::tableViewShouldHighlightRowAtIndexPath(UITableView &, const IndexPath &path)
{
    return items_[size_t(path.row)].enabled;
}

IndexPath P2GRequestListDashboardViewController::tableViewWillSelectRowAtIndexPath(UITableView &, const IndexPath &path)
{
    // An empty IndexPath tells the table to select nothing.
    return items_[size_t(path.row)].enabled ? path : IndexPath();
}

// The action is copied out of the item before it runs, so it stays alive even if it calls setItems
// and thereby destroys the item it came from.
void P2GRequestListDashboardViewController::tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path)
{
    // The action may replace the items.
    if (const auto action = items_[size_t(path.row)].actionBlock)
        action();
}
