/*
 * Drives a map of hotel search results from the shared results store. A change of the relevant
 * hotels runs updateHotels(), which refills content_, places the destination pin, chooses a region
 * and ends in updateAnnotations(); that settles the map mode, and showContent() hands the
 * annotations to pins_. Moving the map comes back through mapViewRegionDidChange(), which records
 * the region and, after a large enough move, schedules another updateAnnotations(). Updates that
 * arrive off screen wait for viewWillAppear(). Selecting a hotel pin slides in a card, and a tap
 * on the card opens the hotel's page.
 */
#include "iPhoneUI/ViewControllers/Results/Map/HotelResultsMapViewController.h"

#include "Core/DataModel/Hotel/UserData/LovedHotels.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Locating/RZCurrentLocationProvider.h"
#include "Core/Locating/ResvanaLocationManager.h"
#include "Core/Support/GeographicHelpers.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Maps/Annotations/DestinationAnnotation.h"
#include "UI/Maps/Controls/ScaleView.h"
#include "UI/Maps/StoredMapType.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/Presentation/Flip/RZFlipController.h"
#include "UI/ViewUtilities/FrameArithmetic.h"
#include "iPhoneUI/ViewControllers/Results/Map/Destinations/ResultsMapOptions.h"
#include "iPhoneUI/ViewControllers/Results/Map/RZHotelsMapActionButton.h"
#include "iPhoneUI/ViewControllers/Results/Map/ResultsMapExperiment.h"
#include "iPhoneUI/ViewControllers/Results/Map/ResultsMapTracking.h"

// Far enough above the top edge to keep a card of up to 300 in height out of sight; the slide runs
// between this and 0.
static constexpr double hiddenCalloutTop = -300;
static constexpr double calloutSlideDuration = 0.5;

HotelResultsMapViewController::HotelResultsMapViewController(Weak<UIViewController> listRepresentationController)
    : listRepresentationController_(std::move(listRepresentationController)), mapView_(std::make_shared<MKMapView>()),
      calloutView_(std::make_shared<RZSRHotelCalloutView>()),
      loadingAnnotationsIndicator_(std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::Gray)),
      options_(std::make_shared<ResultsMapOptions>(mapView_)), areaSearch_(std::make_shared<MapAreaSearch>(this)),
      pins_(*mapView_, this)
{
    setEdgesForExtendedLayout({});
}

QString HotelResultsMapViewController::switchActionTitle() const
{
    return translatedStringForTag("show_on_map");
}

void HotelResultsMapViewController::viewDidLoad()
{
    showTranslation(*this, "map_title");
    enableClusterizationImprovement_ = trackVariant("map_clusterization_improvement_iphone") != 0;
    arrange();
    mapView_->setDelegate(this);
    mapView_->setMapType(storedMapType());
    mapView_->setShowsUserLocation(ResvanaLocationManager::locationServicesEnabled()
                                   && ResvanaLocationManager::locationServicesAllowed());
    observeResults();
    trackPredefinedGoal("map_open_sr");
}

void HotelResultsMapViewController::arrange()
{
    // The card is parked above the top edge, and clipping keeps it from showing outside this view.
    view()->setClipsToBounds(true);
    mapView_->setFrame(view()->bounds());
    mapView_->setAutoresizingMask(FlexibleSize);
    view()->addSubview(mapView_);

    loadingAnnotationsIndicator_->setUserInteractionEnabled(false);
    addConstrainedSubviews(*view(), {loadingAnnotationsIndicator_});
    activate({loadingAnnotationsIndicator_->centerX() == view()->centerX(),
              loadingAnnotationsIndicator_->centerY() == view()->centerY()});
    RZHotelsMapActionButton::addTo(*view())->onTap(guarded(this, [this] { showOptions(); }));

    calloutView_->setDelegate(this);
    calloutView_->setHidden(true);
    calloutView_->setFrame({0, hiddenCalloutTop, view()->bounds().width(), 0});
    calloutView_->setAutoresizingMask(FlexibleWidth);
    // Added after the map and the button, so the card slides over both.
    view()->addSubview(calloutView_);
    view()->addSubview(options_->scaleView());
}

