/*
 * Asks the map service for routes between two places and turns its JSON answer into route values.
 * calculateDirections builds the URL, starts the task and, once the outcome arrives, hands the
 * "routes" array to parseRoutes. It then reports either at least one route or one of two errors.
 * The transport type isn't read from the answer: it is carried over from the request into each
 * route.
 */
#include "Platform/MapServices/MKDirections.h"

#include "Platform/MapServices/MKError.h"
#include "Platform/MapServices/MapService.h"
#include "Platform/URLLoading/URLSession.h"

#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>
#include <QUrlQuery>

static QString coordinateArgument(const MKMapItem &item)
{
    const auto [latitude, longitude] = item.placemark.coordinate;
    // Fixed notation keeps small values out of exponent form. For example, 52.5 and 13.4 give
    // "52.500000,13.400000".
    return QString::number(latitude, 'f', 6) + u',' + QString::number(longitude, 'f', 6);
}

static QUrl directionsURL(const MKDirectionsRequest &request)
{
    const bool isWalking = request.transportType == MKDirectionsTransportType::Walking;
    QUrl url = MapService::url("directions");
    url.setQuery(QUrlQuery{{"from", coordinateArgument(request.source)},
                           {"to", coordinateArgument(request.destination)},
                           {"mode", isWalking ? "walking" : "driving"}});
    return url;
}

std::vector<MKRoute> MKDirections::parseRoutes(const QJsonArray &records, MKDirectionsTransportType transportType)
{
    std::vector<MKRoute> routes;
    for (const QJsonValue &record : records) {
        MKRoute route{.name = record["name"].toString(),
                      .polyline = {},
                      .distance = record["metres"].toDouble(),
                      .expectedTravelTime = record["seconds"].toDouble(),
                      .transportType = transportType};
        for (const QJsonValue &point : record["points"].toArray())
            route.polyline.push_back({point[0].toDouble(), point[1].toDouble()});
        // One invalid point drops the whole route, since leaving out just that point would draw a
        // shortcut across the map.
        if (route.polyline.size() >= 2 && std::ranges::all_of(route.polyline, CLLocationCoordinate2DIsValid))
            routes.push_back(std::move(route));
    }
    return routes;
}

RequestHandle MKDirections::calculateDirections(const MKDirectionsRequest &request, DispatchQueue queue,
                                                Completion completion)
{
    const auto task = URLSession(URLSessionConfiguration::ephemeral()).dataTask({.url = directionsURL(request)});
    // The request is captured by value because the caller's object may be gone by the time the
    // answer arrives.
    task->resume(std::move(queue), [request, completion = std::move(completion)](const auto &outcome) {
        // A body that isn't JSON gives a null document and then an undefined value here, so the
        // isArray test below covers it too.
        const QJsonValue records = QJsonDocument::fromJson(outcome.body).object().value("routes");
        if (outcome.error || outcome.response.status != 200 || !records.isArray()) {
            completion({}, Error(MKErrorDomain, MKErrorServerFailure));
            return;
        }
        std::vector<MKRoute> routes = parseRoutes(records.toArray(), request.transportType);
        // Reached with an empty array as well as when parseRoutes skipped every record.
        if (routes.empty())
            completion({}, Error(MKErrorDomain, MKErrorDirectionsNotFound));
        else
            completion({request.source, request.destination, std::move(routes)}, {});
    });
    return RequestHandle(task);
}
