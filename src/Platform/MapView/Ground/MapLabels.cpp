/*
 * Chooses which names of a map scene to show and paints them. Cities come first, then the feature
 * kinds in the order of a priority table, and each label has to claim its place in a shared
 * LabelSpace before it is painted, so earlier labels win. Street and landmark names are also
 * recorded with their positions to keep the same name from recurring close by. Neither record is
 * ever cleared, so an object serves for a single call of paint.
 */
#include "Platform/MapView/Ground/MapLabels.h"

#include "Platform/MapView/Ground/MapNames.h"
#include "Platform/MapView/Ground/MapSymbols.h"
#include "Platform/MapView/Ground/MapText.h"

#include <QPainter>
#include <QPainterPath>

#include <cmath>

namespace {

// The limit for cities counts only where there are tiles; without them, cities are painted at
// every zoom.
constexpr double lastZoomOfCities = 14, lastZoomOfDistricts = 16.5, firstZoomOfMetroNames = 14.5;

// By priority, each with the zoom level at which it appears.
constexpr std::pair<MapFeature::Kind, double> labelOrder[] = {
    {MapFeature::RailwayStation, 13}, {MapFeature::District, 12},  {MapFeature::MetroStation, 13.5},
    {MapFeature::Avenue, 13},         {MapFeature::Garden, 14.5},  {MapFeature::MainRoad, 14},
    {MapFeature::Museum, 15},         {MapFeature::Theatre, 15.5}, {MapFeature::Market, 15.5},
    {MapFeature::PlaceOfWorship, 16}, {MapFeature::Hospital, 16},  {MapFeature::Street, 15},
    {MapFeature::SideStreet, 15.8},
};

QRectF boxAround(const QPointF &center, const QSizeF &size, double margin)
{
    QRectF box(QPointF(), size + QSizeF(2 * margin, 2 * margin));
    box.moveCenter(center);
    return box;
}

double lengthOf(const QPolygonF &line)
{
    double length = 0;
    for (qsizetype i = 1; i < line.size(); ++i)
        length += QLineF(line[i - 1], line[i]).length();
    return length;
}

// A distance past the end gives the last point, and a negative one a point on the first segment
// extended backwards. The strict comparison passes over segments of zero length for distances from
// 0 up, which avoids dividing by zero.
QPointF pointAlong(const QPolygonF &line, double distance)
{
    for (qsizetype i = 1; i < line.size(); ++i) {
        const QLineF segment(line[i - 1], line[i]);
        if (distance < segment.length())
            return segment.pointAt(distance / segment.length());
        distance -= segment.length();
    }
    return line.last();
}

// The stretch around `middle` as a line from left to right, unless the street bends there.
std::optional<QLineF> straightStretch(const QPolygonF &street, double middle, double length)
{
    constexpr double tolerance = 2;
    const QLineF stretch(pointAlong(street, middle - length / 2), pointAlong(street, middle + length / 2));
    // The ends of the stretch lie on the street by construction, so only points between them are
    // compared.
    for (const double fraction : {0.25, 0.5, 0.75}) {
        const QPointF onStreet = pointAlong(street, middle + length * (fraction - 0.5));
        if (QLineF(stretch.pointAt(fraction), onStreet).length() > tolerance)
            return std::nullopt;
    }
    // Swapping the ends of a leftward line keeps its text from being painted upside down.
    return stretch.dx() >= 0 ? stretch : QLineF(stretch.p2(), stretch.p1());
}

// A long name is broken at the space nearest to its middle.
QStringList labelLines(const QString &name)
{
    constexpr qsizetype longestLine = 14;
    const qsizetype middle = name.size() / 2;
    const qsizetype before = name.lastIndexOf(u' ', middle), after = name.indexOf(u' ', middle);
    // Picks the nearer space, or the earlier one if both are equally near. "Museum of Modern Art"
    // has its middle at 10 and spaces at 9 and 16, so it becomes "Museum of" and "Modern Art".
    // There is just one break, so a line may still exceed the limit.
    const qsizetype space = after < 0 || (before >= 0 && middle - before <= after - middle) ? before : after;
    if (name.size() <= longestLine || space < 0)
        return {name};
    return {name.first(space), name.sliced(space + 1)};
}

} // namespace

