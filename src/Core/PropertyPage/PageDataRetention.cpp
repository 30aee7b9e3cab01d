/*
 * Each opened page appends an entry to a shared queue. Once the queue exceeds its limit, the
 * oldest entry whose page has closed is dropped and its property's offers and photo lists may be
 * released. Entries of open pages are skipped, so the queue can outgrow the limit while they live.
 */
#include "Core/PropertyPage/PageDataRetention.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Platform/Foundation/Singletons.h"

#include <deque>

namespace {

struct RetainedPages
{
    struct Page
    {
        std::weak_ptr<Hotel> hotel;
        std::weak_ptr<void> user; // expires when the page closes
    };
    std::deque<Page> pages; // oldest first
};

void releasePageData(Hotel &hotel)
{
    hotel.clean();
    for (auto *photos : {&hotel.picture60URLs, &hotel.pictureFullURLs, &hotel.pictureHighResURLs}) {
        photos->resize(std::min<size_t>(photos->size(), 1)); // the main photo
        photos->shrink_to_fit();
    }
    for (auto *photos : {&hotel.reviewPicture60URLs, &hotel.reviewPictureFullURLs, &hotel.reviewPictureHighResURLs})
        *photos = std::vector<PhotoURL>();
    hotel.reviewScoreBreakdown = nullptr;
}

void releaseOldestClosedPage(std::deque<RetainedPages::Page> &pages)
{
    const auto oldest = std::ranges::find_if(pages, [](const auto &page) { return page.user.expired(); });
    if (oldest == pages.end())
        return;
    const std::shared_ptr<Hotel> hotel = oldest->hotel.lock();
    pages.erase(oldest);
    // The property may have been opened again: with entries A, B, A, dropping the first A must
    // leave the data for the second.
    const bool hasLaterPage = std::ranges::any_of(pages, [&](const auto &page) { return page.hotel.lock() == hotel; });
    const auto &stay = Resvana::currentResvana();
    if (hotel && !hasLaterPage && !(stay && stay->hotel() == hotel))
        releasePageData(*hotel);
}

} // namespace

Subscription retainPageData(const std::shared_ptr<Hotel> &hotel)
{
    constexpr size_t retainedCount = 5;
    auto &pages = singleton<RetainedPages>().pages;
    auto user = std::make_shared<char>();
    pages.push_back({hotel, user});
    if (pages.size() > retainedCount)
        releaseOldestClosedPage(pages);
    // The token lives as long as this handle. Closing a page only expires it; the data goes when a
    // later call finds the queue too long.
    return Subscription([user]() mutable { user.reset(); });
}
