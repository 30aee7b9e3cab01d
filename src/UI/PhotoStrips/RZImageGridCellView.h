/*
 * A grid cell made of a photo view and a gray activity indicator, both created with the cell and
 * kept for its lifetime, so a new photo replaces the picture within the same view.
 */
#pragma once

#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Controls/UIImageView.h"

// One square of an image grid.
class RZImageGridCellView : public UIView
{
public:
    RZImageGridCellView();

    void setPhoto(const UIImage &photo) { imageView_->setImage(photo); }
    void setShowsActivityIndicator(bool shows);
    void layoutSubviews() override;

private:
    const std::shared_ptr<UIImageView> imageView_ = std::make_shared<UIImageView>();
    const std::shared_ptr<UIActivityIndicatorView> activityIndicatorView_ =
        std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::Gray);
};
