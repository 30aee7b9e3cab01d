#pragma once

#include "Platform/MapServices/MapTile.h"
#include "Platform/MapView/Overlays/MKOverlayRenderer.h"
#include "Platform/Maps/MKTileOverlay.h"

// Decodes the tiles of an overlay. The map draws them as part of its ground, below all other overlays.
class MKTileOverlayRenderer : public MKOverlayRenderer
{
public:
    explicit MKTileOverlayRenderer(std::shared_ptr<MKTileOverlay> overlay)
        : MKOverlayRenderer(overlay), tiles_(std::move(overlay))
    {
    }

    // Completes on the main queue, with null if the overlay doesn't have the tile.
    void loadTile(const MapTileID &id, std::function<void(std::shared_ptr<const MapTile>)> completion) const;

    bool canReplaceMapContent() const { return tiles_->canReplaceMapContent(); }

    bool canDrawMapRect(const MKMapRect &, double) const override { return false; }
    void drawMapRect(const MKMapRect &, double, QPainter &) override {}

private:
    const std::shared_ptr<MKTileOverlay> tiles_;
};
