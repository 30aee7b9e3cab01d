/*
 * Draws forests as the places where a noise field is positive. woodsIn() evaluates the field at
 * the corners of each grid square: wholly wooded squares are merged into runs along the row, and
 * squares at the edge of a forest are cut by woodedPart().
 */
#include "servers/World/Streets/Woods.h"

#include "servers/World/Streets/Shapes.h"

#include <algorithm>

namespace {

// Positive in a forest.
double woodedness(const QPointF &point, quint64 seed)
{
    const double latitude = std::abs(Shapes::coordinateOf(point).latitude);
    // Desert is strongest at 24 degrees and gone at 14 and 34, in both hemispheres. Tundra starts
    // at 66 degrees and reaches 1 at 72.
    const double desert = std::max(0.0, 1 - std::abs(latitude - 24) / 10), tundra = std::max(0.0, latitude - 66) / 6;
    // The broad noise places the forests and the two finer, weaker ones roughen their edges. Each
    // has its own seed so that the patterns do not coincide.
    return Shapes::noise(seed, point, 23'000) + 0.45 * Shapes::noise(seed + 1, point, 7900)
        + 0.16 * Shapes::noise(seed + 2, point, 2700) - 0.3 - desert - tundra;
}

QPolygonF woodedPart(const QPolygonF &square, const std::array<double, 4> &corners)
{
    QPolygonF part;
    for (size_t i = 0; i < corners.size(); ++i) {
        const QLineF side = Shapes::edge(square, qsizetype(i));
        const double start = corners[i], end = corners[(i + 1) % corners.size()];
        if (start > 0)
            part += side.p1();
        // The edge of the forest is where the value would reach zero on a straight slope: corners
        // of 0.3 and -0.1 put it at 0.3 / 0.4, three quarters along the side. The signs differ, so
        // the divisor is not zero.
        if ((start > 0) != (end > 0))
            part += side.pointAt(start / (start - end));
    }
    return part;
}

} // namespace

std::vector<MapFeature> woodsIn(const QRectF &area, double step, quint64 seed)
{
    std::vector<MapFeature> woods;
    // Squares lie at multiples of the step, not at the corner of the area, so neighbouring areas
    // with the same step share them and their forests meet.
    const QRect grid = QRectF(area.topLeft() / step, area.size() / step).toAlignedRect();
    for (int row = grid.top(); row <= grid.bottom(); ++row) {
        QRectF wholeSquares; // adjacent ones are sent as one rectangle
        const auto endRun = [&] {
            if (!wholeSquares.isNull())
                woods.push_back({MapFeature::Forest, std::exchange(wholeSquares, {})});
        };
        for (int column = grid.left(); column <= grid.right(); ++column) {
            const QRectF square(column * step, row * step, step, step);
            // The polygon of a rectangle repeats its first corner as a fifth point.
            const QPolygonF outline = QPolygonF(square).first(4);
            std::array<double, 4> corners{};
            std::ranges::transform(outline, corners.begin(), [&](const QPointF &p) { return woodedness(p, seed); });
            if (std::ranges::min(corners) > 0) {
                wholeSquares |= square;
                continue;
            }
            // The run has to end before this square, or its rectangle would later grow across the
            // gap.
            endRun();
            if (std::ranges::max(corners) > 0)
                woods.push_back({MapFeature::Forest, woodedPart(outline, corners)});
        }
        endRun();
    }
    return woods;
}
