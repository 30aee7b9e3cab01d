/*
 * Paints one tile in an order that settles what covers what: ground, areas, buildings, roads,
 * railways, and finally the sea with its beach. The constructor works out how map points become
 * image points and which square of the image the tile may touch, and paint() clips to that square.
 * The steps get their features from shapesOf(), already transformed and limited to those near the
 * square. Road widths follow the fractional zoom through widthOf(), so they grow smoothly between
 * whole levels.
 */
#include "Platform/MapView/Ground/MapTilePainter.h"

#include "Platform/MapView/Ground/MapTextures.h"

#include <QPainter>
#include <QPainterPath>

#include <cmath>

// The tile must have content, since it is dereferenced here.
MapTilePainter::MapTilePainter(QPainter &painter, const MapScene &scene, const MapScene::Tile &tile)
    : painter_(painter), tile_(*tile.content), palette_(MapPalette::of(scene.style.type)), zoom_(scene.camera.zoom()),
      transform_(scene.transformFor(tile.id))
{
    // On whole pixels, so that neighbouring tiles meet without a seam.
    const auto aligned = [&](const QPointF &point) {
        // At a screen scale of 2, 100.3 becomes 200.6 pixels, is rounded to 201 and ends up as
        // 100.5 points. Neighbours round their common edge alike.
        return QPointF((transform_.map(point) * scene.screenScale).toPoint()) / scene.screenScale;
    };
    const QRectF rect = tile.id.rect();
    square_ = QRectF(aligned(rect.topLeft()), aligned(rect.bottomRight())) & QRectF(QPointF(), scene.camera.size);
}

void MapTilePainter::paint()
{
    painter_.save();
    // Content from a coarser tile extends well beyond this square, and wide strokes cross its
    // edge.
    painter_.setClipRect(square_);
    // A tile's coast is finer than the built-in one and replaces it.
    painter_.fillRect(square_, palette_.land);
    for (const auto kind : {MapFeature::Field, MapFeature::Forest, MapFeature::Residential, MapFeature::TownCentre,
                            MapFeature::Park, MapFeature::Pond})
        paintAreas(kind);
    painter_.setRenderHint(QPainter::Antialiasing);
    paintBuildings();
    paintRoads();
    paintRailways();
    paintSea();
    painter_.restore();
}

std::vector<std::pair<const MapFeature *, QPolygonF>> MapTilePainter::shapesOf(MapFeature::Kind kind) const
{
    constexpr double widestStroke = 20;
    std::vector<std::pair<const MapFeature *, QPolygonF>> shapes;
    // The binary search needs the tile's features sorted by kind.
    for (const MapFeature &feature : std::ranges::equal_range(tile_.features, kind, {}, &MapFeature::kind)) {
        const QRectF bounds = transform_.mapRect(feature.points.boundingRect());
        // An avenue is up to 29 points wide plus 1.1 of casing and so reaches about 15 points to
        // either side, even into a tile that its centre line misses. The margin also gives a
        // straight horizontal or vertical line an area, without which intersects() would be false.
        if (inset(bounds, -widestStroke, -widestStroke).intersects(square_))
            shapes.emplace_back(&feature, transform_.map(feature.points));
    }
    return shapes;
}

void MapTilePainter::paintAreas(MapFeature::Kind kind)
{
    const QColor &color = palette_[kind].fill;
    // The ground already has this colour, as with fields in the standard palette.
    if (color == palette_.land)
        return;
    // Areas that share an edge would show a seam if antialiased. The hairline closes the gaps between their curves.
    painter_.setRenderHint(QPainter::Antialiasing, kind == MapFeature::Pond);
    for (const auto &[area, outline] : shapesOf(kind)) {
        const QColor fill = palette_.isPhotographic && kind == MapFeature::Field ? weathered(color, *area) : color;
        painter_.setPen(QPen(fill, 0));
        painter_.setBrush(fill);
        painter_.drawPolygon(outline);
    }
}

void MapTilePainter::paintSea()
{
    // One path for the whole sea, so that the beaches are drawn before any water. Piece by piece,
    // the beach of one would run over the water of another. In the standard palette at zoom 16 a
    // side street is 5 points wide, so the beach line is 8, of which 4 remain on land.
    QPainterPath sea;
    for (const auto &[feature, outline] : shapesOf(MapFeature::Sea)) {
        sea.addPolygon(outline);
        sea.closeSubpath();
    }
    // The half of this line that stays on land is the beach, which also covers the ends of streets.
    if (const double beach = 1.6 * widthOf(MapFeature::SideStreet); beach > 1)
        painter_.strokePath(sea, QPen(palette_.beach, std::min(beach, 16.0)));
    painter_.setPen(QPen(palette_[MapFeature::Sea].edge, palette_.isPhotographic ? 2 : 0.75));
    painter_.setBrush(palette_[MapFeature::Sea].fill);
    painter_.drawPath(sea);
}

