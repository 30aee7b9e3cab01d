/*
 * Shows the places of a city guide and the reserved property as markers, and helps the user walk
 * to the selected one. The stored filter decides which places showPlaces puts on the map, and it
 * runs again when the filter or the saved places change. Selecting a marker outlines a district,
 * writes the distance and may draw a route; the callout's buttons then lead to directions or
 * details. The focus, the distance text and the start of a walk all rely on userPositionInCity.
 * The constructor sets up the map and its markers, so it can be focused before its view has
 * loaded.
 */
#include "iPhoneUI/ViewControllers/Guides/Map/RZGuideMapViewController.h"

#include "Core/Guides/Goals/RZTravelGuidesGoalTracking.h"
#include "Core/Guides/Lists/GuideOrigin.h"
#include "Core/Guides/Places/GuideDistances.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Core/Support/IconGlyph.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/MapView/MKUserLocation.h"
#include "Platform/MapView/Overlays/MKPolygonRenderer.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/Badges/RZBadgeBarButtonItem.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/GuideRoutes.h"
#include "UI/Presentation/Popovers/IPadPopoverViewController.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Guides/Map/Annotations/GuideMapAnnotationView.h"
#include "iPhoneUI/ViewControllers/Guides/Map/Annotations/RZGuideMapAnnotation.h"
#include "iPhoneUI/ViewControllers/Guides/Map/Filter/RZGuideMapAnnotationPreferencesController.h"

static constexpr std::string_view removeRouteExperiment = "guides_map_remove_route";

// route_ is built from mapView_, so mapView_ must stay declared before it in the class.
RZGuideMapViewController::RZGuideMapViewController(const CityGuide &guide)
    : cityGuide_(guide), mapView_(std::make_shared<MKMapView>(UIScreen::main().bounds())),
      focusButton_(std::make_shared<UIButton>()), places_(guide), tiles_(guide.city.cityUFI), route_(mapView_)
{
    showTranslation(*this, "ios_welcome_map");
    setEdgesForExtendedLayout({});
    // Set before the first marker is added, so that mapViewViewForAnnotation can provide the
    // markers' views.
    mapView_->setDelegate(this);
    mapView_->setShowsPointsOfInterest(false);
    mapView_->setShowsUserLocation(true);
    if (const GuideOrigin stay = stayOrigin(guide); stay.kind == GuideOrigin::Kind::Hotel) {
        // Assigned before it is added to the map, because mapViewViewForAnnotation recognises the
        // property by comparing with hotelAnnotation_.
        hotelAnnotation_ = std::make_shared<RZGuideMapHotelAnnotation>(stay.coordinate, guide.resvana->hotelName);
        mapView_->addAnnotation(hotelAnnotation_);
    }
    showPlaces();
    if (const auto position = userPositionInCity())
        focusOn(*position);
    else
        focusMapOnHotelLocation();
    savedPlacesChanges_ = guide.savedPlaces->observe("savedPlaces", [this] {
        // Showing them again would remove a place that was selected despite the filter.
        if (loadLastFilter().contains(GuideMapKind::Favourites))
            showPlaces();
    });
    // Unlike a change of the saved places, a new filter is applied without a condition. A place
    // that was selected despite the old filter therefore goes if the new one leaves it out too.
    filterChanges_ = observeFilter([this] { showPlaces(); });
}

namespace {

// Attached to each screen that opened a map.
struct OpenedGuideMap
{
    // A strong reference, which keeps the map alive while the screen exists.
    std::shared_ptr<RZGuideMapViewController> map;
};

} // namespace

std::shared_ptr<RZGuideMapViewController>
RZGuideMapViewController::sharedInstanceForGuide(const CityGuide &guide, const UIViewController &opener)
{
    // Held weakly, so the map isn't kept by this function but by the screens that opened it.
    auto &shared = singleton<Weak<RZGuideMapViewController>>();
    auto map = shared.lock();
    const auto hasSameStay = [](const CityGuide &a, const CityGuide &b) {
        // Two guides without a reservation match, and so do two with the same resvanaID. A guide
        // with a reservation never matches one without, since the map would lack the property or
        // show one too many.
        return a.resvana ? b.resvana && a.resvana->resvanaID == b.resvana->resvanaID : !b.resvana;
    };
    const auto isElsewhere = [&] {
        // A view controller has one parent at a time, so a map inside another navigation
        // controller can't be pushed here. A map without a parent is free to use.
        return map->parentViewController() && map->parentViewController() != navigationController(opener);
    };
    // The test for null has to come first, because the others read the map.
    if (!map || map->cityGuide_.content != guide.content || !hasSameStay(map->cityGuide_, guide) || isElsewhere()) {
        map = std::make_shared<RZGuideMapViewController>(guide);
        shared = map;
    }
    // Also replaces the map that this opener held before, if a new one was made.
    opener.attached<OpenedGuideMap>().map = map;
    return map;
}

