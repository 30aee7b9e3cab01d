#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

class RZKLumaroFreebieRequestRequestConfig : public RZKRequestConfig2
{
public:
    RZKLumaroFreebieRequestRequestConfig(quint64 bn, const QString &pincode);

    QString receiver() const override { return "mobile.lumaroFreebieRequest"; }
    const Fields &fields() const override;

    quint64 bn = unset; // the reservation number
    QString pincode;
    QString lumaroFreebieType;
    QString lumaroPerksWidgetShuttle;
    QString lumaroPerksWidgetBike;
    QString airport;
    QString flightNumber;
    QString arrivalTime;
    qint64 showExtraFreebies = unset;
};
