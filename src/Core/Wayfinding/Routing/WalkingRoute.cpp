#include "Core/Wayfinding/Routing/WalkingRoute.h"

#include <QPointF>

#include <algorithm>
#include <limits>

// The place on the line from a to b that is nearest to the point: 0 at a, 1 at b.
static double nearestPart(const MKMapPoint &a, const MKMapPoint &b, const MKMapPoint &point)
{
    const QPointF line(b.x - a.x, b.y - a.y), way(point.x - a.x, point.y - a.y);
    const double squaredLength = QPointF::dotProduct(line, line);
    return squaredLength == 0 ? 0 : std::clamp(QPointF::dotProduct(line, way) / squaredLength, 0.0, 1.0);
}

WalkingRoute::Progress WalkingRoute::progressAt(const CLLocationCoordinate2D &location) const
{
    Progress progress{std::numeric_limits<double>::infinity(), 0};
    double behind = 0; // from the end of the examined line to the end of the route
    for (size_t i = points_.size() - 1; i > 0; --i) {
        const MKMapPoint a = MKMapPointForCoordinate(points_[i - 1]), b = MKMapPointForCoordinate(points_[i]);
        const double part = nearestPart(a, b, MKMapPointForCoordinate(location));
        const CLLocationCoordinate2D nearest =
            MKCoordinateForMapPoint({a.x + (b.x - a.x) * part, a.y + (b.y - a.y) * part});
        if (const double distance = metersBetween(location, nearest); distance < progress.fromRoute)
            progress = {distance, behind + metersBetween(nearest, points_[i])};
        behind += metersBetween(points_[i - 1], points_[i]);
    }
    return progress;
}
