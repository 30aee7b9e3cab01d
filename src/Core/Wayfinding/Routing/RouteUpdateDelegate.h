#pragma once

#include "Platform/Maps/MapGeometry.h"

#include <vector>

class RouteUpdateDelegate
{
public:
    virtual ~RouteUpdateDelegate() = default;
    // From the requested start to the requested end.
    virtual void routeCompleted(const std::vector<CLLocationCoordinate2D> &route) = 0;
    virtual void noRouteFound() = 0;
    virtual void graphCreated() {}
    // The file is missing or damaged. There will be no routes.
    virtual void graphFailed() {}
};
