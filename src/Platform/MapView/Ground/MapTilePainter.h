#pragma once

#include "Platform/MapView/Ground/MapPalette.h"
#include "Platform/MapView/Ground/MapScene.h"

class QPainter;

// Paints the areas and lines of one tile into its square of the scene.
class MapTilePainter
{
public:
    MapTilePainter(QPainter &painter, const MapScene &scene, const MapScene::Tile &tile);

    void paint();

private:
    // The visible ones, each with its points in the scene.
    std::vector<std::pair<const MapFeature *, QPolygonF>> shapesOf(MapFeature::Kind kind) const;
    void paintAreas(MapFeature::Kind kind);
    void paintSea();
    void paintBuildings();
    void paintRoads();
    void paintRailways();
    void stroke(MapFeature::Kind kind, const QPen &pen);
    double widthOf(MapFeature::Kind road) const;

    QPainter &painter_;
    const MapTile &tile_;
    const MapPalette &palette_;
    const double zoom_;
    const QTransform transform_;
    QRectF square_; // the visible part
};
