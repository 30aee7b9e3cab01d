#pragma once

#include "UI/PhotoReviews/Thumbnails/RZRPhotoThumbnailView.h"
#include "UI/Reviews/InStay/RZRInStayReviewItemView.h"

class UIButton;

// The page that shows the photos of the stay and offers to add more. Its owner fills it.
class RZRInStayPhotosView : public RZRInStayReviewItemView
{
public:
    RZRInStayPhotosView();

    const RZRPhotoThumbnailViews &thumbnailViews() const { return thumbnailViews_; }
    const std::shared_ptr<UIButton> &addPhotosButton() const { return addPhotosButton_; }

private:
    const RZRPhotoThumbnailViews thumbnailViews_ = makePhotoThumbnailViews(RZRPhotoThumbnailView::Style::DisplayOnly);
    const std::shared_ptr<UIButton> addPhotosButton_;
};
