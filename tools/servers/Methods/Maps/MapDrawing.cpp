/*
 * Draws a map as SVG text. The place and the route first determine an area in world map points,
 * the area determines which tiles are cut, and MapWriter converts points of the world to units of
 * the picture. Later elements cover earlier ones, so the order of drawing matters: ground and
 * streets by style, then street names, then the route, and the pin on top. StreetNames remembers
 * what it has written so far, so the order in which streets are offered decides which get a name.
 */
#include "servers/Methods/Maps/MapDrawing.h"

#include "servers/World/Streets/Shapes.h"
#include "servers/World/Streets/StreetTiles.h"

#include <QPainterPath>
#include <QSet>

#include <array>
#include <cmath>

namespace {

// The units of the SVG's view box. Line widths, letter sizes and gaps are in these units too.
constexpr double pictureWidth = 900, pictureHeight = 560;

struct FeatureStyle
{
    MapFeature::Kind kind;
    const char *color;
    double width; // 0 for an area
};

// Listed from bottom to top, as drawnMap paints them: areas first, then lines, with the main roads
// and avenues last so that smaller streets don't cut across them.
constexpr FeatureStyle styles[] = {
    {MapFeature::Forest, "#d9e9c9", 0},     {MapFeature::Residential, "#ebe8e1", 0},
    {MapFeature::TownCentre, "#f4eadb", 0}, {MapFeature::Park, "#c9e5b4", 0},
    {MapFeature::Pond, "#aad3ea", 0},       {MapFeature::Sea, "#aad3ea", 0},
    {MapFeature::Building, "#e0dad0", 0},   {MapFeature::SideStreet, "#fff", 2.5},
    {MapFeature::Street, "#fff", 4},        {MapFeature::Railway, "#a6a9b0", 1.5},
    {MapFeature::MainRoad, "#fff", 6},      {MapFeature::Avenue, "#fde7a4", 7},
};

// With a margin, in the shape of the picture.
QRectF areaAround(const QPointF &place, const QPolygonF &route)
{
    constexpr double radius = 500, margin = 1.2;
    // An empty route has a null rectangle, which leaves the square as it is. A route widens the
    // area until both fit.
    const QRectF area = Shapes::squareAround(place, radius * Shapes::metreAt(place)) | route.boundingRect();
    // Takes whichever side needs more room. An area of 1000 by 1000 needs a width of 1000 * 900 /
    // 560 = 1607 to fit in height, which becomes 1929 by 1200 with the margin.
    const double width = margin * std::max(area.width(), area.height() * pictureWidth / pictureHeight);
    const QSizeF size(width, width * pictureHeight / pictureWidth);
    return {area.center() - QPointF(size.width(), size.height()) / 2, size};
}

std::vector<MapTile> tilesIn(StreetNetwork &streets, const QRectF &area)
{
    // Picks the level at which a tile is between half as wide and as wide as the area, so a few
    // tiles are enough. For an area a thousandth of the world wide, log2 is 9.97, the level is 10
    // and a tile is 1/1024 of the world. The clamp may make tiles wider or narrower than that.
    const int level =
        std::clamp(int(std::log2(MKMapSizeWorld / area.width())) + 1, MapTileID::coarsestLevel, MapTileID::finestLevel);
    const double width = MKMapSizeWorld / (1 << level);
    std::vector<MapTile> tiles;
    // Both ends are included, so tiles that the area merely touches are cut as well.
    for (int row = int(area.top() / width); row <= int(area.bottom() / width); ++row) {
        for (int column = int(area.left() / width); column <= int(area.right() / width); ++column)
            tiles.push_back(cutTile(streets, {level, column, row}));
    }
    return tiles;
}

class MapWriter
{
public:
    explicit MapWriter(const QRectF &area) : area_(area) {}

    // One scale serves both directions, which is right only because areaAround gives the area the
    // proportions of the picture.
    QPointF positionOf(const QPointF &point) const { return (point - area_.topLeft()) * pictureWidth / area_.width(); }

    QPolygonF positionsOf(QPolygonF points) const
    {
        for (QPointF &point : points)
            point = positionOf(point);
        return points;
    }

