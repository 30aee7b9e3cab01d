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
    // Around each movement: a finger's, with what it glides on, and one that was asked for.
    virtual void mapViewRegionWillChange(MKMapView &, bool /*animated*/) {}
    virtual void mapViewRegionDidChange(MKMapView &, bool /*animated*/) {}
    // Null leaves the map with its own look for the annotation.
    virtual std::shared_ptr<MKAnnotationView> mapViewViewForAnnotation(MKMapView &,
                                                                       const std::shared_ptr<MKAnnotation> &)
    {
        return nullptr;
    }
    virtual void mapViewDidSelectAnnotationView(MKMapView &, MKAnnotationView &) {}
    virtual void mapViewDidDeselectAnnotationView(MKMapView &, MKAnnotationView &) {}
    virtual void mapViewCalloutAccessoryControlTapped(MKMapView &, MKAnnotationView &, UIControl &) {}
};
