#pragma once

#include "UI/Reviews/Cards/RZRRatingView.h"
#include "UI/Reviews/Cards/RZRReviewPhotosView.h"

struct RZRUserReview;

// The score, the words and the photos of a review. Its symbols have a column of their own.
class RZRUserReviewDetailReviewView : public UIView
{
public:
    RZRUserReviewDetailReviewView();

    void setReview(const RZRUserReview &review);
    // The owner loads them.
    void setNumberOfPhotos(int count);
    RZRReviewPhotosView &photoGridView() const { return *photoGridView_; }

private:
    const std::shared_ptr<RZRRatingView> ratingView_ = std::make_shared<RZRRatingView>(RZRRatingViewStyle::Medium);
    const std::shared_ptr<UILabel> titleLabel_, positiveCommentLabel_, negativeCommentLabel_, noCommentsLabel_;
    const std::shared_ptr<RZRReviewPhotosView> photoGridView_ = std::make_shared<RZRReviewPhotosView>();
    std::shared_ptr<UIView> positiveRow_, negativeRow_, noCommentsRow_, photosRow_;
};
