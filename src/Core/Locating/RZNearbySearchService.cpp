/*
 * Searches for cities at the provider's coordinate, once on construction and then on each observed
 * change, and hands the delegate the list.
 */
#include "Core/Locating/RZNearbySearchService.h"

#include "Core/Networking/LocationCalls/CitySearch.h"

RZNearbySearchService::RZNearbySearchService()
    : moves_(locationProvider_->observe("currentLocationCoordinate", [this] { follow(); }))
{
    follow();
}

void RZNearbySearchService::follow()
{
    const CLLocationCoordinate2D coordinate = locationProvider_->currentLocationCoordinate();
    // A default-constructed coordinate starts no search.
    if (coordinate != CLLocationCoordinate2D())
        updateCurrentLocation(coordinate);
}

void RZNearbySearchService::updateCurrentLocation(const CLLocationCoordinate2D &coordinate)
{
    search_ = nearestCitiesForCoordinate(
        coordinate, 0, DispatchQueue::main(), [this](const auto &cities, const Error &error) {
            // After an error the delegate isn't called, so it keeps the list it got before.
            if (error || !delegate_)
                return;
            // Read when the answer arrives, not when the search began.
            std::vector<std::shared_ptr<const Location>> locations{locationProvider_->currentLocation()};
            locations.insert(locations.end(), cities.begin(), cities.end());
            delegate_->nearbySearchServiceDidUpdateNearbyLocations(*this, locations);
        });
}