void HotelResultsMapViewController::observeResults()
{
    // Sorting posts this notification too.
    changes_.on(HotelResultsDidChangeRelevantNotification, &results(), [this] {
        updateHotels();
        refreshCallout(); // filters change its price
    });
    // New map hotels change the pins alone: the region, the selection and the card stay as they
    // are.
    changes_ += results().observe("mapHotels", [this] { showContent(); });
    changes_ += results().observe("isLoadingMapHotels", [this] { showLoadingState(); });
    changes_.on(RZWishListDidChange, [this] { pins_.refreshViews(); });
}

void HotelResultsMapViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    GoogleAnalyticsHelper::trackScreen("Hotel Search Results Map");
    GoogleAnalyticsHelper::trackEvent("Map", "Search Type");
    // The exchange clears the flag, so it holds for one appearance.
    const bool isBackFromHotelPage = std::exchange(openedHotelPage_, false);
    // A return from the hotel page keeps the region, the selected pin and the card, whereas
    // updateHotels() would close the card and might move the map. Results that changed in the
    // meantime still force the full update.
    if (needsUpdateHotels_ || !isBackFromHotelPage)
        return updateHotels();
    showContent();
    refreshCallout(); // the page may have loaded another price
}

void HotelResultsMapViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    Resvana::currentResvana()->clearBookedCountForAllRooms();
    trackStage(1, newResultsMapExperiment);
}

void HotelResultsMapViewController::viewDidDisappear(bool animated)
{
    UIViewController::viewDidDisappear(animated);
    // Drops a pending pin update, which would otherwise fire with the map off screen.
    updateTimer_.end();
    results().setMapIsVisible(false);
}

// Options

void HotelResultsMapViewController::showOptions()
{
    options_->show({.goBack = guarded(this, [this] { returnToOriginalRegion(); }),
                    .searchHere = guarded(this, [this] { areaSearch_->actionSearchHere(mapView_->region()); })});
}

void HotelResultsMapViewController::returnToOriginalRegion()
{
    // After an area search the original search is run again. Without one it is enough to frame the
    // present hotels, and false makes the map move even if the place was chosen on the map.
    if (areaSearch_->hasOriginalSearch())
        return areaSearch_->actionOriginalSearch();
    updateMapRegion(false);
    updateAnnotations();
}

void HotelResultsMapViewController::areaSearchDidFindHotelsInView()
{
    // The flip happens if this controller sits in a flip controller and the list still exists.
    if (RZFlipController *const flip = sceneSwitchController(*this); flip && listRepresentationController_)
        flip->switchToViewController(*listRepresentationController_.get(), true);
}

// Pins

void HotelResultsMapViewController::updateHotels()
{
    // Off screen, the flag is all that remains of the call; viewWillAppear() finds it set and
    // calls again.
    needsUpdateHotels_ = !isVisibleOrAppearing();
    if (needsUpdateHotels_)
        return;
    content_.setRelevantHotels(results().allRelevant());
    content_.clearSelection();
    selectedMapArea_.show(results().filters().mapArea.polygon(), *mapView_);
    setupAnnotations();
    // Used up by one update. After a tap on a district's zoom button the map already heads for
    // that district, and a new fit would pull it away.
    if (!std::exchange(ignoreUpdate_, false))
        updateMapRegion(orEmpty(results().place()).ID() == Location::regionOnMap);
    updateAnnotations();
}

void HotelResultsMapViewController::setupAnnotations()
{
    const Location &place = orEmpty(results().place());
    // These two searches have no destination to mark, and null also takes away the pin of an
    // earlier search.
    if (place.isCurrentLocation() || place.ID() == Location::regionOnMap)
        return pins_.setDestinationPoint(nullptr);
    const auto pin = std::make_shared<DestinationAnnotation>(
        coordinateRegionFittingAnnotations(content_.hotelAnnotations(), mapView_->region()), place.string());
    // A place without coordinates gets its pin at the centre of the results.
    pin->setCoordinate(place.hasCoordinate() ? place.coordinate() : results().centerCoord());
    pins_.setDestinationPoint(pin);
}

