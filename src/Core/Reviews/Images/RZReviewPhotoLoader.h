#pragma once

#include "Core/DataModel/Reviews/RZReviewPhoto.h"
#include "Core/Reviews/Images/ReviewImageCache.h"

// Loads review photos in the smallest size that covers `minSize`, which is in pixels.
class RZReviewPhotoLoader
{
public:
    UIImage imageForReviewPhoto(const RZReviewPhoto &photo, const QSizeF &minSize) const
    {
        return imageCache_.image(photo.infoForImageFittingSize(minSize).URL);
    }
    void fetchImageForReviewPhoto(const RZReviewPhoto &photo, const QSizeF &minSize,
                                  ReviewImageCache::Completion completion)
    {
        imageCache_.fetch(photo.infoForImageFittingSize(minSize).URL, std::move(completion));
    }

private:
    ReviewImageCache imageCache_{"RZReviewPhotoLoaderErrorDomain"};
};