void RZGuideMapViewController::viewDidLoad()
{
    constexpr double spacing = 20;
    addFillingSubview(*view(), mapView_);
    focusButton_->setImage(UIImage::named("MapButtonFocusLocation"));
    setAccessibilityText(*focusButton_, "ios_guides_map_focus");
    focusButton_->onTap([this] { focusOnUserLocationTapped(); });
    addConstrainedSubviews(*view(), {focusButton_});
    activate({focusButton_->trailing() == view()->trailing() - spacing,
              focusButton_->bottom() == view()->bottom() - spacing});

    filterButton_ = std::make_shared<RZBadgeBarButtonItem>(RZBadgeBarButtonLook{.iconGlyph = IconGlyph::filter,
                                                                                .badgeColor = resvanaBrightBlueColor(),
                                                                                .fontSize = 17,
                                                                                .imageExtraLeadingInset = 6,
                                                                                .imageExtraTrailingInset = 15});
    setAccessibilityText(*filterButton_->view(), "ios_explorer_maps_filter");
    filterButton_->setTapHandler([this] { showFilters(); });
    navigationItem(*this).setRightBarButtonItem(filterButton_);
}

// The button exists from construction, so this works before the view has loaded.
void RZGuideMapViewController::setShowsFocusButton(bool shows)
{
    focusButton_->setHidden(!shows);
}

// Appearance

void RZGuideMapViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    // viewWillDisappear takes this time and clears it, so that one visit is reported once.
    viewDidAppearStartTime_ = Clock::now();
    RZTravelGuidesGoalTracking::sharedInstance().trackOpensMapFrequently();
}

void RZGuideMapViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    // Not set if the screen was left before it had appeared.
    if (const auto start = std::exchange(viewDidAppearStartTime_, std::nullopt))
        RZTravelGuidesGoalTracking::sharedInstance().trackMapUsage(Clock::now() - *start);
}

// Position

std::optional<CLLocationCoordinate2D> RZGuideMapViewController::userPositionInCity() const
{
    // The map finds its first position only after a while.
    if (!mapView_->userLocation()) {
        const auto origin = ownOrigin(cityGuide_);
        return origin ? std::optional(origin->coordinate) : std::nullopt;
    }
    // Once the map knows the position, it counts only inside the guide's bounds. A user in another
    // city, or a guide without bounds, gives nullopt.
    const auto &bounds = cityGuide_.content->bounds;
    const CLLocationCoordinate2D position = mapView_->userLocation()->coordinate();
    return bounds && bounds->contains(position) ? std::optional(position) : std::nullopt;
}

std::optional<CLLocationCoordinate2D>
RZGuideMapViewController::startOfWalkTo(const RZGuideMapAnnotation &annotation) const
{
    if (const auto position = userPositionInCity())
        return position;
    // The property's own marker has no place, so it gets no start here: the walk would begin and
    // end at the same point.
    return hotelAnnotation_ && annotation.place() ? std::optional(hotelAnnotation_->coordinate()) : std::nullopt;
}

void RZGuideMapViewController::focusOn(const CLLocationCoordinate2D &coordinate)
{
    // The span is in degrees; 0.01 of latitude is about 1.1 km. The move isn't animated while the
    // map isn't visible, as during construction.
    mapView_->setRegion({coordinate, {0.01, 0.01}}, isVisible());
}

void RZGuideMapViewController::focusMapOnHotelLocation()
{
    focusOn(stayOrigin(cityGuide_).coordinate);
}

void RZGuideMapViewController::focusOnUserLocationTapped()
{
    // Moves the centre and leaves the zoom as the user set it, unlike focusOn.
    mapView_->setCenterCoordinate(userPositionInCity().value_or(cityGuide_.startingPoint()), true);
}

// Places

