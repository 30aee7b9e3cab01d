#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// The stations around these properties, the nearest first.
class RZKPublicTransportNearHotelRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKPublicTransportNearHotelRequestConfig(const QStringList &hotelIds) : hotelIds(hotelIds) {}
    QString receiver() const override { return "mobile.publicTransportNearHotel"; }
    const Fields &fields() const override;

    QStringList hotelIds;
    quint8 addLandmarksIfEmpty = unset;
    qint64 radius = unset;
    quint8 showTooltip = unset;
    QStringList stationTypes;
};
