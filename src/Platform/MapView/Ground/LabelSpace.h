#pragma once

#include <QHash>
#include <QLineF>
#include <QRectF>

// Tracks which parts of an image labels have taken.
class LabelSpace
{
public:
    // Each takes the space and returns true if all of it was free.
    bool take(const QRectF &box) { return takeAll({box}); }
    bool takeAlong(const QLineF &line, double height);
    bool takeAll(const QList<QRectF> &boxes);

private:
    QHash<QPoint, QList<QRectF>> takenByField_;
};
