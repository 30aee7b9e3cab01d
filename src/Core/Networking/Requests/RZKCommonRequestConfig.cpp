#include "Core/Networking/Requests/RZKCommonRequestConfig.h"

#include "Core/Localization/ResvanaI18N.h"
#include "Core/Support/Identity/RequestIdentity.h"

RZKCommonRequestConfig::RZKCommonRequestConfig()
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

const Fields &RZKCommonRequestConfig::fields() const
{
    using Self = RZKCommonRequestConfig;
    static const Fields table = RZKXMLRequestConfig::fields().with({
        field("affiliate_id", &Self::affiliateId),
        field("android_id", &Self::androidId),
        field("auth_token", &Self::authToken).secret(),
        field("detailed_lumaro_status", &Self::detailedLumaroStatus),
        field("device_id", &Self::deviceId),
        field("i_am_from", &Self::iAmFrom),
        field("languagecode", &Self::languagecode),
        field("network_type", &Self::networkType),
        field("user_latitude", &Self::userLatitude),
        field("user_longitude", &Self::userLongitude),
        field("user_os", &Self::userOs),
        field("user_version", &Self::userVersion),
        field("variance", &Self::variance),
    });
    return table;
}
