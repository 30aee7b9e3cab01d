/*
 * Checks walking directions from the JSON file to the finished line. WalkingPaths and AStarRouter
 * run directly on small graphs and on random towns, where a plain Dijkstra search supplies the
 * expected length. WalkingRoute is tested for the distance that remains, and MapGraph through its
 * delegate callbacks, which arrive some time after a request. The files hold a table of nodes with
 * coordinates and a table of ways that list node ids in walking order.
 */
#include "Core/Wayfinding/Routing/AStarRouter.h"
#include "Core/Wayfinding/Routing/MapGraph.h"
#include "Core/Wayfinding/Routing/RouteUtility.h"
#include "Core/Wayfinding/Routing/WalkingPaths.h"
#include "Core/Wayfinding/Routing/WalkingRoute.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/URLLoading/TestServer.h"

#include <gtest/gtest.h>

#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>
#include <QTemporaryDir>

#include <random>
#include <set>

namespace {

QJsonObject fileWith(const std::map<QString, CLLocationCoordinate2D> &nodes, const std::vector<QStringList> &ways)
{
    QJsonObject nodeTable, wayTable;
    for (const auto &[id, place] : nodes)
        nodeTable[id] = QJsonObject{{"lat", place.latitude}, {"lon", place.longitude}};
    // The key is computed before operator[] inserts it, so the ways are named "0", "1" and so on,
    // and none replaces another.
    for (const QStringList &way : ways)
        wayTable[QString::number(wayTable.size())] = QJsonObject{{"nds", QJsonArray::fromStringList(way)}};
    return {{"nodes", nodeTable}, {"ways", wayTable}};
}

// Latitudes along the route tell the vertices apart.
std::vector<double> route(const QJsonObject &file, const CLLocationCoordinate2D &from, const CLLocationCoordinate2D &to)
{
    // The route consists of pointers to vertices of this object, so it has to live until the
    // latitudes are read.
    WalkingPaths paths(file);
    std::vector<double> latitudes;
    const auto isWanted = [] { return true; };
    for (const RKVertex *vertex :
         AStarRouter().routeFrom(*paths.closestVertexTo(from), *paths.closestVertexTo(to), isWanted))
        latitudes.push_back(vertex->coordinate.latitude);
    return latitudes;
}

double length(const std::vector<const RKVertex *> &route)
{
    double length = 0;
    // Starting at 1 makes the length of an empty route 0, which is also what dijkstra() returns
    // for a goal it can't reach.
    for (size_t i = 1; i < route.size(); ++i)
        length += RouteUtility::distanceFrom(route[i - 1]->coordinate, route[i]->coordinate);
    return length;
}

// Gives the length of the shortest way without any estimate of the distance to the goal, as a
// reference for AStarRouter. The result is 0 if both ends are the same vertex or no way joins
// them.
double dijkstra(RKVertex &start, const RKVertex &goal)
{
    std::map<RKVertex *, double> distances{{&start, 0}};
    std::set<std::pair<double, RKVertex *>> open{{0, &start}};
    while (!open.empty()) {
        // The set is ordered by distance, so the nearest open vertex comes first, and a goal taken
        // from here can't be reached by a shorter way.
        const auto [distance, vertex] = *open.begin();
        open.erase(open.begin());
        if (vertex == &goal)
            return distance;
        for (const RKEdge &edge : vertex->edges) {
            RKVertex &next = edge.getOtherVertex(*vertex);
            const double length = distance + RouteUtility::distanceFrom(vertex->coordinate, next.coordinate);
            if (const auto known = distances.find(&next); known != distances.end() && known->second <= length)
                continue;
            distances[&next] = length;
            // An older, longer entry of the same vertex may stay in the set. It comes out later
            // and improves nothing, as its neighbours already have shorter distances.
            open.insert({length, &next});
        }
    }
    return 0;
}

// Places in a grid, moved a little, with some of the ways between neighbours.
QJsonObject randomTown(std::mt19937 &random, int width)
{
    std::map<QString, CLLocationCoordinate2D> nodes;
    std::vector<QStringList> ways;
    std::uniform_real_distribution<double> offset(-0.4, 0.4);
    for (int row = 0; row < width; ++row) {
        for (int column = 0; column < width; ++column) {
            const QString id = QString::number(row * width + column);
            nodes[id] = {row + offset(random), column + offset(random)};
            // Looking just left and back one row visits each pair of neighbours once; 0 marks the
            // edge of the grid. With a width of 12, node 13 looks at 12 and 1. About three of four
            // ways are kept, so some places can't be reached.
            for (const int neighbour : {column > 0 ? -1 : 0, row > 0 ? -width : 0}) {
                if (neighbour != 0 && random() % 4 != 0)
                    ways.push_back({id, QString::number(row * width + column + neighbour)});
            }
        }
    }
    return fileWith(nodes, ways);
}

} // namespace

