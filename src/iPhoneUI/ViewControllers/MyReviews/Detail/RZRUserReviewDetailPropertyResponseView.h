/*
 * Declares a view for the property's response whose texts and photo arrive separately.
 */
#pragma once

#include "Platform/Controls/UIImageView.h"

class UILabel;
struct RZRUserReview;

// What the property responded to a review.
class RZRUserReviewDetailPropertyResponseView : public UIView
{
public:
    RZRUserReviewDetailPropertyResponseView();

    void setReview(const RZRUserReview &review);
    // Can come before or after setReview, as neither changes what the other sets.
    void setHotelImage(const UIImage &image) { photoImageView_->setImage(image); }

private:
    const std::shared_ptr<UILabel> bodyLabel_, hotelNameLabel_, dateLabel_;
    const std::shared_ptr<UIImageView> photoImageView_ = std::make_shared<UIImageView>();
};
