/*
 * Declares the map screen of one reservation, which is also the delegate of its own map: the map
 * asks it for the pin's view and tells it when views have been added.
 */
#pragma once

#include "Platform/MapView/MKMapView.h"
#include "Platform/Views/UIViewController.h"

class RZCompletedResvana;

// A reserved property on a map, from which a maps application shows the way there.
class RZDestOSMapViewController : public UIViewController, public MKMapViewDelegate
{
public:
    explicit RZDestOSMapViewController(std::shared_ptr<RZCompletedResvana> resvana);

    void viewDidLoad() override;

    std::shared_ptr<MKAnnotationView>
    mapViewViewForAnnotation(MKMapView &map, const std::shared_ptr<MKAnnotation> &annotation) override;
    using AnnotationViews = std::vector<std::shared_ptr<MKAnnotationView>>;
    void mapViewDidAddAnnotationViews(MKMapView &map, const AnnotationViews &views) override;

private:
    void addButtons();
    void showHotel();
    void showOwnPosition();
    // The entry point names the control that was tapped and is sent with the event.
    void goToDirections(const QString &entryPoint);

    const std::shared_ptr<RZCompletedResvana> resvana_;
    const std::shared_ptr<MKMapView> mapView_;
};
