#pragma once

#include "UI/PhotoReviews/Thumbnails/RZRPhotoThumbnailView.h"

// The photo section of the review form. An RZRPhotoThumbnailController handles the taps.
class RZRReviewComposePhotosView : public UIView
{
public:
    RZRReviewComposePhotosView();

    const RZRPhotoThumbnailViews &thumbnailViews() const { return thumbnailViews_; }

private:
    const RZRPhotoThumbnailViews thumbnailViews_ = makePhotoThumbnailViews(RZRPhotoThumbnailView::Style::Editable);
};
