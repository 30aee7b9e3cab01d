/*
 * Wraps a table and its controller in a screen; callers hand over the reviews and a tap handler,
 * and both go straight to the list controller.
 */
#pragma once

#include "Platform/Views/UIViewController.h"
#include "iPhoneUI/ViewControllers/MyReviews/Lists/RZUserReviewListController.h"

// Lists reviews that the user wrote.
class RZUserReviewListViewController : public UIViewController
{
public:
    explicit RZUserReviewListViewController(std::shared_ptr<RZRUserReviewManager> manager);

    void setUserReviews(std::vector<RZRUserReview> reviews) { listController_->setUserReviews(std::move(reviews)); }
    void onSelectUserReview(std::function<void(const RZRUserReview &)> action)
    {
        listController_->didSelectUserReview = std::move(action);
    }

    // The table exists from construction on, so reviews can be set before the view loads.
    void loadView() override { setView(tableView_); }

private:
    // Has to stay above listController_, which is built from it: members are initialized in the
    // order of declaration.
    const std::shared_ptr<UITableView> tableView_ = std::make_shared<UITableView>();
    const std::shared_ptr<RZUserReviewListController> listController_;
};
