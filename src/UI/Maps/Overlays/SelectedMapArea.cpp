/*
 * Draws the chosen area as two overlays: its outline, and a polygon of the whole world with the
 * outline as a hole, which dims everything else. show replaces both together, and
 * rendererForOverlay recognises them by pointer. The members are therefore set before the overlays
 * are added, since the map may ask for a renderer from then on.
 */
#include "UI/Maps/Overlays/SelectedMapArea.h"

#include "Platform/MapView/Overlays/MKPolygonRenderer.h"
#include "UI/DesignSystem/ResvanaColors.h"

void SelectedMapArea::show(const std::vector<MKMapPoint> &points, MKMapView &mapView)
{
    if (outline_) {
        mapView.removeOverlay(std::exchange(surroundings_, nullptr));
        mapView.removeOverlay(std::exchange(outline_, nullptr));
    }
    if (points.empty())
        return;
    const std::vector<MKMapPoint> world{
        {0, 0}, {MKMapSizeWorld, 0}, {MKMapSizeWorld, MKMapSizeWorld}, {0, MKMapSizeWorld}};
    outline_ = std::make_shared<MKPolygon>(points);
    // The outline is passed as an interior polygon, so the fill leaves the chosen area clear.
    surroundings_ = std::make_shared<MKPolygon>(world, MKPolygon::Polygons{outline_});
    mapView.addOverlay(surroundings_);
    mapView.addOverlay(outline_);
}

std::shared_ptr<MKOverlayRenderer> SelectedMapArea::rendererForOverlay(const std::shared_ptr<MKOverlay> &overlay) const
{
    if (overlay == surroundings_) {
        const auto renderer = std::make_shared<MKPolygonRenderer>(surroundings_);
        renderer->setFillColor(Qt::black);
        // Black at 0.2 leaves the map about 80 percent of its brightness.
        renderer->setAlpha(0.2);
        return renderer;
    }
    if (overlay == outline_) {
        const auto renderer = std::make_shared<MKPolygonRenderer>(outline_);
        renderer->setStrokeColor(resvanaBrightBlueColor());
        renderer->setLineWidth(10);
        renderer->setAlpha(0.8);
        return renderer;
    }
    return nullptr;
}
