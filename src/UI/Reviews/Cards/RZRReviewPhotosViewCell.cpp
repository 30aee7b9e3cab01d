/*
 * Shows one photo that fills the tile, with a spinner above it, and presents itself to
 * accessibility as a single button.
 */
#include "UI/Reviews/Cards/RZRReviewPhotosViewCell.h"

#include "UI/DesignSystem/ResvanaColors.h"

RZRReviewPhotosViewCell::RZRReviewPhotosViewCell()
{
    setBackgroundColor(resvanaGrayColor05());
    setIsAccessibilityElement(true);
    setAccessibilityTraits(TraitButton);
    imageView_->setContentMode(UIViewContentMode::ScaleAspectFill);
    // An aspect-filled photo can be larger than its frame and would otherwise cover the
    // neighbouring tiles.
    imageView_->setClipsToBounds(true);
    activityIndicatorView_->sizeToFit();
    addSubview(imageView_);
    addSubview(activityIndicatorView_);
}

void RZRReviewPhotosViewCell::setShowsActivityIndicator(bool shows)
{
    if (shows)
        activityIndicatorView_->startAnimating();
    else
        activityIndicatorView_->stopAnimating();
}

void RZRReviewPhotosViewCell::layoutSubviews()
{
    imageView_->setFrame(bounds());
    // Only the centre is set, because the size comes from sizeToFit in the constructor.
    activityIndicatorView_->setCenter(bounds().center());
}
