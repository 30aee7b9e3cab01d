/*
 * Finds stations around a point in the street network. The first method does the search, and the
 * second calls it with renamed arguments, then filters its result by group, so a change to the
 * first one's keys or group ids affects both.
 */
#include "servers/Methods/ServerMethods.h"
#include "servers/World/Streets/StreetNetwork.h"
#include "servers/World/World.h"

// The railway and metro stations that the map shows, the nearest first.
static QVariant nearbyPlacesOfInterest(const ServerCall &call, World &world)
{
    constexpr double widestSearch = 10;
    const CLLocationCoordinate2D centre{call.number("latitude"), call.number("longitude")};
    // Without the argument the radius is 2 km. Values outside the range are pulled to its ends: 50
    // becomes 10 and -1 becomes 0.
    const double kilometres = std::clamp(call.number("radius_km", 2), 0.0, widestSearch);
    QVariantList places;
    // Coordinates out of range give an empty list before the street network is asked.
    if (!CLLocationCoordinate2DIsValid(centre))
        return places;
    // The network takes metres, so 2 km is passed as 2000.
    for (const Landmark &landmark : world.streets().landmarksAround(centre, 1000 * kilometres)) {
        const bool isRailway = landmark.kind == MapFeature::RailwayStation;
        if (!isRailway && landmark.kind != MapFeature::MetroStation)
            continue;
        // The ids are what getNearbyLandmarks() compares with group_ids: 2 for railway and 3 for
        // metro stations.
        places += QVariantMap{{"group_id", isRailway ? 2 : 3},
                              {"group_name", isRailway ? "Railway station" : "Metro station"},
                              {"landmark_name", landmark.name},
                              {"latitude", landmark.coordinate.latitude},
                              {"longitude", landmark.coordinate.longitude}};
    }
    return places;
}
SERVER_METHOD("nearby_places_of_interest", nearbyPlacesOfInterest);

// The same places, limited to some groups.
static QVariant getNearbyLandmarks(const ServerCall &call, World &world)
{
    // This method's argument is called radius, but the search reads radius_km, so the value is
    // passed on under that name and limited there.
    const QVariantMap area{{"latitude", call.value("latitude")},
                           {"longitude", call.value("longitude")},
                           {"radius_km", call.value("radius")},
                           {"language", call.language()}};
    const QList<qint64> groups = call.integers("group_ids");
    QVariantList places = nearbyPlacesOfInterest({call.method(), area, {}}, world).toList();
    // No groups means no filter; with only 2 asked for, just the railway stations remain.
    if (!groups.isEmpty())
        places.removeIf(
            [&](const QVariant &place) { return !groups.contains(place.toMap()["group_id"].toLongLong()); });
    return QVariantMap{{"landmarks", places}};
}
SERVER_METHOD("mobile.getNearbyLandmarks", getNearbyLandmarks);
