/*
 * Declares the data source and delegate of a table that is passed in, so that several screens can
 * share the same way of listing reviews. The owner supplies the table, sets the list and receives
 * taps through a callback.
 */
#pragma once

#include "Core/Reviews/UserReviews/RZRUserReviewManager.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "iPhoneUI/ViewControllers/MyReviews/Cards/RZUserReviewInfoView.h"

// Shows the user's reviews in a table of its owner, and loads their thumbnails.
class RZUserReviewListController : public Object, public UITableViewDataSource, public UITableViewDelegate
{
public:
    RZUserReviewListController(std::shared_ptr<UITableView> tableView, std::shared_ptr<RZRUserReviewManager> manager,
                               UserReviewDetails details = UserReviewDetails::Votes);

    // The elements are valid until the next setUserReviews, which replaces them.
    const std::vector<RZRUserReview> &userReviews() const { return userReviews_; }
    void setUserReviews(std::vector<RZRUserReview> reviews);

    // Optional. The review it gets is an element of the list, so a handler that needs it after the
    // list changes must copy it.
    std::function<void(const RZRUserReview &)> didSelectUserReview;

    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(userReviews_.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path) override;

private:
    void showLoadedThumbnails();

    const std::shared_ptr<UITableView> tableView_;
    const std::shared_ptr<RZRUserReviewManager> userReviewManager_;
    const UserReviewDetails details_;
    // Row n shows element n.
    std::vector<RZRUserReview> userReviews_;
};
