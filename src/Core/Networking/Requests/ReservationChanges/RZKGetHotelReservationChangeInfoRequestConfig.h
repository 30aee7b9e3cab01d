#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// What can be changed or cancelled, and at what cost.
class RZKGetHotelReservationChangeInfoRequestConfig : public RZKRequestConfig2
{
public:
    RZKGetHotelReservationChangeInfoRequestConfig(const QString &bn, const QString &pincode);
    QString receiver() const override { return "mobile.getHotelReservationChangeInfo"; }
    const Fields &fields() const override;

    QString bn; // the reservation number
    QString pincode;
    qint64 lumaroPerksWidgetBike = unset;
    qint64 lumaroPerksWidgetShuttle = unset;
    quint8 sendMealInfo = unset;
    quint8 showCancellationPolicy = unset;
    qint64 showExtraFreebies = unset;
    qint64 showLumaroFreebieRequests = unset;
    quint8 showOverbookedInfo = unset;
    quint8 showSurvey = unset;
    qint64 showTransferByResvana = unset;
    quint8 showTravelPurpose = unset;
};
