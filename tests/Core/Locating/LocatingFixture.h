#pragma once

#include "Core/Networking/ServersUnderTest.h"
#include "Platform/Positioning/CLGeocoder.h"
#include "Platform/Positioning/DevicePosition.h"

inline constexpr CLLocationCoordinate2D lisbon{38.7223, -9.1393};
inline constexpr CLLocationCoordinate2D vienna{48.2085, 16.3721};

// A device in Lisbon with undetermined location permission, and the stand-in servers.
class LocatingFixture : public ServersUnderTest
{
protected:
    LocatingFixture()
    {
        CLGeocoder::setService(QUrl(servers().description()["geocoderUrl"].toString()));
        DevicePosition::change([](DevicePosition &device) { device = {.coordinate = lisbon}; });
    }
};
