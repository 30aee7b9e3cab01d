#pragma once

#include "Platform/MapView/MKMapView.h"
#include "UI/Maps/Annotations/HotelAnnotation.h"
#include "UI/Maps/Pins/HotelAnnotationView.h"

class DestinationAnnotation;

// Keeps a map's property, cluster and destination pins and their views up to date.
class ResultsMapPins
{
public:
    ResultsMapPins(MKMapView &mapView, Weak<HotelAnnotationViewDelegate> delegate)
        : mapView_(mapView), delegate_(std::move(delegate))
    {
    }

    // Adds and removes only the annotations that differ.
    void setCurrentAnnotations(MKMapView::Annotations annotations);
    // Null removes the pin.
    void setDestinationPoint(std::shared_ptr<DestinationAnnotation> annotation);
    void setSelectedAnnotation(std::shared_ptr<HotelAnnotation> annotation);
    void refreshViews() const;

    std::shared_ptr<MKAnnotationView> viewForAnnotation(const std::shared_ptr<MKAnnotation> &annotation) const;

private:
    std::shared_ptr<MKAnnotationView> hotelView(const std::shared_ptr<MKAnnotation> &annotation) const;
    std::shared_ptr<MKAnnotationView> clusterView(const std::shared_ptr<MKAnnotation> &annotation) const;
    void updateView(MKAnnotationView &view) const;
    void updateViewForAnnotation(const MKAnnotation *annotation) const;

    MKMapView &mapView_;
    const Weak<HotelAnnotationViewDelegate> delegate_;
    MKMapView::Annotations currentAnnotations_; // sorted by address
    std::shared_ptr<DestinationAnnotation> destinationPoint_;
    std::shared_ptr<HotelAnnotation> selectedAnnotation_;
};
