/*
 * Draws a map picture from vector cells in an SQLite database. picture() picks a level of detail,
 * finds the cells under the camera and paints them kind by kind, so that one cell's land can't
 * cover its neighbour's lines. cell() takes each from the cache or, on a miss, queries it and has
 * readPaths() decode its three blobs into map points. A level's position in levels_ is also its
 * number in the query, so levels must count from 0 without gaps.
 */
#include "Platform/MapView/MapAtlas.h"

#include "Platform/Storage/Bundle.h"

#include <QPainter>

#include <cmath>

static const QColor landColor(0xf7, 0xf4, 0xec), coastColor(0x7f, 0xb4, 0xd2), borderColor(0xb3, 0xa8, 0xb9);

MapAtlas::MapAtlas()
{
    logIfFailed("Opening the atlas", database_.open(Bundle::main()->path("atlas.db"), SqliteDatabase::ReadOnly));
    for (const QVariantMap &level : database_.rows("SELECT cell, step FROM levels ORDER BY level"))
        levels_.push_back({level["cell"].toDouble(), level["step"].toDouble()});
}

// See tools/places/README.md for the data format.
static QPainterPath readPaths(const QByteArray &data, double column, double row, double step)
{
    qsizetype read = 0;
    // Reads seven bits a byte, lowest first, up to a byte without the top bit; the lowest bit of
    // the result holds the sign. Bytes 0x85 0x01 give 5 + 128 = 133, which means -67.
    const auto next = [&] {
        quint64 value = 0;
        for (int shift = 0; read < data.size() && shift < 64; shift += 7) {
            const auto byte = quint8(data[read++]);
            value |= quint64(byte & 127) << shift;
            if (!(byte & 128))
                break;
        }
        return qint64(value >> 1) ^ -qint64(value & 1);
    };
    QPainterPath paths;
    // Positions are counted in whole steps from the cell's corner, so rounding errors don't add
    // up. They run on from one path to the next without a reset.
    double east = std::round(column / step), north = std::round(row / step);
    while (read < data.size()) {
        const qint64 points = next();
        for (qint64 point = 0; point < points && read < data.size(); ++point) {
            east += double(next());
            north += double(next());
            const MKMapPoint place = MKMapPointForCoordinate({north * step, east * step});
            point ? paths.lineTo(place.x, place.y) : paths.moveTo(place.x, place.y);
        }
    }
    return paths;
}

const MapAtlas::Cell &MapAtlas::cell(int level, int column, int row)
{
    // Distinct as long as columns and rows each span fewer than 1000 values: level 2, column -3,
    // row 4 gives 1997004.
    const int key = (level * 1000 + column) * 1000 + row;
    if (const Cell *known = cells_.object(key))
        return *known;
    auto *const cell = new Cell;
    const auto [size, step] = levels_[size_t(level)];
    const QList<QVariantMap> found =
        database_.rows("SELECT land, coast, borders FROM cells WHERE level = ? AND column = ? AND row = ?",
                       QVariantList{level, column, row});
    if (!found.isEmpty()) {
        const auto paths = [&](const char *kind) {
            return readPaths(found.first()[kind].toByteArray(), column * size, row * size, step);
        };
        *cell = {paths("land"), paths("coast"), paths("borders")};
    }
    const auto cost = 1 + cell->land.elementCount() + cell->coast.elementCount() + cell->borders.elementCount();
    // QCache deletes an entry at once if it costs more than the maximum, hence the limit. The
    // returned reference holds only until the next insertion, which may evict the cell.
    cells_.insert(key, cell, std::min(cost, int(cells_.maxCost())));
    return *cell;
}

QImage MapAtlas::picture(const MapCamera &camera, double screenScale)
{
    QImage picture((camera.size * screenScale).toSize(), QImage::Format_RGB32);
    picture.fill(mapWaterColor);
    picture.setDevicePixelRatio(screenScale);
    if (levels_.empty())
        return picture;

    // Use the coarsest level whose quantisation isn't visible.
    const double pointsPerDegree = camera.scale * MKMapSizeWorld / 360;
    // At zoom 0 a degree is 256 / 360 = 0.71 points, so a step of 0.2 degrees (0.14 points) is
    // fine enough. If no level is, the last and finest is used.
    const auto fine =
        std::ranges::find_if(levels_, [&](const Level &level) { return level.step * pointsPerDegree <= 0.15; });
    const int level = int(std::min(fine - levels_.begin(), std::ssize(levels_) - 1));
    const double size = levels_[size_t(level)].cell;
    const int columns = int(std::round(360 / size));

    const auto [center, span] = regionForMapRect(camera.visibleRect());
    const auto index = [size](double degrees) { return int(std::floor(degrees / size)); };
    const int south = index(center.latitude - span.latitudeDelta / 2),
              north = index(center.latitude + span.latitudeDelta / 2);
    const int west = index(center.longitude - span.longitudeDelta / 2),
              east = index(center.longitude + span.longitudeDelta / 2);

    QPainter painter(&picture);
    painter.setRenderHint(QPainter::Antialiasing);
    const auto paint = [&](QPainterPath Cell::*kind) {
        for (int column = west; column <= east; ++column) {
            // With cells of 10 degrees, stored columns run from -18 to 17. Column 18 is one turn
            // east: it loads column -18 and is drawn one world width to the right.
            const int turns = int(std::floor((column + columns / 2.0) / columns));
            painter.setTransform(QTransform::fromTranslate(turns * MKMapSizeWorld - camera.center.x, -camera.center.y)
                                 * QTransform::fromScale(camera.scale, camera.scale)
                                 * QTransform::fromTranslate(camera.size.width() / 2, camera.size.height() / 2));
            for (int row = south; row <= north; ++row)
                painter.drawPath(cell(level, column - turns * columns, row).*kind);
        }
    };
    // The data ends north of the South Pole.
    const double southernEnd =
        (MKMapPointForCoordinate({-84.5, 0}).y - camera.center.y) * camera.scale + camera.size.height() / 2;
    painter.fillRect(QRectF(0, southernEnd, camera.size.width(), camera.size.height()), landColor);
    painter.setPen(Qt::NoPen);
    painter.setBrush(landColor);
    paint(&Cell::land);
    painter.setBrush(Qt::NoBrush);
    const auto line = [&](const QColor &color, double width) {
        // A cosmetic pen ignores the transform, so its width is in pixels and needs the screen
        // scale.
        QPen pen(color, width * screenScale, Qt::SolidLine, Qt::FlatCap, Qt::BevelJoin);
        pen.setCosmetic(true);
        painter.setPen(pen);
    };
    line(borderColor, 1);
    paint(&Cell::borders);
    line(coastColor, 0.75);
    paint(&Cell::coast);
    return picture;
}
