/*
 * Reserves room for labels, so that later ones are refused where earlier ones lie. Taken boxes are
 * filed under each grid field they touch, and a new box is compared only with the boxes in its own
 * fields. takeAll checks all its boxes before it files the first, so a refused label leaves
 * nothing behind.
 */
#include "Platform/MapView/Ground/LabelSpace.h"

#include <algorithm>
#include <cmath>

// Returns whether the test holds for every field of the grid that the box covers.
static bool allFieldsUnder(const QRectF &box, const auto &test)
{
    constexpr double fieldSize = 128;
    // Rounds outwards to whole fields: a box from x = 100 to 160 covers 0.78 to 1.25, hence
    // columns 0 and 1.
    const QRect range = QRectF(box.topLeft() / fieldSize, box.size() / fieldSize).toAlignedRect();
    for (int row = range.top(); row <= range.bottom(); ++row) {
        for (int column = range.left(); column <= range.right(); ++column) {
            if (!test(QPoint(column, row)))
                return false;
        }
    }
    return true;
}

bool LabelSpace::takeAlong(const QLineF &line, double height)
{
    // Squares at most half their height apart follow a slanted line more closely than one bounding
    // box would. A length of 100 and a height of 16 give 13 steps and 14 squares. At least one
    // step avoids dividing by zero for an empty line.
    const int steps = std::max(1, int(std::ceil(2 * line.length() / height)));
    std::vector<QRectF> boxes;
    for (int step = 0; step <= steps; ++step)
        boxes.emplace_back(line.pointAt(double(step) / steps) - QPointF(height, height) / 2, QSizeF(height, height));
    return takeAll(boxes);
}

bool LabelSpace::takeAll(const std::vector<QRectF> &boxes)
{
    // The boxes of one call aren't compared with each other, so they may overlap.
    const bool isFree = std::ranges::all_of(boxes, [this](const QRectF &box) {
        return allFieldsUnder(box, [&](const QPoint &field) {
            const auto taken = takenByField_.constFind(field);
            return taken == takenByField_.constEnd()
                || std::ranges::none_of(*taken, [&](const QRectF &other) { return other.intersects(box); });
        });
    });
    if (!isFree)
        return false;
    for (const QRectF &box : boxes) {
        allFieldsUnder(box, [&](const QPoint &field) {
            takenByField_[field].push_back(box);
            return true;
        });
    }
    return true;
}
