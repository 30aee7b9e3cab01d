/*
 * Gives the review screen one view with two inputs, the review and the hotel picture, and hands
 * out the part that holds the photos.
 */
#pragma once

#include "iPhoneUI/ViewControllers/MyReviews/Cards/RZRUserReviewCellContentView.h"
#include "iPhoneUI/ViewControllers/MyReviews/Detail/RZRUserReviewDetailPropertyResponseView.h"
#include "iPhoneUI/ViewControllers/MyReviews/Detail/RZRUserReviewDetailReviewView.h"

// Everything about one review. The helpful votes stay at the bottom while the rest scrolls.
class RZRUserReviewDetailView : public UIView
{
public:
    RZRUserReviewDetailView();

    void setReview(const RZRUserReview &review);
    void setHotelImage(const UIImage &image);
    // Lets the controller set up the photo grid; the reference is valid as long as this view
    // lives.
    RZRUserReviewDetailReviewView &reviewView() const { return *reviewView_; }

private:
    std::shared_ptr<UIView> makeHelpfulVotesView() const;

    const std::shared_ptr<RZRUserReviewCellContentView> headerView_ = std::make_shared<RZRUserReviewCellContentView>();
    const std::shared_ptr<RZRUserReviewDetailReviewView> reviewView_ =
        std::make_shared<RZRUserReviewDetailReviewView>();
    const std::shared_ptr<RZRUserReviewDetailPropertyResponseView> propertyResponseView_ =
        std::make_shared<RZRUserReviewDetailPropertyResponseView>();
    const std::shared_ptr<UILabel> helpfulVotesLabel_;
    // Wrappers with line and margins, built in the constructor's body and therefore not const.
    // setReview hides these, not the views inside.
    std::shared_ptr<UIView> propertyResponseSection_, helpfulVotesView_;
};
