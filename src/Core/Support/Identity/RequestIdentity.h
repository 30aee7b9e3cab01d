#pragma once

#include <QSet>
#include <QVariantMap>

#include <functional>

// The user and device details sent with requests. Updated by the features that own them; readable from any thread.
struct RequestIdentity
{
    QString deviceID = {};
    QString authToken = {};        // of the user who is signed in
    qint64 userID = 0;             // 0 when signed out
    bool isLumaro = false;         // member of the loyalty programme
    bool usesBusinessTool = false; // travels for a corporate customer
    QString bonusPartner = {};     // the user's partner programme
    qint64 bonusPartnerID = 0;
    double latitude = 0;
    double longitude = 0;
    bool showTestHotels = false; // includes test properties in results

    bool isSignedIn() const { return !authToken.isEmpty(); }

    static RequestIdentity current();
    static void change(const std::function<void(RequestIdentity &)> &change);
};

// Developers may choose other servers and more.
#ifdef QT_NO_DEBUG
inline constexpr bool isDevelopmentBuild = false;
#else
inline constexpr bool isDevelopmentBuild = true;
#endif

// Identifies an account where the token must not be stored, such as in files.
QString accountFingerprint(const QString &authToken);

// One number for phones, another for tablets.
QString affiliateIdentifier();
QString webSiteIdentifier();
QString appShortVersion();
QString appVersionWithDevice(); // "1.0-iphone", "1.0-ipad"
QString systemVersion();
QString hardwareMachineName();
QString userAgentString();
QString advertisingIdentifier();
QString networkTypeName(); // "wifi", "3g" or "none"

// The common parameters of every legacy client call.
QVariantMap baseRequestParameters();
