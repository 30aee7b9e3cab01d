#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// The server applies only the arguments named in `change`.
class RZKChangeRoomReservationRequestConfig : public RZKRequestConfig2
{
public:
    RZKChangeRoomReservationRequestConfig(const QString &bn, const QStringList &change, const QString &pincode,
                                          quint64 rresId);
    QString receiver() const override { return "mobile.changeRoomReservation"; }
    const Fields &fields() const override;

    QString bn; // the reservation number
    QStringList change;
    QString pincode;
    quint64 rresId = unset; // the ID of the room reservation
    QString guestName;
    qint64 nrGuests = unset;
    QString smokingPreference;
};
