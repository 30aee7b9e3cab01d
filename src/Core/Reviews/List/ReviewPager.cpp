/*
 * Collects a property's reviews in a list that starts with those the property already holds and
 * grows by one page per request. The offset starts at 0 regardless of these, so the first page can
 * deliver them again, and duplicates are replaced instead of added. A new filter resets the list,
 * the offset and the end marker together. After a failure the offset is unchanged, so the next
 * call asks for the same page.
 */
#include "Core/Reviews/List/ReviewPager.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Responses/Reviews/RZJSONHotelReviews.h"
#include "Core/Networking/RZMobileBackendService.h"

ReviewPager::ReviewPager(const Hotel &hotel, ReviewPageOptions options, std::function<void(const Error &)> didLoadPage)
    : hotelId_(hotel.hotel_id), reviewCount_(hotel.reviewCount), options_(std::move(options)),
      didLoadPage_(std::move(didLoadPage)), reviews_(hotel.reviews)
{
}

std::optional<int> ReviewPager::indexOfReview(qint64 reviewId) const
{
    const auto found = std::ranges::find(reviews_, reviewId, &HotelReview::reviewId);
    return found == reviews_.end() ? std::nullopt : std::optional(int(found - reviews_.begin()));
}

void ReviewPager::setFilter(const ReviewerFilter &filter)
{
    // Comes first, or a page of the old filter could still be appended to the emptied list.
    cancel();
    filter_ = filter;
    options_.filterByReviewerType = filter.reviewerType();
    reviews_.clear();
    offset_ = 0;
    receivedEmptyPage_ = false;
}

bool ReviewPager::firstPageMissedFilter() const
{
    // The offset equals the page size only between the first and the second page.
    if (offset_ != pageSize || filter_ == ReviewerFilter::allReviewers())
        return false;
    // Only the first review is tested, so a mismatch further down goes unnoticed.
    return reviews_.empty() || !filter_.matches(*reviews_.front());
}

void ReviewPager::loadNextPage()
{
    if (isLoading() || finishedLoading())
        return;
    request_ = backend().send<RZJSONHotelReviews>(reviewPageRequest(hotelId_, quint64(offset_), options_),
                                                  [this](const auto &page, const Error &error) {
                                                      // The page is merged before the callback runs, which
                                                      // therefore sees the new list and offset.
                                                      if (!error)
                                                          appendPage(*page);
                                                      didLoadPage_(error);
                                                  });
}

void ReviewPager::appendPage(const RZJSONHotelReviews &page)
{
    // Advances by a whole page even if fewer records arrive or some are unusable. With 60 reviews
    // the offset goes 25, 50, 75, and loading ends after the third page because 75 is at least 60.
    offset_ += pageSize;
    // With a filter the server still reports the unfiltered total, so only an empty page marks the end.
    receivedEmptyPage_ = page.result.empty();

    Reviews usable;
    for (const auto &record : page.result) {
        if (auto review = HotelReview::withJSON(*record))
            usable.push_back(std::move(review));
    }
    const QString type = filter_.reviewerType();
    // Sorts within this page only, so rows already in the list don't move. Reviews that compare as
    // equal keep the server's order.
    std::ranges::stable_sort(usable, [&](const auto &a, const auto &b) { return a->compare(*b, type) < 0; });
    for (const auto &review : usable) {
        // The list already includes the reviews just added from this page, so duplicates within a
        // page are merged as well.
        const auto earlier =
            std::ranges::find_if(reviews_, [&](const auto &held) { return held->isDuplicateOf(*review); });
        if (earlier == reviews_.end())
            reviews_.push_back(review);
        else
            *earlier = review; // the property page's copy lacks the avatar and the photos
    }
}
