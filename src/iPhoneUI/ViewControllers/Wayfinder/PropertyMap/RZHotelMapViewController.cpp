/*
 * Fills a map with the pins around a reserved property and the walks to it. Both come from
 * pinsAroundReservedProperty() and are rebuilt before each appearance; the walks are requested
 * separately and are drawn when their answers arrive. addPins() also collects the coordinates that
 * zoomToPins() needs once the screen has appeared, so it has to run first. The map then asks this
 * object, as its delegate, for the views and line renderers.
 */
#include "iPhoneUI/ViewControllers/Wayfinder/PropertyMap/RZHotelMapViewController.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Surroundings/RZKDirectionsCache.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/MapView/MKAnnotationView.h"
#include "Platform/MapView/Overlays/MKPolylineRenderer.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Wayfinding/ReservedPropertyLocation.h"
#include "iPhoneUI/ViewControllers/Wayfinder/PropertyMap/ReservedPropertyPins.h"

#include <algorithm>

using Type = RZHotelLocationAnnotation::Type;

RZHotelMapViewController::RZHotelMapViewController(std::shared_ptr<RZCompletedResvana> resvana)
    : resvana_(std::move(resvana)), mapView_(std::make_shared<MKMapView>())
{
}

void RZHotelMapViewController::viewDidLoad()
{
    UIViewController::viewDidLoad();
    showTranslation(*this, "ios_hp_show_on_map");
    setEdgesForExtendedLayout({});
    // Set before anything is added, because the pins and lines get their looks from the delegate.
    mapView_->setDelegate(this);
    mapView_->setShowsScale(true);
    mapView_->setShowsCompass(true);
    addFillingSubview(*view(), mapView_);
}

void RZHotelMapViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    addWalkingRoutes();
    addPins();
}

void RZHotelMapViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    navigationItem(*this).setRightBarButtonItem(std::make_shared<UIBarButtonItem>(
        UIBarButtonSystemItem::Action, guarded(this, [this] { showReservedPropertyLocation(*this, resvana_); })));
    zoomToPins();
}

void RZHotelMapViewController::addPins()
{
    mapView_->removeAnnotations(mapView_->annotations());
    // Emptied with the pins, or places from earlier appearances would still widen the zoom.
    placesIncludedInZoom_.clear();
    for (const auto &pin : pinsAroundReservedProperty(*resvana_)) {
        mapView_->addAnnotation(pin);
        // Airports can be far away.
        if (pin->type() != Type::Airport)
            placesIncludedInZoom_.push_back(pin->coordinate());
    }
}

void RZHotelMapViewController::zoomToPins()
{
    const CLLocationCoordinate2D &hotel = resvana_->hotel->location;
    if (!CLLocationCoordinate2DIsValid(hotel))
        return;
    // The hotel is in the centre, so a place needs at least twice its distance as span. For a
    // station 0.02 degrees to the north, that is 2.5 * 0.02 + 0.01 = 0.06, which reaches 0.03 to
    // each side. With no other places the span stays at 0.01.
    constexpr double margin = 0.01, spread = 2.5; // with 2, the farthest pin would touch the edge
    MKCoordinateSpan span{margin, margin};
    for (const CLLocationCoordinate2D &place : placesIncludedInZoom_) {
        span.latitudeDelta = std::max(span.latitudeDelta, spread * std::abs(place.latitude - hotel.latitude) + margin);
        span.longitudeDelta =
            std::max(span.longitudeDelta, spread * std::abs(place.longitude - hotel.longitude) + margin);
    }
    mapView_->setRegion({hotel, span}, true);
}

void RZHotelMapViewController::addWalkingRoutes()
{
    // Handles and lines of the last appearance go together, so neither pile up when the screen is
    // shown again.
    routes_.clear();
    mapView_->removeOverlays(mapView_->overlays());
    for (const auto &pin : pinsAroundReservedProperty(*resvana_)) {
        if (pin->type() == Type::SearchedLocation || pin->type() == Type::TrainStation)
            addWalkingRouteFrom(pin->coordinate());
    }
}

void RZHotelMapViewController::addWalkingRouteFrom(const CLLocationCoordinate2D &start)
{
    const MKDirectionsRequest request{{{start}}, {{resvana_->hotel->location}}, MKDirectionsTransportType::Walking};
    routes_.push_back(RZKDirectionsCache::sharedInstance().calculateDirections(
        request, [this](const MKDirectionsResponse &response, const Error &) {
            // Each route in the answer gets a line of its own. The error isn't looked at: an
            // answer without routes adds nothing.
            for (const MKRoute &route : response.routes)
                mapView_->addOverlay(std::make_shared<MKPolyline>(mapPointsAlong(route.polyline)));
        }));
}

std::shared_ptr<MKAnnotationView>
RZHotelMapViewController::mapViewViewForAnnotation(MKMapView &map, const std::shared_ptr<MKAnnotation> &annotation)
{
    const auto pin = map.reusableAnnotationView(annotation, "HotelPinAnnotationView");
    // The cast relies on addPins() being the only source of annotations. One of another class,
    // such as the user's location, would have to be handled before it.
    const UIImage image = imageForAnnotationType(static_cast<const RZHotelLocationAnnotation &>(*annotation).type());
    // Set every time, since a reused view may still have the image of another type.
    pin->setImage(image);
    // A view is centred on its coordinate. Moved up by half its height, the image has its lower
    // edge there: one 40 points high moves by -20.
    pin->setCenterOffset({0, -image.size().height() / 2});
    pin->setCanShowCallout(true);
    return pin;
}

std::shared_ptr<MKOverlayRenderer>
RZHotelMapViewController::mapViewRendererForOverlay(MKMapView &, const std::shared_ptr<MKOverlay> &overlay)
{
    const auto renderer = std::make_shared<MKPolylineRenderer>(std::static_pointer_cast<MKPolyline>(overlay));
    renderer->setStrokeColor(resvanaBrightBlueColor());
    renderer->setLineWidth(5);
    return renderer;
}
