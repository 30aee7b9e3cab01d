/*
 * Shows an image's thumbnail across the whole cell, with a placeholder while there is none. A
 * finished load reaches updateView() through the observation.
 */
#include "Gallery/Cells/RZGThumbnailCell.h"

RZGThumbnailCell::RZGThumbnailCell(const RZGGalleryResources &resources)
    : RZGImageCell(resources), placeholder_(resources.thumbnailPlaceholder)
{
    imageView_->setClipsToBounds(true);
    imageView_->setContentMode(UIViewContentMode::ScaleAspectFill);
    contentView()->addSubview(imageView_);
}

void RZGThumbnailCell::layoutSubviews()
{
    RZGImageCell::layoutSubviews();
    imageView_->setFrame(bounds());
}

Subscription RZGThumbnailCell::loadAndObserve(RZGImage &image)
{
    image.loadThumbnailImage(false);
    return image.observe("thumbnail", [this] { updateView(); });
}

void RZGThumbnailCell::updateView()
{
    imageView_->setImage(image() ? image()->loadedThumbnail() : UIImage());
    // Still true after a failed load; the placeholder then stays, without its spinner. An empty
    // cell has no image and needs no placeholder.
    if (image() && imageView_->image().isNull())
        showPlaceholderView(placeholder_, UIActivityIndicatorViewStyle::Gray, image()->isLoadingThumbnailImage());
    else
        hidePlaceholderView(true);
}
