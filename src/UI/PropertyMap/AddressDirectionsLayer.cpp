/*
 * Puts a pin at an address and looks up placemarks for the address and the property. When both are
 * known, it asks for walking directions and draws the routes as overlays. If a lookup fails, the
 * route is never requested and the pin stays alone.
 */
#include "UI/PropertyMap/AddressDirectionsLayer.h"

#include "Core/DataModel/Locations/Address.h"
#include "Core/Locating/RZKReverseGeocoderCache.h"
#include "Core/Surroundings/RZKDirectionsCache.h"
#include "Platform/Maps/MKPolyline.h"
#include "UI/DesignSystem/Properties/AddressAttributedTexts.h"
#include "UI/Maps/Annotations/RZHotelLocationAnnotation.h"

AddressDirectionsLayer::AddressDirectionsLayer(MKMapView &map, const Address &address,
                                               const CLLocationCoordinate2D &property)
    : map_(map), pin_(std::make_shared<RZHotelLocationAnnotation>(address.coordinate(),
                                                                  attributedAnnotationTitle(address).string(),
                                                                  attributedAnnotationSubtitle(address).string()))
{
    map_.addAnnotation(pin_);
    geocode(address.coordinate(), source_);
    geocode(property, destination_);
}

void AddressDirectionsLayer::remove()
{
    map_.removeAnnotation(pin_);
    // lines_ holds each overlay that requestRoute added, so nothing else on the map is touched.
    map_.removeOverlays(lines_);
}

// The result goes into the member passed as placemark, so one method serves both ends of the
// route.
void AddressDirectionsLayer::geocode(const CLLocationCoordinate2D &coordinate, std::optional<MKPlacemark> &placemark)
{
    const auto found = [this, coordinate, &placemark](const std::vector<CLPlacemark> &placemarks, const Error &error) {
        if (error || placemarks.empty())
            return;
        // A placemark without a location of its own falls back to the coordinate that was asked
        // for.
        placemark = MKPlacemark{placemarks.front().location.value_or(coordinate)};
        // The lookups may finish in either order; the first finds the other end still empty, and
        // the second starts the request.
        if (source_ && destination_)
            requestRoute();
    };
    RZKReverseGeocoderCache::sharedInstance().reverseGeocodeLocation(coordinate, guarded(this, found));
}

void AddressDirectionsLayer::requestRoute()
{
    // Both optionals must be filled before this is called, as geocode makes sure.
    const MKDirectionsRequest request{{*source_}, {*destination_}, MKDirectionsTransportType::Walking};
    request_ = RZKDirectionsCache::sharedInstance().calculateDirections(
        request, [this](const MKDirectionsResponse &response, const Error &) {
            // The error isn't looked at: a response without routes simply adds no lines.
            for (const MKRoute &route : response.routes) {
                lines_.push_back(std::make_shared<MKPolyline>(mapPointsAlong(route.polyline)));
                map_.addOverlay(lines_.back());
            }
        });
}