    // Gives "M0.0 0.0L10.0 5.0" for two points. The outline isn't closed, which makes no
    // difference to a fill.
    QString path(const QPolygonF &points) const
    {
        QString path;
        for (const QPointF &position : positionsOf(points)) {
            path += QStringLiteral("%1%2 %3")
                        .arg(path.isEmpty() ? 'M' : 'L')
                        .arg(position.x(), 0, 'f', 1)
                        .arg(position.y(), 0, 'f', 1);
        }
        return path;
    }

    QString features(const MapTile &tile, const FeatureStyle &style) const
    {
        // Puts all features of the kind into one path element. The even-odd rule works within a
        // single element, so separate elements would not combine the outlines.
        QString paths;
        for (const MapFeature &feature : tile.features) {
            if (feature.kind == style.kind)
                paths += path(feature.points);
        }
        if (paths.isEmpty())
            return {};
        // The outlines of the sea combine by this rule.
        return style.width > 0 ? QStringLiteral("<path fill='none' stroke='%1' stroke-width='%2' d='%3'/>")
                                     .arg(style.color)
                                     .arg(style.width)
                                     .arg(paths)
                               : QStringLiteral("<path fill-rule='evenodd' fill='%1' d='%2'/>").arg(style.color, paths);
    }

private:
    const QRectF area_;
};

// Writes each street's name once, along the street and where there is room, but not on the way, which would hide it.
// All lengths are in the picture's units.
class StreetNames
{
public:
    // `pin` is already in the picture's units, while `way` is in world map points. The first taken
    // place is 20 units above the pin's tip, which keeps names off its drawing.
    StreetNames(const MapWriter &map, const QPointF &pin, const QPolygonF &way)
        : map_(map), way_(map.positionsOf(way)), places_{pin - QPointF(0, 20)}
    {
    }

    void add(const MapFeature &street)
    {
        // A name counts as written only once it has found room, so a street that fails here can
        // succeed with another of its pieces, perhaps in the next tile.
        if (street.name.isEmpty() || written_.contains(street.name))
            return;
        // From left to right, so that no text is upside down.
        QPolygonF points = street.points;
        if (points.last().x() < points.first().x())
            std::ranges::reverse(points);
        QPainterPath line;
        line.addPolygon(map_.positionsOf(points));
        constexpr double letterWidth = 8;
        // Half the text's length as a share of the street, at about 8 units a letter. Ten letters
        // on a street of 200 units give 0.2, which fits at each of the three positions; on 100
        // units they give 0.4, which fits only in the middle. A street without length gives
        // infinity and gets no name.
        const double half = letterWidth / 2 * double(street.name.size()) / line.length();
        for (const double middle : {0.5, 0.25, 0.75}) {
            if (half > std::min(middle, 1 - middle))
                continue;
            const std::array places{line.pointAtPercent(middle - half), line.pointAtPercent(middle),
                                    line.pointAtPercent(middle + half)};
            if (!std::ranges::all_of(places, [this](const QPointF &place) { return isFree(place); }) || isOnWay(places))
                continue;
            // The number of names written so far makes the id unique within the drawing. The texts
            // are passed in a single arg() call so that a "%1" within a street's name isn't taken
            // for a placeholder.
            svg_ += QStringLiteral("<path id='s%1' fill='none' stroke='none' d='%2'/><text dy='4'>"
                                   "<textPath href='#s%1' startOffset='%3%'>%4</textPath></text>")
                        .arg(QString::number(written_.size()), map_.path(points), QString::number(100 * middle),
                             street.name.toHtmlEscaped());
            written_ += street.name;
            places_.insert(places_.end(), places.begin(), places.end());
            return;
        }
    }