TEST(RoutingTests, JoinsWaysAtSharedNodesAndInterruptsThemAtMissingOnes)
{
    // The third way would lead from a to c directly. Its missing node interrupts it, so the route
    // has to pass b. The node that no way uses doesn't become a vertex.
    const QJsonObject file = fileWith({{"a", {1, 0}}, {"b", {2, 0}}, {"c", {3, 0}}, {"unused", {4, 0}}},
                                      {{"a", "b"}, {"b", "c"}, {"a", "missing", "c"}});
    EXPECT_EQ(WalkingPaths(file).size(), 3u);
    EXPECT_EQ(route(file, {1, 0}, {3, 0}), (std::vector<double>{1, 2, 3}));
    EXPECT_TRUE(route(file, {1, 0}, {1.1, 0}).empty()) << "from a vertex to itself";
    // Two ways without a common node: the search ends with an empty route.
    EXPECT_TRUE(route(fileWith({{"a", {1, 0}}, {"b", {2, 0}}, {"c", {3, 0}}, {"d", {4, 0}}}, {{"a", "b"}, {"c", "d"}}),
                      {1, 0}, {4, 0})
                    .empty());
}

TEST(RoutingTests, ReadsLenientFiles)
{
    const auto sizeOf = [](const char *text) { return WalkingPaths(QJsonDocument::fromJson(text).object()).size(); };
    // A latitude given as text and a node without coordinates are both accepted, and the repeated
    // id adds no third vertex.
    EXPECT_EQ(sizeOf(R"({"nodes": {"1": {"lat": "1.5"}, "2": {}}, "ways": {"x": {"nds": ["1", "2", "2"]}}})"), 2u);
    for (const char *text : {"{}", "[]", R"({"nodes": [], "ways": 1})", R"({"nodes": {"1": 2}, "ways": {"x": {}}})",
                             R"({"nodes": {"1": {}}, "ways": {"x": {"nds": [1, null]}, "y": 3}})"})
        EXPECT_EQ(sizeOf(text), 0u) << text;
}

TEST(RoutingTests, FindsShortestWaysInRandomTowns)
{
    std::mt19937 random(7);
    int found = 0;
    for (int town = 0; town < 20; ++town) {
        WalkingPaths paths(randomTown(random, 12));
        AStarRouter router; // keeps the state of earlier searches
        std::uniform_real_distribution<double> place(0, 12);
        for (int search = 0; search < 20; ++search) {
            RKVertex &start = *paths.closestVertexTo({place(random), place(random)});
            RKVertex &goal = *paths.closestVertexTo({place(random), place(random)});
            const auto vertices = router.routeFrom(start, goal, [] { return true; });
            // Compares lengths, not vertices, because different routes may be equally short.
            EXPECT_NEAR(length(vertices), dijkstra(start, goal), 1e-9);
            found += vertices.empty() ? 0 : 1;
        }
    }
    // Unreachable goals give 0 on both sides and would pass without testing much, so more than
    // half of the 400 searches must find a route.
    EXPECT_GT(found, 200);
}

TEST(RoutingTests, MeasuresWhatRemainsOfRoute)
{
    // An L of two equal sides: 0.01 degrees east along the equator, then 0.01 north.
    const WalkingRoute route({{0, 0}, {0, 0.01}, {0.01, 0.01}});
    const double side = metersBetween({0, 0}, {0, 0.01});
    EXPECT_NEAR(route.progressAt({0, 0}).remaining, 2 * side, 1);
    // This point is beside the middle of the first side, a tenth of a side away from it. Half of
    // that side and the whole second one remain, hence 1.5.
    const auto [fromRoute, remaining] = route.progressAt({0.001, 0.005});
    EXPECT_NEAR(fromRoute, side / 10, 1) << "from the line, not from its points";
    EXPECT_NEAR(remaining, side * 1.5, 1);
    // A point past the end of the line has nothing left to walk.
    EXPECT_NEAR(route.progressAt({0.02, 0.01}).remaining, 0, 1);
}

