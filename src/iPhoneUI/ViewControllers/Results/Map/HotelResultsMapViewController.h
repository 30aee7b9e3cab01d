/*
 * Declares a controller that acts as delegate to its own map, pins, card and area search, with the
 * callbacks kept private so that they are reached through the delegate interfaces. The helpers run
 * from coarse to fine: updateHotels() takes in new results and may move the map,
 * updateAnnotations() settles the map mode for the current region, and showContent() brings the
 * pins in line. The flags carry a decision from one event to a later one.
 */
#pragma once

#include "Platform/Foundation/Subscriptions.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Maps/Cards/RZSRHotelCalloutView.h"
#include "UI/Maps/Overlays/SelectedMapArea.h"
#include "UI/Presentation/Flip/RZSceneSwitchItem.h"
#include "iPhoneUI/ViewControllers/Results/Map/Destinations/MapAreaSearch.h"
#include "iPhoneUI/ViewControllers/Results/Map/Destinations/ResultsMapContent.h"
#include "iPhoneUI/ViewControllers/Results/Map/Destinations/ResultsMapPins.h"

class ResultsMapOptions;
class UIActivityIndicatorView;

// The results on a map that groups them by district or city when there are many, and can search the visible area.
class HotelResultsMapViewController : public UIViewController,
                                      public RZSceneSwitchItem,
                                      public MKMapViewDelegate,
                                      public HotelAnnotationViewDelegate,
                                      public RZSRHotelCalloutViewDelegate,
                                      public MapAreaSearchDelegate
{
public:
    explicit HotelResultsMapViewController(Weak<UIViewController> listRepresentationController);

    QString switchActionTitle() const override;
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewDidDisappear(bool animated) override;

private:
    static HotelResults &results() { return HotelResults::instance(); }

    void arrange();
    void observeResults();
    void showOptions();
    void returnToOriginalRegion();

    void updateHotels();
    void setupAnnotations();
    // An area that the user has chosen on the map stays as it is.
    void updateMapRegion(bool isChosenOnMap);
    void updateAnnotations();
    void updateAnnotationsTimed();
    void showContent();
    void showLoadingState();

    void showCallout(const std::shared_ptr<HotelAnnotation> &annotation);
    void refreshCallout();
    void hideCallout();

    std::shared_ptr<MKAnnotationView>
    mapViewViewForAnnotation(MKMapView &, const std::shared_ptr<MKAnnotation> &annotation) override;
    std::shared_ptr<MKOverlayRenderer> mapViewRendererForOverlay(MKMapView &,
                                                                 const std::shared_ptr<MKOverlay> &overlay) override;
    void mapViewRegionDidChange(MKMapView &, bool animated) override;
    void mapViewCalloutAccessoryControlTapped(MKMapView &, MKAnnotationView &view, UIControl &) override;
    void hotelAnnotationViewGotSelected(HotelAnnotationView &view, bool isSelected) override;
    void calloutViewWasTapped(RZSRHotelCalloutView &view) override;
    void calloutViewWasDismissed(RZSRHotelCalloutView &) override { hideCallout(); }
    CLLocationCoordinate2D areaSearchMapCenter() const override { return mapView_->centerCoordinate(); }
    void areaSearchDidFindHotelsInView() override;

    // Weak, so the map does not keep the list alive; it is checked before the switch to it.
    const Weak<UIViewController> listRepresentationController_;
    // Must stay declared before options_ and pins_, which are built from it: members are
    // initialized in declaration order, whatever the constructor's list says. It is also destroyed
    // after pins_, which holds a plain reference to it.
    const std::shared_ptr<MKMapView> mapView_;
    const std::shared_ptr<RZSRHotelCalloutView> calloutView_;
    const std::shared_ptr<UIActivityIndicatorView> loadingAnnotationsIndicator_;
    const std::shared_ptr<ResultsMapOptions> options_;
    const std::shared_ptr<MapAreaSearch> areaSearch_;
    ResultsMapContent content_;
    ResultsMapPins pins_;
    SelectedMapArea selectedMapArea_;

    MKCoordinateRegion lastLocationUpdate_; // the region of the last pin update
    // If set, zooming alone can schedule a pin update, not just moving.
    bool enableClusterizationImprovement_ = false;
    // Set when results change off screen; viewWillAppear() then runs the full update even on the
    // way back from a hotel page.
    bool needsUpdateHotels_ = true;
    bool ignoreUpdate_ = false; // the next results change leaves the map where it is
    // True from a tap on the card until the next viewWillAppear(), which clears it.
    bool openedHotelPage_ = false;
    // Holds the delayed pin update; the loading indicator runs while it is set.
    Subscription updateTimer_;
    Subscriptions changes_;
};
