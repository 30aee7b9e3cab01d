#pragma once

#include "Core/DataModel/Reviews/HotelReview.h"
#include "Core/Networking/ReviewCalls/ReviewRequests.h"
#include "Core/Reviews/List/ReviewerFilter.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"

class Hotel;
struct RZJSONHotelReviews;

// Loads a property's reviews page by page. It has a list of its own, so a filter never changes the property's reviews.
// Main thread only.
class ReviewPager
{
public:
    using Reviews = std::vector<std::shared_ptr<const HotelReview>>;

    // Starts with the reviews that the property already has. `didLoadPage` runs after each page and each failure.
    ReviewPager(const Hotel &hotel, ReviewPageOptions options, std::function<void(const Error &)> didLoadPage);
    ReviewPager(const ReviewPager &) = delete;

    const Reviews &reviews() const { return reviews_; }
    std::optional<int> indexOfReview(qint64 reviewId) const;
    bool isLoading() const { return bool(request_); }
    bool finishedLoading() const { return receivedEmptyPage_ || offset_ >= reviewCount_; }

    const ReviewerFilter &filter() const { return filter_; }
    // Empties the list and cancels a running request.
    void setFilter(const ReviewerFilter &filter);
    // True from the first page of a filter that has no reviews until the next page.
    bool firstPageMissedFilter() const;
    // Asks the server to deliver this review on the first page. Cancels a running request, which doesn't name it.
    void setCustomReviewID(qint64 reviewId)
    {
        cancel();
        options_.customReviewId = reviewId;
    }

    // Does nothing while a request is running or after the last page.
    void loadNextPage();
    void cancel() { request_.cancel(); }

private:
    static constexpr int pageSize = 25;

    void appendPage(const RZJSONHotelReviews &page);

    const qint64 hotelId_;
    const int reviewCount_;
    ReviewPageOptions options_;
    const std::function<void(const Error &)> didLoadPage_;
    ReviewerFilter filter_ = ReviewerFilter::allReviewers();
    Reviews reviews_;
    int offset_ = 0;
    bool receivedEmptyPage_ = false;
    RequestHandle request_;
};
