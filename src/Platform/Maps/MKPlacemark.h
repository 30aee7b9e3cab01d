#pragma once

#include "Platform/Maps/MapGeometry.h"

#include <QVariantMap>

// A coordinate with its address.
struct MKPlacemark
{
    CLLocationCoordinate2D coordinate;
    QVariantMap addressDictionary = {};
};
