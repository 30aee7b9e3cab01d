#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// The launch request: sends application and device details and fetches updates.
class RZKGetAppUpdateRequestConfig : public RZKRequestConfig2
{
public:
    RZKGetAppUpdateRequestConfig(const QString &app, const QString &version);
    // The request sent at each launch, with advertising attribution if any. Main thread only.
    static RZKGetAppUpdateRequestConfig requestWithDefaults(bool wasAdvertised);
    QString receiver() const override { return "resvanas.getAppUpdate"; }
    const Fields &fields() const override;

    QString app;
    QString version;
    quint8 addPatchData = unset;
    QString affiliateLabel;
    QString appStore;
    quint8 authTokenValidation = unset;
    QString brand;
    QString carrier;
    QString carrierCountry;
    QString deeplinkAffiliateId;
    QString deviceToken;
    quint8 enablePush = unset;
    QString experiments;
    quint8 explanatoryResponse = unset;
    qint64 firstUse = unset;
    QString idfa;
    quint8 includeGoogleWebRating = unset;
    quint8 includeUspFigures = unset;
    QString installReferrer;
    QString itime;
    quint8 lastCopyUpdate = unset;
    quint8 limitAdTrackingEnabled = unset;
    QString model;
    QString os;
    QString osversion;
    QString preinstalledAffiliateId;
    quint8 resolveCountryFromIp = unset;
    quint64 screenHeight = unset;
    quint64 screenWidth = unset;
    quint8 serverTime = unset;
    quint8 serviceHostnames = unset;
    quint8 showCountry = unset;
    quint8 showCurrency = unset;
    quint8 showSid = unset;
    quint8 showSrvtest = unset;
    QString supportActions;
    qint64 trademobId = unset;
    QString utime;
};
