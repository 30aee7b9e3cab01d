#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Saves places of a guide to the account.
class RZKMyTripSavePOIsRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKMyTripSavePOIsRequestConfig(const QVariantList &tripPoints);
    QString receiver() const override { return "mobile.myTripSavePOIs"; }
    const Fields &fields() const override;

    QVariantList tripPoints;
};
