/*
 * Hands its table and the review manager to a list controller, and gives the table a grey
 * background without separators.
 */
#include "iPhoneUI/ViewControllers/Reviews/UserReviews/RZUserReviewListViewController.h"

#include "Platform/Containers/UINavigationItem.h"
#include "Platform/Controls/UIBarButtonItem.h"
#include "UI/DesignSystem/ResvanaColors.h"

RZUserReviewListViewController::RZUserReviewListViewController(std::shared_ptr<RZRUserReviewManager> manager)
    : listController_(std::make_shared<RZUserReviewListController>(tableView_, std::move(manager)))
{
    // This item is used by the screen pushed above this one, whose back button then has no title.
    navigationItem(*this).setBackBarButtonItem(std::make_shared<UIBarButtonItem>(QString()));
    tableView_->setBackgroundColor(resvanaGrayColor04());
    tableView_->setSeparatorStyle(UITableViewCellSeparatorStyle::None);
    tableView_->setContentOffset({0, -tableView_->contentInset().top});
}
