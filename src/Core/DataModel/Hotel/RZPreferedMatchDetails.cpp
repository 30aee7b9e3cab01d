/*
 * Reads from a server's response which preferences a property meets, turning the facilities' IDs
 * from text into numbers.
 */
#include "Core/DataModel/Hotel/RZPreferedMatchDetails.h"

#include "Core/Support/TypedValues.h"

RZPreferedMatchDetails RZPreferedMatchDetails::newWithDictionary(const QVariantMap &response)
{
    RZPreferedMatchDetails details{.isMatchedStarRating = boolForKey(response, "star"),
                                   .matchedPriceRange = longLongForKey(response, "price_bucket")};
    // Text that isn't a number is stored as 0, and duplicates collapse in the set.
    for (const QString &facility : arrayOfStringsForKey(response, "facilities"))
        details.matchedFaciliyIDs.insert(numberValue<qint64>(facility).value_or(0));
    return details;
}
