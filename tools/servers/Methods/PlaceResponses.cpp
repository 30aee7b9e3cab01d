/*
 * Turns places and stations of the simulated world into the names and fields that lookup methods
 * and property pages send. A place's city, region and country are looked up in the atlas and named
 * in the language of the call, with a missing one giving an empty string. For stations,
 * stationNear picks the landmark, stationName words it, and minutesOnFoot gives the walking time
 * to a coordinate. The last two searches use the same street data from the world and report
 * nothing found as an empty optional.
 */
#include "servers/Methods/PlaceResponses.h"

#include "servers/Methods/Phrases.h"
#include "servers/World/Streets/StreetRoutes.h"
#include "servers/World/World.h"

#include <cmath>

QVariantMap placeResponse(const AtlasPlace &place, const ServerCall &call, const WorldAtlas &atlas)
{
    // Indexed by the numeric value of place.kind, so the order must match PlaceKind and a new kind
    // needs an entry here.
    constexpr const char *types[] = {"city", "district", "region", "country", "hotel", "airport"};
    const QString language = call.language();
    const auto nameOf = [&](const AtlasPlace *named) { return named ? atlas.name(*named, language) : QString(); };
    const AtlasPlace *city = atlas.find(PlaceKind::City, place.cityId);
    const QString region =
        place.kind == PlaceKind::City ? nameOf(atlas.find(PlaceKind::Region, place.regionId)) : QString();
    const QString country = nameOf(atlas.country(place.countryCode));
    const bool isRegion = place.kind == PlaceKind::Region;

    // Runs from the narrowest name to the widest. Empty names are dropped so that no stray commas
    // appear, and a name that occurs twice, as when a city and its region share it, is kept once.
    QStringList label{nameOf(&place), nameOf(city), region, country};
    label.removeAll(QString());
    label.removeDuplicates();
    QVariantMap response{{"dest_type", types[int(place.kind)]},
                         {"dest_id", place.id},
                         {"name", nameOf(&place)},
                         {"label", isRegion ? phrase("region_in", language, {{"country", country}}) : label.join(", ")},
                         {"region", region},
                         {"country", country},
                         {"cc1", place.countryCode},
                         {"lc", language},
                         {"latitude", place.latitude},
                         {"longitude", place.longitude},
                         {"nr_hotels", place.properties},
                         {"hotels", place.properties}};
    // Without a known city both keys are left out rather than sent empty.
    if (city)
        response.insert({{"city_ufi", city->id}, {"city_name", nameOf(city)}});
    return response;
}

std::optional<Landmark> stationNear(const WorldProperty &property, World &world)
{
    constexpr double farthest = 1500; // metres
    const auto landmarks = world.streets().landmarksAround({property.latitude, property.longitude}, farthest);
    // Takes the first match, so the result is the nearest station because the landmarks come
    // ordered by distance.
    const auto station = std::ranges::find_if(landmarks, [](const Landmark &each) {
        return each.kind == MapFeature::RailwayStation || each.kind == MapFeature::MetroStation;
    });
    return station == landmarks.end() ? std::nullopt : std::optional(*station);
}

QString stationName(const Landmark &station, const QString &language)
{
    return phrase(station.kind == MapFeature::RailwayStation ? "station_railway" : "station_metro", language,
                  {{"name", station.name}});
}

std::optional<int> minutesOnFoot(const WorldProperty &property, const CLLocationCoordinate2D &place, World &world)
{
    const auto route =
        findRoute(world.streets(), {property.latitude, property.longitude}, place, MKDirectionsTransportType::Walking);
    // Seconds become whole minutes, rounded up and at least one: 130 s gives 3, and 0 s gives 1.
    return route ? std::optional(std::max(1, int(std::ceil(route->expectedTravelTime / 60)))) : std::nullopt;
}
