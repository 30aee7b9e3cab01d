/*
 * Adds a hidden state to the overlay's drawing. Changing it asks for a redraw, and drawing then
 * leaves the canvas empty while it is set.
 */
#pragma once

#include "Platform/MapView/Overlays/MKOverlayRenderer.h"
#include "UI/PropertyMap/WalkingDistance/RZWalkingDistanceFromHotelOverlay.h"

// Draws each walking time as a translucent ring with a thin outline.
class RZWalkingDistanceFromHotelOverlayRenderer : public MKOverlayRenderer
{
public:
    explicit RZWalkingDistanceFromHotelOverlayRenderer(
        const std::shared_ptr<RZWalkingDistanceFromHotelOverlay> &overlay)
        : MKOverlayRenderer(overlay), circles_(*overlay)
    {
    }

    bool isHidden() const { return isHidden_; }
    void setHidden(bool hidden);

    void drawMapRect(const MKMapRect &mapRect, double zoomScale, QPainter &painter) override;

private:
    // The overlay under its own type, which saves a cast at each drawing. This reference doesn't
    // keep it alive.
    const RZWalkingDistanceFromHotelOverlay &circles_;
    bool isHidden_ = false;
};
