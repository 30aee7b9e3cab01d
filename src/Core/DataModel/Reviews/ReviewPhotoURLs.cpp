/*
 * Turns the photo entries of a review's JSON into PhotoURL lists in one of three sizes. The public
 * functions differ only in the pair of JSON fields they hand to a shared helper, which picks one
 * of the two by device and attaches the reviewer's details to each photo.
 */
#include "Core/DataModel/Reviews/ReviewPhotoURLs.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/WebURL.h"
#include "Platform/Foundation/Device.h"

namespace {

using ReviewPhotoSize = QString RZJSONHotelReviewsPhotos::*;

std::vector<PhotoURL> reviewPhotoURLs(const RZJSONHotelReviewsPhotosDescription &review, ReviewPhotoSize standard,
                                      ReviewPhotoSize large)
{
    const ReviewPhotoSize size = Device::isRetina() || Device::isTablet() ? large : standard;
    std::vector<PhotoURL> photos;
    // No entry is skipped, even one without a usable URL, so an index means the same photo in the
    // full, square and high-resolution lists.
    for (const auto &photo : review.photo) {
        // StrictMode makes a malformed string an invalid QUrl instead of a repaired one.
        const QUrl url = webURL(QUrl((*photo).*size, QUrl::StrictMode));
        photos.push_back({photo->photo_id, url, review.hotel_id, {}, reviewPhotoInfo(review)});
    }
    return photos;
}

} // namespace

RZGReviewPhotoInfo reviewPhotoInfo(const RZJSONHotelReviewsPhotosDescription &review)
{
    return {.username = review.anonymous ? translatedStringForTag("anonymous") : review.guest_name,
            .userAvatarURL = review.review_avatar_url,
            .countryCode = review.guest_countrycode,
            .timestamp = review.review_completed_epoch};
}

std::vector<PhotoURL> fullPhotoURLs(const RZJSONHotelReviewsPhotosDescription &review)
{
    return reviewPhotoURLs(review, &RZJSONHotelReviewsPhotos::max300, &RZJSONHotelReviewsPhotos::max600);
}

std::vector<PhotoURL> squarePhotoURLs(const RZJSONHotelReviewsPhotosDescription &review)
{
    return reviewPhotoURLs(review, &RZJSONHotelReviewsPhotos::square60, &RZJSONHotelReviewsPhotos::square90);
}

std::vector<PhotoURL> hiresPhotoURLs(const RZJSONHotelReviewsPhotosDescription &review)
{
    // Both fields are the same, so the device makes no difference here.
    return reviewPhotoURLs(review, &RZJSONHotelReviewsPhotos::max1280x900, &RZJSONHotelReviewsPhotos::max1280x900);
}
