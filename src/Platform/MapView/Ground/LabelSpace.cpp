#include "Platform/MapView/Ground/LabelSpace.h"

#include <algorithm>
#include <cmath>

static QList<QPoint> fieldsUnder(const QRectF &box)
{
    constexpr double fieldSize = 64;
    const QRect range = QRectF(box.topLeft() / fieldSize, box.size() / fieldSize).toAlignedRect();
    QList<QPoint> fields;
    for (int row = range.top(); row <= range.bottom(); ++row) {
        for (int column = range.left(); column <= range.right(); ++column)
            fields.emplace_back(column, row);
    }
    return fields;
}

bool LabelSpace::takeAlong(const QLineF &line, double height)
{
    const int steps = std::max(1, int(std::ceil(2 * line.length() / height)));
    QList<QRectF> boxes;
    for (int step = 0; step <= steps; ++step)
        boxes.emplace_back(line.pointAt(double(step) / steps) - QPointF(height, height) / 2, QSizeF(height, height));
    return takeAll(boxes);
}

bool LabelSpace::takeAll(const QList<QRectF> &boxes)
{
    for (const QRectF &box : boxes) {
        const auto overlaps = [&](const QRectF &taken) { return taken.intersects(box); };
        for (const QPoint &field : fieldsUnder(box)) {
            if (std::ranges::any_of(takenByField_.value(field), overlaps))
                return false;
        }
    }
    for (const QRectF &box : boxes) {
        for (const QPoint &field : fieldsUnder(box))
            takenByField_[field] += box;
    }
    return true;
}
