#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Not used yet.
class RZKCreateGoogleNowCardRequestConfig : public RZKRequestConfig2
{
public:
    RZKCreateGoogleNowCardRequestConfig(QDate arrivalDate, QDate departureDate, qint64 hotelId);
    QString receiver() const override { return "mobile.createGoogleNowCard"; }
    const Fields &fields() const override;

    QDate arrivalDate;
    QDate departureDate;
    qint64 hotelId = unset;
    quint64 guestsAdults = unset;
    quint64 guestsChildren = unset;
    std::vector<qint64> childrenAge;
    qint64 rooms = unset;
};