// The small addition lets a zoom that rounding left just below a threshold, such as 12.9999999,
// count as 13. The painter and the scene are held by reference and must outlive this object.
MapLabels::MapLabels(QPainter &painter, const MapScene &scene)
    : painter_(painter), scene_(scene), palette_(MapPalette::of(scene.style.type)), zoom_(scene.camera.zoom() + 1e-6)
{
}

void MapLabels::paint(const MapNames &cities)
{
    painter_.setRenderHint(QPainter::Antialiasing);
    if (zoom_ < lastZoomOfCities || scene_.tiles.empty())
        paintCities(cities);
    for (const auto &[kind, firstZoom] : labelOrder) {
        if (zoom_ < firstZoom)
            continue;
        // Relies on the order of MapFeature::Kind: the kinds in the table that come before
        // District are lines, and those after it are points of interest.
        if (kind < MapFeature::District)
            paintEach(kind, &MapLabels::paintStreet);
        else if (kind == MapFeature::District && zoom_ < lastZoomOfDistricts)
            paintEach(kind, &MapLabels::paintDistrict);
        else if (kind > MapFeature::District && scene_.style.showsPointsOfInterest)
            paintEach(kind, &MapLabels::paintLandmark);
    }
}

void MapLabels::paintCities(const MapNames &cities)
{
    constexpr double dotRadius = 2;
    const int zoom = scene_.camera.wholeZoom();
    const bool hasDots = scene_.tiles.empty(); // otherwise the streets show where the town is
    for (const MapName &city : cities.within(scene_.camera.visibleRect(), zoom)) {
        // The number of zoom levels since the city first appeared. At zoom 9, a city with minZoom
        // 3 has 6 and gets the largest font, and one with minZoom 8 has 1 and gets the smallest.
        const int prominence = zoom - city.minZoom;
        const UIFont font = prominence >= 5 ? UIFont::systemFont(15, UIFontWeight::Semibold)
            : prominence >= 2               ? UIFont::systemFont(13, UIFontWeight::Semibold)
                                            : UIFont::systemFont(11, UIFontWeight::Medium);
        const MapText text(city.text, font);
        const QPointF point = scene_.camera.pointFor(city.place);
        // With a dot, the name goes below it: a text 16 high is centred 2 + 1 + 8 = 11 points
        // under the place.
        const QPointF center = point + QPointF(0, hasDots ? dotRadius + 1 + text.size().height() / 2 : 0);
        if (!space_.take(boxAround(center, text.size(), 3)))
            continue;
        text.paint(painter_, center, palette_.cityName, palette_.halo);
        if (hasDots) {
            painter_.setPen(QPen(palette_.halo, 1));
            painter_.setBrush(palette_.cityName);
            painter_.drawEllipse(point, dotRadius, dotRadius);
        }
    }
}

void MapLabels::paintEach(MapFeature::Kind kind, PaintLabel paintLabel)
{
    const QRectF image(QPointF(), scene_.camera.size);
    for (const auto &[id, tile] : scene_.tiles) {
        const QTransform transform = scene_.transformFor(id);
        // The binary search needs features sorted by kind, which MapTile::decode ensures.
        for (const MapFeature &feature : std::ranges::equal_range(tile->features, kind, {}, &MapFeature::kind)) {
            const QPolygonF points = transform.map(feature.points);
            // A single point or a level line has an empty bounding rectangle, which never
            // intersects anything, so it is widened first.
            if (!feature.name.isEmpty() && inset(points.boundingRect(), -1, -1).intersects(image))
                (this->*paintLabel)(feature, points);
        }
    }
}

