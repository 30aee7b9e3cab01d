#pragma once

#include "Platform/MapView/MKMapView.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Guides/Map/GuideMapTiles.h"
#include "iPhoneUI/ViewControllers/Guides/Map/Annotations/GuideMapPlaces.h"
#include "iPhoneUI/ViewControllers/Guides/Map/WalkingRouteLine.h"

class IPadPopoverViewController;
class RZBadgeBarButtonItem;
class UIButton;

// The map of a stored guide, with its places and the reserved property. It works offline if the guide's tiles are
// stored too.
class RZGuideMapViewController : public UIViewController, public MKMapViewDelegate
{
public:
    explicit RZGuideMapViewController(const CityGuide &guide);
    // The map that another screen has opened, if it shows this guide. It keeps its position as long as one of the
    // screens that opened it exists.
    static std::shared_ptr<RZGuideMapViewController> sharedInstanceForGuide(const CityGuide &guide,
                                                                            const UIViewController &opener);

    const std::shared_ptr<MKMapView> &mapView() const { return mapView_; }
    void setShowsFocusButton(bool shows);

    // On the city's centre if the guide has no property to show.
    void focusMapOnHotelLocation();
    // Selects the place, whether or not the filter hides its kind. Does nothing if it isn't on the map.
    void selectAnnotationWithIdentifier(const RZLocationRecord &place);

    void viewDidLoad() override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;

    void mapViewDidFailLoadingMap(MKMapView &map, const Error &) override { tiles_.mapDidFailLoading(map); }
    void mapViewDidFinishLoadingMap(MKMapView &map) override { tiles_.mapDidFinishLoading(map); }
    std::shared_ptr<MKOverlayRenderer> mapViewRendererForOverlay(MKMapView &,
                                                                 const std::shared_ptr<MKOverlay> &overlay) override;
    std::shared_ptr<MKAnnotationView>
    mapViewViewForAnnotation(MKMapView &map, const std::shared_ptr<MKAnnotation> &annotation) override;
    void mapViewDidSelectAnnotationView(MKMapView &map, MKAnnotationView &view) override;
    void mapViewCalloutAccessoryControlTapped(MKMapView &, MKAnnotationView &view, UIControl &control) override;

private:
    std::optional<CLLocationCoordinate2D> userPositionInCity() const;
    // Where a walk to the marker starts: at the user's position in the city, or else at the property. Nullopt if there
    // is neither.
    std::optional<CLLocationCoordinate2D> startOfWalkTo(const RZGuideMapAnnotation &annotation) const;
    void focusOn(const CLLocationCoordinate2D &coordinate);
    void focusOnUserLocationTapped();

    void showPlaces();
    void showDistrictOutline(const RZGuideLocation *place);
    void showWalkTo(RZGuideMapAnnotation &annotation, const CLLocationCoordinate2D &start);
    void openDirectionsToAnnotation(const RZGuideMapAnnotation &annotation) const;
    void openAnnotation(const RZGuideMapAnnotation &annotation);

    void showFilters();

    const CityGuide cityGuide_;
    const std::shared_ptr<MKMapView> mapView_;
    const std::shared_ptr<UIButton> focusButton_;
    std::shared_ptr<RZBadgeBarButtonItem> filterButton_;
    std::shared_ptr<IPadPopoverViewController> filterPopover_;
    GuideMapPlaces places_;
    MKMapView::Annotations shownPlaces_;
    std::shared_ptr<RZGuideMapAnnotation> hotelAnnotation_; // null without a stay in the city
    std::shared_ptr<MKOverlay> districtOutline_;
    GuideMapTiles tiles_;
    WalkingRouteLine route_;
    std::optional<double> viewDidAppearStartTime_;
    Subscription savedPlacesChanges_, filterChanges_;
};
