/*
 * Builds a page with a place's name and address and, where positions are given, a map and a line
 * about the way there. The arguments are parsed first, then the route is sought, and its outcome
 * decides both the text and what is drawn on the map.
 */
#include "servers/Http/ServerReplies.h"
#include "servers/Methods/Maps/CoordinateArgument.h"
#include "servers/Methods/Maps/MapDrawing.h"
#include "servers/Methods/Pages/WebPage.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/Streets/StreetRoutes.h"
#include "servers/World/World.h"

// Stands for a maps application: /directions.html?ll=<latitude,longitude>&q=<name>&addr=<address>&lang=<language>.
// With "saddr", a position like "ll", it shows the way from there, on foot or with "directionsmode=driving" by car.
// Without "ll" it shows only the name and the address.
static ServerReply serveDirectionsPage(const ServerRequest &, const ServerCall &call, World &world)
{
    const auto place = coordinateFrom(call.list("ll")), start = coordinateFrom(call.list("saddr"));
    // An address can stand in for a position that is absent, but not for one that is malformed:
    // any "ll" that can't be read is refused.
    if (!place && (call.has("ll") || call.text("addr").isEmpty()))
        return refusalReply(400, "The position is missing.");
    const bool isDriving = call.text("directionsmode") == u"driving";
    using enum MKDirectionsTransportType;
    // Stays empty without both ends. With a start but no route, the page says so below, and the
    // map shows just the place.
    const auto route = start && place ? findRoute(world.streets(), *start, *place, isDriving ? Automobile : Walking)
                                      : std::optional<MKRoute>();
    const QString language = call.text("lang");
    QString way;
    if (route) {
        // The route is in metres and seconds: 1234 and 400 give 1.2 kilometres and 7 minutes. A
        // way of 20 seconds would round to 0, so the least is 1 minute.
        way = phrase(isDriving ? "directions_driving" : "directions_walking", language,
                     {{"kilometres", phraseForNumber(route->distance / 1000, 1, language)},
                      {"minutes", QString::number(std::max(1, qRound(route->expectedTravelTime / 60)))}});
    } else if (start) {
        way = phrase("directions_none", language);
    }
    // The text is isolated with <bdi> so that its direction doesn't depend on the page around it.
    return webPage(call.text("q"), call.text("addr"),
                   "<style>svg { width: 100% }</style><p><bdi>" + way.toHtmlEscaped() + "</bdi></p>"
                       + (place ? drawnMap(world.streets(), *place,
                                           route ? route->polyline : std::vector<CLLocationCoordinate2D>())
                                : QString()));
}
SERVER_PATH("directions", serveDirectionsPage);
