/*
 * Implements the gallery's image interface with two URLImage objects, which can be one and the
 * same. The gallery starts a load and reads the result through loadedFullScreen() or
 * loadedThumbnail() once the end is announced. Success, failure and a held-back picture all count
 * as the end of a load, so that nobody goes on waiting for a picture that won't come.
 */
#pragma once

#include "Core/DataModel/Hotel/PhotoURL.h"
#include "Core/Images/URLImage.h"
#include "Gallery/RZGImage.h"

// A gallery image that is downloaded on demand.
class RZGURLImage : public RZGImage, public URLImageDelegate
{
public:
    // Without a thumbnail URL, one picture serves as both sizes.
    explicit RZGURLImage(const QUrl &fullScreenURL, const QUrl &thumbnailURL = {});
    ~RZGURLImage() override;

    const QUrl &fullScreenURL() const { return fullScreenImage_->url(); }
    const QUrl &thumbnailURL() const { return thumbnailImage_->url(); }
    // The author, if a guest took the photo.
    const std::optional<RZGReviewPhotoInfo> &info() const { return info_; }
    void setInfo(std::optional<RZGReviewPhotoInfo> info) { info_ = std::move(info); }

    UIImage loadedFullScreen() const override { return fullScreenImage_->image(); }
    UIImage loadedThumbnail() const override { return thumbnailImage_->image(); }
    bool isReady() const override { return fullScreenImage_->isLoaded() && thumbnailImage_->isLoaded(); }
    void loadFullScreenImage(bool force) override { load(*fullScreenImage_, force); }
    void loadThumbnailImage(bool force) override { load(*thumbnailImage_, force); }
    bool isLoadingFullScreenImage() const override { return fullScreenImage_->isLoading(); }
    bool isLoadingThumbnailImage() const override { return thumbnailImage_->isLoading(); }
    bool hasRoamingProtection() const override;
    void prepareThumbnailForSize(const QSizeF &size) override;
    void clear() override;
    void clearFullScreenImage() override;
    // Compares the URLs.
    bool isEqual(const RZGImage &other) const override;

    void didLoadImage(URLImage &photo, const UIImage &, bool) override { announceEndOfLoad(photo); }
    // Observers get the same message as after a success, so they have to check whether there is a
    // picture.
    void didFailLoading(URLImage &photo, const Error &) override { announceEndOfLoad(photo); }
    void didHoldBackImage(URLImage &photo) override { announceEndOfLoad(photo); }

private:
    void load(URLImage &photo, bool force);
    void announceEndOfLoad(const URLImage &photo);

    // The order matters: the constructor may copy the first pointer into the second, and members
    // are initialized in the order of their declaration.
    const std::shared_ptr<URLImage> fullScreenImage_, thumbnailImage_;
    std::optional<RZGReviewPhotoInfo> info_;
};
