#pragma once

#include "Core/Locating/RZCurrentLocationProvider.h"
#include "Core/Locating/RZNearbySearchServiceDelegate.h"
#include "Platform/Foundation/RequestHandle.h"
#include "Platform/Foundation/Weak.h"

// Finds the cities around the traveller's position, and again whenever that changes. Main thread only.
class RZNearbySearchService : public Object
{
public:
    RZNearbySearchService();

    void setDelegate(Weak<RZNearbySearchServiceDelegate> delegate) { delegate_ = std::move(delegate); }
    void updateCurrentLocation(const CLLocationCoordinate2D &coordinate);

private:
    void follow();

    const std::shared_ptr<RZCurrentLocationProvider> locationProvider_ = RZCurrentLocationProvider::sharedProvider();
    Weak<RZNearbySearchServiceDelegate> delegate_;
    RequestHandle search_;
    Subscription moves_;
};
