#pragma once

#include "Platform/MapView/Ground/LabelSpace.h"
#include "Platform/MapView/Ground/MapPalette.h"
#include "Platform/MapView/Ground/MapScene.h"

class MapNames;
class MapText;

// Paints the names of a scene, the most important first, and leaves out those that would overlap. Their places depend
// on the ground and the zoom but not on the view, so they stay put while the map is panned.
class MapLabels
{
public:
    MapLabels(QPainter &painter, const MapScene &scene);

    void paint(const MapNames &cities);

private:
    using PaintLabel = void (MapLabels::*)(const MapFeature &feature, const QPolygonF &points);

    void paintCities(const MapNames &cities);
    void paintEach(MapFeature::Kind kind, PaintLabel paintLabel);
    void paintDistrict(const MapFeature &district, const QPolygonF &points);
    void paintLandmark(const MapFeature &landmark, const QPolygonF &points);
    void paintStreet(const MapFeature &street, const QPolygonF &points);
    bool isRepeated(const QString &name, const QPointF &point) const;

    QPainter &painter_;
    const MapScene &scene_;
    const MapPalette &palette_;
    const double zoom_;
    LabelSpace space_;
    QMultiHash<QString, QPointF> shown_;
};
