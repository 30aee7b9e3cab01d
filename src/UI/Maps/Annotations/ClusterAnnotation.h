/*
 * Presents the properties of one location as a single annotation. Its count, region, coordinate
 * and subtitle all follow from the list given to setHotelAnnotations(), so that is the one call
 * that moves or relabels the pin.
 */
#pragma once

#include "Core/DataModel/Locations/Location.h"
#include "UI/Maps/Annotations/HotelAnnotation.h"
#include "UI/Maps/Pins/HotelPins.h"

// The properties of one city or district, as a single pin.
class ClusterAnnotation : public MKAnnotation
{
public:
    // The location must not be null, since title() dereferences it unchecked. The cluster starts
    // without properties and with a default region.
    ClusterAnnotation(std::shared_ptr<const Location> location, ClusterPinKind type)
        : location_(std::move(location)), type_(type)
    {
    }
    const Fields &fields() const override;

    const std::shared_ptr<const Location> &location() const { return location_; }
    ClusterPinKind type() const { return type_; }

    const HotelAnnotations &hotelAnnotations() const { return hotelAnnotations_; }
    void setHotelAnnotations(HotelAnnotations annotations);
    // These two are observable.
    size_t hotelCount() const { return hotelAnnotations_.size(); }
    const MKCoordinateRegion &clusterRegion() const { return clusterRegion_; }

    // The middle of the properties' region, not the location's own coordinate.
    CLLocationCoordinate2D coordinate() const override { return clusterRegion_.center; }
    QString title() const override { return location_->string(); }
    QString subtitle() const override;

    // Sorts the largest clusters first.
    static bool isLarger(const std::shared_ptr<ClusterAnnotation> &a, const std::shared_ptr<ClusterAnnotation> &b)
    {
        // The strict comparison treats clusters of equal size as equivalent, as std::sort
        // requires.
        return a->hotelCount() > b->hotelCount();
    }

private:
    const std::shared_ptr<const Location> location_;
    const ClusterPinKind type_;
    HotelAnnotations hotelAnnotations_;
    MKCoordinateRegion clusterRegion_;
};
