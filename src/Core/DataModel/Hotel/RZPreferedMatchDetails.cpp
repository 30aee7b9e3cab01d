#include "Core/DataModel/Hotel/RZPreferedMatchDetails.h"

#include "Core/Support/TypedValues.h"

RZPreferedMatchDetails RZPreferedMatchDetails::newWithDictionary(const QVariantMap &answer)
{
    RZPreferedMatchDetails details{.isMatchedStarRating = boolForKey(answer, "star"),
                                   .matchedPriceRange = longLongForKey(answer, "price_bucket")};
    for (const QString &facility : arrayOfStringsForKey(answer, "facilities"))
        details.matchedFaciliyIDs.insert(numberValue<qint64>(facility).value_or(0));
    return details;
}
