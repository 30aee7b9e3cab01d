#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Adds reservations to the account.
class RZKLinkResvanaRequestConfig : public RZKRequestConfig2
{
public:
    RZKLinkResvanaRequestConfig(QStringList numbers, QStringList pins)
        : bn(std::move(numbers)), pincode(std::move(pins))
    {
    }

    QString receiver() const override { return "mobile.linkResvana"; }
    const Fields &fields() const override;

    QStringList bn;
    QStringList pincode;
};
