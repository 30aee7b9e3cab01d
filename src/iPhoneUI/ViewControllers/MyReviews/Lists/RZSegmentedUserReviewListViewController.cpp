/*
 * Keeps one list of reviews per segment and hands the chosen one to the inherited table. Taps on
 * the control and direct calls both end in selectSegmentAtIndex.
 */
#include "iPhoneUI/ViewControllers/MyReviews/Lists/RZSegmentedUserReviewListViewController.h"

#include "Platform/Containers/Navigation/UINavigationItem.h"

RZSegmentedUserReviewListViewController::RZSegmentedUserReviewListViewController(
    std::shared_ptr<RZRUserReviewManager> manager)
    : RZUserReviewListViewController(std::move(manager))
{
    segmentedControl_->on(ValueChanged,
                          guarded(this, [this] { selectSegmentAtIndex(segmentedControl_->selectedSegmentIndex()); }));
    navigationItem(*this).setTitleView(segmentedControl_);
}

void RZSegmentedUserReviewListViewController::addSegment(const QString &title, std::vector<RZRUserReview> reviews)
{
    // Appended at the end, so that a segment's index is also that of its list.
    segmentedControl_->insertSegment(title, segmentedControl_->numberOfSegments());
    segmentedControl_->sizeToFit();
    userReviewArrays_.push_back(std::move(reviews));
    // Has to follow push_back, because the selection reads the list at 0.
    if (userReviewArrays_.size() == 1)
        selectSegmentAtIndex(0);
}

void RZSegmentedUserReviewListViewController::selectSegmentAtIndex(int index)
{
    segmentedControl_->setSelectedSegmentIndex(index);
    // Passes a copy, so the list is still there when the user switches back; at() throws for an
    // index without a list.
    setUserReviews(userReviewArrays_.at(size_t(index)));
}
