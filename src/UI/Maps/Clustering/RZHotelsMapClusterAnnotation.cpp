/*
 * Makes clusters comparable by their members, whatever order these arrive in: the hash is combined
 * without regard to order, and the members are sorted by hash before isEqual compares them pair by
 * pair.
 */
#include "UI/Maps/Clustering/RZHotelsMapClusterAnnotation.h"

#include "Core/Localization/Strings/UnitsStrings.h"

static size_t combinedHash(const MapAnnotations &annotations)
{
    size_t hash = 0;
    for (const MapAnnotation &annotation : annotations)
        hash ^= annotation->hash();
    return hash;
}

// The base class is constructed before annotations_, so combinedHash reads the list before it is
// moved.
RZHotelsMapClusterAnnotation::RZHotelsMapClusterAnnotation(MapAnnotations annotations,
                                                           const CLLocationCoordinate2D &coordinate)
    : RZHotelsMapAnnotation(coordinate, combinedHash(annotations)), annotations_(std::move(annotations))
{
    std::ranges::sort(annotations_, {}, &RZHotelsMapAnnotation::hash);
}

QString RZHotelsMapClusterAnnotation::title() const
{
    return localizedNHotels(int(annotations_.size()));
}

bool RZHotelsMapClusterAnnotation::isEqual(const RZHotelsMapAnnotation &other) const
{
    const auto *const cluster = dynamic_cast<const RZHotelsMapClusterAnnotation *>(&other);
    // Clusters have a null hotel, so between two of them the base check compares just the
    // coordinates.
    return cluster && RZHotelsMapAnnotation::isEqual(other)
        && std::ranges::equal(annotations_, cluster->annotations_, MapAnnotationsAreEqual());
}
