/*
 * Builds a graph from the ways and finds shortest routes between stops. The constructor splits the
 * ways into segments, each with a list of the vertices on it, which starts with its two ends.
 * Junctions and then stops add to these lists, and only afterwards does addEdges() link
 * neighbours, so a vertex added later would stay unconnected. shortestPath() then searches the
 * finished graph without changing it.
 */
#include "servers/World/Streets/StreetGraph.h"

#include "servers/World/Streets/Shapes.h"

#include <QHash>
#include <QMap>
#include <QRect>

#include <algorithm>
#include <queue>

// Curves are polylines, so a street can end this far short of the one that it leads to.
static constexpr double junctionTolerance = 24;

StreetGraph::StreetGraph(std::vector<MapFeature> ways, const QList<QPointF> &stops)
    : ways_(std::move(ways)), verticesOfWays_(ways_.size())
{
    // The buckets in joinSegments() hold pointers to these, so the vector has to be complete
    // before that call.
    std::vector<Segment> segments;
    for (int way = 0; way < std::ssize(ways_); ++way) {
        for (qsizetype i = 0; i + 1 < ways_[way].points.size(); ++i) {
            const QLineF line = Shapes::edge(ways_[way].points, i);
            segments.push_back({line, way, {{0, vertexAt(line.p1())}, {1, vertexAt(line.p2())}}});
        }
    }
    // Without segments there is nothing to attach a stop to. stops_ then stays empty, which
    // shortestPath() checks for.
    if (segments.empty())
        return;
    joinSegments(segments);
    for (const QPointF &stop : stops)
        addStop(stop, segments);
    for (Segment &segment : segments)
        addEdges(segment);
}

int StreetGraph::vertexAt(const QPointF &position)
{
    // Positions that round to the same whole map point share a vertex, which keeps the position
    // that came first: (10.2, 5.4) and (9.8, 4.9) both become (10, 5). This is also what connects
    // the consecutive segments of a way.
    const auto [entry, isNew] =
        verticesByPosition_.try_emplace({qRound(position.x()), qRound(position.y())}, int(vertices_.size()));
    if (isNew)
        vertices_.push_back({position, {}});
    return entry->second;
}

void StreetGraph::joinSegments(std::vector<Segment> &segments)
{
    // Only segments that share a bucket are compared, which avoids testing every pair. The margin
    // lets a street that ends at 500 find one at 520, across the border at 512. A pair that shares
    // several buckets is joined repeatedly, and addEdges() skips the duplicates.
    constexpr double bucketSize = 512, margin = junctionTolerance / bucketSize;
    QHash<QPoint, std::vector<Segment *>> buckets;
    for (Segment &segment : segments) {
        const QRectF bounds = QRectF(segment.line.p1() / bucketSize, segment.line.p2() / bucketSize).normalized();
        const QRect covered = bounds.adjusted(-margin, -margin, margin, margin).toAlignedRect();
        for (int row = covered.top(); row <= covered.bottom(); ++row) {
            for (int column = covered.left(); column <= covered.right(); ++column) {
                std::vector<Segment *> &neighbours = buckets[{column, row}];
                for (Segment *neighbour : neighbours)
                    joinIfTheyMeet(segment, *neighbour);
                neighbours.push_back(&segment);
            }
        }
    }
}

void StreetGraph::joinIfTheyMeet(Segment &first, Segment &second)
{
    QPointF crossing;
    // The crossing may lie beyond the ends of the segments, as only parallel lines have none. The
    // distance check below then decides whether it is close enough.
    if (first.way == second.way || first.line.intersects(second.line, &crossing) == QLineF::NoIntersection)
        return;
    if (std::max(Shapes::distance(first.line, crossing), Shapes::distance(second.line, crossing)) > junctionTolerance)
        return;
    // If a street stops at (90, 0), short of one along x = 100, the vertex is at (100, 0). Its
    // fraction on the short street is limited to 1, and the extra edge closes the gap.
    for (Segment *segment : {&first, &second})
        segment->vertices.emplace_back(Shapes::nearestFraction(segment->line, crossing), vertexAt(crossing));
}

void StreetGraph::addStop(const QPointF &stop, std::vector<Segment> &segments)
{
    Segment &nearest =
        *std::ranges::min_element(segments, {}, [&](const Segment &each) { return Shapes::distance(each.line, stop); });
    const double fraction = Shapes::nearestFraction(nearest.line, stop);
    // One entry is added for each stop, in order, so the indices given to shortestPath() match the
    // constructor's list.
    stops_ += vertexAt(nearest.line.pointAt(fraction));
    nearest.vertices.emplace_back(fraction, stops_.last());
}

void StreetGraph::addEdges(Segment &segment)
{
    std::ranges::sort(segment.vertices);
    std::vector<int> &along = verticesOfWays_[size_t(segment.way)];
    // The segments of a way arrive in order and share their ends, so only the first one adds its
    // starting vertex.
    if (along.empty())
        along.push_back(segment.vertices.front().second);
    for (size_t i = 1; i < segment.vertices.size(); ++i) {
        const int from = segment.vertices[i - 1].second, to = segment.vertices[i].second;
        if (from == to)
            continue;
        vertices_[from].edges.push_back({to, segment.way});
        vertices_[to].edges.push_back({from, segment.way});
        along.push_back(to);
    }
}

std::optional<StreetGraph::Path> StreetGraph::shortestPath(qsizetype fromStop, qsizetype toStop) const
{
    if (stops_.isEmpty())
        return std::nullopt;
    // Dijkstra's algorithm. A vertex can be queued again when a shorter way to it turns up; the
    // outdated entry later improves nothing. The first time the destination is taken from the
    // queue, its distance is final.
    std::vector<double> distances(vertices_.size(), qInf());
    std::vector<Edge> cameFrom(vertices_.size(), {-1, -1});
    using Candidate = std::pair<double, int>;
    std::priority_queue<Candidate, std::vector<Candidate>, std::greater<>> candidates;
    distances[stops_[fromStop]] = 0;
    candidates.emplace(0, stops_[fromStop]);
    while (!candidates.empty()) {
        const auto [distance, vertex] = candidates.top();
        candidates.pop();
        if (vertex == stops_[toStop])
            return pathAlong(cameFrom, vertex);
        for (const Edge &edge : vertices_[vertex].edges) {
            const double further = distance + Shapes::distance(vertices_[vertex].position, vertices_[edge.to].position);
            if (further < distances[edge.to]) {
                distances[edge.to] = further;
                cameFrom[edge.to] = {vertex, edge.way};
                candidates.emplace(further, edge.to);
            }
        }
    }
    return std::nullopt;
}

StreetGraph::Path StreetGraph::pathAlong(const std::vector<Edge> &cameFrom, int last) const
{
    Path path{{vertices_[last].position}, {}};
    QMap<QString, double> lengths;
    // The starting vertex has no predecessor, so its -1 ends the walk. Lengths are added up by
    // name, not by way: two ways called A with 300 and 250 win over a B with 400.
    for (Edge back = cameFrom[last]; back.to >= 0; back = cameFrom[back.to]) {
        const QPointF &position = vertices_[back.to].position;
        lengths[ways_[back.way].name] += Shapes::distance(position, path.points.first());
        path.points.prepend(position);
    }
    lengths.remove(QString());
    if (!lengths.isEmpty())
        path.name = std::max_element(lengths.begin(), lengths.end()).key();
    return path;
}