void HotelResultsMapViewController::updateMapRegion(bool isChosenOnMap)
{
    constexpr size_t framedCount = 5;
    const HotelAnnotations &all = content_.hotelAnnotations();
    // Takes in all the hotels, unlike the region below, which frames the first few.
    // regionThatFits() adapts the span to the map's shape before its height is kept.
    if (!all.empty())
        content_.clusterSpan = mapView_->regionThatFits(coordinateRegionFittingAnnotations(all, {})).span.latitudeDelta;

    // A new map would otherwise fly in from a view of the whole world.
    const bool wasFittedBefore = content_.mapMode() != ResultsMapContent::MapMode::None;
    // The map stays put, but its region must still be recorded, because updateAnnotations() works
    // from selectedRegion.
    if (wasFittedBefore && isChosenOnMap) {
        content_.selectedRegion = mapView_->region();
        return;
    }

    // Frames at most five hotels: with 40 the first 5 count, with 3 all 3 do. The min() is needed
    // because first() must not ask for more elements than there are.
    MKCoordinateRegion region =
        coordinateRegionFittingAnnotations(std::span(all).first(std::min(all.size(), framedCount)), mapView_->region());
    const auto &position = RZCurrentLocationProvider::sharedProvider()->currentLocationPosition();
    // For a search around the user, the span that fits the hotels is kept and only its centre
    // moves to the user.
    if (position && orEmpty(results().place()).isCurrentLocation())
        region.center = position->coordinate;

    mapView_->setRegion(region, wasFittedBefore);
    // Stored from the request instead of read back from the map, which may still be animating
    // towards it.
    content_.selectedRegion = mapView_->regionThatFits(region);
}

// The order matters. The timer ends first, so that showLoadingState() no longer counts it as
// loading, and the mode is updated before showContent() reads it. The views are refreshed last,
// because annotations that stay on the map are not added again and would keep their old look.
void HotelResultsMapViewController::updateAnnotations()
{
    updateTimer_.end();
    hideCallout();
    // The base for the next comparison in mapViewRegionDidChange().
    lastLocationUpdate_ = content_.selectedRegion;
    content_.updateMapMode();
    showContent();
    pins_.refreshViews();
}

void HotelResultsMapViewController::updateAnnotationsTimed()
{
    // Another move within the second puts a new timer in place of this one, so the update follows
    // the latest move.
    updateTimer_ = Clock::after(1, [this] { updateAnnotations(); });
    showLoadingState();
}

void HotelResultsMapViewController::showContent()
{
    // Nothing is lost by returning here, as viewWillAppear() reaches this method again by either
    // of its paths.
    if (!isVisibleOrAppearing())
        return;
    content_.setMapHotels(results().mapHotels());
    pins_.setCurrentAnnotations(content_.annotationsToShow());
    // The store is told that the map is visible only while it shows single properties, not in the
    // other modes.
    results().setMapIsVisible(content_.mapMode() == ResultsMapContent::MapMode::Properties);
    showLoadingState();
}

void HotelResultsMapViewController::showLoadingState()
{
    // A waiting pin update counts as loading too, so the indicator bridges the delay before it.
    if (results().isLoadingMapHotels() || updateTimer_)
        loadingAnnotationsIndicator_->startAnimating();
    else
        loadingAnnotationsIndicator_->stopAnimating();
}

std::shared_ptr<MKAnnotationView>
HotelResultsMapViewController::mapViewViewForAnnotation(MKMapView &, const std::shared_ptr<MKAnnotation> &annotation)
{
    return pins_.viewForAnnotation(annotation);
}

std::shared_ptr<MKOverlayRenderer>
HotelResultsMapViewController::mapViewRendererForOverlay(MKMapView &, const std::shared_ptr<MKOverlay> &overlay)
{
    return selectedMapArea_.rendererForOverlay(overlay);
}

