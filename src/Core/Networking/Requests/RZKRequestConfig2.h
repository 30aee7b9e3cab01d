#pragma once

#include "Core/Support/LanguageCode.h"
#include "Kernio/RZKXMLRequestConfig.h"

// What nearly every method is told: who calls, from where and in which language, as it is when the request is made.
class RZKRequestConfig2 : public RZKXMLRequestConfig
{
public:
    RZKRequestConfig2();
    const Fields &fields() const override;

    QString deviceId;
    QString userVersion;
    quint64 affiliateId = unset;
    QString androidId;
    QString authToken;
    quint8 detailedLumaroStatus = unset;
    QString iAmFrom;
    LanguageCode languagecode;
    QString networkType;
    quint64 offset = unset;
    QString rows;
    quint8 showTest = unset;
    quint8 testMode = unset;
    float userLatitude = unset;
    float userLongitude = unset;
    QString userOs;
    QString variance;
};
