/*
 * Turns the land outlines in the atlas into the waters of an area. Cells of latitude and longitude
 * are read when first needed and then kept in land_. To get the waters, a frame of sea around the
 * area has the land and the extra islands cut out, is reshaped into a natural shore, and is
 * clipped to the area last, which removes the distorted frame. The displacement of a shore point
 * is computed from a fixed seed and its position.
 */
#include "servers/World/Streets/Coast.h"

#include "servers/World/Streets/Shapes.h"

#include "Platform/Maps/AtlasPaths.h"
#include "Platform/Storage/Bundle.h"

#include <QPainterPath>

namespace {

constexpr quint64 shoreSeed = 7;

QPainterPath pathOf(const QList<QPolygonF> &outlines)
{
    QPainterPath path;
    for (const QPolygonF &outline : outlines)
        path.addPolygon(Shapes::closed(outline));
    return path;
}

QPolygonF outlineOf(const Coast::Island &island)
{
    QPolygonF outline;
    for (int degrees = 0; degrees < 360; degrees += 24) {
        const QPointF offset = QLineF::fromPolar(island.radius, degrees).p2();
        outline += island.centre + offset * (1 + 0.4 * Shapes::noise(shoreSeed, island.centre + offset, island.radius));
    }
    return outline;
}

QPolygonF naturalShore(QPolygonF outline)
{
    for (const double cut : {1200, 500})
        outline = Shapes::rounded(outline, cut);
    // The outline is closed first so that its last edge is divided as well. Without the added
    // points, the noise could only move the corners and long edges would stay straight.
    outline = Shapes::subdivided(Shapes::closed(outline), 220);
    for (QPointF &point : outline)
        point += Shapes::noiseVector(shoreSeed, point, 5000) * 620 + Shapes::noiseVector(shoreSeed, point, 1100) * 110;
    return outline;
}

} // namespace

Coast::Coast()
{
    const Error error = database_.open(Bundle::main()->path("atlas.db"), SqliteDatabase::ReadOnly);
    const QVariantMap finest = database_.rows("SELECT level, cell, step FROM levels ORDER BY level DESC").value(0);
    // A failed opening and an empty table both leave no row, so this check covers both.
    if (finest.isEmpty())
        qFatal("Cannot read the atlas: %s", qPrintable(error.message()));
    level_ = finest["level"].toInt();
    cellSize_ = finest["cell"].toDouble();
    step_ = finest["step"].toDouble();
}

QPoint Coast::cellAt(const QPointF &point) const
{
    const auto [latitude, longitude] = Shapes::coordinateOf(point);
    return {int(std::floor(longitude / cellSize_)), int(std::floor(latitude / cellSize_))};
}

// The reference points into land_, and a later call that adds a cell can invalidate it.
const QList<QPolygonF> &Coast::landIn(const QPoint &cell)
{
    if (!land_.contains(cell)) {
        // Regions at the 180th meridian reach beyond it.
        const int columns = qRound(360 / cellSize_);
        // With cells of 10 degrees there are 36 columns, and column 18, just past the meridian, is
        // stored as -18. The corner below keeps the column as asked for, so the land lies next to
        // its neighbours and not on the other side of the world.
        const int storedColumn = (cell.x() + columns + columns / 2) % columns - columns / 2;
        const QVariantMap row = database_
                                    .rows("SELECT land FROM cells WHERE level = ? AND column = ? AND row = ?",
                                          QVariantList{level_, storedColumn, cell.y()})
                                    .value(0);
        const CLLocationCoordinate2D corner{cell.y() * cellSize_, cell.x() * cellSize_};
        const QList<QList<QPointF>> paths = decodeAtlasPaths(row["land"].toByteArray(), corner, step_);
        land_[cell] = QList<QPolygonF>(paths.begin(), paths.end());
    }
    return land_[cell];
}

bool Coast::isLand(const QPointF &point)
{
    const auto surrounds = [&](const QPolygonF &outline) { return outline.containsPoint(point, Qt::OddEvenFill); };
    // An outline inside another is a hole, so a point on a lake has two around it and isn't land.
    return std::ranges::count_if(landIn(cellAt(point)), surrounds) % 2 == 1;
}

Waters Coast::waters(const QRectF &area, const std::vector<Island> &islands)
{
    // The frame is reshaped like a shore, so it has to lie well outside the area.
    constexpr double margin = 8000;
    const QRectF frame = area.adjusted(-margin, -margin, margin, margin);
    // Land is clipped beyond the frame so that the cut edges don't show up as shores within it.
    const QRectF beyondFrame = frame.adjusted(-margin, -margin, margin, margin);
    QPainterPath sea = pathOf({frame});
    // Rows count northwards but map points southwards, so the bottom left has the lowest column
    // and row.
    const QRect cells(cellAt(frame.bottomLeft()), cellAt(frame.topRight()));
    for (int column = cells.left(); column <= cells.right(); ++column) {
        for (int row = cells.top(); row <= cells.bottom(); ++row) {
            QList<QPolygonF> land;
            for (const QPolygonF &outline : landIn({column, row}))
                land += Shapes::clipped(outline, beyondFrame);
            // A cell's outlines are subtracted as one path, whose odd-even filling keeps lakes as
            // water. One at a time, they would turn lakes into land.
            sea -= pathOf(land);
        }
    }
    for (const Island &island : islands)
        sea -= pathOf({outlineOf(island)});

    Waters waters;
    for (const QPolygonF &outline : sea.toSubpathPolygons())
        waters.outlines += naturalShore(outline);
    return waters.within(area);
}
