#pragma once

#include "Platform/Maps/MapGeometry.h"

#include <QString>

#include <vector>

enum class MKDirectionsTransportType { Automobile, Walking };

struct MKRoute
{
    QString name;                                 // of the street that it follows longest
    std::vector<CLLocationCoordinate2D> polyline; // from the source to the destination; at least two points
    double distance = 0;                          // in metres
    double expectedTravelTime = 0;                // in seconds
    MKDirectionsTransportType transportType = MKDirectionsTransportType::Walking;
};
