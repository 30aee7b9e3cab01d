/*
 * Stores the two values that the request can't be built without, and pairs all six members with
 * their argument names in a table that extends the base class's.
 */
#include "Core/Networking/Requests/Search/RZKGetCheapestPriceForDateRangeRequestConfig.h"

RZKGetCheapestPriceForDateRangeRequestConfig::RZKGetCheapestPriceForDateRangeRequestConfig(QDate arrivalDate,
                                                                                           qint64 hotelId)
    : arrivalDate(arrivalDate), hotelId(hotelId)
{
}

const Fields &RZKGetCheapestPriceForDateRangeRequestConfig::fields() const
{
    using Self = RZKGetCheapestPriceForDateRangeRequestConfig;
    // Initialised once; later calls return a reference to the same table.
    static const Fields table = RZKRequestConfig2::fields().with({
        field("arrival_date", &Self::arrivalDate),
        field("hotel_id", &Self::hotelId),
        field("currency_code", &Self::currencyCode),
        field("days", &Self::days),
        field("guests_adults", &Self::guestsAdults),
        field("length_of_stay", &Self::lengthOfStay),
    });
    return table;
}
