#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"
#include "Core/Support/CurrencyCode.h"

#include <QDate>

class RZKGetDealsRequestConfig : public RZKRequestConfig2
{
public:
    RZKGetDealsRequestConfig(QDate checkin, QDate checkout, const QString &continentAbbr, qint64 ufi);
    QString receiver() const override { return "mobile.getDeals"; }
    const Fields &fields() const override;

    QDate checkin;
    QDate checkout;
    QString continentAbbr;
    qint64 ufi = unset;
    CurrencyCode currencyCode;
    qint64 limit = unset;
};
