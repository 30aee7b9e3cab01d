#pragma once

#include "UI/Maps/Clustering/RZHotelsMapAnnotation.h"

// One pin for several properties.
class RZHotelsMapClusterAnnotation : public RZHotelsMapAnnotation
{
public:
    RZHotelsMapClusterAnnotation(MapAnnotations annotations, const CLLocationCoordinate2D &coordinate);

    const MapAnnotations &annotations() const { return annotations_; }
    QString title() const override;
    // The same members at the same place.
    bool isEqual(const RZHotelsMapAnnotation &other) const override;

private:
    MapAnnotations annotations_; // sorted by hash
};
