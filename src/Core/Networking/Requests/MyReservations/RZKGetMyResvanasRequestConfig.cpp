#include "Core/Networking/Requests/MyReservations/RZKGetMyResvanasRequestConfig.h"

const Fields &RZKGetMyResvanasRequestConfig::fields() const
{
    using Self = RZKGetMyResvanasRequestConfig;
    static const Fields table = RZKResvanaDetailsRequestConfig::fields().with({
        field("pagination", &Self::pagination),
        field("show_hotel_has_vantro", &Self::showHotelHasVantro),
        field("show_invisible", &Self::showInvisible),
    });
    return table;
}
