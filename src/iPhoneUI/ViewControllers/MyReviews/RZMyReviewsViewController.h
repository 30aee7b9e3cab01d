/*
 * Declares the base of the screen with the user's reviews. It holds the table, the manager and the
 * list controller and does the loading itself, while a subclass can wrap the table in other
 * content and react to new lists. Both hooks are called after construction, so overrides are
 * reached.
 */
#pragma once

#include "Core/Support/Identity/AccountSession.h"
#include "Platform/Views/UIViewController.h"
#include "iPhoneUI/ViewControllers/MyReviews/Lists/RZUserReviewListController.h"

class RZMyReviewsView;

// Lists what the user wrote about past stays, and the stays that can still be reviewed.
class RZMyReviewsViewController : public UIViewController
{
public:
    RZMyReviewsViewController() : RZMyReviewsViewController(UserReviewDetails::Score) {}

    void loadView() override;
    void viewWillAppear(bool animated) override;
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

protected:
    // For subclasses that want other details in the cells than the score.
    explicit RZMyReviewsViewController(UserReviewDetails details);

    const std::shared_ptr<RZRUserReviewManager> &reviewManager() const { return reviewManager_; }
    const std::shared_ptr<UITableView> &tableView() const { return tableView_; }
    // Empty until the first successful fetch, and again after a change of account.
    const std::vector<RZRUserReview> &reviews() const { return listController_->userReviews(); }
    // `from` is this screen or one that it has pushed.
    void openReview(UIViewController &from, const RZRUserReview &review);

    // Called by loadView. The list is visible only if the returned view contains the table.
    virtual std::shared_ptr<UIView> makeContentView() { return tableView_; }
    // Runs after each change of the list, also when it became empty, but not after a failed fetch.
    virtual void reviewsDidChange() {}

private:
    void fetchReviews();
    void showReviews(const std::vector<RZRUserReview> &reviews);
    void showFailure(const Error &error);
    void accountChanged();

    // This and the table come before listController_, whose initializer uses both.
    const std::shared_ptr<RZRUserReviewManager> reviewManager_ = std::make_shared<RZRUserReviewManager>();
    const std::shared_ptr<UITableView> tableView_ = std::make_shared<UITableView>();
    const std::shared_ptr<RZUserReviewListController> listController_;
    std::shared_ptr<RZMyReviewsView> myReviewsView_;
    // The account whose reviews are listed; accountChanged checks whether it is still the current
    // one.
    AccountSession session_ = AccountSession::current();
    Subscription profileChanges_;
    RequestHandle request_;
};