void RZGuideMapViewController::showPlaces()
{
    // Compares the old markers with the new by pointer. If A and B were shown and B and C are now,
    // A is removed and B is left in place. This needs places_ to return the same object for the
    // same place.
    const MKMapView::Annotations before = std::exchange(shownPlaces_, places_.annotationsForKinds(loadLastFilter()));
    for (const auto &annotation : before) {
        if (std::ranges::find(shownPlaces_, annotation) == shownPlaces_.end())
            mapView_->removeAnnotation(annotation);
    }
    mapView_->addAnnotations(shownPlaces_);
    // A marker that stays on the map already has a view, whose image may be out of date, for
    // example after its place was saved. Markers without a view get their image in
    // mapViewViewForAnnotation.
    for (const auto &annotation : shownPlaces_) {
        if (const auto view = mapView_->viewForAnnotation(annotation.get()))
            view->setImage(static_cast<RZGuideMapAnnotation &>(*annotation).image());
    }
}

void RZGuideMapViewController::selectAnnotationWithIdentifier(const RZLocationRecord &place)
{
    const auto annotation = places_.annotationWithIdentifier(place);
    if (!annotation)
        return;
    // Counted as shown, so that a later showPlaces removes it if the filter still hides its kind.
    // The test avoids a second entry.
    if (std::ranges::find(shownPlaces_, annotation) == shownPlaces_.end())
        shownPlaces_.push_back(annotation);
    mapView_->addAnnotation(annotation);
    // A span this small makes the map zoom in as far as it can.
    constexpr double closest = 0.01; // metres
    mapView_->deselectAnnotation(mapView_->selectedAnnotation(), true);
    mapView_->setRegion(MKCoordinateRegionMakeWithDistance(annotation->coordinate(), closest, closest));
    mapView_->selectAnnotation(annotation, true);
}

std::shared_ptr<MKAnnotationView>
RZGuideMapViewController::mapViewViewForAnnotation(MKMapView &map, const std::shared_ptr<MKAnnotation> &annotation)
{
    // Null for other annotations, such as the user's location, leaves their view to the map.
    const auto marker = std::dynamic_pointer_cast<RZGuideMapAnnotation>(annotation);
    if (!marker)
        return nullptr;
    // The view may have served another marker, so both the image and the offset are set again. For
    // a property image 40 high, the offset is -20, which puts its lower edge at the coordinate.
    const auto view = map.reusableAnnotationView<GuideMapAnnotationView>(annotation, "RZGuideMapAnnotation");
    view->setImage(marker->image());
    // The property's pin points at it with its tip.
    view->setCenterOffset(marker == hotelAnnotation_ ? QPointF(0, -marker->image().size().height() / 2) : QPointF());
    return view;
}

void RZGuideMapViewController::mapViewDidSelectAnnotationView(MKMapView &, MKAnnotationView &view)
{
    const auto annotation = std::dynamic_pointer_cast<RZGuideMapAnnotation>(view.annotation());
    // Called for other annotations too, with null, so that the outline of the district selected
    // before disappears.
    showDistrictOutline(annotation ? annotation->place().get() : nullptr);
    if (!annotation)
        return;
    const auto start = startOfWalkTo(*annotation);
    // Set in both directions, because a reused view may still have the state of another marker.
    static_cast<GuideMapAnnotationView &>(view).routeButton()->setEnabled(start.has_value());
    if (start)
        showWalkTo(*annotation, *start);
}

void RZGuideMapViewController::showDistrictOutline(const RZGuideLocation *place)
{
    if (const auto previous = std::exchange(districtOutline_, nullptr))
        mapView_->removeOverlay(previous);
    // The cast also gives null for a null place, so in that case just the old outline is removed.
    const auto *const district = dynamic_cast<const RZGuideDistrict *>(place);
    if (!district || district->districtPolygonPoints.empty())
        return;
    districtOutline_ = std::make_shared<MKPolygon>(mapPointsAlong(district->districtPolygonPoints));
    mapView_->addOverlay(districtOutline_);
}

void RZGuideMapViewController::showWalkTo(RZGuideMapAnnotation &annotation, const CLLocationCoordinate2D &start)
{
    const CLLocationCoordinate2D end = annotation.coordinate();
    // Comes before the experiment is checked, so the distance appears in the callout whether or
    // not the route is drawn.
    annotation.setSubtitle(textForDistance(
        metersBetween(start, end),
        {.toOwnPosition = userPositionInCity().has_value(), .forNavigation = true, .useShortText = true}));
    // Variant 0 draws the route and moves the map to fit it; in the others the map stays where it
    // is.
    if (trackVariant(removeRouteExperiment) != 0)
        return;
    route_.draw(end, start);

    constexpr double margin = 0.005;
    constexpr UIEdgeInsets roomForCallout{60, 0, 0, 0};
    // The two points can lie in any direction from each other, so the edges are sorted first.
    // Latitudes 52.36 and 52.37 give a visible range from 52.355 to 52.375, with 60 points more at
    // the top for the callout.
    const auto [south, north] = std::minmax({start.latitude, end.latitude});
    const auto [west, east] = std::minmax({start.longitude, end.longitude});
    mapView_->setVisibleMapRect(MKMapRectSpanning(MKMapPointForCoordinate({north + margin, west - margin}),
                                                  MKMapPointForCoordinate({south - margin, east + margin})),
                                roomForCallout);
}

