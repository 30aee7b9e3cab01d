#pragma once

#include "Platform/Maps/MKPlacemark.h"

// A place that a route starts or ends at.
struct MKMapItem
{
    MKPlacemark placemark;
    QString name = {};
};
