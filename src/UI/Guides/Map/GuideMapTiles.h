#pragma once

#include <QtGlobal>

#include <memory>

class MKMapView;
class MKOverlay;
class MKOverlayRenderer;
class MKTileOverlay;

// Draws a map from the tiles of a downloaded guide while the map service can't be reached. The map's delegate passes
// its calls on.
class GuideMapTiles
{
public:
    explicit GuideMapTiles(qint64 cityUFI) : cityUFI_(cityUFI) {}

    void mapDidFailLoading(MKMapView &map);
    void mapDidFinishLoading(MKMapView &map);
    // Null for other overlays.
    static std::shared_ptr<MKOverlayRenderer> rendererForOverlay(const std::shared_ptr<MKOverlay> &overlay);

private:
    const qint64 cityUFI_;
    std::shared_ptr<MKTileOverlay> tileOverlay_; // while the map uses it
};
