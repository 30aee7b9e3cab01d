#pragma once

#include "Platform/MapView/MKUserTrackingMode.h"

#include <memory>
#include <vector>

class Error;
class MKAnnotation;
class MKAnnotationView;
class MKMapView;
class MKOverlay;
class MKOverlayRenderer;
class MKUserLocation;
class UIControl;

class MKMapViewDelegate
{
public:
    virtual ~MKMapViewDelegate() = default;
    // Called before and after each region change, whether by a gesture (including deceleration) or programmatic.
    virtual void mapViewRegionWillChange(MKMapView &, bool /*animated*/) {}
    virtual void mapViewRegionDidChange(MKMapView &, bool /*animated*/) {}
    // Null selects the default view.
    virtual std::shared_ptr<MKAnnotationView> mapViewViewForAnnotation(MKMapView &,
                                                                       const std::shared_ptr<MKAnnotation> &)
    {
        return nullptr;
    }
    // Called when streets of the visible part couldn't be loaded, even while less detailed land is drawn, and when all
    // of them were loaded.
    virtual void mapViewDidFailLoadingMap(MKMapView &, const Error &) {}
    virtual void mapViewDidFinishLoadingMap(MKMapView &) {}
    // Called before the new views are first painted.
    virtual void mapViewDidAddAnnotationViews(MKMapView &, const std::vector<std::shared_ptr<MKAnnotationView>> &) {}
    // Asked once, when the overlay is added. Null leaves it undrawn.
    virtual std::shared_ptr<MKOverlayRenderer> mapViewRendererForOverlay(MKMapView &,
                                                                         const std::shared_ptr<MKOverlay> &)
    {
        return nullptr;
    }
    virtual void mapViewDidSelectAnnotationView(MKMapView &, MKAnnotationView &) {}
    virtual void mapViewDidDeselectAnnotationView(MKMapView &, MKAnnotationView &) {}
    virtual void mapViewDidUpdateUserLocation(MKMapView &, const MKUserLocation &) {}
    // Also called when the mode ends because the user drags the map.
    virtual void mapViewDidChangeUserTrackingMode(MKMapView &, MKUserTrackingMode) {}
    virtual void mapViewCalloutAccessoryControlTapped(MKMapView &, MKAnnotationView &, UIControl &) {}
};