bool MapLabels::isRepeated(const QString &name, const QPointF &point) const
{
    constexpr double nearestRepetition = 280;
    const auto [first, last] = shown_.equal_range(name);
    return std::any_of(first, last,
                       [&](const QPointF &other) { return QLineF(point, other).length() < nearestRepetition; });
}

void MapLabels::paintDistrict(const MapFeature &district, const QPolygonF &points)
{
    const MapText text(district.name.toUpper(), UIFont::systemFont(zoom_ < 14 ? 9.5 : 11.5, UIFontWeight::Semibold),
                       0.8);
    // Districts are limited by overlap alone; their names are neither checked for repetition nor
    // recorded.
    if (space_.take(boxAround(points.first(), text.size(), 4)))
        text.paint(painter_, points.first(), palette_[district.kind].edge, palette_.halo);
}

void MapLabels::paintLandmark(const MapFeature &landmark, const QPolygonF &points)
{
    constexpr double lineHeight = 11.5;
    const QPointF point = points.first();
    if (isRepeated(landmark.name, point))
        return;
    std::vector<std::pair<MapText, QPointF>> lines;
    // The symbol and the lines of the name are claimed together, so a landmark appears with all of
    // its parts or not at all.
    std::vector<QRectF> boxes{boxAround(point, {mapSymbolSize, mapSymbolSize}, 4)};
    // Below this zoom, a metro station shows just its symbol.
    if (landmark.kind != MapFeature::MetroStation || zoom_ >= firstZoomOfMetroNames) {
        for (const QString &line : labelLines(landmark.name)) {
            // lines.size() is still the number of earlier lines here, so the first line sits one
            // symbol size below the point and the second 11.5 lower.
            const QPointF center = point + QPointF(0, mapSymbolSize + lineHeight * double(lines.size()));
            lines.emplace_back(MapText(line, UIFont::systemFont(10, UIFontWeight::Medium)), center);
            boxes.push_back(boxAround(center, lines.back().first.size(), 4));
        }
    }
    if (!space_.takeAll(boxes))
        return;
    // Recorded only once the space is taken; otherwise a label that was never painted would
    // suppress the same name nearby.
    shown_.insert(landmark.name, point);
    paintMapSymbol(painter_, landmark.kind, point, palette_[landmark.kind].fill);
    for (const auto &[text, center] : lines)
        text.paint(painter_, center, palette_[landmark.kind].edge, palette_.halo);
}

void MapLabels::paintStreet(const MapFeature &street, const QPolygonF &points)
{
    constexpr double shortestName = 40, padding = 6, spacing = 110;
    const double length = lengthOf(points);
    if (length < shortestName)
        return;
    const bool isMain = street.kind >= MapFeature::MainRoad;
    // The size grows with the zoom: a side street has 9 up to zoom 15.5, 10 at 16.5 and 11 from
    // 17.5 on.
    const double fontSize = (isMain ? 10 : 9) + std::clamp(zoom_ - 15.5, 0.0, 2.0);
    const MapText text(street.name,
                       UIFont::systemFont(fontSize, isMain ? UIFontWeight::Medium : UIFontWeight::Regular));
    const double needed = text.size().width() + padding;
    // The names are spread evenly about the middle of the street and don't run past its ends. A
    // length of 300 with 80 needed gives 3 places, centred at 40, 150 and 260, so the outer
    // stretches begin at 0 and end at 300.
    const int places = length < needed ? 0 : 1 + int((length - needed) / spacing);
    for (int place = 0; place < places; ++place) {
        const auto stretch = straightStretch(points, length / 2 + (place - (places - 1) / 2.0) * spacing, needed);
        // takeAlong comes last because it claims the space when it succeeds. On a straight street,
        // places 110 and 220 points after a painted name count as repeated, so the next one
        // possible is 330 points on.
        if (!stretch || isRepeated(street.name, stretch->center()) || !space_.takeAlong(*stretch, fontSize + padding))
            continue;
        shown_.insert(street.name, stretch->center());
        text.paint(painter_, stretch->center(), palette_.streetName, palette_.halo, stretch->angle());
    }
}
