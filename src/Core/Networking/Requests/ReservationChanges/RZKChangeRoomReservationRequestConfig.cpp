#include "Core/Networking/Requests/ReservationChanges/RZKChangeRoomReservationRequestConfig.h"

RZKChangeRoomReservationRequestConfig::RZKChangeRoomReservationRequestConfig(const QString &bn,
                                                                             const QStringList &change,
                                                                             const QString &pincode, quint64 rresId)
    : bn(bn), change(change), pincode(pincode), rresId(rresId)
{
}

const Fields &RZKChangeRoomReservationRequestConfig::fields() const
{
    using Self = RZKChangeRoomReservationRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("bn", &Self::bn),
        field("change", &Self::change),
        field("pincode", &Self::pincode).secret(),
        field("rres_id", &Self::rresId),
        field("guest_name", &Self::guestName),
        field("nr_guests", &Self::nrGuests),
        field("smoking_preference", &Self::smokingPreference),
    });
    return table;
}
