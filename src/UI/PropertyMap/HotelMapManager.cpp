/*
 * Runs a map around one property: its pin and callout, the route from a searched address, and the
 * walking distances of an experiment. setHotel is the entry point, and replaces the pin and the
 * route for each new property. As the map's delegate it supplies views and renderers, sharing that
 * work with popover_ and walkingDistances_. Callout settings take effect when the pin's view is
 * made, so changing one puts the pin on the map anew.
 */
#include "UI/PropertyMap/HotelMapManager.h"

#include "Core/DataModel/Locations/Address.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/GeographicHelpers.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Foundation/Device.h"
#include "Platform/MapView/MKUserLocation.h"
#include "Platform/MapView/Overlays/MKPolylineRenderer.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Maps/Pins/HotelAnnotationView.h"
#include "UI/PropertyMap/AddressDirectionsLayer.h"
#include "UI/PropertyMap/PropertyPinImage.h"

// Variant 1 is the one that shows walking distances.
static constexpr std::string_view walkingDistanceExperiment = "walking_distance_on_hotel_map";

// Null on tablets, and unless the search is around an address.
static std::shared_ptr<const Address> searchedAddress()
{
    const auto address =
        std::dynamic_pointer_cast<const Address>(orEmpty(HotelResults::instance().searchOptions()).destination());
    // The cast gives null for a destination that isn't an address, and the coordinate is checked
    // last, once there is one.
    if (Device::isTablet() || !address || !address->hasCoordinate()
        || !CLLocationCoordinate2DIsValid(address->coordinate()))
        return nullptr;
    return address;
}

HotelMapManager::HotelMapManager()
    : showsWalkingDistances_(
          RZFlatExperimentsController::sharedController().variantForExperimentWithTagname(walkingDistanceExperiment)
          == 1)
{
    mapView_->setDelegate(this);
    mapView_->setShowsPointsOfInterest(false);
    // Scrolling and zooming start switched off, while setRegion can still move the map from code.
    setMapInteractionAllowed(false);
}

void HotelMapManager::setMapInteractionAllowed(bool allowed)
{
    mapView_->setScrollEnabled(allowed);
    mapView_->setZoomEnabled(allowed);
}

void HotelMapManager::setHotel(std::shared_ptr<Hotel> hotel)
{
    // Must come first, since the steps below read hotel_.
    hotel_ = std::move(hotel);
    if (showsWalkingDistances_)
        walkingDistances_.showAround(hotel_);
    // The pin has to be on the map before the next step, which fits the region to the annotations.
    recreateHotelAnnotation();
    configureAddressDirections();
}

void HotelMapManager::centerMapOnHotelCoordinate(double spanDelta, bool animated)
{
    // The same span serves both directions: 0.02 asks for 0.02 degrees of latitude and of
    // longitude. Without a property the map stays where it is.
    if (hotel_)
        mapView_->setRegion({hotel_->location, {spanDelta, spanDelta}}, animated);
}

void HotelMapManager::viewDidAppear(bool animated)
{
    // Fits again to the annotations that are on the map by now, but just when an address is shown
    // too.
    if (directions_ && showsWalkingDistances_)
        fitLocationMapToAnnotations();
    if (trackVariant(walkingDistanceExperiment) == 1)
        walkingDistances_.reveal(animated);
}

// Replaces the pin with a new annotation, which makes the map ask for its view again. This is how
// changed callout settings reach it.
void HotelMapManager::recreateHotelAnnotation()
{
    mapView_->removeAnnotation(hotelAnnotation_);
    hotelAnnotation_ = hotel_ ? std::make_shared<HotelAnnotation>(hotel_, hotel_->localizedName()) : nullptr;
    mapView_->addAnnotation(hotelAnnotation_);
}

void HotelMapManager::configureAddressDirections()
{
    // Clears the member before the checks below, so that an early return leaves no old route
    // behind and viewDidAppear sees that there is none.
    if (const auto earlier = std::exchange(directions_, nullptr))
        earlier->remove();
    const auto address = searchedAddress();
    if (!hotel_ || !address)
        return;
    directions_ = std::make_shared<AddressDirectionsLayer>(*mapView_, *address, hotel_->location);
    // The layer's constructor has already added the address pin, so the region takes in both ends.
    fitLocationMapToAnnotations();
}

// The user may be on another continent, so their position doesn't count.
void HotelMapManager::fitLocationMapToAnnotations()
{
    constexpr double margin = 0.01;
    std::vector<CLLocationCoordinate2D> coordinates;
    for (const auto &annotation : mapView_->annotations()) {
        if (annotation != mapView_->userLocation())
            coordinates.push_back(annotation->coordinate());
    }
    mapView_->setRegion(
        coordinateRegionFittingCoordinateValues(std::move(coordinates), mapView_->region(), margin, margin));
}

