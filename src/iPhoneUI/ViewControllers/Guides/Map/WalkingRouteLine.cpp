/*
 * Asks for walking directions and draws the routes of the answer as lines on the map. lines_
 * remembers what was drawn, so that the next answer can remove it.
 */
#include "iPhoneUI/ViewControllers/Guides/Map/WalkingRouteLine.h"

#include "Core/Surroundings/RZKDirectionsCache.h"
#include "Platform/MapView/Overlays/MKPolylineRenderer.h"
#include "UI/DesignSystem/ResvanaColors.h"

void WalkingRouteLine::draw(const CLLocationCoordinate2D &from, const CLLocationCoordinate2D &to)
{
    request_ = RZKDirectionsCache::sharedInstance().calculateDirections(
        {{{from}}, {{to}}, MKDirectionsTransportType::Walking},
        [this](const MKDirectionsResponse &response, const Error &error) {
            // After an error, the lines drawn before stay on the map.
            if (error)
                return;
            // The old lines go only once new ones have arrived, and lines_ is emptied in the same
            // step. If the answer has several routes, each gets a line.
            map_->removeOverlays(std::exchange(lines_, {}));
            for (const MKRoute &route : response.routes) {
                lines_.push_back(std::make_shared<MKPolyline>(mapPointsAlong(route.polyline)));
                map_->addOverlay(lines_.back());
            }
        });
}

std::shared_ptr<MKOverlayRenderer> WalkingRouteLine::rendererForOverlay(const std::shared_ptr<MKOverlay> &overlay)
{
    const auto line = std::dynamic_pointer_cast<MKPolyline>(overlay);
    // Null tells the caller that the overlay isn't a route, so that it can try another renderer.
    if (!line)
        return nullptr;
    const auto renderer = std::make_shared<MKPolylineRenderer>(line);
    renderer->setStrokeColor(resvanaBrightBlueColor());
    renderer->setAlpha(0.5);
    renderer->setLineWidth(8);
    return renderer;
}