    QString svg() const
    {
        // The white stroke is painted before the fill and so forms a rim that keeps the letters
        // readable on top of streets.
        return "<g font-size='13' text-anchor='middle' fill='#5b5f66' stroke='#fff' stroke-width='3' "
               "paint-order='stroke'>"
            + svg_ + "</g>";
    }

private:
    // Demands 5 units to the picture's edge and 40 to the pin and to the points of earlier names.
    bool isFree(const QPointF &place) const
    {
        constexpr double margin = 5, gap = 40;
        const QRectF picture(margin, margin, pictureWidth - 2 * margin, pictureHeight - 2 * margin);
        const auto isNear = [&](const QPointF &taken) { return Shapes::distance(place, taken) < gap; };
        return picture.contains(place) && std::ranges::none_of(places_, isNear);
    }

    // Treats the name as a straight line between its ends. The distance alone isn't enough: the
    // points of a long name may be 60 units apart, and the way could pass between them without
    // coming within 10 of one.
    bool isOnWay(const std::array<QPointF, 3> &places) const
    {
        constexpr double gap = 10;
        const QLineF name(places.front(), places.back());
        for (qsizetype i = 1; i < way_.size(); ++i) {
            const QLineF part(way_[i - 1], way_[i]);
            const auto isNear = [&](const QPointF &place) { return Shapes::distance(part, place) < gap; };
            if (std::ranges::any_of(places, isNear) || part.intersects(name) == QLineF::BoundedIntersection)
                return true;
        }
        return false;
    }

    // A reference, so the writer must outlive this object.
    const MapWriter &map_;
    const QPolygonF way_;
    QSet<QString> written_;
    std::vector<QPointF> places_; // the pin, and each name's ends and middle
    QString svg_;
};

} // namespace

QString drawnMap(StreetNetwork &streets, const CLLocationCoordinate2D &place,
                 const std::vector<CLLocationCoordinate2D> &route)
{
    const QPointF middle = Shapes::pointFor(place);
    QPolygonF points;
    for (const CLLocationCoordinate2D &coordinate : route)
        points += Shapes::pointFor(coordinate);
    const QRectF area = areaAround(middle, points);
    const MapWriter writer(area);
    const std::vector<MapTile> tiles = tilesIn(streets, area);
    QString svg = QStringLiteral("<svg viewBox='0 0 %1 %2' stroke-linecap='round' stroke-linejoin='round'>"
                                 "<rect width='100%' height='100%' fill='#f2f3e6'/>")
                      .arg(pictureWidth)
                      .arg(pictureHeight);
    // Styles are the outer loop so that a layer is finished in all tiles before the next begins.
    // Otherwise the areas of one tile could cover streets of its neighbour.
    for (const FeatureStyle &style : styles) {
        for (const MapTile &tile : tiles)
            svg += writer.features(tile, style);
    }
    const QPointF pin = writer.positionOf(middle);
    StreetNames names(writer, pin, points);
    using enum MapFeature::Kind;
    // Larger streets come first and so get the room where names compete.
    for (const MapFeature::Kind kind : {Avenue, MainRoad, Street, SideStreet}) {
        for (const MapTile &tile : tiles) {
            for (const MapFeature &feature : tile.features) {
                if (feature.kind == kind)
                    names.add(feature);
            }
        }
    }
    svg += names.svg();
    // The way is drawn over the names, which is why StreetNames keeps clear of it. The circle
    // marks its start; the pin marks its end.
    if (!points.isEmpty()) {
        const QPointF start = writer.positionOf(points.first());
        svg += QStringLiteral("<path fill='none' stroke='#0071c2' stroke-width='6' d='%1'/>"
                              "<circle cx='%2' cy='%3' r='8' fill='#fff' stroke='#0071c2' stroke-width='5'/>")
                   .arg(writer.path(points))
                   .arg(start.x())
                   .arg(start.y());
    }
    // The pin's tip is the origin of its path, so moving it to `pin` puts the tip on the place.
    // The centre of its round head is 29 units higher, where the white dot goes.
    return svg
        + QStringLiteral("<path transform='translate(%1 %2)' fill='#003580' stroke='#fff' stroke-width='2' "
                         "d='M0 0C-5-12-15-18-15-29A15 15 0 0 1 15-29C15-18 5-12 0 0Z'/>"
                         "<circle cx='%1' cy='%3' r='5' fill='#fff'/></svg>")
              .arg(pin.x())
              .arg(pin.y())
              .arg(pin.y() - 29);
}
