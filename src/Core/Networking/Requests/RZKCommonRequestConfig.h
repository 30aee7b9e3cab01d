#pragma once

#include "Core/Support/LanguageCode.h"
#include "Kernio/RZKXMLRequestConfig.h"

// The identity, device and language parameters of most requests, captured at construction.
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
