#pragma once

#include "Core/Support/LanguageCode.h"
#include "Kernio/RZKXMLRequestConfig.h"

// What nearly every method is told: who calls, from where and in which language, as it is when the request is made.
class RZKCommonRequestConfig : public RZKXMLRequestConfig
{
public:
    RZKCommonRequestConfig();
    const Fields &fields() const override;

    quint64 affiliateId = unset;
    QString androidId;
    QString authToken;
    quint8 detailedLumaroStatus = unset;
    QString deviceId;
    QString iAmFrom;
    LanguageCode languagecode;
    QString networkType;
    float userLatitude = unset;
    float userLongitude = unset;
    QString userOs;
    QString userVersion;
    QString variance;
};