void MapTilePainter::paintBuildings()
{
    const auto &[fill, edge] = palette_[MapFeature::Building];
    const auto buildings = shapesOf(MapFeature::Building);
    painter_.setPen(Qt::NoPen);
    if (palette_.isPhotographic) {
        // Doubles with each zoom level, as the buildings do: (1.1, -1.4) at 16 becomes (2.2, -2.8)
        // at 17. The shadows are drawn before the first building, so none falls on a neighbour's
        // roof.
        const QPointF shadow = QPointF(1.1, -1.4) * std::exp2(zoom_ - 16);
        painter_.setBrush(QColor(10, 14, 20, 130));
        for (const auto &[building, outline] : buildings)
            painter_.drawPolygon(outline.translated(shadow));
    } else if (zoom_ >= 16.8) {
        painter_.setPen(QPen(edge, 0));
    }
    for (const auto &[building, outline] : buildings) {
        painter_.setBrush(palette_.isPhotographic ? weathered(fill, *building) : fill);
        painter_.drawPolygon(outline);
    }
}

double MapTilePainter::widthOf(MapFeature::Kind road) const
{
    // In points, at the zoom levels from 10 to 18.
    using Widths = std::array<double, 9>;
    static const std::map<MapFeature::Kind, Widths> widths{
        {MapFeature::Footpath, {0, 0, 0, 0, 0.5, 1, 1.6, 2.6, 4}},
        {MapFeature::SideStreet, {0, 0, 0, 0.5, 1.3, 2.8, 5, 9.5, 18}},
        {MapFeature::Street, {0, 0, 0.5, 1.1, 2.3, 4.2, 7, 12, 22}},
        {MapFeature::Railway, {0.6, 0.8, 1, 1.3, 1.8, 2.4, 3, 3.6, 4.5}},
        {MapFeature::MainRoad, {0.4, 0.7, 1.2, 2.1, 3.8, 6.2, 9.5, 15, 26}},
        {MapFeature::Avenue, {0.9, 1.4, 2.1, 3.2, 5, 7.6, 11, 17, 29}},
    };
    // Throws for a kind without a row in the table, so a new kind of road needs one.
    const Widths &steps = widths.at(road);
    // Stays just below 8, so that step + 1 is still a valid index at zoom 18 and above.
    const double position = std::clamp(zoom_ - 10, 0.0, steps.size() - 1.001);
    const auto step = size_t(position);
    // A street at zoom 15.5 lies halfway between 4.2 and 7 and is 5.6 points wide, or 3.92 on
    // photographic ground.
    return std::lerp(steps[step], steps[step + 1], position - double(step)) * (palette_.isPhotographic ? 0.7 : 1);
}

void MapTilePainter::stroke(MapFeature::Kind kind, const QPen &pen)
{
    // Qt draws a pen of width 0 as a hairline, so a road that should not appear yet has to be
    // skipped. Transparent pens belong to kinds without a casing, such as footpaths.
    if (pen.widthF() == 0 || pen.color().alpha() == 0)
        return;
    painter_.setPen(pen);
    for (const auto &[line, points] : shapesOf(kind)) {
        if (pen.capStyle() != Qt::SquareCap) {
            painter_.drawPolyline(points);
            continue;
        }
        // The square ends reach half a width past each point, which covers the notch where two
        // segments meet at an angle.
        for (qsizetype i = 1; i < points.size(); ++i)
            painter_.drawLine(points[i - 1], points[i]);
    }
}

// Qt draws single lines with square ends much faster than polylines, and on a narrow road they look the same.
static QPen roadPen(const QColor &color, double width)
{
    constexpr double widestSquareEnd = 4.5;
    return {color, width, Qt::SolidLine, width <= widestSquareEnd ? Qt::SquareCap : Qt::RoundCap};
}

void MapTilePainter::paintRoads()
{
    constexpr MapFeature::Kind roads[] = {MapFeature::Footpath, MapFeature::SideStreet, MapFeature::Street,
                                          MapFeature::MainRoad, MapFeature::Avenue};
    constexpr double casing = 1.1, thinnestWithCasing = 1.2;
    // All casings come first, so that junctions are open.
    for (const MapFeature::Kind road : roads) {
        // A street 2.3 points wide gets a casing of 3.4, which shows 0.55 on either side. For a
        // thin avenue of 0.9 the casing adds 0.9 instead of 1.1, so that it doesn't outweigh the
        // fill.
        if (const double width = widthOf(road); width >= thinnestWithCasing || road >= MapFeature::MainRoad)
            stroke(road, roadPen(palette_[road].edge, width + std::min(casing, width)));
    }
    // In the order of the list, so that an avenue runs unbroken across the side streets it meets.
    for (const MapFeature::Kind road : roads)
        stroke(road, roadPen(palette_[road].fill, widthOf(road)));
}

void MapTilePainter::paintRailways()
{
    // For railways the palette's fill is the colour of the dashes and its edge that of the line
    // beneath them.
    const auto &[sleepers, track] = palette_[MapFeature::Railway];
    const double width = widthOf(MapFeature::Railway);
    stroke(MapFeature::Railway, QPen(track, width, Qt::SolidLine, Qt::FlatCap));
    if (zoom_ < 14)
        return;
    QPen dashes(sleepers, width / 2, Qt::SolidLine, Qt::FlatCap);
    // Dash lengths count in pen widths. At zoom 16 in the standard palette the line is 3 points
    // wide and the pen 1.5, so dashes and gaps are 9 points long.
    dashes.setDashPattern({6, 6});
    stroke(MapFeature::Railway, dashes);
}
