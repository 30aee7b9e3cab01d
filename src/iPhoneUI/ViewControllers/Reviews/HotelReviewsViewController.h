#pragma once

#include "Core/Support/LoadingToken.h"
#include "Platform/Foundation/Subscriptions.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/Navigation/SideMenuInteraction.h"
#include "iPhoneUI/ViewControllers/Reviews/List/ReviewFilterPicker.h"
#include "iPhoneUI/ViewControllers/Reviews/List/ReviewsTable.h"

// Base class of the screens that list a property's reviews. It pages, filters and finds a review; a subclass places
// the table in its view.
class HotelReviewsViewController : public UIViewController, public SideMenuInteraction
{
public:
    // Loads pages behind a loading sheet until the selected review can be shown at the top.
    void loadTillReview(const HotelReviewSelection &selection);
    // In a navigation controller of its own, as a form sheet on a tablet. Returns false if `from` is covered.
    bool presentWithCloseButton(UIViewController &from);

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    void languageDidChange() override;
    void willMoveToParentViewController(UIViewController *parent) override;
    bool interactionCanStartWithTouch(const UITouch &) override { return !filterPicker_.isShown(); }

protected:
    explicit HotelReviewsViewController(std::shared_ptr<Hotel> hotel);

    const std::shared_ptr<Hotel> &hotel() const { return hotel_; }
    const std::shared_ptr<UITableView> &reviewsTable() const { return table_->tableView(); }
    const ReviewerFilter &filter() const { return pager_.filter(); }
    virtual void filterDidChange() {}

private:
    std::unique_ptr<ReviewCells> makeCells();
    void observeNotifications();
    void loadNextPage();
    void didLoadPage(const Error &error);
    void enableFilterButtonIfIdle();
    void showActionPicker();
    void applyFilter(const ReviewerFilter &filter);
    std::optional<int> rowOfTarget() const;
    void continueSearch();
    void endSearch();

    std::shared_ptr<Hotel> hotel_;
    const ReviewListFeatures features_ = ReviewListFeatures::current();
    ReviewPager pager_;
    const std::shared_ptr<ReviewsTable> table_;
    ReviewFilterPicker filterPicker_;
    std::optional<HotelReviewSelection> target_; // while searching for it
    LoadingToken loadingSheet_;
    Subscriptions observations_;
};
