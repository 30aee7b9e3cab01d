/*
 * Replaces the properties of a cluster, derives the new region and notifies observers.
 */
#include "UI/Maps/Annotations/ClusterAnnotation.h"

#include "Core/Localization/Strings/UnitsStrings.h"
#include "Core/Support/GeographicHelpers.h"
#include "Platform/Foundation/Fields.h"

const Fields &ClusterAnnotation::fields() const
{
    static const Fields table = MKAnnotation::fields().with({
        observable("clusterRegion"),
        observable("hotelCount"),
    });
    return table;
}

void ClusterAnnotation::setHotelAnnotations(HotelAnnotations annotations)
{
    // The subtitle is made from the count and the coordinate is the region's centre, so they
    // change along with the two stored values.
    const auto keys = {"subtitle", "coordinate", "clusterRegion", "hotelCount"};
    const MKCoordinateRegion region = coordinateRegionFittingAnnotations(annotations, {location_->coordinate(), {}});
    // The region is compared too, because the same annotations can report new coordinates.
    if (annotations == hotelAnnotations_ && region == clusterRegion_)
        return;
    // Announced before the assignments, while the getters still return the old values.
    for (const char *key : keys)
        willChange(key);
    hotelAnnotations_ = std::move(annotations);
    clusterRegion_ = region;
    for (const char *key : keys)
        didChange(key);
}

QString ClusterAnnotation::subtitle() const
{
    return localizedNHotels(qint64(hotelCount()));
}
