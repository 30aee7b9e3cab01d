#pragma once

#include "Platform/Maps/MapGeometry.h"

// Something that covers an area of a map, such as a route or a region. A renderer draws it.
class MKOverlay
{
public:
    virtual ~MKOverlay() = default;

    virtual MKMapRect boundingMapRect() const = 0;
    virtual CLLocationCoordinate2D coordinate() const
    {
        return MKCoordinateForMapPoint(MKMapRectGetCenter(boundingMapRect()));
    }
};
