#pragma once

#include "Core/Locating/RZNearbySearchService.h"
#include "Core/Stores/Destinations/RZLocationHistory.h"
#include "iPhoneUI/ViewControllers/Destinations/DestinationScope.h"
#include "iPhoneUI/ViewControllers/Destinations/Rows/DestinationRow.h"

// The destinations offered before the user types: nearby, recent and popular.
class DefaultDestinations : public Object, public RZNearbySearchServiceDelegate
{
public:
    // The callback is called when a list changes asynchronously.
    explicit DefaultDestinations(std::function<void(DestinationScope)> changed);

    // Reloads the history.
    void reset();

    // Omits Recents when the history is empty.
    std::vector<DestinationScope> availableScopes() const;
    QString titleOf(DestinationScope scope) const;
    DestinationRows destinationsIn(DestinationScope scope) const;

    bool isRecent(const Location &location) const;
    void deleteRecent(size_t index);

    // Requests the device's location, unless it is known or the user has denied access.
    void locate();

private:
    void
    nearbySearchServiceDidUpdateNearbyLocations(RZNearbySearchService &,
                                                const std::vector<std::shared_ptr<const Location>> &locations) override;
    void takePopularDestinations(const QVariantList &destinations);

    const std::function<void(DestinationScope)> changed_;
    RZLocationHistory::Entries history_;
    DestinationRows recent_, popular_;
    std::vector<std::shared_ptr<const Location>> nearbyCities_;
    RZNearbySearchService nearbySearch_;
    Subscription locating_, moves_;
};
