#pragma once

#include <memory>

class MKAnnotation;
class MKAnnotationView;
class MKMapView;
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
    virtual void mapViewDidSelectAnnotationView(MKMapView &, MKAnnotationView &) {}
    virtual void mapViewDidDeselectAnnotationView(MKMapView &, MKAnnotationView &) {}
    virtual void mapViewCalloutAccessoryControlTapped(MKMapView &, MKAnnotationView &, UIControl &) {}
};
