/*
 * Keeps one flag for each review hash in a domain of the default key-value storage, so two copies
 * of a review with the same hash share their vote; a write without a hash is dropped.
 */
#include "Core/Reviews/HotelReviewHelpfulVotesStore.h"

#include "Core/DataModel/Reviews/HotelReview.h"
#include "Core/Support/Storage/KeyValueStorage.h"

bool HotelReviewHelpfulVotesStore::votedHelpfulForHotelReview(const HotelReview &review)
{
    return KeyValueStorage::defaultStorage()
        .objectForKey(review.reviewHash, HotelReviewHelpfulVotesStoreDomain)
        .toBool();
}

void HotelReviewHelpfulVotesStore::setVotedHelpful(bool voted, const HotelReview &review)
{
    if (review.reviewHash.isEmpty())
        return;
    KeyValueStorage &storage = KeyValueStorage::defaultStorage();
    storage.storeObject(voted, review.reviewHash, HotelReviewHelpfulVotesStoreDomain);
    storage.synchronizeOnBackground();
}
