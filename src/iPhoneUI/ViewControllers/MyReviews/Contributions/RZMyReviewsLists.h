#pragma once

#include "Core/Reviews/UserReviews/RZRUserReview.h"
#include "Gallery/RZGImage.h"

// The user's reviews, sorted into the lists behind the scoreboard.
struct RZMyReviewsLists
{
    explicit RZMyReviewsLists(const std::vector<RZRUserReview> &reviews);

    std::vector<RZRUserReview> approvedUserReviews, helpfulUserReviews, agreedUserReviews;
    qint64 numberOfVotedReviews = 0; // a review can have votes of both kinds
    RZGImages userReviewPhotoImages; // with the stay as their caption
};
