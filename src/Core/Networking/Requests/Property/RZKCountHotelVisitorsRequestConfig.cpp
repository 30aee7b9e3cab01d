#include "Core/Networking/Requests/Property/RZKCountHotelVisitorsRequestConfig.h"

const Fields &RZKCountHotelVisitorsRequestConfig::fields() const
{
    static const Fields table = RZKRequestConfig1::fields().with({
        field("hotel_id", &RZKCountHotelVisitorsRequestConfig::hotelId),
    });
    return table;
}
