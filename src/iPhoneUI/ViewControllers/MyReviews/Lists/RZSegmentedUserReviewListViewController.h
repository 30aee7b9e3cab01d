#pragma once

#include "Platform/Controls/UISegmentedControl.h"
#include "iPhoneUI/ViewControllers/MyReviews/Lists/RZUserReviewListViewController.h"

// Several lists of the user's reviews, switched in the navigation bar.
class RZSegmentedUserReviewListViewController : public RZUserReviewListViewController
{
public:
    explicit RZSegmentedUserReviewListViewController(std::shared_ptr<RZRUserReviewManager> manager);

    // The first segment starts selected.
    void addSegment(const QString &title, std::vector<RZRUserReview> reviews);
    void selectSegmentAtIndex(int index);

private:
    const std::shared_ptr<UISegmentedControl> segmentedControl_ = std::make_shared<UISegmentedControl>();
    std::vector<std::vector<RZRUserReview>> userReviewArrays_;
};
