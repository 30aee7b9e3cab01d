/*
 * Finds a way between two places as the shortest path through a graph of the streets around them.
 * findRoute() turns down places too far apart, then collects streets in a narrow corridor and, if
 * they do not connect, in a wide one, with a new graph for each attempt. The path found is
 * extended to the exact places and converted into coordinates with a length and a travel time.
 */
#include "servers/World/Streets/StreetRoutes.h"

#include "servers/World/Streets/Shapes.h"
#include "servers/World/Streets/StreetGraph.h"
#include "servers/World/Streets/StreetNetwork.h"

namespace {

constexpr double longestRoute = 30'000, farthestFromStreet = 1500; // in metres
constexpr double walkingSpeed = 1.35;                              // in metres per second

// Main roads within `detour` metres, and every street near the two ends.
std::vector<MapFeature> waysBetween(StreetNetwork &streets, const QPointF &start, const QPointF &end, double detour,
                                    bool isWalking)
{
    constexpr double step = 200;
    const double metre = Shapes::metreAt(start);
    const auto corridor = [&](double metres) {
        // The union of two rectangles is the one that encloses both, so everything between the
        // ends is included.
        return Shapes::squareAround(start, metres * metre) | Shapes::squareAround(end, metres * metre);
    };
    std::vector<MapFeature> ways = streets.lines(corridor(detour), MapFeature::MainRoad, step);
    const bool isShort = Shapes::distance(start, end) < 4000 * metre;
    const QList<QRectF> ends{Shapes::squareAround(start, 2000 * metre), Shapes::squareAround(end, 2000 * metre)};
    // Under 4 km one corridor with all streets covers the trip. On longer trips small streets are
    // collected only around each end, which keeps the graph small, and main roads have to connect
    // them.
    for (const QRectF &area : isShort ? QList{corridor(std::min(detour, 2000.0))} : ends) {
        for (MapFeature &way : streets.lines(area, isWalking ? MapFeature::Footpath : MapFeature::SideStreet, step)) {
            // Main roads are in the list already; adding them again would double them in the
            // graph.
            if (way.kind < MapFeature::MainRoad)
                ways.push_back(std::move(way));
        }
    }
    std::erase_if(ways, [](const MapFeature &way) { return way.kind == MapFeature::Railway; });
    return ways;
}

MKRoute routeAlong(const StreetGraph::Path &path, MKDirectionsTransportType transportType)
{
    MKRoute route{.name = path.name, .polyline = {}, .transportType = transportType};
    for (const QPointF &point : path.points) {
        const CLLocationCoordinate2D next = Shapes::coordinateOf(point);
        // The first point has no predecessor and adds nothing.
        route.distance += route.polyline.empty() ? 0 : metersBetween(route.polyline.back(), next);
        route.polyline.push_back(next);
    }
    // 2700 metres take 2000 seconds on foot and 270 by car.
    route.expectedTravelTime =
        route.distance / (transportType == MKDirectionsTransportType::Walking ? walkingSpeed : drivingSpeed);
    return route;
}

} // namespace

std::optional<MKRoute> findRoute(StreetNetwork &streets, const CLLocationCoordinate2D &from,
                                 const CLLocationCoordinate2D &to, MKDirectionsTransportType transportType)
{
    if (metersBetween(from, to) > longestRoute)
        return std::nullopt;
    const QPointF start = Shapes::pointFor(from), end = Shapes::pointFor(to);
    // The real distance goes the short way round the globe, but on the flat map such places are
    // nearly a whole world apart, and the corridor would span it.
    if (Shapes::distance(start, end) > 2 * longestRoute * Shapes::metreAt(start)) // across the 180th meridian
        return std::nullopt;
    const bool isWalking = transportType == MKDirectionsTransportType::Walking;
    for (const double detour : {600, 7000}) {
        const StreetGraph graph(waysBetween(streets, start, end, detour, isWalking), {start, end});
        // The numbers are the positions of `start` and `end` in the list given to the graph.
        std::optional<StreetGraph::Path> path = graph.shortestPath(0, 1);
        if (!path)
            continue;
        const double gap =
            std::max(Shapes::distance(start, path->points.first()), Shapes::distance(end, path->points.last()));
        // An end more than 1500 metres from its street gives up at once, without trying the wider
        // corridor.
        if (gap > farthestFromStreet * Shapes::metreAt(start))
            return std::nullopt;
        // Straight lines lead from the places to the street, and they count towards the distance
        // and the time.
        path->points.prepend(start);
        path->points.append(end);
        return routeAlong(*path, transportType);
    }
    return std::nullopt;
}
