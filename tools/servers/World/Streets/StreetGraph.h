#pragma once

#include "Platform/MapServices/MapFeature.h"

#include <QLineF>

#include <map>
#include <optional>
#include <vector>

// Roads and paths as vertices and edges, joined wherever they meet. Positions are in map points.
class StreetGraph
{
public:
    struct Edge
    {
        int to;
        int way; // an index into ways()
    };
    struct Vertex
    {
        QPointF position;
        std::vector<Edge> edges;
    };
    struct Path
    {
        QPolygonF points;
        QString name; // of the street that it follows longest
    };

    // Each of the stops gets a vertex at the nearest point of any way.
    explicit StreetGraph(std::vector<MapFeature> ways, const QList<QPointF> &stops = {});

    const std::vector<MapFeature> &ways() const { return ways_; }
    const std::vector<Vertex> &vertices() const { return vertices_; }
    // In their order along the way, junctions included.
    const std::vector<int> &verticesAlong(int way) const { return verticesOfWays_[size_t(way)]; }
    // The arguments are indices of stops.
    std::optional<Path> shortestPath(qsizetype fromStop, qsizetype toStop) const;

private:
    struct Segment
    {
        QLineF line;
        int way;
        std::vector<std::pair<double, int>> vertices; // by fraction of the line
    };

    int vertexAt(const QPointF &position);
    void joinSegments(std::vector<Segment> &segments);
    void joinIfTheyMeet(Segment &first, Segment &second);
    void addStop(const QPointF &stop, std::vector<Segment> &segments);
    void addEdges(Segment &segment);
    Path pathAlong(const std::vector<Edge> &cameFrom, int last) const;

    std::vector<MapFeature> ways_;
    std::vector<Vertex> vertices_;
    std::vector<std::vector<int>> verticesOfWays_;
    std::map<std::pair<int, int>, int> verticesByPosition_;
    QList<int> stops_;
};
