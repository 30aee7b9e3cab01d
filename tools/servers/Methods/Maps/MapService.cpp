/*
 * Answers requests for map tiles and for directions from the world's streets. serveMaps chooses by
 * the second part of the path; tiles are named by the path alone, while directions take their ends
 * and mode from the call's arguments. What can't be understood is refused before streets are
 * consulted.
 */
#include "servers/Http/ServerReplies.h"
#include "servers/Methods/Maps/CoordinateArgument.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/Streets/StreetRoutes.h"
#include "servers/World/Streets/StreetTiles.h"
#include "servers/World/World.h"

namespace {

ServerReply serveTile(const MapTileID &id, World &world)
{
    if (!id.isValid())
        return refusalReply(404, "There is no such tile.");
    return {
        200, "application/octet-stream", cutTile(world.streets(), id).encoded(), {{"Cache-Control", "max-age=3600"}}};
}

QVariantMap routeRecord(const MKRoute &route)
{
    QVariantList points;
    // Latitude comes first, as in the "from" and "to" arguments. The explicit QVariant appends
    // each pair as one element; a bare list would add its two numbers to the outer list.
    for (const auto &[latitude, longitude] : route.polyline)
        points << QVariant(QVariantList{latitude, longitude});
    return {
        {"name", route.name}, {"metres", route.distance}, {"seconds", route.expectedTravelTime}, {"points", points}};
}

ServerReply serveDirections(const ServerCall &call, World &world)
{
    const auto from = coordinateFrom(call.list("from")), to = coordinateFrom(call.list("to"));
    if (!from || !to)
        return refusalReply(400, "Two coordinates are needed.");
    using enum MKDirectionsTransportType;
    QVariantList routes;
    // Any mode but "driving" means walking. If no way is found, the list stays empty and the reply
    // is still a success.
    if (const auto route =
            findRoute(world.streets(), *from, *to, call.text("mode") == u"driving" ? Automobile : Walking))
        routes << routeRecord(*route);
    return jsonReply(QVariantMap{{"routes", routes}});
}

} // namespace

// Simulates the system's map service: /maps/tiles/<level>/<column>/<row> and /maps/directions?from=&to=&mode=.
static ServerReply serveMaps(const ServerRequest &request, const ServerCall &call, World &world)
{
    const QStringList path = request.path.split(u'/', Qt::SkipEmptyParts);
    // "/maps/tiles/12/2100/1350" has five parts, with "maps" at 0. A path with more or fewer gets
    // the 404 below. Parts that aren't numbers read as 0, and serveTile then checks the id as a
    // whole.
    if (path.value(1) == u"tiles" && path.size() == 5)
        return serveTile({path[2].toInt(), path[3].toInt(), path[4].toInt()}, world);
    if (path.value(1) == u"directions")
        return serveDirections(call, world);
    return refusalReply(404, "The map service has no such resource.");
}
SERVER_PATH("maps", serveMaps);
