#pragma once

#include "Core/DataModel/Search/RZSearchOptions.h"

#include <optional>

// The price and search at the time the user last viewed a property.
struct RZRecentHotelHistory
{
    qint64 hotelID = 0;
    QDateTime lastSeenDate = {};
    double minPriceAmount = 0; // 0 when there was no price
    std::shared_ptr<const RZSearchOptions> searchOptions = {};

    // Returns nullopt if there is no record.
    static std::optional<RZRecentHotelHistory> withDictionary(const QVariantMap &saved);
    QVariantMap toDictionary() const;

    // Whether it was for the same nights and guests.
    bool isEqualToSearchOptions(const RZSearchOptions &search) const;
    // 0 for another search, whose prices can't be compared.
    double lastSeenPriceWithSearchOption(const RZSearchOptions &search) const;
};
