/*
 * Keeps the outline together with its bounding box, and tests whether hotels lie inside. Every new
 * outline passes through setPolygon, including restored and empty ones, so the box always fits the
 * points.
 */
#include "Core/Stores/Results/Filters/HotelFilterMapArea.h"

#include "Platform/Foundation/Fields.h"

static MKMapRect boxAround(const std::vector<MKMapPoint> &points)
{
    if (points.empty())
        return {};
    const auto [west, east] = std::ranges::minmax(points, {}, &MKMapPoint::x);
    // Map points count y from north to south, so the smallest y is the northern edge.
    const auto [north, south] = std::ranges::minmax(points, {}, &MKMapPoint::y);
    return {west.x, north.y, east.x - west.x, south.y - north.y};
}

const Fields &HotelFilterMapArea::fields() const
{
    static const Fields table = HotelLocalFilter::fields().with({
        observable("polygon"),
        derived("isFiltering", &HotelFilterMapArea::isFiltering, {"polygon"}),
    });
    return table;
}

void HotelFilterMapArea::setPolygon(std::vector<MKMapPoint> polygon)
{
    if (polygon.size() < 3)
        polygon.clear();
    // Computed before the change is announced, so that observers of the polygon find the matching
    // box, and before the points are moved away.
    boundingBox_ = boxAround(polygon);
    change("polygon", polygon_, std::move(polygon));
}

bool HotelFilterMapArea::hotelIsRelevant(const Hotel &hotel) const
{
    // The check has to come first, since contains reads the last point and needs a polygon that
    // isn't empty.
    return !isFiltering() || contains(MKMapPointForCoordinate(hotel.location));
}

// The even-odd rule: a ray from an inner point crosses the outline an odd number of times.
bool HotelFilterMapArea::contains(const MKMapPoint &point) const
{
    bool isInside = false;
    // Starting at the last point includes the edge that closes the outline.
    MKMapPoint from = polygon_.back();
    for (const MKMapPoint &to : polygon_) {
        // Horizontal edges never span the ray, which also rules out a division by zero below.
        const bool spansRay = (from.y > point.y) != (to.y > point.y);
        if (spansRay && point.x < std::lerp(from.x, to.x, (point.y - from.y) / (to.y - from.y)))
            isInside = !isInside;
        from = to;
    }
    return isInside;
}

QVariant HotelFilterMapArea::serialized() const
{
    QVariantList coordinates;
    for (const MKMapPoint &point : polygon_)
        coordinates << point.x << point.y;
    return coordinates;
}

void HotelFilterMapArea::restore(const QVariant &serialized)
{
    const QVariantList coordinates = serialized.toList();
    std::vector<MKMapPoint> polygon;
    // Reads pairs of x and y as serialized wrote them, and ignores a single number left at the
    // end.
    for (qsizetype index = 0; index + 1 < coordinates.size(); index += 2)
        polygon.push_back({coordinates[index].toDouble(), coordinates[index + 1].toDouble()});
    setPolygon(std::move(polygon));
}
