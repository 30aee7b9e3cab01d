#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// All stations of these cities.
class RZKGetPublicTransportStationsRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKGetPublicTransportStationsRequestConfig(const std::vector<qint64> &ufi) : ufi(ufi) {}
    QString receiver() const override { return "mobile.getPublicTransportStations"; }
    const Fields &fields() const override;

    std::vector<qint64> ufi;
    QString language;
    QString stationType;
};
