#pragma once

#include "Platform/Controls/UIImageView.h"
#include "iPhoneUI/ViewControllers/MyReviews/Cards/RZTripInfoView.h"
#include "iPhoneUI/ViewControllers/MyReviews/Cards/RZUserReviewInfoView.h"

// A white card with the property's photo beside the stay and the review. The texts determine its height.
class RZRUserReviewCellContentView : public UIView
{
public:
    RZRUserReviewCellContentView();

    void setUserReview(const RZRUserReview &review, UserReviewDetails details);
    void setThumbnail(const UIImage &thumbnail) { photoImageView_->setImage(thumbnail); }

private:
    const std::shared_ptr<UIImageView> photoImageView_ = std::make_shared<UIImageView>();
    const std::shared_ptr<RZTripInfoView> tripInfoView_ = std::make_shared<RZTripInfoView>();
    const std::shared_ptr<RZUserReviewInfoView> infoView_ = std::make_shared<RZUserReviewInfoView>();
};
