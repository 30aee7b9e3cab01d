/*
 * Loads a gallery picture in two sizes, each through a URLImage, and tells observers when a load
 * ends. load() starts a download with this object as the delegate; whatever the outcome, the
 * delegate callbacks lead to announceEndOfLoad(), which names the size concerned.
 */
#include "UI/Photos/RZGURLImage.h"

#include "Core/Support/ApplicationServices.h"

RZGURLImage::RZGURLImage(const QUrl &fullScreenURL, const QUrl &thumbnailURL)
    : fullScreenImage_(std::make_shared<URLImage>(fullScreenURL)),
      thumbnailImage_(thumbnailURL.isEmpty() || thumbnailURL == fullScreenURL
                          ? fullScreenImage_
                          : std::make_shared<URLImage>(thumbnailURL))
{
}

RZGURLImage::~RZGURLImage()
{
    // The loads have this object as their delegate and must not outlast it.
    fullScreenImage_->cancelLoading();
    thumbnailImage_->cancelLoading();
}

bool RZGURLImage::hasRoamingProtection() const
{
    return ApplicationServices::shared().modestMode();
}

void RZGURLImage::prepareThumbnailForSize(const QSizeF &size)
{
    // A picture that serves as both sizes isn't resized, since the full-screen view needs it too.
    // A size that was set before isn't replaced by a later one.
    const bool isInUse = thumbnailImage_ == fullScreenImage_ || thumbnailImage_->isLoading();
    // Not cropped, because the full-screen gallery shows the whole thumbnail until the large picture arrives.
    if (!isInUse && thumbnailImage_->filledSize().isEmpty())
        thumbnailImage_->setFilledSize(size, ImageCropping::None);
}

void RZGURLImage::clear()
{
    for (const auto &photo : {fullScreenImage_, thumbnailImage_}) {
        // A cell is waiting for the end of a running load.
        if (photo->isLoaded())
            photo->unload();
    }
}

void RZGURLImage::clearFullScreenImage()
{
    if (fullScreenImage_ != thumbnailImage_ && fullScreenImage_->isLoaded())
        fullScreenImage_->unload();
}

bool RZGURLImage::isEqual(const RZGImage &other) const
{
    const auto *image = dynamic_cast<const RZGURLImage *>(&other);
    return image && image->fullScreenURL() == fullScreenURL() && image->thumbnailURL() == thumbnailURL();
}

void RZGURLImage::load(URLImage &photo, bool force)
{
    // A picture that is already there causes no new announcement.
    if (photo.isLoaded() || photo.url().isEmpty())
        return;
    if (force)
        photo.setShouldLoadRemoteImage(true);
    photo.loadWithDelegate(this);
}

void RZGURLImage::announceEndOfLoad(const URLImage &photo)
{
    // Two separate checks, because a picture that serves as both sizes has to announce both.
    if (&photo == fullScreenImage_.get())
        didChange("fullScreen");
    if (&photo == thumbnailImage_.get())
        didChange("thumbnail");
}