void HotelResultsMapViewController::mapViewRegionDidChange(MKMapView &, bool)
{
    const MKCoordinateRegion region = mapView_->region();
    content_.selectedRegion = region;
    results().setMapRegion(region);
    // In this mode the pins follow each region change at once, without the timer.
    if (content_.mapMode() == ResultsMapContent::MapMode::Cities)
        showContent();

    const double height = haversineDistanceKm({0, 0}, {region.span.latitudeDelta, 0});
    // A move counts once it exceeds the height of the visible region. With a latitudeDelta of
    // 0.09, about 10 km, a shift of 8 km is ignored and one of 12 km schedules an update.
    const bool hasMoved = haversineDistanceKm(region.center, lastLocationUpdate_.center) > height;
    // The ratio is above 1 after zooming out. From a span of 0.10, going to 0.16 gives 1.6 and
    // going to 0.06 gives 0.6, and both schedule an update if the experiment is on; 0.12 gives 1.2
    // and does not.
    const double zoom = region.span.latitudeDelta / lastLocationUpdate_.span.latitudeDelta;
    if (hasMoved || (enableClusterizationImprovement_ && (zoom > 1.5 || zoom < 0.66)))
        updateAnnotationsTimed();
}

void HotelResultsMapViewController::mapViewCalloutAccessoryControlTapped(MKMapView &, MKAnnotationView &view,
                                                                         UIControl &)
{
    // The unchecked cast relies on clusterView() being the place where pins get an accessory
    // button.
    const auto cluster = std::static_pointer_cast<ClusterAnnotation>(view.annotation());
    const MKCoordinateRegion region = mapView_->regionThatFits(cluster->clusterRegion());
    mapView_->setRegion(region, true);
    content_.select(*cluster);
    content_.selectedRegion = region;
    content_.clusterSpan = region.span.latitudeDelta;
    if (cluster->location()->locationType() != LocationType::District)
        return updateAnnotations();
    // Must be set before the filter changes, since the results may report the change during the
    // call. That report then leads to updateHotels(), so nothing is updated directly here.
    ignoreUpdate_ = true;
    results().filters().district.toggleObject(cluster->location()->ID());
}

// The card

void HotelResultsMapViewController::hotelAnnotationViewGotSelected(HotelAnnotationView &view, bool isSelected)
{
    // Leaves the card alone, so it does not slide out and in again when the selection moves from
    // one pin to the next.
    if (!isSelected)
        return pins_.setSelectedAnnotation(nullptr);
    // Neighbouring pins could otherwise cover the selected one.
    view.superview()->bringSubviewToFront(&view);
    showCallout(std::static_pointer_cast<HotelAnnotation>(view.annotation()));
}

void HotelResultsMapViewController::showCallout(const std::shared_ptr<HotelAnnotation> &annotation)
{
    pins_.setSelectedAnnotation(annotation);
    calloutView_->setHotel(annotation->hotel());
    calloutView_->setAccessibilityElementsHidden(false);
    // Lays out the new hotel's content now; left pending, the layout could be caught up in the
    // slide animation.
    calloutView_->layoutIfNeeded();
    UIView::animate(calloutSlideDuration, [this] { setTop(*calloutView_, 0); });
}

void HotelResultsMapViewController::refreshCallout()
{
    // Setting the same hotel again makes the card take up its current data. Without a hotel there
    // is nothing to refresh.
    if (const auto hotel = calloutView_->hotel())
        calloutView_->setHotel(hotel);
}

void HotelResultsMapViewController::hideCallout()
{
    pins_.setSelectedAnnotation(nullptr);
    // The card remains in the view hierarchy when parked, so assistive technology has to be told
    // to skip it.
    calloutView_->setAccessibilityElementsHidden(true);
    UIView::animate(calloutSlideDuration, [this] { setTop(*calloutView_, hiddenCalloutTop); });
}

void HotelResultsMapViewController::calloutViewWasTapped(RZSRHotelCalloutView &view)
{
    trackHotelChosenOnMap(view.hotel());
    // Set before the page opens, for viewWillAppear() to read on the way back.
    openedHotelPage_ = true;
    open(*this, HotelRoute{.hotel = view.hotel(), .reason = "show_hotel_map"});
}
