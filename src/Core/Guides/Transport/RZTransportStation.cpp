/*
 * Turns one city's part of a transport response into stations and finds the closest of them to a
 * point. fromResponse goes down from the city to its records, and stationFromRecord makes a
 * station with its entrances from each one. nearestStation measures to the mean of those
 * entrances, so position() decides which station wins.
 */
#include "Core/Guides/Transport/RZTransportStation.h"

#include "Core/Support/TypedValues.h"

CLLocationCoordinate2D RZTransportStation::position() const
{
    CLLocationCoordinate2D sum;
    for (const auto &[latitude, longitude] : entrances) {
        sum.latitude += latitude;
        sum.longitude += longitude;
    }
    // The lower bound of 1 avoids a division by zero for a station without entrances.
    // nearestStation leaves such stations out, as they have no place.
    const double count = double(std::max<size_t>(entrances.size(), 1));
    return {sum.latitude / count, sum.longitude / count};
}

static RZTransportStation stationFromRecord(qint64 id, const QVariantMap &record)
{
    RZTransportStation station{.ID = id,
                               .name = stringForKey(record, "station_name"),
                               .transportType = stringForKey(record, "station_type") == u"rail"
                                   ? RZTransportType::Train
                                   : RZTransportType::Metro,
                               .lines = arrayOfStringsForKey(record, "lines")};
    station.lines.removeDuplicates();
    for (const QVariantMap &position : arrayOfDictsForKey(record, "positions")) {
        // An entrance with only one coordinate would pull the mean far away, so it is dropped.
        if (position.contains("latitude") && position.contains("longitude"))
            station.entrances.push_back({doubleForKey(position, "latitude"), doubleForKey(position, "longitude")});
    }
    return station;
}

std::optional<RZCityTransportMap> RZCityTransportMap::fromResponse(const QVariant &response, qint64 ufi)
{
    const QVariant city = response.toMap()["ufis"].toMap()[QString::number(ufi)];
    const QVariant stations = city.toMap()["stations"];
    // A city that is present with an empty map of stations still gives a map, just an empty one.
    if (stations.typeId() != QMetaType::QVariantMap)
        return std::nullopt;
    RZCityTransportMap map{.UFI = ufi, .allStations = {}};
    const QVariantMap records = stations.toMap();
    for (const auto &[id, record] : records.asKeyValueRange())
        map.allStations.push_back(stationFromRecord(id.toLongLong(), record.toMap()));
    return map;
}

std::optional<RZTransportStation> RZCityTransportMap::nearestStation(const CLLocationCoordinate2D &place) const
{
    constexpr double farthest = 1000; // metres
    std::optional<RZTransportStation> nearest;
    double distance = farthest;
    for (const RZTransportStation &station : allStations) {
        const double metres = metersBetween(station.position(), place);
        // A station at exactly 1000 metres still counts. Of two at the same distance the first in
        // allStations stays.
        if (station.entrances.empty() || metres > distance || (nearest && metres == distance))
            continue;
        nearest = station;
        distance = metres;
    }
    return nearest;
}
