/*
 * Shows hotels as pins on a map and tells the shared HotelResults which region is visible and
 * whether the pins are shown. Two lists feed the map: the results, set by setupAnnotations(), and
 * the hotels that HotelResults holds for the map. updateAnnotations() picks the pin size and
 * enters PinsShown, and showCurrentAnnotations() brings the map in line with both lists. Region
 * changes and new map hotels reach it through a short timer. resetMap() ends this cycle until the
 * next setupAnnotations().
 */
#include "iPadUI/ResultsMap/NewHotelMapView.h"

#include "Core/DataModel/Hotel/UserData/LovedHotels.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Locating/ResvanaLocationManager.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/GeographicHelpers.h"
#include "Core/Tracking/EventLog.h"
#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/MapView/MKAnnotationView.h"
#include "Platform/MapView/MapCamera.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Maps/Annotations/DestinationAnnotation.h"
#include "UI/Maps/Controls/ScaleView.h"
#include "UI/Maps/StoredMapType.h"
#include "iPadUI/ResultsMap/TabletMapPins.h"

// With more pins than this in view, they turn small: 100 are still large, 101 are not.
static constexpr std::ptrdiff_t mostLargePins = 100;

// Null for pins of other kinds, such as the destination's.
static std::shared_ptr<HotelAnnotation> hotelAnnotationOf(const MKAnnotationView &view)
{
    return std::dynamic_pointer_cast<HotelAnnotation>(view.annotation());
}

NewHotelMapView::NewHotelMapView()
    : scaleView_(std::make_shared<ScaleView>(QRectF(20, 210, 280, 40))),
      loadingAnnotationsIndicator_(std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::WhiteLarge)),
      rectangle_(*this, [this](const QRectF &rectangle) {
          if (resvanaDelegate_)
              resvanaDelegate_->shouldSearchRegion(regionForRect(rectangle));
      })
{
    HotelResults &results = HotelResults::instance();
    setDelegate(this);
    setShowsPointsOfInterest(false);
    setMapType(storedMapType());
    if (ResvanaLocationManager::locationServicesEnabled() && isAuthorized(CLLocationManager::authorizationStatus())) {
        ResvanaLocationManager::sharedLocationManager()->start();
        setShowsUserLocation(true);
    }
    scaleView_->setUserInteractionEnabled(false);
    loadingAnnotationsIndicator_->setColor(resvanaNavyBlueColor());
    loadingAnnotationsIndicator_->setUserInteractionEnabled(false);
    loadingAnnotationsIndicator_->sizeToFit();
    addSubview(scaleView_);
    addSubview(loadingAnnotationsIndicator_);

    changes_ += results.observe("mapHotels", [this] { mapHotelsChanged(); });
    changes_ += results.observe("isLoadingMapHotels", [this] { updateLoadingIndicator(); });
    changes_.on(RZWishListDidChange, [this] { updateAllPins(); });
    // The mode is still Reset here, so this only fills geoHotelAnnotations_ and starts no timer.
    mapHotelsChanged();
    // Hidden properties count, so that the map also begins there if there are no others.
    setRegion(coordinateRegionFittingAnnotations(annotationsForHotels(results.unfiltered(), {}), region()));
}

NewHotelMapView::~NewHotelMapView()
{
    // Ends the observers first, as the next call could otherwise make HotelResults notify a map
    // that is being destroyed.
    changes_.clear();
    HotelResults::instance().setMapIsVisible(false);
}

void NewHotelMapView::layoutSubviews()
{
    MKMapView::layoutSubviews();
    constexpr double bottomMargin = 20;
    const QPointF center = bounds().center();
    scaleView_->setCenter({center.x(), bounds().bottom() - bottomMargin - scaleView_->bounds().height() / 2});
    loadingAnnotationsIndicator_->setCenter(center);
    // Pins that come into sight cause a layout, too.
    if (std::exchange(laidOutSize_, bounds().size()) != bounds().size())
        visibleRegionChanged();
}

// Runs after a change of region or of size. Before the first real layout the height is zero, which
// the division below could not take.
void NewHotelMapView::visibleRegionChanged()
{
    if (bounds().isEmpty())
        return;
    // The region's height along a meridian, divided by the view's height. A span of 1 degree is
    // about 111 km, so a view 1000 high gives about 0.111 km per pixel.
    scaleView_->setDistancePerPixel(haversineDistanceKm({0, 0}, {region().span.latitudeDelta, 0}) / bounds().height());
    HotelResults::instance().setMapRegion(region());
}

