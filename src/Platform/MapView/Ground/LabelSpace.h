#pragma once

#include <QHash>
#include <QLineF>
#include <QRectF>

#include <vector>

// Tracks which parts of a map labels have taken.
class LabelSpace
{
public:
    // Each takes the space and returns true if all of it was free.
    bool take(const QRectF &box) { return takeAll({box}); }
    bool takeAlong(const QLineF &line, double height);
    bool takeAll(const std::vector<QRectF> &boxes);

private:
    QHash<QPoint, std::vector<QRectF>> takenByField_;
};
