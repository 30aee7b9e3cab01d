/*
 * Creates the table as the controller's view, connects it to the controller and ties selection
 * clearing and the scroll indicator flash to the screen's appearance.
 */
#include "Platform/Scrolling/Tables/UITableViewController.h"

#include "Platform/Scrolling/UIRefreshControl.h"
#include "Platform/Views/UIScreen.h"

void UITableViewController::loadView()
{
    const auto table = std::make_shared<UITableView>(UIScreen::main().bounds(), style_);
    table->setDataSource(this);
    table->setDelegate(this);
    setView(table);
}

void UITableViewController::setRefreshControl(std::shared_ptr<UIRefreshControl> control)
{
    if (refreshControl_)
        refreshControl_->removeFromSuperview();
    refreshControl_ = std::move(control);
    // Index 0 puts the control behind the table's other subviews. Passing null only removes the
    // old one.
    if (refreshControl_)
        tableView()->insertSubview(refreshControl_, 0);
}

void UITableViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    if (!clearsSelection_)
        return;
    // Runs on each appearance; with nothing selected it does nothing.
    for (const IndexPath &path : tableView()->indexPathsForSelectedRows())
        tableView()->deselectRowAtIndexPath(path, animated);
}

void UITableViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    tableView()->flashScrollIndicators();
}
