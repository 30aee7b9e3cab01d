/*
 * Gathers the properties of a collection in viewing order, and turns such a list and a search into
 * the IDs, dates and guests that the downloader takes.
 */
#include "Core/Recents/RecentHotels.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelOrder.h"
#include "Core/DataModel/Search/RZResvanaSearchSettings.h"
#include "Core/DataModel/Search/RZSearchOptions.h"
#include "Core/Stores/Hotels/HotelCloud.h"

RecentHotels recentHotelsInCollection(HotelCollection collection)
{
    RecentHotels hotels;
    for (const auto &[id, hotel] : HotelCloud::instance()->hotelsInCollection(collection)) {
        // Keeps null pointers out of the list, whose elements are dereferenced without a check.
        if (hotel)
            hotels.push_back(hotel);
    }
    sortHotels(hotels, compareByViewed);
    return hotels;
}

std::pair<QDate, QDate> pricedDates(const RZSearchOptions &search)
{
    const QDate checkin = possibleCheckin(search.checkin());
    // Check-out is counted from the adjusted check-in: three nights from the 1st, priced on the
    // 5th, run from the 5th to the 8th.
    return {checkin, checkin.addDays(search.numberOfNights())};
}

void loadPriceForHotels(AvailabilityHotelDownloader &downloader, const RecentHotels &hotels,
                        const RZSearchOptions &search, AvailabilityHotelDownloader::Completion completion)
{
    std::vector<qint64> ids;
    for (const auto &hotel : hotels)
        ids.push_back(hotel->hotel_id);
    const auto [checkin, checkout] = pricedDates(search);
    downloader.getHotels(ids, checkin, checkout, search.guestInfo(), std::move(completion));
}
