#pragma once

#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Controls/UIImageView.h"

// Stands in for a missing picture: an optional image with a spinner over it.
class RZGPlaceholderView : public UIView
{
public:
    explicit RZGPlaceholderView(UIActivityIndicatorViewStyle spinnerStyle);

    const UIImage &image() const { return imageView_->image(); }
    void setImage(const UIImage &image, UIViewContentMode mode);
    bool isSpinning() const { return activityIndicatorView_->isAnimating(); }
    void setSpinning(bool spins);

    void layoutSubviews() override;

private:
    const std::shared_ptr<UIImageView> imageView_ = std::make_shared<UIImageView>();
    const std::shared_ptr<UIActivityIndicatorView> activityIndicatorView_;
};
