/*
 * Sets up a plain screen around a table whose content is managed by the list controller.
 */
#include "iPhoneUI/ViewControllers/MyReviews/Lists/RZUserReviewListViewController.h"

#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UIBarButtonItem.h"

RZUserReviewListViewController::RZUserReviewListViewController(std::shared_ptr<RZRUserReviewManager> manager)
    : listController_(std::make_shared<RZUserReviewListController>(tableView_, std::move(manager)))
{
    navigationItem(*this).setBackBarButtonItem(std::make_shared<UIBarButtonItem>(QString()));
    // Starts at -4, the negated top inset, so that the gap above the first row is visible. The
    // list controller has set that inset by now.
    tableView_->setContentOffset({0, -tableView_->contentInset().top});
}
