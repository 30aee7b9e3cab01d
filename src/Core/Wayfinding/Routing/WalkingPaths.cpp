#include "Core/Wayfinding/Routing/WalkingPaths.h"

#include "Core/Wayfinding/Routing/RouteUtility.h"

#include <QHash>
#include <QJsonArray>
#include <QJsonObject>

#include <algorithm>

// Some files hold numbers as texts.
static double numberFrom(const QJsonValue &value)
{
    return value.isString() ? value.toString().toDouble() : value.toDouble();
}

WalkingPaths::WalkingPaths(const QJsonObject &file)
{
    const QJsonObject nodes = file["nodes"].toObject(), ways = file["ways"].toObject();
    vertices_.reserve(size_t(nodes.size()));
    QHash<QString, RKVertex *> found;
    found.reserve(nodes.size());
    const auto vertexOf = [&](const QString &id) {
        if (const auto known = found.constFind(id); known != found.cend())
            return *known;
        RKVertex *vertex = nullptr;
        if (const QJsonValue node = nodes[id]; node.isObject()) {
            const QJsonObject position = node.toObject();
            vertex = &vertices_.emplace_back(
                RKVertex{.coordinate = {numberFrom(position["lat"]), numberFrom(position["lon"])}});
        }
        found.insert(id, vertex);
        return vertex;
    };
    for (const QJsonValue way : ways) {
        RKVertex *previous = nullptr;
        for (const QJsonValue id : way["nds"].toArray()) {
            RKVertex *const current = id.isString() ? vertexOf(id.toString()) : nullptr;
            if (previous && current) {
                previous->edges.push_back({previous, current});
                current->edges.push_back({previous, current});
            }
            previous = current;
        }
    }
}

RKVertex *WalkingPaths::closestVertexTo(const CLLocationCoordinate2D &coordinate)
{
    const auto distance = [&](const RKVertex &vertex) {
        return RouteUtility::distanceFrom(vertex.coordinate, coordinate);
    };
    const auto closest = std::ranges::min_element(vertices_, {}, distance);
    return closest == vertices_.end() ? nullptr : &*closest;
}
