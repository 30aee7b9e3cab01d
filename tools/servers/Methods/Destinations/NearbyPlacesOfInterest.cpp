#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

// Stations: a railway station in each city, and the metro in each district of a large one.
static QVariant nearbyPlacesOfInterest(const ServerCall &call, World &world)
{
    const double latitude = call.number("latitude");
    const double longitude = call.number("longitude");
    const WorldAtlas &atlas = world.atlas();
    QVariantList places;
    const auto add = [&](const AtlasPlace &place, int group, const char *groupName) {
        if (kilometresBetween(latitude, longitude, place.latitude, place.longitude) <= call.number("radius_km", 2))
            places += QVariantMap{{"group_id", group},
                                  {"group_name", groupName},
                                  {"landmark_name", atlas.name(place, call.text("language"))},
                                  {"latitude", place.latitude},
                                  {"longitude", place.longitude}};
    };
    const AtlasPlace *city = atlas.nearestCity(latitude, longitude);
    add(*city, 2, "Railway station");
    if (world.city(*city).isCrowded()) {
        for (const AtlasPlace &district : atlas.districtsOf(city->id))
            add(district, 3, "Metro station");
    }
    return places;
}
SERVER_METHOD("nearby_places_of_interest", nearbyPlacesOfInterest);

// The same places, limited to some groups.
static QVariant getNearbyLandmarks(const ServerCall &call, World &world)
{
    const QVariantMap area{{"latitude", call.value("latitude")},
                           {"longitude", call.value("longitude")},
                           {"radius_km", call.value("radius")},
                           {"language", call.language()}};
    const QList<qint64> groups = call.integers("group_ids");
    QVariantList places = nearbyPlacesOfInterest({call.method(), area, {}}, world).toList();
    if (!groups.isEmpty())
        places.removeIf(
            [&](const QVariant &place) { return !groups.contains(place.toMap()["group_id"].toLongLong()); });
    return QVariantMap{{"landmarks", places}};
}
SERVER_METHOD("mobile.getNearbyLandmarks", getNearbyLandmarks);
