/*
 * Turns one server record into a typed place, or rejects it if it can't be named or put on a map.
 */
#include "Core/Surroundings/PlaceOfInterest.h"

#include "Core/Support/TypedValues.h"

std::optional<PlaceOfInterest> PlaceOfInterest::fromRemoteDictionary(const QVariantMap &record)
{
    const std::optional<double> latitude = doubleNumberForKey(record, "latitude");
    const std::optional<double> longitude = doubleNumberForKey(record, "longitude");
    const QString name = stringForKey(record, "landmark_name");
    if (!latitude || !longitude || !CLLocationCoordinate2DIsValid({*latitude, *longitude}) || name.isEmpty())
        return std::nullopt;
    // Other missing fields don't reject the record. Without "group_id" it gets NoGroup, so it is a
    // valid place that no test for a station matches.
    return PlaceOfInterest{
        .destinationScore = doubleNumberForKey(record, "destination_score").value_or(-1),
        .groupID = longLongNumberForKey(record, "group_id").value_or(NoGroup),
        .group = stringForKey(record, "group_name"),
        .placeName = name,
        .placeDescription = stringForKey(record, "landmark_description"),
        .location = {*latitude, *longitude},
    };
}
