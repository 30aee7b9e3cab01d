/*
 * Reads a departure point and its routes from a server record, and saves and restores them under
 * keys of its own. The server's record and the saved one differ in layout, so each has its own
 * reader: fromDictionary for the first, decodeFromDictionary for what encodeToDictionary wrote.
 * Both pass the coordinates through knownDeparturePoint, and each hands the routes to the matching
 * function of RZHotelTransportRoute.
 */
#include "Core/DataModel/Transport/RZHotelTransportOption.h"

#include "Core/Support/TypedValues.h"

// The server sends 0 for an unknown latitude or longitude.
static std::optional<CLLocationCoordinate2D> knownDeparturePoint(double latitude, double longitude)
{
    const CLLocationCoordinate2D coordinate{latitude, longitude};
    // One coordinate of 0 is enough to discard the point, as half a position can't be shown on a
    // map.
    if (latitude == 0 || longitude == 0 || !CLLocationCoordinate2DIsValid(coordinate))
        return std::nullopt;
    return coordinate;
}

std::optional<RZHotelTransportOption> RZHotelTransportOption::fromDictionary(const QVariantMap &record)
{
    if (record.isEmpty())
        return std::nullopt;
    RZHotelTransportOption option;
    option.nameOfDeparturePoint = stringForKey(record, "name");
    const QString translatedName = stringForKey(record, "translated_name");
    // The original name stands in for a missing translation, so display code can use the localized
    // name alone.
    option.localizedNameOfDeparturePoint = translatedName.isEmpty() ? option.nameOfDeparturePoint : translatedName;
    option.text = stringForKey(record, "header");
    option.locationOfDeparturePoint =
        knownDeparturePoint(doubleForKey(record, "latitude"), doubleForKey(record, "longitude"));
    // In the server's record "text" is the list of routes, and the option's own text comes from
    // "header". Empty entries are skipped.
    for (const QVariantMap &entry : arrayOfDictsForKey(record, "text")) {
        if (auto route = RZHotelTransportRoute::fromDictionary(entry))
            option.transportRoutes.push_back(std::move(*route));
    }
    return option;
}

QVariantMap RZHotelTransportOption::encodeToDictionary() const
{
    QVariantList routes;
    for (const RZHotelTransportRoute &route : transportRoutes)
        routes << route.encodeToDictionary();
    QVariantMap saved{{"nameOfDeparturePoint", nameOfDeparturePoint},
                      {"localizedNameOfDeparturePoint", localizedNameOfDeparturePoint},
                      {"text", text},
                      {"transportRoutes", routes}};
    // Both keys are written or neither.
    if (locationOfDeparturePoint) {
        saved.insert("departurePointLatitude", locationOfDeparturePoint->latitude);
        saved.insert("departurePointLongitude", locationOfDeparturePoint->longitude);
    }
    return saved;
}

RZHotelTransportOption RZHotelTransportOption::decodeFromDictionary(const QVariantMap &saved)
{
    RZHotelTransportOption option;
    option.nameOfDeparturePoint = stringForKey(saved, "nameOfDeparturePoint");
    option.localizedNameOfDeparturePoint = stringForKey(saved, "localizedNameOfDeparturePoint");
    option.text = stringForKey(saved, "text");
    option.locationOfDeparturePoint = knownDeparturePoint(doubleForKey(saved, "departurePointLatitude"),
                                                          doubleForKey(saved, "departurePointLongitude"));
    // Unlike the server's entries, saved routes are all kept, so the list has the same length and
    // order as when it was encoded.
    for (const QVariantMap &route : arrayOfDictsForKey(saved, "transportRoutes"))
        option.transportRoutes.push_back(RZHotelTransportRoute::decodeFromDictionary(route));
    return option;
}
