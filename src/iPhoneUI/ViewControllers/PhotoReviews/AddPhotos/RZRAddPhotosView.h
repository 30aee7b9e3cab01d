/*
 * Declares the view that lays out the photo thumbnails and hands its parts to the controller,
 * which attaches the taps and updates the button. The parts are const pointers set in the
 * constructor, so references to them stay valid as long as the view.
 */
#pragma once

#include "UI/PhotoReviews/Thumbnails/RZRPhotoThumbnailView.h"
#include "UI/Reviews/Rating/RZRFooterButtonView.h"

// The photos of a stay in two rows, and the button that submits them.
class RZRAddPhotosView : public UIView
{
public:
    RZRAddPhotosView();

    const RZRPhotoThumbnailViews &thumbnailViews() const { return thumbnailViews_; }
    const std::shared_ptr<UIButton> &termsAndConditionsButton() const { return termsAndConditionsButton_; }
    const std::shared_ptr<RZRFooterButtonView> &submitButtonView() const { return submitButtonView_; }

private:
    void addConstraints();

    const std::shared_ptr<UILabel> textLabel_;
    // Indices 0 and 1 form the upper row, 2 and 3 the lower one.
    const RZRPhotoThumbnailViews thumbnailViews_;
    const std::shared_ptr<UIButton> termsAndConditionsButton_;
    const std::shared_ptr<RZRFooterButtonView> submitButtonView_;
};
