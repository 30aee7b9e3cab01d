/*
 * Fills a gallery page with the large picture, or with the thumbnail under a spinner until the
 * large one is loaded. Changes to either size lead to updateView(), which chooses again from what
 * is loaded at that moment.
 */
#include "Gallery/Cells/RZGFullScreenImageCell.h"

RZGFullScreenImageCell::RZGFullScreenImageCell(const RZGGalleryResources &resources) : RZGImageCell(resources)
{
    contentView()->addSubview(imageView_);
}

void RZGFullScreenImageCell::layoutSubviews()
{
    RZGImageCell::layoutSubviews();
    imageView_->setFrame(bounds().adjusted(margin, 0, -margin, 0));
}

Subscription RZGFullScreenImageCell::loadAndObserve(RZGImage &image)
{
    if (image.fullScreen().isNull())
        image.loadThumbnailImage(false);
    // The base class keeps just the observation returned below, so this one is held here and ended
    // in updateView() when the image is gone.
    thumbnailObservation_ = image.observe("thumbnail", [this] { updateView(); });
    return image.observe("fullScreen", [this] { updateView(); });
}

void RZGFullScreenImageCell::updateView()
{
    if (!image()) {
        thumbnailObservation_.end();
        imageView_->setImage({});
    } else if (const UIImage picture = image()->loadedFullScreen(); !picture.isNull()) {
        // Decided before the placeholder is hidden, which clears placeholderView(). A picture that
        // replaces a thumbnail does not fade, as starting from alpha 0 would blink.
        showPicture(picture, placeholderView() && imageView_->image().isNull());
        hidePlaceholderView(false);
    } else {
        showPicture(image()->loadedThumbnail(), false);
        showPlaceholderView({}, UIActivityIndicatorViewStyle::White, image()->isLoadingFullScreenImage());
        placeholderView()->setUserInteractionEnabled(false); // the thumbnail beneath it can be zoomed
    }
}

void RZGFullScreenImageCell::showPicture(const UIImage &picture, bool fadesIn)
{
    imageView_->setImage(picture);
    if (!fadesIn)
        return;
    imageView_->setAlpha(0);
    UIView::animate(0.2, [this] { imageView_->setAlpha(1); });
}
