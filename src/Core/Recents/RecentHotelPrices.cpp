/*
 * Keeps the prices loaded for one stay and downloads only those that are missing. The dates and
 * guests decide whether the cache still applies; the destination plays no part.
 */
#include "Core/Recents/RecentHotelPrices.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Support/ApplicationServices.h"

void RecentHotelPrices::reloadPrices(const RecentHotels &hotels, const RZSearchOptions &search)
{
    // Keeps a late answer for the previous stay out of the cache for the new one.
    downloader_.cancel();
    if (!isPricedFor(search))
        hotelCache_.clear();
    search_.emplace(search);

    RecentHotels unpriced = hotels;
    std::erase_if(unpriced, [this](const auto &hotel) { return hasUsablePrice(*hotel); });
    // insert() below doesn't replace existing keys, so an entry without a usable price would block
    // its new result.
    for (const auto &hotel : unpriced)
        hotelCache_.erase(hotel->hotel_id);
    // `loaded_` isn't called here, as nothing is downloaded.
    if (unpriced.empty() || !ApplicationServices::shared().online())
        return;
    loadPriceForHotels(downloader_, unpriced, search, [this](const HotelsByID &results, const Error &) {
        hotelCache_.insert(results.begin(), results.end());
        loaded_();
    });
}

std::optional<double> RecentHotelPrices::amountForHotel(const Hotel &hotel) const
{
    const auto cached = hotelCache_.find(hotel.hotel_id);
    if (cached == hotelCache_.end() || !cached->second->searchedMinPrice)
        return {};
    return cached->second->searchedMinPrice->amount;
}

bool RecentHotelPrices::isPricedFor(const RZSearchOptions &search) const
{
    return search_ && search_->checkin() == search.checkin() && search_->checkout() == search.checkout()
        && search_->guestInfo() == search.guestInfo();
}

bool RecentHotelPrices::hasUsablePrice(const Hotel &hotel) const
{
    // A missing entry, a missing price and an amount of 0 are all treated alike and requested
    // again at the next reload.
    return amountForHotel(hotel).value_or(0) > 0;
}
