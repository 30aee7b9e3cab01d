#pragma once

#include "UI/Reviews/Headers/HotelReviewSummaryTableHeaderViewLeftAlign.h"
#include "iPadUI/Reviews/ReviewScorePanel.h"
#include "iPhoneUI/ViewControllers/Reviews/HotelReviewsViewController.h"

// The tablet's reviews screen, with the scores above the list and a way to the review guidelines.
class HotelReviewsViewController_iPad : public HotelReviewsViewController
{
public:
    explicit HotelReviewsViewController_iPad(const std::shared_ptr<Hotel> &hotel);

    void viewDidLoad() override;
    void viewDidAppear(bool animated) override;

private:
    void filterDidChange() override;
    void showGuidelines();

    const std::shared_ptr<ReviewScorePanel> scorePanel_;
    const std::shared_ptr<HotelReviewSummaryTableHeaderViewLeftAlign> summaryHeader_;
    RequestHandle disclaimerCall_;
    bool viewHasAppeared_ = false;
};
