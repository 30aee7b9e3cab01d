#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Removes reservations from the account.
class RZKUnlinkResvanaRequestConfig : public RZKRequestConfig2
{
public:
    RZKUnlinkResvanaRequestConfig(QStringList numbers, QStringList pins)
        : bn(std::move(numbers)), pincode(std::move(pins))
    {
    }

    QString receiver() const override { return "mobile.unlinkResvana"; }
    const Fields &fields() const override;

    QStringList bn;
    QStringList pincode;
};
