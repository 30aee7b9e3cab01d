/*
 * Shows a picture that fills the cell and is cropped at its edges, with an activity indicator
 * centred on top. The indicator is switched from outside, and layout keeps both in place.
 */
#include "UI/PhotoStrips/RZImageGridCellView.h"

#include "UI/DesignSystem/ResvanaColors.h"

RZImageGridCellView::RZImageGridCellView()
{
    setBackgroundColor(resvanaGrayColor05());
    setIsAccessibilityElement(true);
    setAccessibilityTraits(TraitButton);
    imageView_->setContentMode(UIViewContentMode::ScaleAspectFill);
    imageView_->setClipsToBounds(true);
    activityIndicatorView_->sizeToFit();
    addSubview(imageView_);
    addSubview(activityIndicatorView_);
}

void RZImageGridCellView::setShowsActivityIndicator(bool shows)
{
    if (shows)
        activityIndicatorView_->startAnimating();
    else
        activityIndicatorView_->stopAnimating();
}

void RZImageGridCellView::layoutSubviews()
{
    imageView_->setFrame(bounds());
    // Only the centre is set, as the indicator keeps the size it got in the constructor.
    activityIndicatorView_->setCenter(bounds().center());
}
