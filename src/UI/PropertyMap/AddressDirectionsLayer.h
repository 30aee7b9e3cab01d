#pragma once

#include "Platform/Foundation/RequestHandle.h"
#include "Platform/MapView/MKMapView.h"
#include "Platform/Maps/MKPlacemark.h"

class Address;

// Shows a searched address on a map, with the walking route from there to a property. Without a route, only the
// address shows.
class AddressDirectionsLayer : public Object
{
public:
    AddressDirectionsLayer(MKMapView &map, const Address &address, const CLLocationCoordinate2D &property);
    // Takes the pin and the route off the map.
    void remove();

private:
    void geocode(const CLLocationCoordinate2D &coordinate, std::optional<MKPlacemark> &placemark);
    void requestRoute();

    MKMapView &map_;
    std::shared_ptr<MKAnnotation> pin_;
    MKMapView::Overlays lines_;
    std::optional<MKPlacemark> source_, destination_;
    RequestHandle request_;
};
