#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Not used yet.
class RZKDeleteGoogleNowCardRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKDeleteGoogleNowCardRequestConfig(qint64 hotelId);
    QString receiver() const override { return "mobile.deleteGoogleNowCard"; }
    const Fields &fields() const override;

    qint64 hotelId = unset;
};
