/*
 * Lays the city's downloaded tiles over the map when it fails to load, and takes them away once it
 * loads.
 */
#include "UI/Guides/Map/GuideMapTiles.h"

#include "Core/GuideTiles/RZSqliteTileSourceOverlay.h"
#include "Core/Guides/Files/GuideFiles.h"
#include "Platform/MapView/MKMapView.h"
#include "Platform/MapView/Overlays/MKTileOverlayRenderer.h"

void GuideMapTiles::mapDidFailLoading(MKMapView &map)
{
    // Further failures don't add a second overlay.
    if (tileOverlay_)
        return;
    tileOverlay_ = RZSqliteTileSourceOverlay::open(downloadedMapPathForCity(cityUFI_));
    // If the file can't be opened, the member stays null and the next failure tries again.
    if (tileOverlay_)
        map.addOverlay(tileOverlay_);
}

void GuideMapTiles::mapDidFinishLoading(MKMapView &map)
{
    // Clearing the member lets a later failure add the tiles anew.
    if (const auto tiles = std::exchange(tileOverlay_, nullptr))
        map.removeOverlay(tiles);
}

std::shared_ptr<MKOverlayRenderer> GuideMapTiles::rendererForOverlay(const std::shared_ptr<MKOverlay> &overlay)
{
    const auto tiles = std::dynamic_pointer_cast<MKTileOverlay>(overlay);
    return tiles ? std::make_shared<MKTileOverlayRenderer>(tiles) : nullptr;
}
