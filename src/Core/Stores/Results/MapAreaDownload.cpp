/*
 * Folds changes of search, region and visibility into a single pending or running download. Each
 * setter stores its value and calls restart(), which cancels the current call and arms a short
 * timer; download() then sends the call, and take() merges the answer. Listeners are notified
 * through setLoading(), so hotels_ has to be up to date before it runs.
 */
#include "Core/Stores/Results/MapAreaDownload.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Search/RZSearchOptions.h"
#include "Core/Support/GeographicHelpers.h"
#include "Platform/Foundation/Clock.h"

void MapAreaDownload::setSearch(const RZSearchOptions &search)
{
    checkin_ = search.checkin();
    checkout_ = search.checkout();
    guests_ = search.guestInfo();
    call_.travelPurpose = search.travelPurpose();
    hotels_.clear();
    restart();
}

void MapAreaDownload::setRegion(const MKCoordinateRegion &region)
{
    if (coordinateRegionsAreEqual(region, region_))
        return;
    region_ = region;
    restart();
}

void MapAreaDownload::setMapIsVisible(bool isVisible)
{
    // The exchange stores the new value before restart() reads it. Hiding the map goes through
    // restart() too, which cancels the call and leaves no timer.
    if (std::exchange(mapIsVisible_, isVisible) != isVisible)
        restart();
}

void MapAreaDownload::restart()
{
    constexpr double quietPeriod = 0.1;
    call_.cancel();
    // A default span counts as no region yet.
    const bool isWanted = mapIsVisible_ && checkin_.isValid() && region_.span != MKCoordinateSpan();
    delay_ = isWanted ? Clock::after(quietPeriod, [this] { download(); }) : Subscription();
    setLoading(isWanted);
}

void MapAreaDownload::download()
{
    constexpr int limit = 50;
    call_.xmlCallWithRegion(region_, checkin_, checkout_, guests_, limit,
                            [this](const QVariantList &entries, const Error &error) {
                                if (!error)
                                    take(hotelsFrom_XMLHotelGeoCall(entries));
                                setLoading(false);
                            });
}

// A property whose price is unchanged keeps its object, and therefore its pin and its open card.
void MapAreaDownload::take(HotelsByID hotels)
{
    for (auto &[id, hotel] : hotels) {
        // Tagged before the swap below, because a kept object got its tag when it first arrived
        // and would otherwise collect another one with each download.
        hotel->searchTags.append(HotelGeoCall::searchTag);
        const auto known = hotels_.find(id);
        if (known != hotels_.end() && minPriceAmount(*known->second) == minPriceAmount(*hotel))
            hotel = known->second;
    }
    hotels_ = std::move(hotels);
}

void MapAreaDownload::setLoading(bool isLoading)
{
    isLoading_ = isLoading;
    didChange_();
}
