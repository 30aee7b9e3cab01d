#pragma once

#include "Platform/Maps/MapGeometry.h"

#include <QVariantMap>

// A point on the map with what is known of its address.
struct MKPlacemark
{
    CLLocationCoordinate2D coordinate;
    QVariantMap addressDictionary = {};
};
