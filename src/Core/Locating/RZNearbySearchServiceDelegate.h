#pragma once

#include <memory>
#include <vector>

class Location;
class RZNearbySearchService;

class RZNearbySearchServiceDelegate
{
public:
    virtual ~RZNearbySearchServiceDelegate() = default;
    // First the place where the traveller is, then the cities around it.
    virtual void
    nearbySearchServiceDidUpdateNearbyLocations(RZNearbySearchService &,
                                                const std::vector<std::shared_ptr<const Location>> &locations) = 0;
};
