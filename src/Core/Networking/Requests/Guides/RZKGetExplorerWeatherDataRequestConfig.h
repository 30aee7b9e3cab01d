#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

class RZKGetExplorerWeatherDataRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKGetExplorerWeatherDataRequestConfig(qint64 ufi);
    QString receiver() const override { return "mobile.getExplorerWeatherData"; }
    const Fields &fields() const override;

    qint64 ufi = unset;
    QStringList dates;
    QDate checkin;
    QDate checkout;
    quint8 includeMinMaxTemperature = unset;
};
