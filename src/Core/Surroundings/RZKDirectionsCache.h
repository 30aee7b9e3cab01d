#pragma once

#include "Platform/MapServices/MKDirections.h"

#include <QCache>

// Asks for routes and keeps the recent ones in memory. Main thread only.
class RZKDirectionsCache
{
public:
    static RZKDirectionsCache &sharedInstance();

    // Unless cancelled, the handler runs once, later, on the main queue. Errors aren't cached.
    RequestHandle calculateDirections(const MKDirectionsRequest &request, MKDirections::Completion handler);

private:
    QCache<QString, MKDirectionsResponse> directionsCache_{100};
};
