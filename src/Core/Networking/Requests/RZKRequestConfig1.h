#pragma once

#include "Kernio/RZKXMLRequestConfig.h"

// What the older methods are told: who calls, from where and in which language, as it is when the request is made.
class RZKRequestConfig1 : public RZKXMLRequestConfig
{
public:
    RZKRequestConfig1();
    const Fields &fields() const override;

    QString androidId;
    QString authToken;
    quint8 detailedLumaroStatus = unset;
    QString deviceId;
    QString deviceToken;
    quint8 forceMobile = unset;
    QString ipContext;
    QString networkType;
    QString userId;
    float userLatitude = unset;
    float userLongitude = unset;
    QString userOs;
    QString userVersion;
    QString variance;
    QString languagecode;
    QString affiliateId;
    QString iAmFrom;
};
