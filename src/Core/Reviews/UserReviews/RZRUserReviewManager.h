#pragma once

#include "Core/Reviews/Images/ReviewImageCache.h"
#include "Core/Reviews/UserReviews/RZRUserReview.h"

// The service of the review screens. Each screen has its own, so the images are released with the screen.
// TODO(review writing): fetch and submit the user's reviews.
class RZRUserReviewManager
{
public:
    using ImageCompletion = ReviewImageCache::Completion;

    UIImage hotelThumbnailForReview(const RZRUserReview &review) const
    {
        return images_.image(review.hotelThumbnailURL);
    }
    void fetchHotelThumbnailForReview(const RZRUserReview &review, ImageCompletion completion)
    {
        images_.fetch(review.hotelThumbnailURL, std::move(completion));
    }

    UIImage avatarImageForURL(const QUrl &url) const { return images_.image(url); }
    void fetchAvatarWithURL(const QUrl &url, ImageCompletion completion) { images_.fetch(url, std::move(completion)); }

private:
    ReviewImageCache images_{"RZRUserReviewManagerErrorDomain"};
};