// The property's callout

void HotelMapManager::setHotelAnnotationCanShowCallout(bool can)
{
    // Setting the same value again doesn't disturb the pin.
    if (std::exchange(canShowCallout_, can) != can)
        recreateHotelAnnotation();
}

void HotelMapManager::setHotelAnnotationShouldShowCallout(bool should)
{
    // Selects or deselects the pin at once; the flag is kept because mapViewDidAddAnnotationViews
    // selects a pin that was recreated.
    if (std::exchange(shouldShowCallout_, should) == should)
        return;
    if (should)
        mapView_->selectAnnotation(hotelAnnotation_, false);
    else
        mapView_->deselectAnnotation(hotelAnnotation_, false);
}

void HotelMapManager::setHotelAnnotationShowsAccessoryButton(bool shows)
{
    if (std::exchange(showsAccessoryButton_, shows) != shows)
        recreateHotelAnnotation();
}

void HotelMapManager::selectAnnotationForHotel(const Hotel &hotel)
{
    // Compares the hotels by value, so a different object for the same property also counts.
    if (!hotel_ || *hotel_ != hotel)
        return;
    // Deselecting first lets the callout open afresh, with animation, when the pin is already
    // selected.
    mapView_->deselectAnnotation(hotelAnnotation_, false);
    mapView_->selectAnnotation(hotelAnnotation_, true);
}

// MKMapViewDelegate

std::shared_ptr<MKAnnotationView>
HotelMapManager::mapViewViewForAnnotation(MKMapView &, const std::shared_ptr<MKAnnotation> &annotation)
{
    // The order matters: the property's own pin comes first, then popover_, and walkingDistances_
    // answers for what is left.
    if (annotation == hotelAnnotation_)
        return makeHotelAnnotationView();
    if (auto view = popover_.viewForAnnotation(annotation))
        return view;
    return walkingDistances_.viewForAnnotation(annotation);
}

std::shared_ptr<MKAnnotationView> HotelMapManager::makeHotelAnnotationView()
{
    // The view may be a reused one with earlier settings, so each property is set every time, and
    // the accessory is set to null when it isn't wanted.
    const auto view =
        mapView_->reusableAnnotationView<HotelAnnotationView>(hotelAnnotation_, "HotelAnnotationReuseIdentifier");
    view->setImage(propertyPinImage(*hotel_));
    // A negative y moves the image up by 15 points from the coordinate.
    view->setCenterOffset({0, -15});
    view->setCanShowCallout(canShowCallout_);
    view->setRightCalloutAccessoryView(
        showsAccessoryButton_ ? std::make_shared<UIButton>(UIButtonType::DetailDisclosure) : nullptr);
    return view;
}

std::shared_ptr<MKOverlayRenderer> HotelMapManager::mapViewRendererForOverlay(MKMapView &,
                                                                              const std::shared_ptr<MKOverlay> &overlay)
{
    // Any MKPolyline is drawn as the route, so walkingDistances_ is asked about other kinds of
    // overlay alone.
    const auto route = std::dynamic_pointer_cast<MKPolyline>(overlay);
    if (!route)
        return walkingDistances_.rendererForOverlay(overlay);
    const auto renderer = std::make_shared<MKPolylineRenderer>(route);
    renderer->setStrokeColor(resvanaBrightBlueColor());
    // Half transparent, so that the streets under the wide line remain readable.
    renderer->setAlpha(0.5);
    renderer->setLineWidth(8);
    return renderer;
}

void HotelMapManager::mapViewDidAddAnnotationViews(MKMapView &,
                                                   const std::vector<std::shared_ptr<MKAnnotationView>> &views)
{
    // Selecting waits until views have been added, so the callout also comes back after the pin
    // was recreated.
    if (shouldShowCallout_)
        mapView_->selectAnnotation(hotelAnnotation_, false);
    popover_.didAddAnnotationViews(views);
}

void HotelMapManager::mapViewRegionDidChange(MKMapView &, bool animated)
{
    // The owner's callback is optional, but walkingDistances_ is told of each change either way.
    if (regionDidChange_)
        regionDidChange_(animated);
    walkingDistances_.regionDidChange();
}

void HotelMapManager::mapViewCalloutAccessoryControlTapped(MKMapView &, MKAnnotationView &, UIControl &)
{
    // The tap's view and control aren't passed on, as the detail button of the property's pin is
    // what this class sets up.
    if (accessoryTapped_)
        accessoryTapped_();
}
