#pragma once

#include "Platform/MapView/MKMapView.h"
#include "Platform/Maps/MKPolygon.h"

// Shows the area that the user has drawn: an outline, with the rest of the map dimmed.
class SelectedMapArea
{
public:
    // No points remove the area.
    void show(const std::vector<MKMapPoint> &points, MKMapView &mapView);
    // Null for other overlays.
    std::shared_ptr<MKOverlayRenderer> rendererForOverlay(const std::shared_ptr<MKOverlay> &overlay) const;

private:
    std::shared_ptr<MKPolygon> outline_, surroundings_;
};
