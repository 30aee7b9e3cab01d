#pragma once

#include "Core/Locating/RZNearbySearchService.h"
#include "Core/Stores/Destinations/RZLocationHistory.h"
#include "iPhoneUI/ViewControllers/Destinations/DestinationRow.h"
#include "iPhoneUI/ViewControllers/Destinations/DestinationScope.h"

// The destinations that are offered before anything is typed: around the traveller, chosen earlier, and popular ones.
class DefaultDestinations : public Object, public RZNearbySearchServiceDelegate
{
public:
    // Hears of lists that change by themselves.
    explicit DefaultDestinations(std::function<void(DestinationScope)> changed);

    // Reads the history anew.
    void reset();

    // Without a history there is nothing recent.
    std::vector<DestinationScope> availableScopes() const;
    QString titleOf(DestinationScope scope) const;
    DestinationRows destinationsIn(DestinationScope scope) const;

    bool isRecent(const Location &location) const;
    void deleteRecent(size_t index);

    // Asks the device where it is, unless that is known or the traveller doesn't want it.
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
