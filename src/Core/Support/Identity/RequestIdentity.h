#pragma once

#include <QSet>
#include <QVariantMap>

#include <functional>

// What requests tell of who makes them. Whoever learns a fact or changes it sets it here; any thread may read.
struct RequestIdentity
{
    QString deviceID = {};
    QString authToken = {};        // of the user who is signed in
    bool isLumaro = false;         // who is a member of the loyalty programme
    bool usesBusinessTool = false; // who travels for a company that reserves with us
    QString bonusPartner = {};     // whose programme the user takes part in
    qint64 bonusPartnerID = 0;
    double latitude = 0;
    double longitude = 0;
    bool showTestHotels = false;   // asks the servers for the test properties as well
    QSet<QString> testHotels = {}; // their ids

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

// Tells accounts apart where their token has no business, such as in files.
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

// The arguments with which every call of the older client begins.
QVariantMap baseRequestParameters();
