/*
 * Layers a spinner over an optional picture, and keeps the picture as large as the view and the
 * spinner in its middle.
 */
#include "Gallery/Cells/RZGPlaceholderView.h"

RZGPlaceholderView::RZGPlaceholderView(UIActivityIndicatorViewStyle spinnerStyle)
    : activityIndicatorView_(std::make_shared<UIActivityIndicatorView>(spinnerStyle))
{
    setClipsToBounds(true);
    // Layout moves just the spinner's centre, so its size is set here.
    activityIndicatorView_->sizeToFit();
    // Added first, so that the spinner is drawn above it.
    addSubview(imageView_);
    addSubview(activityIndicatorView_);
}

void RZGPlaceholderView::setImage(const UIImage &image, UIViewContentMode mode)
{
    imageView_->setContentMode(mode);
    imageView_->setImage(image);
}

void RZGPlaceholderView::setSpinning(bool spins)
{
    if (spins)
        activityIndicatorView_->startAnimating();
    else
        activityIndicatorView_->stopAnimating();
}

void RZGPlaceholderView::layoutSubviews()
{
    imageView_->setFrame(bounds());
    activityIndicatorView_->setCenter(bounds().center());
}
