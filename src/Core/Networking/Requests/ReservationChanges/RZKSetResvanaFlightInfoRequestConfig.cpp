#include "Core/Networking/Requests/ReservationChanges/RZKSetResvanaFlightInfoRequestConfig.h"

RZKSetResvanaFlightInfoRequestConfig::RZKSetResvanaFlightInfoRequestConfig(quint64 bn, const QString &pincode)
    : bn(bn), pincode(pincode)
{
}

const Fields &RZKSetResvanaFlightInfoRequestConfig::fields() const
{
    using Self = RZKSetResvanaFlightInfoRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("bn", &Self::bn),
        field("pincode", &Self::pincode).secret(),
        field("airline", &Self::airline),
        field("delete_info", &Self::deleteInfo),
        field("departure_time", &Self::departureTime),
        field("flight_number", &Self::flightNumber),
        field("flight_type", &Self::flightType),
        field("get_flights", &Self::getFlights),
    });
    return table;
}
