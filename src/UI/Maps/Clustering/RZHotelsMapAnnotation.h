#pragma once

#include "Platform/MapView/MKAnnotation.h"

#include <unordered_set>

class Hotel;

// A property on the clustered map. Its position and identity are copied when it is created, so other threads can
// compare and cluster annotations without reading the property.
class RZHotelsMapAnnotation : public MKAnnotation
{
public:
    explicit RZHotelsMapAnnotation(std::shared_ptr<Hotel> hotel);

    // Null for a cluster.
    const std::shared_ptr<Hotel> &hotel() const { return hotel_; }
    CLLocationCoordinate2D coordinate() const override { return coordinate_; }
    const MKMapPoint &mapPoint() const { return mapPoint_; }
    QString title() const override;

    // The same Hotel object at the same place. A property that was downloaded again may have another price, so its
    // annotation is a different one.
    virtual bool isEqual(const RZHotelsMapAnnotation &other) const;
    size_t hash() const { return hash_; }

protected:
    RZHotelsMapAnnotation(const CLLocationCoordinate2D &coordinate, size_t hash);

private:
    const std::shared_ptr<Hotel> hotel_;
    const CLLocationCoordinate2D coordinate_;
    const MKMapPoint mapPoint_;
    const size_t hash_;
};

using MapAnnotation = std::shared_ptr<RZHotelsMapAnnotation>;
using MapAnnotations = std::vector<MapAnnotation>;

struct MapAnnotationHash
{
    size_t operator()(const MapAnnotation &annotation) const { return annotation->hash(); }
};

struct MapAnnotationsAreEqual
{
    bool operator()(const MapAnnotation &a, const MapAnnotation &b) const { return a == b || a->isEqual(*b); }
};

using MapAnnotationSet = std::unordered_set<MapAnnotation, MapAnnotationHash, MapAnnotationsAreEqual>;

// Compares the annotations by value, unlike the sets' operator==.
bool haveEqualAnnotations(const MapAnnotationSet &a, const MapAnnotationSet &b);
