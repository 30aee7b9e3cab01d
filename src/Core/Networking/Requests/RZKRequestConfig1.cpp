#include "Core/Networking/Requests/RZKRequestConfig1.h"

#include "Core/Localization/ResvanaI18N.h"
#include "Core/Support/Identity/RequestIdentity.h"

RZKRequestConfig1::RZKRequestConfig1()
{
    const RequestIdentity identity = RequestIdentity::current();
    authToken = identity.authToken;
    deviceId = identity.deviceID;
    networkType = networkTypeName();
    userLatitude = float(identity.latitude);
    userLongitude = float(identity.longitude);
    userOs = systemVersion();
    userVersion = appVersionWithDevice();
    languagecode = ResvanaI18N::currentLanguageCode().code();
    affiliateId = affiliateIdentifier();
}

const Fields &RZKRequestConfig1::fields() const
{
    using Self = RZKRequestConfig1;
    static const Fields table(RZKXMLRequestConfig::fields(), {
        field("android_id", &Self::androidId),
        field("auth_token", &Self::authToken).secret(),
        field("detailed_lumaro_status", &Self::detailedLumaroStatus),
        field("device_id", &Self::deviceId),
        field("device_token", &Self::deviceToken),
        field("force_mobile", &Self::forceMobile),
        field("ip_context", &Self::ipContext),
        field("network_type", &Self::networkType),
        field("user_id", &Self::userId),
        field("user_latitude", &Self::userLatitude),
        field("user_longitude", &Self::userLongitude),
        field("user_os", &Self::userOs),
        field("user_version", &Self::userVersion),
        field("variance", &Self::variance),
        field("languagecode", &Self::languagecode),
        field("affiliate_id", &Self::affiliateId),
        field("i_am_from", &Self::iAmFrom),
    });
    return table;
}
