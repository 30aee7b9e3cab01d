#pragma once

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"
#include "Platform/MapServices/MKRoute.h"
#include "Platform/Maps/MKMapItem.h"

class QJsonArray;

struct MKDirectionsRequest
{
    MKMapItem source;
    MKMapItem destination;
    MKDirectionsTransportType transportType = MKDirectionsTransportType::Walking;
};

struct MKDirectionsResponse
{
    MKMapItem source;
    MKMapItem destination;
    std::vector<MKRoute> routes; // the best first
};

// Routes along the streets, from the map service.
class MKDirections
{
public:
    using Completion = std::function<void(const MKDirectionsResponse &response, const Error &error)>;

    // Unless cancelled, the completion runs once on the queue: with at least one route, or with
    // MKErrorDirectionsNotFound or MKErrorServerFailure.
    static RequestHandle calculateDirections(const MKDirectionsRequest &request, DispatchQueue queue,
                                             Completion completion);

    // Skips the records that have fewer than two points or an invalid one.
    static std::vector<MKRoute> parseRoutes(const QJsonArray &records, MKDirectionsTransportType transportType);
};
