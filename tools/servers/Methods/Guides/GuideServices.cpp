/*
 * Answers calls about a city's weather, exchange rates, the stations of a guide and the stations
 * near a property. Each handler reads the simulated world and builds its answer as nested maps,
 * without storing anything. Cities, properties and stations are keyed by their IDs written as
 * text. An unknown city or property refuses the whole call, while an unusable date is merely left
 * out of the weather.
 */
#include "Platform/Foundation/Calendar.h"
#include "servers/Methods/Guides/GuideFacts.h"
#include "servers/Methods/Guides/WeatherForecast.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/Streets/StreetNetwork.h"
#include "servers/World/World.h"
#include "servers/World/WorldCity.h"

// Weather, exchange rates and public transport for guides.
namespace {

QVariant getExplorerWeatherData(const ServerCall &call, World &world)
{
    const AtlasPlace *city = world.atlas().find(PlaceKind::City, call.integer("ufi"));
    if (!city)
        return serverFault(ServerFaultCode::NotFound, call, "unknown city");
    constexpr int daysAhead = 10;
    QVariantMap days;
    for (const QString &text : call.list("dates")) {
        const QDate day = QDate::fromString(text, Qt::ISODate);
        // Forecasts reach ten days in both directions from today. A date that can't be read or
        // lies further away gets no key, and the others are still answered.
        if (day.isValid() && std::abs(Calendar::today().daysTo(day)) <= daysAhead)
            days.insert(text, weatherForecast(*city, day, call.language()));
    }
    return days;
}
SERVER_METHOD("mobile.getExplorerWeatherData", getExplorerWeatherData);

// What one unit is worth in euros.
QVariant getExplorerFxRates(const ServerCall &call, World &world)
{
    const QString language = call.has("language") ? call.text("language") : call.language();
    QVariantList rates;
    // The atlas holds how much of a currency one euro buys, so the value is inverted: 1.25 for a
    // euro gives a rate of 0.8.
    for (const auto &[code, perEuro] : world.atlas().exchangeRates())
        rates += QVariantMap{{"currency", code}, {"rate", 1 / perEuro}, {"name", currencyName(code, language)}};
    return QVariantMap{{"fx_rates", rates}};
}
SERVER_METHOD("mobile.getExplorerFxRates", getExplorerFxRates);

// Gives the same answer as getExplorerFxRates under a second method name.
QVariant explorerGetFxRates(const ServerCall &call, World &world)
{
    return getExplorerFxRates(call, world);
}
SERVER_METHOD("explorer_get_fx_rates", explorerGetFxRates);

QVariantMap stationRecord(const GuideStation &station)
{
    // Holds for degrees of latitude, which are nearly equal everywhere. Degrees of longitude
    // shrink towards the poles, so the entrances are moved along the latitude alone.
    constexpr double metresPerDegree = 111'000;
    QVariantList entrances;
    // Two entrances, 35 metres south and north of the station, or about 0.000315 degrees each way.
    for (const double metres : {-35.0, 35.0})
        entrances +=
            QVariantMap{{"latitude", QString::number(station.coordinate.latitude + metres / metresPerDegree, 'f', 6)},
                        {"longitude", QString::number(station.coordinate.longitude, 'f', 6)}};
    // The line follows from the ID: with 7, a railway station is on S4 (7 % 4 = 3) and a metro
    // station on M2 (7 % 3 = 1).
    QStringList lines{station.isRailway ? QStringLiteral("S%1").arg(1 + station.id % 4)
                                        : QStringLiteral("M%1").arg(1 + station.id % 3)};
    // Station 8 of the metro is on M3 and M4. Railway stations can get M4 as well, which links
    // them to the metro.
    if (station.id % 4 == 0)
        lines += "M4"; // a second line, so that some stations are interchanges
    return {{"station_name", station.name},
            {"station_type", station.isRailway ? "rail" : "metro"},
            {"lines", lines},
            {"positions", entrances}};
}

QVariant getPublicTransportStations(const ServerCall &call, World &world)
{
    QVariantMap cities;
    for (const qint64 id : call.integers("ufi")) {
        const WorldGuide *guide = world.guide(id);
        if (!guide)
            return serverFault(ServerFaultCode::NotFound, call, "this city has no guide");
        QVariantMap stations;
        for (const GuideStation &station : guide->stations())
            stations.insert(QString::number(station.id), stationRecord(station));
        cities.insert(QString::number(id), QVariantMap{{"stations", stations}});
    }
    return QVariantMap{{"ufis", cities}};
}
SERVER_METHOD("mobile.getPublicTransportStations", getPublicTransportStations);

// By property, the nearest first.
QVariant publicTransportNearHotel(const ServerCall &call, World &world)
{
    // In metres, like the distance sent with each station.
    constexpr double farthest = 2000;
    QVariantMap properties;
    for (const qint64 id : call.integers("hotel_ids")) {
        const WorldProperty *property = world.property(id);
        if (!property)
            return serverFault(ServerFaultCode::NotFound, call, "unknown property");
        QVariantList stations;
        for (const Landmark &landmark :
             world.streets().landmarksAround({property->latitude, property->longitude}, farthest)) {
            const bool isRailway = landmark.kind == MapFeature::RailwayStation;
            // The search returns landmarks of other kinds too. Skipping those keeps the order of
            // the rest. Railway stations are called "train" here but "rail" in stationRecord, so
            // the two answers can't share one word.
            if (isRailway || landmark.kind == MapFeature::MetroStation)
                stations += QVariantMap{{"station_name", landmark.name},
                                        {"station_type", isRailway ? "train" : "metro"},
                                        {"latitude", landmark.coordinate.latitude},
                                        {"longitude", landmark.coordinate.longitude},
                                        {"distance", qRound(landmark.metresAway)}};
        }
        // A property without a station in reach keeps its key, with an empty list.
        properties.insert(QString::number(id), stations);
    }
    return QVariantMap{{"result", properties}};
}
SERVER_METHOD("mobile.publicTransportNearHotel", publicTransportNearHotel);

} // namespace
