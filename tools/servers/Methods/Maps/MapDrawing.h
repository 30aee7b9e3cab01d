#pragma once

#include "Platform/Maps/MapGeometry.h"

#include <QString>

#include <vector>

class StreetNetwork;

// An SVG map of the surroundings of `place`, or of the whole route that leads there.
QString drawnMap(StreetNetwork &streets, const CLLocationCoordinate2D &place,
                 const std::vector<CLLocationCoordinate2D> &route);
