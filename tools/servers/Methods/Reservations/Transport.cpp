/*
 * Describes how a guest gets to a property, with durations and prices estimated from the distance
 * between coordinates. transportInfo() picks the airport and the station and decides on the
 * vehicles, and a TransportWriter turns each choice into a response entry in the caller's
 * language. The Vehicle constants hold the figures behind the estimates. A key is left out of the
 * result if there is no place for it.
 */
#include "servers/Methods/Reservations/Transport.h"

#include "servers/Methods/Phrases.h"
#include "servers/Methods/PlaceResponses.h"
#include "servers/World/Streets/StreetRoutes.h"
#include "servers/World/World.h"

namespace {

struct Vehicle
{
    // Sent to the client, and also the end of a phrase key: "taxi" selects "transport_taxi".
    const char *type;
    double kilometresAnHour;
    // A taxi for 20 kilometres costs 4 + 1.4 * 20 = 32.
    double baseEuros, eurosAKilometre;
    int minutesBetweenDepartures;
    // The key of the phrase that tells the guest what to do. The taxi has its own, the others
    // share this default.
    const char *advice = "transport_stop";
};

// The factor 3.6 turns metres a second into kilometres an hour. Distances here don't follow the
// roads, so the detour lowers the taxi's speed instead of lengthening its way.
constexpr Vehicle taxiVehicle{"taxi", 3.6 * drivingSpeed / drivingDetour, 4, 1.4, 0, "transport_address"},
    trainVehicle{"train", 55, 2, 0.2, 20}, busVehicle{"bus", 22, 1.5, 0.1, 15};

// Keeps references to the property, its city and the atlas, which must outlive it. The property's
// city must not be null.
class TransportWriter
{
public:
    TransportWriter(const WorldProperty &property, const WorldAtlas &atlas, const QString &language)
        : property_(property), city_(*property.city), atlas_(atlas), language_(language)
    {
    }

    QVariantMap fromAirport(const AtlasPlace &airport, const Vehicle &vehicle) const
    {
        const QString name = atlas_.name(airport, language_);
        return {{"name", airport.name},           {"translated_name", name},
                {"header", header(name)},         {"latitude", airport.latitude},
                {"longitude", airport.longitude}, {"text", QVariantList{route(vehicle, kilometresFrom(airport))}}};
    }

    // By bus, unless there are minutes on foot.
    QVariantMap fromMainStation(const CLLocationCoordinate2D &station, std::optional<int> minutesOnFoot) const
    {
        const QString name = phrase("transport_station", language_, {{"city", atlas_.name(city_.place(), language_)}});
        const QVariantMap way = minutesOnFoot ? walk(*minutesOnFoot) : route(busVehicle, kilometresFrom(station));
        return {{"name", name},
                {"header", header(name)},
                {"latitude", station.latitude},
                {"longitude", station.longitude},
                {"text", QVariantList{way}}};
    }

    // A template, since it takes both an AtlasPlace and a bare coordinate.
    double kilometresFrom(const auto &place) const
    {
        return kilometresBetween(place.latitude, place.longitude, property_.latitude, property_.longitude);
    }

private:
    QString header(const QString &place) const { return phrase("transport_from", language_, {{"place", place}}); }

    QVariantMap walk(int minutes) const
    {
        return {{"type", "walk"}, {"subheader", phrase("guide_by_walking", language_)}, {"duration_minutes", minutes}};
    }

    // A train for 20 kilometres takes 5 + 22 = 27 minutes and costs 2 + 0.2 * 20 = 6 euros, before
    // the city makes a price tag of it.
    QVariantMap route(const Vehicle &vehicle, double kilometres) const
    {
        constexpr int boardingMinutes = 5;
        return {{"type", vehicle.type},
                {"subheader", phrase(QStringLiteral("transport_") + vehicle.type, language_)},
                {"text",
                 phrase(vehicle.advice, language_, {{"property", property_.name()}, {"address", property_.address()}})},
                {"depart_minutes", vehicle.minutesBetweenDepartures},
                {"duration_minutes", boardingMinutes + qRound(60 * kilometres / vehicle.kilometresAnHour)},
                {"price", city_.priceTag(vehicle.baseEuros + vehicle.eurosAKilometre * kilometres)},
                {"currency_code", city_.currency()}};
    }

    const WorldProperty &property_;
    const WorldCity &city_;
    const WorldAtlas &atlas_;
    const QString language_;
};

} // namespace

QVariantMap transportInfo(const WorldProperty &property, World &world, const QString &language)
{
    constexpr double farthestAirport = 60; // kilometres
    const WorldAtlas &atlas = world.atlas();
    const TransportWriter writer(property, atlas, language);
    const bool isLargeCity = property.city->isCrowded();
    const auto distance = [&](const AtlasPlace &airport) { return writer.kilometresFrom(airport); };

    QVariantMap info;
    // Without airports this is the end of the list, which must be ruled out before the distance is
    // taken.
    const auto airport = std::ranges::min_element(atlas.airports(), {}, distance);
    if (airport != atlas.airports().end() && distance(*airport) <= farthestAirport) {
        info["airport"] = QVariantList{writer.fromAirport(*airport, isLargeCity ? trainVehicle : busVehicle)};
        // From the same airport, so that the guest can compare the taxi with public transport.
        info["taxi"] = QVariantList{writer.fromAirport(*airport, taxiVehicle)};
    }
    if (isLargeCity) {
        constexpr double farthestStation = 4000; // metres from the centre
        const AtlasPlace &centre = property.city->place();
        const auto landmarks = world.streets().landmarksAround({centre.latitude, centre.longitude}, farthestStation);
        const auto station = std::ranges::find(landmarks, MapFeature::RailwayStation, &Landmark::kind);
        if (station != landmarks.end()) {
            // Under a kilometre, the guest walks if minutesOnFoot() finds a time. Without one, or
            // from farther away, the entry describes a bus, though its key stays "train".
            const bool isNear = writer.kilometresFrom(station->coordinate) < 1;
            info["train"] = QVariantList{writer.fromMainStation(
                station->coordinate, isNear ? minutesOnFoot(property, station->coordinate, world) : std::nullopt)};
        }
    }
    return info;
}