std::shared_ptr<MKOverlayRenderer>
RZGuideMapViewController::mapViewRendererForOverlay(MKMapView &, const std::shared_ptr<MKOverlay> &overlay)
{
    // The polygon is the outline from showDistrictOutline. The route's lines are tried next, and
    // what neither recognises goes to the tiles.
    if (const auto outline = std::dynamic_pointer_cast<MKPolygon>(overlay)) {
        const auto renderer = std::make_shared<MKPolygonRenderer>(outline);
        renderer->setStrokeColor(QColor(0, 125, 172, 128));
        renderer->setFillColor(QColor(0, 125, 172, 51));
        return renderer;
    }
    const auto line = WalkingRouteLine::rendererForOverlay(overlay);
    return line ? line : GuideMapTiles::rendererForOverlay(overlay);
}

// Callout buttons

void RZGuideMapViewController::mapViewCalloutAccessoryControlTapped(MKMapView &, MKAnnotationView &view,
                                                                    UIControl &control)
{
    const auto &annotation = static_cast<const RZGuideMapAnnotation &>(*view.annotation());
    // The left button is told apart by its address; a tap on another control opens the details.
    if (&control == view.leftCalloutAccessoryView().get())
        openDirectionsToAnnotation(annotation);
    else
        openAnnotation(annotation);
}

void RZGuideMapViewController::openDirectionsToAnnotation(const RZGuideMapAnnotation &annotation) const
{
    trackCustomGoal(1, removeRouteExperiment);
    // Worked out again, because the user may have moved or left the city since selecting the
    // marker. The tap has been tracked by then even if there is no start.
    const auto start = startOfWalkTo(annotation);
    if (!start)
        return;
    const auto textOf = [](const CLLocationCoordinate2D &place) {
        return QString::asprintf("%f,%f", place.latitude, place.longitude);
    };
    UIApplication::shared().openURL(ServerURLFunctions::directionsPageURL({{"q", annotation.title()},
                                                                           {"ll", textOf(annotation.coordinate())},
                                                                           {"saddr", textOf(*start)},
                                                                           {"directionsmode", "walking"}}));
}

void RZGuideMapViewController::openAnnotation(const RZGuideMapAnnotation &annotation)
{
    RZCrashlyticsWrapper::setSelector("openAnnotation", *this);
    const qint64 city = cityGuide_.city.cityUFI;
    // A marker without a place is the property's, which leads to the practical information of the
    // city.
    if (const auto &place = annotation.place()) {
        open(*this, GuidePlaceRoute{city, place->locationRecord.type, place->locationRecord.identifier});
    } else {
        GoogleAnalyticsHelper::trackEvent("Hotel information button tapped", "Cityguide Map");
        open(*this, GuidePracticalsRoute{city});
    }
}

// Filter

void RZGuideMapViewController::showFilters()
{
    // On a tablet the popover stays open, so that the user sees the effect and can go on choosing.
    const auto finished = [this](const GuideMapKinds &preferences) {
        // The markers aren't updated here: the observer from the constructor calls showPlaces when
        // the filter changes.
        storeCurrentFilter(preferences);
        if (!Device::isTablet())
            dismissViewController(true);
    };
    const auto chooser =
        std::make_shared<RZGuideMapAnnotationPreferencesController>(availableMapKinds(), loadLastFilter(), finished);
    if (!Device::isTablet())
        return presentViewController(std::make_shared<ResvanaNavigationController>(chooser), true);
    // Kept in a member because the popover outlives this call. Opening the filter again replaces
    // it.
    filterPopover_ = std::make_shared<IPadPopoverViewController>(chooser);
    filterPopover_->setPopoverContentSize({320, 544});
    filterPopover_->presentPopoverAtView(filterButton_->popoverPresentationView(), UIPopoverArrowDirectionUp);
}
