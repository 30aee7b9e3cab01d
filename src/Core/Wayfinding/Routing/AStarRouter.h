#pragma once

#include "Core/Wayfinding/Routing/RKVertex.h"

#include <functional>

// Finds the shortest way between two vertices. It keeps its state on the vertices, so they need a router of their own.
class AStarRouter
{
public:
    // All vertices from the start to the goal. Empty if there is no way, if both are the same, or once `isWanted`
    // returns false.
    std::vector<const RKVertex *> routeFrom(RKVertex &start, RKVertex &goal, const std::function<bool()> &isWanted);

private:
    quint64 lastHash_ = 0;
};
