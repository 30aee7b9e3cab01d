/*
 * Searches with A*: it examines the vertex with the least sum of the way so far and the straight
 * distance left, until that vertex is the goal. Distances, parents and closed marks lie on the
 * vertices, and a new hash for each search tells old marks from current ones. verticesUpTo() then
 * follows the parents back from the goal.
 */
#include "Core/Wayfinding/Routing/AStarRouter.h"

#include "Core/Wayfinding/Routing/RouteUtility.h"

#include <algorithm>
#include <queue>
#include <tuple>

namespace {

struct Candidate
{
    double totalDistance;
    int order; // among equal distances, the earlier one is examined first
    RKVertex *vertex;

    // Reversed, because std::priority_queue puts the greatest on top: of the distances 40 and 50,
    // 40 must count as greater.
    friend bool operator<(const Candidate &a, const Candidate &b)
    {
        return std::tie(a.totalDistance, a.order) > std::tie(b.totalDistance, b.order);
    }
};

std::vector<const RKVertex *> verticesUpTo(const RKVertex &goal)
{
    std::vector<const RKVertex *> route;
    for (const RKVertex *vertex = &goal; vertex; vertex = vertex->parentVertex)
        route.push_back(vertex);
    std::ranges::reverse(route);
    return route;
}

} // namespace

std::vector<const RKVertex *> AStarRouter::routeFrom(RKVertex &start, RKVertex &goal,
                                                     const std::function<bool()> &isWanted)
{
    const quint64 hash = ++lastHash_;
    start.configureForHash(hash);
    goal.configureForHash(hash);
    std::priority_queue<Candidate> open;
    open.push({0, 0, &start});
    for (int order = 1; !open.empty() && isWanted();) {
        RKVertex &current = *open.top().vertex;
        open.pop();
        if (std::exchange(current.isClosed, true))
            continue; // it was queued again with a shorter way
        if (&current == &goal)
            return &start == &goal ? std::vector<const RKVertex *>() : verticesUpTo(goal);
        for (const RKEdge &edge : current.edges) {
            RKVertex &next = edge.getOtherVertex(current);
            // State from an earlier search must be gone before isClosed, parentVertex and
            // totalDistance are read below.
            if (next.routeHash != hash)
                next.configureForHash(hash);
            const double fromStart =
                current.distanceFromStart + RouteUtility::distanceFrom(current.coordinate, next.coordinate);
            const double total = fromStart + RouteUtility::distanceFrom(next.coordinate, goal.coordinate);
            // A closed vertex already has its shortest way, because straight distances obey the
            // triangle inequality. An equally long way doesn't replace the first.
            if (next.isClosed || (next.parentVertex && total >= next.totalDistance))
                continue;
            next.distanceFromStart = fromStart;
            next.totalDistance = total;
            next.parentVertex = &current;
            open.push({total, order++, &next});
        }
    }
    return {};
}
