#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Not used yet.
class RZKGetRoomUpgradesRequestConfig : public RZKRequestConfig2
{
public:
    RZKGetRoomUpgradesRequestConfig(quint64 bn, const QString &pincode);
    QString receiver() const override { return "mobile.getRoomUpgrades"; }
    const Fields &fields() const override;

    quint64 bn = unset; // the reservation number
    QString pincode;
    QString stayId;
};
