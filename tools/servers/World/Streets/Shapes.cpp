/*
 * Converts between coordinates and map points, measures and cuts polygons, and makes repeatable
 * noise, in free functions that keep no state. The cutting rests on the sign of sideOf():
 * rightOf() keeps the corners where it isn't negative, and leftOf(), clipped() and inset() are
 * built on that. inset() therefore needs its polygon to run clockwise. noise() works only from its
 * seed and position, so it gives the same height wherever a place is looked at from.
 */
#include "servers/World/Streets/Shapes.h"

#include "servers/World/WorldRandom.h"

#include <QRectF>

#include <algorithm>
#include <numbers>

namespace Shapes {

QPointF pointFor(const CLLocationCoordinate2D &coordinate)
{
    const MKMapPoint point = MKMapPointForCoordinate(coordinate);
    return {point.x, point.y};
}

CLLocationCoordinate2D coordinateOf(const QPointF &point)
{
    return MKCoordinateForMapPoint({point.x(), point.y()});
}

double metreAt(const QPointF &point)
{
    // Mercator stretches distances by the inverse cosine of the latitude, which is this cosh. It
    // is 1 at the equator, halfway down the map, and 2 at 60 degrees.
    constexpr double equator = 40'075'000;
    return MKMapSizeWorld / equator * std::cosh(std::numbers::pi * (1 - 2 * point.y() / MKMapSizeWorld));
}

QRectF squareAround(const QPointF &point, double radius)
{
    return {point.x() - radius, point.y() - radius, 2 * radius, 2 * radius};
}

double distance(const QPointF &from, const QPointF &to)
{
    return std::sqrt(QPointF::dotProduct(to - from, to - from));
}

double sideOf(const QLineF &line, const QPointF &point)
{
    // This cross product is the distance from the endless line times the line's length. For a line
    // from (0, 0) to (10, 0) and the point (3, 2) it is 20.
    return line.dx() * (point.y() - line.y1()) - line.dy() * (point.x() - line.x1());
}

double nearestFraction(const QLineF &line, const QPointF &point)
{
    const QPointF direction = line.p2() - line.p1();
    const double square = QPointF::dotProduct(direction, direction);
    // A line without length has no direction to project on, so its first point counts as the
    // nearest.
    return square > 0 ? std::clamp(QPointF::dotProduct(point - line.p1(), direction) / square, 0.0, 1.0) : 0;
}

double distance(const QLineF &line, const QPointF &point)
{
    return distance(line.pointAt(nearestFraction(line, point)), point);
}

QLineF edge(const QPolygonF &polygon, qsizetype index)
{
    return {polygon[index], polygon[index + 1 < polygon.size() ? index + 1 : 0]};
}

QLineF longestEdge(const QPolygonF &polygon)
{
    QLineF longest;
    for (qsizetype i = 0; i < polygon.size(); ++i) {
        if (edge(polygon, i).length() > longest.length())
            longest = edge(polygon, i);
    }
    return longest;
}

double area(const QPolygonF &polygon)
{
    // Adds up triangles that fan out from the first corner, each counted twice over. For a square
    // with sides of 2 that is 4 + 4, so the area is 4. The sum is negative if the polygon runs
    // anticlockwise, hence the abs().
    double twice = 0;
    for (qsizetype i = 1; i + 1 < polygon.size(); ++i)
        twice += sideOf({polygon[0], polygon[i]}, polygon[i + 1]);
    return std::abs(twice) / 2;
}

QPointF middle(const QPolygonF &polygon)
{
    // The mean of the corners, not the centre of the area. The polygon needs at least one point.
    return std::accumulate(polygon.begin(), polygon.end(), QPointF()) / double(polygon.size());
}

QPolygonF rightOf(const QPolygonF &polygon, const QLineF &line)
{
    QPolygonF kept;
    kept.reserve(polygon.size() + 1);
    for (qsizetype i = 0; i < polygon.size(); ++i) {
        const QLineF side = edge(polygon, i);
        const double start = sideOf(line, side.p1()), end = sideOf(line, side.p2());
        // A corner exactly on the line is kept here and isn't a crossing below, so it can't appear
        // twice. Where an edge does cross, the two values give the place: 6 at the start and -2 at
        // the end put the new corner at 6 / 8 of the edge.
        if (start >= 0)
            kept += side.p1();
        if (start * end < 0)
            kept += side.pointAt(start / (start - end));
    }
    return kept.size() < 3 ? QPolygonF() : kept;
}

QPolygonF leftOf(const QPolygonF &polygon, const QLineF &line)
{
    return rightOf(polygon, {line.p2(), line.p1()});
}

QPolygonF clipped(QPolygonF polygon, const QRectF &rect)
{
    const QPolygonF frame{rect.topLeft(), rect.topRight(), rect.bottomRight(), rect.bottomLeft()};
    for (qsizetype i = 0; i < frame.size(); ++i)
        polygon = rightOf(polygon, edge(frame, i));
    return polygon;
}

std::optional<QLineF> chord(const QPolygonF &polygon, const QLineF &line)
{
    QList<QPointF> crossings;
    for (qsizetype i = 0; i < polygon.size(); ++i) {
        const QLineF side = edge(polygon, i);
        const double start = sideOf(line, side.p1()), end = sideOf(line, side.p2());
        // Zero counts as positive, so a line that passes through a corner crosses there once, and
        // start - end is never zero. The chord's ends come in the order of the polygon's edges,
        // whichever way the line points.
        if ((start < 0) != (end < 0))
            crossings += side.pointAt(start / (start - end));
    }
    return crossings.size() == 2 ? std::optional(QLineF(crossings[0], crossings[1])) : std::nullopt;
}

// The least and the greatest distance along the axis.
static std::pair<double, double> rangeAlong(const QPolygonF &polygon, const QLineF &axis)
{
    const QPointF direction = (axis.p2() - axis.p1()) / axis.length();
    const auto along = [&](const QPointF &point) { return QPointF::dotProduct(point - axis.p1(), direction); };
    const auto [first, last] = std::ranges::minmax(polygon, {}, along);
    return {along(first), along(last)};
}

QLineF lineAcross(const QPolygonF &polygon, const QLineF &axis, double fraction, double degrees)
{
    const auto [first, last] = rangeAlong(polygon, axis);
    // The range is in map points from the start of the axis, but pointAt() takes a fraction of its
    // length. With an axis of 100, a range from 20 to 120 and a fraction of 0.25, the distance is
    // 45 and the argument 0.45.
    const QPointF origin = axis.pointAt(std::lerp(first, last, fraction) / axis.length());
    // Qt's angles run anticlockwise, so rightOf() this line is the part further along the axis, as
    // long as `degrees` is small.
    return QLineF::fromPolar(axis.length(), axis.angle() + 90 + degrees).translated(origin);
}

double extentAlong(const QPolygonF &polygon, const QLineF &axis)
{
    const auto [first, last] = rangeAlong(polygon, axis);
    return last - first;
}

QPolygonF inset(const QPolygonF &polygon, double distance)
{
    QPolygonF inner = polygon;
    for (qsizetype i = 0; i < polygon.size(); ++i) {
        const QLineF side = edge(polygon, i);
        // For a clockwise polygon, (-dy, dx) points inwards. The edges come from the original
        // polygon, so one that has already been cut away still limits the result. A square of 10
        // inset by 6 ends up empty.
        if (const double length = side.length(); length > 1)
            inner = rightOf(inner, side.translated(QPointF(-side.dy(), side.dx()) * distance / length));
    }
    return inner;
}

QPolygonF scaled(QPolygonF polygon, double factor)
{
    const QPointF centre = middle(polygon);
    for (QPointF &point : polygon)
        point = centre + (point - centre) * factor;
    return polygon;
}

QPolygonF rounded(const QPolygonF &polygon, double distance)
{
    QPolygonF round;
    for (qsizetype i = 0; i < polygon.size(); ++i) {
        const QLineF side = edge(polygon, i);
        if (side.length() < 1)
            continue;
        // At most a quarter is cut from each end, so half of a short edge remains. With a distance
        // of 10, an edge of 100 is cut at 10 and 90, and one of 20 at 5 and 15.
        const double cut = std::min(0.25, distance / side.length());
        round << side.pointAt(cut) << side.pointAt(1 - cut);
    }
    return round;
}

QPolygonF closed(QPolygonF polygon)
{
    if (!polygon.isEmpty())
        polygon += QPointF(polygon.first());
    return polygon;
}

QPolygonF subdivided(const QPolygonF &polyline, double step)
{
    QPolygonF points = polyline.mid(0, 1);
    for (qsizetype i = 0; i + 1 < polyline.size(); ++i) {
        const QLineF segment = edge(polyline, i);
        // A segment of 25 with a step of 10 gets 3 equal pieces. Its end is added as it is, so the
        // original points stay exact.
        const int pieces = int(std::ceil(segment.length() / step));
        for (int piece = 1; piece < pieces; ++piece)
            points += segment.pointAt(double(piece) / pieces);
        points += segment.p2();
    }
    return points;
}

double noise(quint64 seed, const QPointF &point, double wavelength)
{
    const double x = point.x() / wavelength, y = point.y() / wavelength;
    const auto column = qint64(std::floor(x)), row = qint64(std::floor(y));
    // Each corner of the noise grid seeds its own generator, so neighbouring squares agree on the
    // heights they share. The easing is level at both ends, which hides the grid lines.
    const auto height = [&](qint64 right, qint64 down) {
        return WorldRandom(seed ^ quint64((column + right) << 32) ^ quint64(row + down)).between(-1, 1);
    };
    const auto eased = [](double fraction) { return fraction * fraction * (3 - 2 * fraction); };
    const double across = eased(x - double(column));
    return std::lerp(std::lerp(height(0, 0), height(1, 0), across), std::lerp(height(0, 1), height(1, 1), across),
                     eased(y - double(row)));
}

QPointF noiseVector(quint64 seed, const QPointF &point, double wavelength)
{
    // The offset keeps the two components from being level at the same places.
    return {noise(WorldRandom::seed(seed, 1), point, wavelength),
            noise(WorldRandom::seed(seed, 2), point + QPointF(wavelength, wavelength) / 2, wavelength)};
}

} // namespace Shapes
