/*
 * Gives annotations the position, hash and equality that MapAnnotationSet relies on. The hash
 * comes from the property's id, equality from the Hotel object and its place, so two downloads of
 * one property share a hash without being equal.
 */
#include "UI/Maps/Clustering/RZHotelsMapAnnotation.h"

#include "Core/DataModel/Hotel/Hotel.h"

// The hotel must not be null. It is declared first, so it is set before the other members read it.
RZHotelsMapAnnotation::RZHotelsMapAnnotation(std::shared_ptr<Hotel> hotel)
    : hotel_(std::move(hotel)), coordinate_(hotel_->location), mapPoint_(MKMapPointForCoordinate(coordinate_)),
      hash_(qHash(hotel_->hotel_id))
{
}

RZHotelsMapAnnotation::RZHotelsMapAnnotation(const CLLocationCoordinate2D &coordinate, size_t hash)
    : coordinate_(coordinate), mapPoint_(MKMapPointForCoordinate(coordinate)), hash_(hash)
{
}

QString RZHotelsMapAnnotation::title() const
{
    return hotel_->localizedName();
}

bool RZHotelsMapAnnotation::isEqual(const RZHotelsMapAnnotation &other) const
{
    constexpr double tolerance = 1e-5;
    return hotel_ == other.hotel_ && std::abs(coordinate_.latitude - other.coordinate_.latitude) < tolerance
        && std::abs(coordinate_.longitude - other.coordinate_.longitude) < tolerance;
}

// With equal sizes and no duplicates within a set, checking in one direction is enough.
bool haveEqualAnnotations(const MapAnnotationSet &a, const MapAnnotationSet &b)
{
    return a.size() == b.size() && std::ranges::all_of(a, [&](const MapAnnotation &each) { return b.contains(each); });
}
