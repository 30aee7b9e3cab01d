#include "Core/Networking/Requests/Content/RZKCreateGoogleNowCardRequestConfig.h"

RZKCreateGoogleNowCardRequestConfig::RZKCreateGoogleNowCardRequestConfig(QDate arrivalDate, QDate departureDate,
                                                                         qint64 hotelId)
    : arrivalDate(arrivalDate), departureDate(departureDate), hotelId(hotelId)
{
}

const Fields &RZKCreateGoogleNowCardRequestConfig::fields() const
{
    using Self = RZKCreateGoogleNowCardRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("arrival_date", &Self::arrivalDate),
        field("departure_date", &Self::departureDate),
        field("hotel_id", &Self::hotelId),
        field("guests_adults", &Self::guestsAdults),
        field("guests_children", &Self::guestsChildren),
        field("children_age", &Self::childrenAge),
        field("rooms", &Self::rooms),
    });
    return table;
}
