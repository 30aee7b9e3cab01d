#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

class RZKCancelRoomRequestConfig : public RZKRequestConfig2
{
public:
    RZKCancelRoomRequestConfig(const QString &bn, const QString &pincode, quint64 rresId);

    QString receiver() const override { return "mobile.cancelRoom"; }
    const Fields &fields() const override;

    QString bn; // the reservation number
    QString pincode;
    quint64 rresId = unset; // the ID of the room reservation
    QString cancelRemark;
};
