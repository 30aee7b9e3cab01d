#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

class RZKGetPoliciesRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKGetPoliciesRequestConfig(const std::vector<qint64> &hotelIds);
    QString receiver() const override { return "resvanas.getPolicies"; }
    const Fields &fields() const override;

    std::vector<qint64> hotelIds;
    quint8 appSupportsCustomPolicies = unset;
    std::vector<qint64> cityIds;
    QStringList countrycodes;
    QDate departureDate;
    std::vector<QDate> departureDates;
    quint8 detailLevel = unset;
    QStringList requiredFields;
    quint8 groupByHotel = unset;
    quint8 includeHotel = unset;
    quint8 includeInternet = unset;
    QStringList languagecodes;
    QDate lastChange;
    std::vector<qint64> policygroupIds;
    std::vector<qint64> policygroupTypeIds;
    quint8 showAllPolicies = unset;
    quint8 showHotelId = unset;
    quint8 specifyExtrabeds = unset;
    QStringList types;
};
