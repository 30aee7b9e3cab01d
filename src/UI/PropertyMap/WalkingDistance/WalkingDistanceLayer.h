#pragma once

#include "Platform/MapView/MKMapView.h"
#include "UI/PropertyMap/WalkingDistance/RZWalkingDistanceFromHotelOverlay.h"

// Keeps the 5 and 15 minute circles and their labels on a map. The map's delegate forwards to it.
class WalkingDistanceLayer
{
public:
    explicit WalkingDistanceLayer(MKMapView &map) : map_(map) {}

    // Replaces the earlier circles. Null only removes them.
    void showAround(const std::shared_ptr<const Hotel> &hotel);
    // Zooms out if the circles don't fit.
    void reveal(bool animated);
    // Whether the map is zoomed out too far for them.
    bool isHidden() const;
    void regionDidChange();

    // Null for annotations and overlays of other kinds.
    std::shared_ptr<MKAnnotationView> viewForAnnotation(const std::shared_ptr<MKAnnotation> &annotation);
    std::shared_ptr<MKOverlayRenderer> rendererForOverlay(const std::shared_ptr<MKOverlay> &overlay) const;

private:
    MKMapView &map_;
    std::shared_ptr<RZWalkingDistanceFromHotelOverlay> overlay_;
    MKMapView::Annotations labels_;
};
