#pragma once

#include "servers/World/Streets/Waters.h"

#include "Platform/Storage/SqliteDatabase.h"

#include <QHash>

// The real coast, from the finest level of the application's atlas. Positions are in map points.
class Coast
{
public:
    struct Island
    {
        QPointF centre;
        double radius;
    };

    Coast();

    bool isLand(const QPointF &point);
    // The atlas has a point about every kilometre, so the shore is rounded and given small bays. `islands` become land
    // too.
    Waters waters(const QRectF &area, const std::vector<Island> &islands);

private:
    QPoint cellAt(const QPointF &point) const;
    const QList<QPolygonF> &landIn(const QPoint &cell);

    SqliteDatabase database_;
    int level_ = 0;
    double cellSize_ = 0, step_ = 0; // in degrees
    QHash<QPoint, QList<QPolygonF>> land_;
};
