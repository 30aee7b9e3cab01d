#pragma once

#include "Platform/MapServices/MKRoute.h"

#include <optional>

class StreetNetwork;

// In metres per second, and how much longer streets are than the straight line.
constexpr double drivingSpeed = 10, drivingDetour = 1.3;

// None if the places are over 30 km apart, far from any street, or separated by water.
std::optional<MKRoute> findRoute(StreetNetwork &streets, const CLLocationCoordinate2D &from,
                                 const CLLocationCoordinate2D &to, MKDirectionsTransportType transportType);
