/*
 * Lets a review be voted for once: the vote is stored before the request starts, so a second call
 * returns false even while the first is still being sent.
 */
#include "Core/Reviews/List/HelpfulVotes.h"

#include "Core/Networking/ReviewCalls/RZRReviewVoteCall.h"
#include "Core/Reviews/HotelReviewHelpfulVotesStore.h"

bool castHelpfulVote(const HotelReview &review)
{
    if (HotelReviewHelpfulVotesStore::votedHelpfulForHotelReview(review))
        return false;
    HotelReviewHelpfulVotesStore::setVotedHelpful(true, review);
    // Detached because nobody keeps the handle; a failure is only logged.
    submitHelpfulVoteForReview(review, [](const Error &error) {
        logIfFailed("Sending a helpful vote", error);
    }).detach();
    return true;
}
