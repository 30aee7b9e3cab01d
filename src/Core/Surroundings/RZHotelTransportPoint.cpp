/*
 * Picks the stations closest to a property from server records and words how far away they are.
 * nearestTransportPoints() ranks by the straight line, so it needs no route request. The walking
 * time comes separately: calculateWalkingDistanceInMinutes() only passes it to the completion, and
 * the caller has to store it in distanceInMinutes before descriptionAndDistanceString() gives any
 * text.
 */
#include "Core/Surroundings/RZHotelTransportPoint.h"

#include "Core/Localization/LabelText.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Localization/UnitText.h"
#include "Platform/MapServices/MKDirections.h"

#include <cmath>

RZHotelTransportPoint::RZHotelTransportPoint(PlaceOfInterest place, const CLLocationCoordinate2D &hotelLocation)
    : PlaceOfInterest(std::move(place)), hotelLocation(hotelLocation)
{
}

RequestHandle
RZHotelTransportPoint::calculateWalkingDistanceInMinutes(std::function<void(std::optional<int>)> completion) const
{
    const MKDirectionsRequest request{{{hotelLocation}}, {{location}}, MKDirectionsTransportType::Walking};
    return MKDirections::calculateDirections(
        request, DispatchQueue::main(),
        [completion = std::move(completion)](const MKDirectionsResponse &response, const Error &error) {
            // A response can come without an error and still hold no route, so both are tested
            // before front(). Seconds are rounded up to whole minutes, with 1 as the least: 61 s
            // gives 2, and 0 s gives 1.
            if (error || response.routes.empty())
                completion(std::nullopt);
            else
                completion(std::max(1, int(std::ceil(response.routes.front().expectedTravelTime / 60))));
        });
}

QString RZHotelTransportPoint::iconString() const
{
    switch (groupID) {
    case RailwayStation: return "train";
    case MetroStation: return "ametro";
    case Airport: return "airport";
    default: return {};
    }
}

QString RZHotelTransportPoint::pointTypeString() const
{
    // Airports have an icon but no type text, so placeNameAndTypeString() shows their name without
    // brackets.
    switch (groupID) {
    case RailwayStation: return translatedStringForTag("ios_station_railway");
    case MetroStation: return translatedStringForTag("ios_station_metro");
    default: return {};
    }
}

QString RZHotelTransportPoint::placeNameAndTypeString() const
{
    const QString type = pointTypeString();
    return type.isEmpty() ? placeName : joinedTexts(placeName, inBrackets(type));
}

QString RZHotelTransportPoint::descriptionAndDistanceString() const
{
    constexpr int longestShortWalk = 15;
    if (!distanceInMinutes)
        return {};
    // A walk of 15 minutes is still given as time; from 16 on, the text has the straight-line
    // distance, not the length of the route.
    return *distanceInMinutes <= longestShortWalk ? descriptionAndTemporalDistanceString()
                                                  : descriptionAndSpatialDistanceString();
}

QString RZHotelTransportPoint::descriptionAndTemporalDistanceString() const
{
    // The only caller has already checked that the time is known, so the 0 isn't shown.
    return pluralizedStringForTag("ios_min_walk_from_station", distanceInMinutes.value_or(0), placeNameAndTypeString());
}

QString RZHotelTransportPoint::descriptionAndSpatialDistanceString() const
{
    // distance() is in metres; 1500 is passed on as 1.5.
    const QString number = distanceString(false, distance() / 1000);
    if (RZSettings::shared()->useMiles())
        return translatedStringForTag("distance_from_miles", number, translatedStringForTag("miles"),
                                      placeNameAndTypeString());
    return translatedStringForTag("distance_from", number, placeNameAndTypeString());
}

std::vector<RZHotelTransportPoint> nearestTransportPoints(const QList<QVariantMap> &records,
                                                          const CLLocationCoordinate2D &hotelLocation)
{
    std::vector<RZHotelTransportPoint> points;
    for (const QVariantMap &record : records) {
        const std::optional<PlaceOfInterest> place = PlaceOfInterest::fromRemoteDictionary(record);
        if (!place
            || (place->groupID != PlaceOfInterest::MetroStation && place->groupID != PlaceOfInterest::RailwayStation))
            continue;
        const RZHotelTransportPoint point(*place, hotelLocation);
        // Holds at most one point for each of the two groups. On equal distances the earlier
        // record stays, because only a strictly nearer one replaces it.
        const auto sameKind = std::ranges::find(points, point.groupID, &PlaceOfInterest::groupID);
        if (sameKind == points.end())
            points.push_back(point);
        else if (point.distance() < sameKind->distance())
            *sameKind = point;
    }
    // A replaced point keeps its predecessor's place, so the order may be wrong until here: metro
    // 400 m, railway 300 m, metro 350 m leaves metro 350 before railway 300, and the sort swaps
    // them.
    std::ranges::stable_sort(points, {}, &RZHotelTransportPoint::distance);
    return points;
}
