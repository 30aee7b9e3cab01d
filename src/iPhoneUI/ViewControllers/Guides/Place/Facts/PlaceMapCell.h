/*
 * Declares a table cell that is the delegate of its own map. It answers for the annotation itself
 * and passes the loading events and overlays on to the guide's map tiles.
 */
#pragma once

#include "Core/Guides/Places/RZLocationRecord.h"
#include "Platform/MapView/MKMapView.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "UI/Guides/Map/GuideMapTiles.h"

struct RZGuideLocation;

// A map of the streets around a place. It doesn't move; a tap is for the row.
class PlaceMapCell : public UITableViewCell, public MKMapViewDelegate
{
public:
    PlaceMapCell(qint64 cityUFI, const RZGuideLocation &location);

    std::shared_ptr<MKAnnotationView>
    mapViewViewForAnnotation(MKMapView &map, const std::shared_ptr<MKAnnotation> &annotation) override;
    void mapViewDidFailLoadingMap(MKMapView &map, const Error &) override { tiles_.mapDidFailLoading(map); }
    void mapViewDidFinishLoadingMap(MKMapView &map) override { tiles_.mapDidFinishLoading(map); }
    std::shared_ptr<MKOverlayRenderer> mapViewRendererForOverlay(MKMapView &,
                                                                 const std::shared_ptr<MKOverlay> &overlay) override
    {
        return GuideMapTiles::rendererForOverlay(overlay);
    }

private:
    // Kept from the constructor because the map asks for the annotation's view later, when the
    // location is no longer at hand.
    const GuidePlaceKind kind_;
    GuideMapTiles tiles_;
};
