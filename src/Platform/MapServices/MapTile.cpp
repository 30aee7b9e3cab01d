/*
 * Converts map tiles to and from a compact binary form and computes the square of the world that a
 * tile ID covers. Encoding and decoding mirror each other: both carry one running position across
 * all features of a tile, so a step has meaning only after every point before it. decode strips
 * the signature and the end mark, then takes features until no bytes are left.
 */
#include "Platform/MapServices/MapTile.h"

#include "Platform/Maps/MapGeometry.h"
#include "Platform/Maps/ZigzagNumbers.h"

#include <algorithm>
#include <cmath>

// A tile is the signature, its features and the end mark. A feature is its kind, its name as length and UTF-8, the
// number of its points, and each point as the step from the one before.
static constexpr QByteArrayView tileSignature = "TILE1";
static constexpr QByteArrayView tileEndMark = "END";

bool MapTileID::isValid() const
{
    // The level is checked first, which keeps the shift in range. At level 10, columns and rows
    // run from 0 to 1023.
    return level >= coarsestLevel && level <= finestLevel && std::min(column, row) >= 0
        && std::max(column, row) < 1 << level;
}

QRectF MapTileID::rect() const
{
    const double size = std::ldexp(MKMapSizeWorld, -level);
    return {column * size, row * size, size, size};
}

QByteArray MapTile::encoded() const
{
    QByteArray data = tileSignature.toByteArray();
    QPoint previous;
    for (const MapFeature &feature : features) {
        const QByteArray name = feature.name.toUtf8();
        appendZigzag(data, feature.kind);
        appendZigzag(data, name.size());
        data += name;
        appendZigzag(data, feature.points.size());
        for (const QPointF &point : feature.points) {
            // Steps are taken between rounded positions, so rounding errors don't add up: x values
            // of 0.4, 0.8 and 1.2 give the steps 0, 1 and 0.
            const QPoint step = point.toPoint() - previous;
            appendZigzag(data, step.x());
            appendZigzag(data, step.y());
            previous += step;
        }
    }
    return data.append(tileEndMark);
}

static std::optional<MapFeature> takeFeature(QByteArrayView &data, QPointF &position)
{
    const qint64 kind = takeZigzag(data);
    const qint64 nameSize = takeZigzag(data);
    if (kind < 0 || kind >= MapFeature::kindCount || nameSize < 0 || nameSize > data.size())
        return std::nullopt;
    MapFeature feature{MapFeature::Kind(kind), {}, QString::fromUtf8(data.first(nameSize))};
    data = data.sliced(nameSize);

    const qint64 count = takeZigzag(data);
    // Each point needs two numbers of at least one byte, so the remaining size caps the allocation
    // below: 10 bytes allow at most 5 points.
    if (count < 1 || count > data.size() / 2)
        return std::nullopt;
    feature.points.resize(count);
    for (QPointF &point : feature.points) {
        position.rx() += double(takeZigzag(data));
        position.ry() += double(takeZigzag(data));
        // Steps can add up without limit, so a position too far out rejects the tile, while
        // features that reach past the world's edge still pass.
        if (position.manhattanLength() > 3 * MKMapSizeWorld)
            return std::nullopt;
        point = position;
    }
    return feature;
}

std::optional<MapTile> MapTile::decode(QByteArrayView data)
{
    if (!data.startsWith(tileSignature) || !data.sliced(tileSignature.size()).endsWith(tileEndMark))
        return std::nullopt;
    data = data.sliced(tileSignature.size()).chopped(tileEndMark.size());
    MapTile tile;
    for (QPointF position; !data.isEmpty();) {
        std::optional<MapFeature> feature = takeFeature(data, position);
        if (!feature)
            return std::nullopt;
        tile.features.push_back(std::move(*feature));
    }
    // MapLabels finds the features of a kind by binary search, which needs this order.
    if (!std::ranges::is_sorted(tile.features, {}, &MapFeature::kind))
        return std::nullopt;
    return tile;
}
