#include "Core/Networking/Requests/RZKRequestConfig2.h"

#include "Core/Localization/ResvanaI18N.h"
#include "Core/Support/Identity/RequestIdentity.h"

RZKRequestConfig2::RZKRequestConfig2()
{
    const RequestIdentity identity = RequestIdentity::current();
    affiliateId = affiliateIdentifier().toULongLong();
    authToken = identity.authToken;
    deviceId = identity.deviceID;
    languagecode = ResvanaI18N::currentLanguageCode();
    networkType = networkTypeName();
    userLatitude = float(identity.latitude);
    userLongitude = float(identity.longitude);
    userOs = systemVersion();
    userVersion = appVersionWithDevice();
}

const Fields &RZKRequestConfig2::fields() const
{
    using Self = RZKRequestConfig2;
    static const Fields table(RZKXMLRequestConfig::fields(), {
        field("device_id", &Self::deviceId),
        field("user_version", &Self::userVersion),
        field("affiliate_id", &Self::affiliateId),
        field("android_id", &Self::androidId),
        field("auth_token", &Self::authToken).secret(),
        field("detailed_lumaro_status", &Self::detailedLumaroStatus),
        field("i_am_from", &Self::iAmFrom),
        field("languagecode", &Self::languagecode),
        field("network_type", &Self::networkType),
        field("offset", &Self::offset),
        field("rows", &Self::rows),
        field("show_test", &Self::showTest),
        field("test_mode", &Self::testMode),
        field("user_latitude", &Self::userLatitude),
        field("user_longitude", &Self::userLongitude),
        field("user_os", &Self::userOs),
        field("variance", &Self::variance),
    });
    return table;
}