// A pending timer counts as loading, so callers set or end updateTimer_ before they call this.
void NewHotelMapView::updateLoadingIndicator()
{
    if (HotelResults::instance().isLoadingMapHotels() || updateTimer_)
        loadingAnnotationsIndicator_->startAnimating();
    else
        loadingAnnotationsIndicator_->stopAnimating();
}

// Annotations

void NewHotelMapView::resetMap()
{
    // Without this, a pending update would bring the pins back.
    updateTimer_.end();
    updateLoadingIndicator();
    setMode(Mode::Reset);
}

// If the results cover the same region as last time, the pins change at once and the map stays
// where the user moved it. Otherwise Settling takes the hotel pins off, and the timer shows the
// new ones after a short wait.
void NewHotelMapView::setupAnnotations()
{
    hotelAnnotations_ = annotationsForHotels(HotelResults::instance().allRelevant(), hotelAnnotations_);
    for (const auto &annotation : hotelAnnotations_)
        annotation->setIsRelevant(true);
    // showDestination() dereferences relevantRegion_, so it has to be set before that call.
    const auto before = std::exchange(relevantRegion_, regionOfResults());
    showDestination();
    if (before && coordinateRegionsAreEqual(*before, *relevantRegion_)) {
        updateAnnotations();
        updateAllPins();
        return;
    }
    setMode(Mode::Settling);
    // The map reports no change if it already shows the region.
    updateAnnotationsTimed();
    HotelResults &results = HotelResults::instance();
    // True if the search was for a region of the map and no drawn area filters it. The map then
    // stays where it is, except on the first call.
    const bool isInChosenArea =
        orEmpty(results.place()).ID() == Location::regionOnMap && !results.filters().mapArea.isFiltering();
    if (!before || !isInChosenArea)
        updateMapRegion();
}

// A drawn area without properties is shown itself.
MKCoordinateRegion NewHotelMapView::regionOfResults() const
{
    const HotelFilterMapArea &area = HotelResults::instance().filters().mapArea;
    return hotelAnnotations_.empty() && area.isFiltering()
        ? regionForMapRect(area.boundingBox())
        : coordinateRegionFittingAnnotations(hotelAnnotations_, region());
}

void NewHotelMapView::updateMapRegion()
{
    setRegion(regionOfResults(), window() != nullptr);
}

void NewHotelMapView::showDestination()
{
    // The old pin goes even if no new one follows, so there is at most one destination pin.
    if (const auto previous = std::exchange(destinationPoint_, nullptr))
        removeAnnotation(previous);
    const auto place = Resvana::currentResvana()->destination();
    if (!place || place->isCurrentLocation() || place->ID() == Location::regionOnMap)
        return;
    destinationPoint_ = std::make_shared<DestinationAnnotation>(*relevantRegion_, place->string());
    destinationPoint_->setCoordinate(place->hasCoordinate() ? place->coordinate()
                                                            : HotelResults::instance().centerCoord());
    addAnnotation(destinationPoint_);
}

// The map counts as visible only while its pins are shown and no search is loading, so Reset and
// Settling both turn that off.
void NewHotelMapView::setMode(Mode mode)
{
    mapMode_ = mode;
    showCurrentAnnotations();
    HotelResults &results = HotelResults::instance();
    results.setMapIsVisible(mode == Mode::PinsShown && !results.isLoading());
}

void NewHotelMapView::updateAnnotationsTimed()
{
    updateTimer_ = Clock::after(0.1, [this] { updateAnnotations(); });
    updateLoadingIndicator();
}

void NewHotelMapView::updateAnnotations()
{
    // This also runs directly from setupAnnotations(). Ending the timer prevents a second run and
    // lets the indicator stop.
    updateTimer_.end();
    updateLoadingIndicator();
    const auto isInView = [visible = region()](const auto &annotation) {
        return coordinateRegionContainsCoordinate(visible, annotation->coordinate());
    };
    const bool isCrowded =
        std::ranges::count_if(hotelAnnotations_, isInView) + std::ranges::count_if(geoHotelAnnotations_, isInView)
        > mostLargePins;
    // Hotel pins already on the map have to be redrawn when the size changes. Those that setMode()
    // adds afterwards read useSmallPins_ when the map asks for their views.
    if (std::exchange(useSmallPins_, isCrowded) != isCrowded)
        updateAllPins();
    setMode(Mode::PinsShown);
}

void NewHotelMapView::mapHotelsChanged()
{
    geoHotelAnnotations_ = annotationsForHotels(HotelResults::instance().mapHotels(), geoHotelAnnotations_);
    // In the other modes the list is only stored, and the next updateAnnotations() shows it.
    if (mapMode_ == Mode::PinsShown)
        updateAnnotationsTimed();
}

