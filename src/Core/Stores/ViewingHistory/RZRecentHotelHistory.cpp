/*
 * Converts a viewing record to and from the dictionary that is stored, and tells whether its price
 * applies to a given search. Both conversions have to use the same keys, and the search is nested
 * only if there is one.
 */
#include "Core/Stores/ViewingHistory/RZRecentHotelHistory.h"

#include "Core/Support/TypedValues.h"

std::optional<RZRecentHotelHistory> RZRecentHotelHistory::withDictionary(const QVariantMap &saved)
{
    if (saved.isEmpty())
        return std::nullopt;
    RZRecentHotelHistory history{longLongForKey(saved, "hotelID"), dateForKey(saved, "lastSeenDate"),
                                 doubleForKey(saved, "minPrice")};
    if (const auto search = objectForKey<QVariantMap>(saved, "searchOptions"))
        history.searchOptions = std::make_shared<RZSearchOptions>(*search);
    return history;
}

QVariantMap RZRecentHotelHistory::toDictionary() const
{
    QVariantMap saved{{"hotelID", hotelID}, {"lastSeenDate", lastSeenDate}, {"minPrice", minPriceAmount}};
    if (searchOptions)
        saved.insert("searchOptions", searchOptions->toDictionary());
    return saved;
}

bool RZRecentHotelHistory::isEqualToSearchOptions(const RZSearchOptions &search) const
{
    // A record without a search matches none. The destination is not compared.
    return searchOptions && searchOptions->checkin() == search.checkin()
        && searchOptions->numberOfNights() == search.numberOfNights()
        && searchOptions->guestInfo() == search.guestInfo();
}

double RZRecentHotelHistory::lastSeenPriceWithSearchOption(const RZSearchOptions &search) const
{
    // A price of 120 seen for two nights is returned for the same check-in, nights and guests, but
    // a search for three nights gets 0.
    return isEqualToSearchOptions(search) ? minPriceAmount : 0;
}
