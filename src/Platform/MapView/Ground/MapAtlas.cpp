/*
 * Draws land, coasts and borders from paths that a database holds in grid cells at several levels
 * of detail. Painting picks a level by the camera's scale, finds the cells in view and draws one
 * path for each. A cell is read on first use and then kept in a bounded cache. The callers set pen
 * and brush beforehand, and a pointer to member tells the shared cell loop which of the three
 * paths to draw.
 */
#include "Platform/MapView/Ground/MapAtlas.h"

#include "Platform/MapView/Ground/MapTextures.h"
#include "Platform/Maps/AtlasPaths.h"
#include "Platform/Storage/Bundle.h"

#include <QPainter>

#include <cmath>

MapAtlas::MapAtlas()
{
    logIfFailed("Opening the atlas", database_.open(Bundle::main()->path("atlas.db"), SqliteDatabase::ReadOnly));
    for (const QVariantMap &level : database_.rows("SELECT cell, step FROM levels ORDER BY level"))
        levels_.push_back({level["cell"].toDouble(), level["step"].toDouble()});
}

// The reference holds only until the next call, which may evict the cell from the cache.
const MapAtlas::Cell &MapAtlas::cell(int level, int column, int row)
{
    // Columns and rows can be negative. Keys stay distinct while both lie between -500 and 499:
    // level 1, column -5, row -3 gives 994997.
    const int key = (level * 1000 + column) * 1000 + row;
    if (const Cell *known = cells_.object(key))
        return *known;
    auto *const cell = new Cell;
    const auto [size, step] = levels_[size_t(level)];
    const QList<QVariantMap> found =
        database_.rows("SELECT land, coast, borders FROM cells WHERE level = ? AND column = ? AND row = ?",
                       QVariantList{level, column, row});
    // A cell without a record is cached with empty paths, so it isn't queried again.
    if (!found.isEmpty()) {
        const auto paths = [&](const char *kind) {
            QPainterPath path;
            for (const auto &points :
                 decodeAtlasPaths(found.first()[kind].toByteArray(), {row * size, column * size}, step))
                path.addPolygon(points);
            return path;
        };
        *cell = {paths("land"), paths("coast"), paths("borders")};
    }
    const auto cost = 1 + cell->land.elementCount() + cell->coast.elementCount() + cell->borders.elementCount();
    // QCache deletes an object at once if its cost exceeds the maximum, which would leave `cell`
    // dangling. Capping the cost prevents that.
    cells_.insert(key, cell, std::min(cost, int(cells_.maxCost())));
    return *cell;
}

void MapAtlas::paintPaths(QPainter &painter, const MapCamera &camera, QPainterPath Cell::*kind)
{
    if (levels_.empty())
        return;

    // Use the coarsest level whose quantisation isn't visible.
    const double pointsPerDegree = camera.scale * MKMapSizeWorld / 360;
    // At 10 points per degree, for example, a step of up to 0.015 degrees qualifies.
    const auto fine =
        std::ranges::find_if(levels_, [&](const Level &level) { return level.step * pointsPerDegree <= 0.15; });
    // If even the finest level is too coarse, that one is used.
    const int level = int(std::min(fine - levels_.begin(), std::ssize(levels_) - 1));
    const double size = levels_[size_t(level)].cell;
    const int columns = int(std::round(360 / size));

    const auto [center, span] = regionForMapRect(camera.visibleRect());
    // Rounding down rather than towards zero keeps the cells on both sides of zero apart: with
    // 10-degree cells, -5 falls in -1 and 5 in 0.
    const auto index = [size](double degrees) { return int(std::floor(degrees / size)); };
    const int south = index(center.latitude - span.latitudeDelta / 2),
              north = index(center.latitude + span.latitudeDelta / 2);
    const int west = index(center.longitude - span.longitudeDelta / 2),
              east = index(center.longitude + span.longitudeDelta / 2);

    painter.save();
    painter.setRenderHint(QPainter::Antialiasing);
    for (int column = west; column <= east; ++column) {
        // Counts how many whole worlds a column lies away from the stored one. With 36 columns,
        // column 20 is one turn east, so cell column -16 is drawn one world width further right.
        const int turns = int(std::floor((column + columns / 2.0) / columns));
        // The steps apply from left to right: move the camera's centre to the origin, scale, then
        // move the origin to the middle of the image.
        painter.setTransform(QTransform::fromTranslate(turns * MKMapSizeWorld - camera.center.x, -camera.center.y)
                             * QTransform::fromScale(camera.scale, camera.scale)
                             * QTransform::fromTranslate(camera.size.width() / 2, camera.size.height() / 2));
        for (int row = south; row <= north; ++row)
            painter.drawPath(cell(level, column - turns * columns, row).*kind);
    }
    painter.restore();
}

void MapAtlas::paintLines(QPainter &painter, const MapCamera &camera, QPainterPath Cell::*kind, const QColor &color,
                          double width)
{
    QPen pen(color, width * painter.device()->devicePixelRatio(), Qt::SolidLine, Qt::FlatCap, Qt::BevelJoin);
    // A cosmetic pen ignores the camera's scale, so its width counts in device pixels and is
    // multiplied by the pixel ratio above.
    pen.setCosmetic(true);
    painter.setPen(pen);
    painter.setBrush(Qt::NoBrush);
    paintPaths(painter, camera, kind);
}

void MapAtlas::paintLand(QPainter &painter, const MapCamera &camera, const MapPalette &palette)
{
    const QRectF image(QPointF(), camera.size);
    // The sea goes first because the land is painted over it and the coastline over the land's
    // edge.
    painter.fillRect(image, palette[MapFeature::Sea].fill);
    // The data ends north of the South Pole.
    const double southernEnd = camera.pointFor(MKMapPointForCoordinate({-84.5, 0})).y();
    // Fills everything below that latitude. If it lies above the image, the maximum of 0 makes the
    // fill cover the whole image.
    if (southernEnd < image.height())
        painter.fillRect(image.translated(0, std::max(southernEnd, 0.0)),
                         palette.isPhotographic ? Qt::white : palette.land);
    painter.setPen(Qt::NoPen);
    painter.setBrush(palette.isPhotographic ? climateBrush() : palette.land);
    paintPaths(painter, camera, &Cell::land);
    paintLines(painter, camera, &Cell::coast, palette[MapFeature::Sea].edge, 0.75);
}

void MapAtlas::paintBorders(QPainter &painter, const MapCamera &camera, const MapPalette &palette)
{
    paintLines(painter, camera, &Cell::borders, palette.border, 1);
}