// Touches only the pins that come or go.
void NewHotelMapView::showCurrentAnnotations()
{
    std::set<std::shared_ptr<HotelAnnotation>> wanted;
    if (mapMode_ == Mode::PinsShown) {
        wanted.insert(hotelAnnotations_.begin(), hotelAnnotations_.end());
        wanted.insert(geoHotelAnnotations_.begin(), geoHotelAnnotations_.end());
    }
    Annotations removed, added;
    // Both sets are sorted by pointer, as set_difference() needs. With A and B on the map and B
    // and C wanted, A goes, C comes and B is left alone.
    std::ranges::set_difference(currentAnnotations_, wanted, std::back_inserter(removed));
    std::ranges::set_difference(wanted, currentAnnotations_, std::back_inserter(added));
    currentAnnotations_ = std::move(wanted);
    removeAnnotations(removed);
    addAnnotations(added);
}

// Pins

void NewHotelMapView::setHotelsInTableView(const std::vector<std::shared_ptr<Hotel>> &hotels)
{
    std::set<qint64> ids;
    for (const auto &hotel : hotels)
        ids.insert(hotel->hotel_id);
    if (ids == idsOfHotelsVisibleInTableView_)
        return;
    // The new set is stored first, because updatePin() reads it.
    const std::set<qint64> before = std::exchange(idsOfHotelsVisibleInTableView_, ids);
    // Redraws only the results whose row came into or left sight. If the rows go from hotels 1, 2,
    // 3 to 2, 3, 4, those are 1 and 4.
    for (const auto &annotation : hotelAnnotations_) {
        const qint64 id = annotation->hotel()->hotel_id;
        if (before.contains(id) != ids.contains(id))
            updatePin(*annotation);
    }
}

void NewHotelMapView::updateAllPins()
{
    for (const auto &annotation : currentAnnotations_)
        updatePin(*annotation);
}

void NewHotelMapView::updatePin(const HotelAnnotation &annotation)
{
    // An annotation may have no view at the moment. It then gets its look in
    // mapViewViewForAnnotation(), once the map asks for one.
    if (const auto view = viewForAnnotation(&annotation))
        updatePin(*view, annotation);
}

void NewHotelMapView::updatePin(MKAnnotationView &view, const HotelAnnotation &annotation)
{
    TabletPinState state{.isSelected = selectedAnnotation().get() == &annotation, .isSmall = useSmallPins_};
    if (idsOfHotelsVisibleInTableView_.contains(annotation.hotel()->hotel_id))
        state.listIndex = HotelResults::instance().indexOfHotel(*annotation.hotel());
    configureTabletPin(view, annotation, state);
}

// Map delegate

void NewHotelMapView::mapViewRegionDidChange(MKMapView &, bool)
{
    visibleRegionChanged();
    // After a reset, moving the map must not bring the pins back.
    if (mapMode_ != Mode::Reset)
        updateAnnotationsTimed();
}

std::shared_ptr<MKAnnotationView>
NewHotelMapView::mapViewViewForAnnotation(MKMapView &, const std::shared_ptr<MKAnnotation> &annotation)
{
    const auto view = dequeueTabletPin(*this, annotation);
    if (const auto hotel = std::dynamic_pointer_cast<HotelAnnotation>(annotation))
        updatePin(*view, *hotel);
    return view;
}

std::shared_ptr<MKOverlayRenderer> NewHotelMapView::mapViewRendererForOverlay(MKMapView &,
                                                                              const std::shared_ptr<MKOverlay> &overlay)
{
    return selectedArea_.rendererForOverlay(overlay);
}

void NewHotelMapView::mapViewDidSelectAnnotationView(MKMapView &, MKAnnotationView &view)
{
    EventLog::skrell("user_selects_hotel_placemark");
    const auto annotation = hotelAnnotationOf(view);
    if (!annotation)
        return;
    updatePin(view, *annotation);
    if (resvanaDelegate_)
        resvanaDelegate_->hotelMapViewDidSelectHotel(annotation->hotel());
}

void NewHotelMapView::mapViewDidDeselectAnnotationView(MKMapView &, MKAnnotationView &view)
{
    const auto annotation = hotelAnnotationOf(view);
    if (!annotation)
        return;
    updatePin(view, *annotation);
    if (resvanaDelegate_)
        resvanaDelegate_->hotelMapViewDidSelectHotel(nullptr);
}

void NewHotelMapView::mapViewCalloutAccessoryControlTapped(MKMapView &, MKAnnotationView &view, UIControl &)
{
    EventLog::skrell("user_opens_hotel_from_hotel_placemark");
    const auto annotation = hotelAnnotationOf(view);
    if (annotation && resvanaDelegate_)
        resvanaDelegate_->hotelMapViewShouldShowHotel(annotation->hotel());
}
