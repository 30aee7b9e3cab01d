#pragma once

#include <QSizeF>
#include <QUrl>
#include <QVariantMap>

#include <vector>

// One size of a review's photo.
struct RZReviewPhotoImageInfo
{
    QSizeF size; // in pixels
    QUrl URL;    // empty if the server's is invalid
};

// A photo that a guest attached to a review.
class RZReviewPhoto
{
public:
    // The dictionary maps sizes ("300_200") to URLs. Other entries are skipped.
    explicit RZReviewPhoto(const QVariantMap &json);
    static std::vector<RZReviewPhoto> reviewPhotosFromJSONDictionaries(const std::vector<QVariantMap> &dictionaries);

    // Sorted by area, the smallest first.
    const std::vector<RZReviewPhotoImageInfo> &imageInfos() const { return imageInfos_; }
    // The smallest that covers the size, else the largest. Empty if the photo has no sizes.
    RZReviewPhotoImageInfo infoForImageFittingSize(const QSizeF &size) const;
    RZReviewPhotoImageInfo largestImageInfo() const;

private:
    std::vector<RZReviewPhotoImageInfo> imageInfos_;
};
