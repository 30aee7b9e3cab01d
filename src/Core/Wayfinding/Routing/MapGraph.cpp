/*
 * Reads a walking graph from a file and finds routes on it without blocking the main thread.
 * Reading and searching run on queue_; the results return to the main queue and go to the
 * delegate. Both sides share a Search, whose `request` lets a newer request stop earlier work and
 * have its result dropped.
 */
#include "Core/Wayfinding/Routing/MapGraph.h"

#include "Core/Tracking/EventLog.h"
#include "Core/Wayfinding/Routing/AStarRouter.h"
#include "Core/Wayfinding/Routing/RouteUtility.h"
#include "Core/Wayfinding/Routing/WalkingPaths.h"
#include "Platform/Storage/FileWriting.h"

#include <QJsonDocument>
#include <QJsonObject>

#include <atomic>
#include <optional>

// The work on the queue, which can outlast the graph.
struct MapGraph::Search
{
    std::optional<WalkingPaths> paths; // only for the queue
    AStarRouter router;                // only for the queue
    std::atomic<int> request = 0;      // the number of the latest; another one ends a running search

    Error read(const QString &source)
    {
        Error error;
        const QByteArray text = readFile(source, &error);
        if (error)
            return error;
        QJsonParseError parsing;
        const QJsonDocument document = QJsonDocument::fromJson(text, &parsing);
        if (parsing.error == QJsonParseError::NoError) {
            // Set on success alone. After a failure `paths` stays empty, and route() returns no
            // route.
            paths.emplace(document.object());
            return {};
        }
        error = Error("QJsonParseError", int(parsing.error), {{"message", parsing.errorString()}});
        EventLog::skrell("pb_wayfinder_readInJSON_error", error, {{"graphSource", source}});
        return error;
    }

    std::vector<CLLocationCoordinate2D> route(const CLLocationCoordinate2D &start, const CLLocationCoordinate2D &end,
                                              int number)
    {
        RKVertex *const first = paths ? paths->closestVertexTo(start) : nullptr;
        if (!first)
            return {};
        // If this is the same vertex, the router would return an empty route, which means failure
        // here, so the straight line is given instead. The same happens if the end is 20 m away
        // and the first vertex 35 m.
        RKVertex &last = *paths->closestVertexTo(end);
        // Beside the end, the way to a vertex would be a detour.
        if (first == &last
            || RouteUtility::distanceFrom(start, end) <= RouteUtility::distanceFrom(start, first->coordinate))
            return {start, end};
        const auto isWanted = [&] { return request == number; };
        const auto vertices = router.routeFrom(*first, last, isWanted);
        if (vertices.empty())
            return {};
        std::vector<CLLocationCoordinate2D> route{start};
        for (const RKVertex *vertex : vertices)
            route.push_back(vertex->coordinate);
        route.push_back(end);
        return route;
    }
};

MapGraph::MapGraph(const QString &source, Weak<RouteUpdateDelegate> delegate)
    : delegate_(std::move(delegate)), search_(std::make_shared<Search>())
{
    const auto finished = guarded(this, [this](const Error &error) { didRead(error); });
    // The inner block's capture list calls read(), so the reading happens here on queue_ and just
    // the error goes to the main queue. `search` is a copy of the pointer, which keeps the Search
    // alive if the graph is destroyed.
    queue_.async([=, search = search_] {
        DispatchQueue::main().async([finished, error = search->read(source)] { finished(error); });
    });
}

MapGraph::~MapGraph()
{
    // Makes isWanted false for a search that is still running, so it ends early.
    ++search_->request;
}

void MapGraph::didRead(const Error &error)
{
    isReady_ = !error;
    if (delegate_)
        error ? delegate_->graphFailed() : delegate_->graphCreated();
}

void MapGraph::routeFrom(const CLLocationCoordinate2D &start, const CLLocationCoordinate2D &end)
{
    isBusy_ = true;
    const int number = ++search_->request;
    const auto finished = guarded(this, [this, number](const std::vector<CLLocationCoordinate2D> &route) {
        // A stopped search returns an empty route, which answer() would report as noRouteFound().
        // isBusy_ stays true until the latest request is answered.
        if (search_->request == number)
            answer(route);
    });
    queue_.async([=, search = search_] {
        // Skips a request that was replaced while it waited. Otherwise route() runs here, in the
        // capture list, before the result is sent.
        if (search->request == number)
            DispatchQueue::main().async([finished, route = search->route(start, end, number)] { finished(route); });
    });
}

void MapGraph::answer(const std::vector<CLLocationCoordinate2D> &route)
{
    isBusy_ = false;
    if (delegate_)
        route.empty() ? delegate_->noRouteFound() : delegate_->routeCompleted(route);
}
