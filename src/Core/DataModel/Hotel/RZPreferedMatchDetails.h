#pragma once

#include <QVariantMap>

#include <set>

// Which of the user's travel preferences a property meets.
struct RZPreferedMatchDetails
{
    std::set<qint64> matchedFaciliyIDs;
    bool isMatchedStarRating = false;
    qint64 matchedPriceRange = 0; // 0 when the server gives none

    static RZPreferedMatchDetails newWithDictionary(const QVariantMap &response);

    bool isMatchedFacilityByID(qint64 facility) const { return matchedFaciliyIDs.contains(facility); }
};
