/*
 * Holds the arguments of a price lookup for one property from an arrival date. The constructor
 * demands these two, and callers assign the other members as needed.
 */
#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"
#include "Core/Support/CurrencyCode.h"

#include <QDate>

// Not used yet.
class RZKGetCheapestPriceForDateRangeRequestConfig : public RZKRequestConfig2
{
public:
    RZKGetCheapestPriceForDateRangeRequestConfig(QDate arrivalDate, qint64 hotelId);
    QString receiver() const override { return "mobile.getCheapestPriceForDateRange"; }
    const Fields &fields() const override;

    QDate arrivalDate;
    // The constructor replaces this default.
    qint64 hotelId = unset;
    CurrencyCode currencyCode;
    quint64 days = unset;
    quint64 guestsAdults = unset;
    quint64 lengthOfStay = unset;
};
