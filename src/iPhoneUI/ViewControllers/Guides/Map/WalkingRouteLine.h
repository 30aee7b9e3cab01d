#pragma once

#include "Platform/Foundation/RequestHandle.h"
#include "Platform/MapView/MKMapView.h"

// Draws the way on foot between two points of a map, once the map service has found it.
class WalkingRouteLine
{
public:
    explicit WalkingRouteLine(std::shared_ptr<MKMapView> map) : map_(std::move(map)) {}

    // Replaces the last route, or the request for it.
    void draw(const CLLocationCoordinate2D &from, const CLLocationCoordinate2D &to);
    static std::shared_ptr<MKOverlayRenderer> rendererForOverlay(const std::shared_ptr<MKOverlay> &overlay);

private:
    const std::shared_ptr<MKMapView> map_;
    MKMapView::Overlays lines_;
    RequestHandle request_;
};
