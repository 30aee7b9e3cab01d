/*
 * Sorts the reviews in one pass and keeps their order. The lists overlap: a published review with
 * votes of both kinds and two photos goes into three lists of reviews and adds up to two images.
 */
#include "iPhoneUI/ViewControllers/MyReviews/Contributions/RZMyReviewsLists.h"

#include "Core/Localization/Dates/RZRDateIntervalFormatter.h"
#include "Core/Localization/RightToLeftText.h"
#include "FoundationExtensions/StringUtilities.h"
#include "UI/Photos/RZReviewPhotoImage.h"

static QString captionOf(const RZRUserReview &review)
{
    return joinedNonEmpty(
        {review.hotelCountry(), RZRDateIntervalFormatter::stringFromDate(review.checkinDate, review.checkoutDate)},
        listSeparator());
}

RZMyReviewsLists::RZMyReviewsLists(const std::vector<RZRUserReview> &reviews)
{
    for (const RZRUserReview &review : reviews) {
        // The status matters for this list alone; votes and photos are taken from a review in any
        // state.
        if (review.status == RZRUserReviewStatus::Published)
            approvedUserReviews.push_back(review);
        if (review.helpfulVoteCount > 0)
            helpfulUserReviews.push_back(review);
        if (review.agreementVoteCount > 0)
            agreedUserReviews.push_back(review);
        // Counts reviews, not votes: one with 4 helpful votes and 1 agreement adds 1. Adding up
        // the sizes of the two lists would count it twice.
        if (review.helpfulVoteCount > 0 || review.agreementVoteCount > 0)
            ++numberOfVotedReviews;
        for (const RZReviewPhoto &photo : review.photos) {
            const QUrl url = photo.largestImageInfo().URL;
            // Photos without an address are left out here, so the number on the scoreboard equals
            // the number of images in the gallery.
            if (url.isEmpty())
                continue;
            const auto image = std::make_shared<RZReviewPhotoImage>(url);
            image->title = review.hotelName;
            image->subtitle = captionOf(review);
            userReviewPhotoImages.push_back(image);
        }
    }
}
