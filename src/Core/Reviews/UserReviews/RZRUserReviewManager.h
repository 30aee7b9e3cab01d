#pragma once

#include "Core/Reviews/Images/ReviewImageCache.h"
#include "Core/Reviews/UserReviews/RZRUserReview.h"

struct RZRUserReviewDraft;

// The service of the review screens. Each screen has its own, so the images are released with the screen. A completion
// runs once on the main queue, unless the request's handle is destroyed before.
class RZRUserReviewManager
{
public:
    // Null after a failure.
    using ReviewCompletion = std::function<void(const std::optional<RZRUserReview> &, const Error &)>;
    using ReviewsCompletion = std::function<void(const std::vector<RZRUserReview> &, const Error &)>;

    static RequestHandle fetchReviewWithInvitationID(const QString &invitationID, const QString &resvanaID,
                                                     ReviewCompletion completion);
    static RequestHandle fetchReviewWithReviewID(const QString &reviewID, ReviewCompletion completion);
    static RequestHandle fetchReviews(ReviewsCompletion completion);
    static RequestHandle submitReviewDraft(const RZRUserReviewDraft &draft,
                                           std::function<void(const Error &)> completion);

    // Whether the property has reacted to the user's rating of the check-in. Then we ask the user about the result.
    static RequestHandle
    fetchCheckinRatingFeedbackStatusWithResvanaID(const QString &resvanaID,
                                                  std::function<void(bool hasFeedback, const Error &)> completion);
    // Whether the user has answered that question. Stored on the device.
    static bool checkinRatingFeedbackSubmitted();
    static void setCheckinRatingFeedbackSubmitted(bool submitted);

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
