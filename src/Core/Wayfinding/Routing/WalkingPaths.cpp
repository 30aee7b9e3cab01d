/*
 * Turns the parsed JSON into a graph that can be walked in both directions. The constructor
 * collects the nodes by id, then follows each way and gives a node its vertex on first use, so a
 * node that no way names never becomes a vertex. Ways that name the same id share one vertex,
 * which is what joins them.
 */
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
    struct Node
    {
        CLLocationCoordinate2D coordinate;
        RKVertex *vertex = nullptr; // until a way uses it
    };
    const QJsonObject table = file["nodes"].toObject(), ways = file["ways"].toObject();
    QHash<QString, Node> nodes;
    nodes.reserve(table.size());
    for (auto node = table.begin(); node != table.end(); ++node) {
        if (const QJsonObject position = node->toObject(); node->isObject())
            nodes.insert(node.key(), {{numberFrom(position["lat"]), numberFrom(position["lon"])}});
    }
    // An upper limit, since a node gets at most one vertex. Growing beyond it would move the
    // vertices and leave the pointers in nodes and edges dangling.
    vertices_.reserve(size_t(nodes.size()));
    const auto vertexOf = [&](const QString &id) -> RKVertex * {
        const auto node = nodes.find(id);
        if (node == nodes.end())
            return nullptr;
        if (!node->vertex) {
            node->vertex = &vertices_.emplace_back(RKVertex{.coordinate = node->coordinate});
            node->vertex->edges.reserve(4); // of a crossing
        }
        return node->vertex;
    };
    for (const QJsonValue way : ways) {
        RKVertex *previous = nullptr;
        for (const QJsonValue id : way["nds"].toArray()) {
            RKVertex *const current = id.isString() ? vertexOf(id.toString()) : nullptr;
            // With "x" unknown, the way a, b, x, c gives an edge between a and b but none to c.
            // Both ends store the edge, so a search can cross it either way.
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
    // Looks at every vertex; the first of equally near ones wins.
    const auto closest = std::ranges::min_element(vertices_, {}, distance);
    return closest == vertices_.end() ? nullptr : &*closest;
}
