#pragma once

#include "Core/Networking/Requests/RZKRequestConfig1.h"
#include "Core/Support/CurrencyCode.h"

// The price breakdown and the payment details of selected rooms, before they are reserved.
class RZKBookProcessInfoRequestConfig : public RZKRequestConfig1
{
public:
    QString receiver() const override { return "mobile.bookProcessInfo"; }
    const Fields &fields() const override;

    QDate beginDate;
    QDate endDate;
    qint64 hotelId = unset;
    QStringList blockId;
    std::vector<qint64> blockQty;
    std::vector<double> incrementalPrices;
    quint8 appSupportsNrPaymentSchedule = unset;
    qint64 bbRewardsPartnerId = unset;
    CurrencyCode currencyCode;
    quint8 includePriceAndBreakdown = unset;
    quint8 showTest = unset;
    quint8 useDirectPayment = unset;
};