class MapGraphTests : public testing::Test, public Object, public RouteUpdateDelegate
{
protected:
    // A failed ASSERT leaves this function but not the test, and graph then keeps its former
    // value. Reading the file isn't finished on return: graphCreated() or graphFailed() tells the
    // outcome later.
    void open(const QByteArray &text)
    {
        ASSERT_FALSE(replaceFile(folder.filePath("1.json"), text));
        graph = std::make_shared<MapGraph>(folder.filePath("1.json"), this);
    }
    void openTown()
    {
        open(QJsonDocument(fileWith({{"a", {1, 0}}, {"b", {2, 0}}, {"c", {3, 0}}}, {{"a", "b", "c"}})).toJson());
    }

    void routeCompleted(const std::vector<CLLocationCoordinate2D> &route) override
    {
        routes.push_back(route);
        // The graph must already count as idle when it reports a route.
        EXPECT_FALSE(graph->isBusy());
    }
    void noRouteFound() override { ++failures; }
    void graphCreated() override { isCreated = true; }
    void graphFailed() override { hasFailed = true; }

    // Declared before graph and therefore destroyed after it, so the fixture gives up its graph
    // before the folder is deleted.
    const QTemporaryDir folder;
    std::shared_ptr<MapGraph> graph;
    std::vector<std::vector<CLLocationCoordinate2D>> routes;
    int failures = 0;
    bool isCreated = false, hasFailed = false;
};

TEST_F(MapGraphTests, AnswersOnlyTheLatestRequestWithItsOwnEnds)
{
    openTown();
    // All three requests are made before waiting for the graph to load. The first two are dropped
    // without a callback.
    graph->routeFrom({1, 0.1}, {2, 0.1});
    graph->routeFrom({2, 0.1}, {1, 0.1});
    graph->routeFrom({1.1, 0}, {3.1, 0});
    EXPECT_TRUE(graph->isBusy());
    EXPECT_TRUE(waitFor([&] { return !routes.empty(); }));
    EXPECT_TRUE(isCreated && graph->isReady());
    ASSERT_EQ(routes.size(), 1u);
    // The requested points enclose the vertices a, b and c. The closest vertex to {1.1, 0} is a,
    // so the line first goes back to it.
    EXPECT_EQ(routes[0], (std::vector<CLLocationCoordinate2D>{{1.1, 0}, {1, 0}, {2, 0}, {3, 0}, {3.1, 0}}));
}

TEST_F(MapGraphTests, LeadsStraightToNearbyEnd)
{
    openTown();
    // Beside the same vertex, and between two.
    const std::vector<CLLocationCoordinate2D> ends[] = {{{1, 0.2}, {1.1, 0}}, {{1.4, 0.2}, {1.6, 0.2}}};
    for (const auto &expected : ends) {
        graph->routeFrom(expected[0], expected[1]);
        // Waits for the graph to be idle because routes still holds the answer of the previous
        // round.
        EXPECT_TRUE(waitFor([&] { return !graph->isBusy(); }));
        ASSERT_FALSE(routes.empty());
        EXPECT_EQ(routes.back(), expected);
    }
}

TEST_F(MapGraphTests, ReportsUnreadableFile)
{
    open("{\"nodes\": {");
    EXPECT_TRUE(waitFor([&] { return hasFailed; }));
    EXPECT_FALSE(graph->isReady());
    // A request to a graph that failed to load is still answered, through noRouteFound().
    graph->routeFrom({1, 0}, {2, 0});
    EXPECT_TRUE(waitFor([&] { return failures == 1; }));
}

TEST_F(MapGraphTests, CanBeDestroyedWhileSearching)
{
    openTown();
    graph->routeFrom({1, 0}, {3, 0});
    graph.reset();
    // Loading a second graph gives late callbacks of the first one time to arrive. No route is
    // requested from the second, so any route would come from the destroyed graph.
    openTown();
    EXPECT_TRUE(waitFor([&] { return isCreated; }));
    EXPECT_TRUE(routes.empty());
}
