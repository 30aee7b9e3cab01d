/*
 * Reads paths from zigzag numbers: a point count, then an east and a north step for each point.
 */
#include "Platform/Maps/AtlasPaths.h"

#include "Platform/Maps/ZigzagNumbers.h"

#include <cmath>

QList<QList<QPointF>> decodeAtlasPaths(const QByteArray &data, const CLLocationCoordinate2D &corner, double step)
{
    QList<QList<QPointF>> paths;
    // Counted in whole steps, and carried on from one path to the next, so a path's first point is
    // relative to the previous path's last.
    double east = std::round(corner.longitude / step), north = std::round(corner.latitude / step);
    for (QByteArrayView rest = data; !rest.isEmpty();) {
        QList<QPointF> &path = paths.emplace_back();
        for (qint64 points = takeZigzag(rest); points > 0 && !rest.isEmpty(); --points) {
            east += double(takeZigzag(rest));
            north += double(takeZigzag(rest));
            const MKMapPoint place = MKMapPointForCoordinate({north * step, east * step});
            path.emplace_back(place.x, place.y);
        }
    }
    return paths;
}
