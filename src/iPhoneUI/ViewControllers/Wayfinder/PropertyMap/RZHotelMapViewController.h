#pragma once

#include "Platform/Foundation/RequestHandle.h"
#include "Platform/MapView/MKMapView.h"
#include "Platform/Views/UIViewController.h"

class RZCompletedResvana;

// A reserved property on a map, with the address that the user searched for, the stations and airports nearby, and the
// ways on foot.
class RZHotelMapViewController : public UIViewController, public MKMapViewDelegate
{
public:
    explicit RZHotelMapViewController(std::shared_ptr<RZCompletedResvana> resvana);

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;

    std::shared_ptr<MKAnnotationView>
    mapViewViewForAnnotation(MKMapView &map, const std::shared_ptr<MKAnnotation> &annotation) override;
    std::shared_ptr<MKOverlayRenderer> mapViewRendererForOverlay(MKMapView &,
                                                                 const std::shared_ptr<MKOverlay> &overlay) override;

private:
    void addPins();
    void addWalkingRoutes();
    void addWalkingRouteFrom(const CLLocationCoordinate2D &start);
    void zoomToPins();

    const std::shared_ptr<RZCompletedResvana> resvana_;
    const std::shared_ptr<MKMapView> mapView_;
    std::vector<CLLocationCoordinate2D> placesIncludedInZoom_;
    std::vector<RequestHandle> routes_;
};
