#pragma once

#include <QUrl>

// The addresses of services and of pages on the web. An experiment decides whether they are always those of production
// or those of the current server configuration. Pages are in the application's language and carry its affiliate.
class ServerURLFunctions
{
public:
    static void switchToVariant(bool followsConfiguration);

    // Switches to a developer's hosts (in the configured variant) and stores the name; an empty name resets both.
    static void setCustomKVMUser(const QString &user);
    static void resetCustomKVMUser() { setCustomKVMUser({}); }

    static QString mobileAPIHost() { return mobileAPIBaseURL().host(); }
    static QString jsonHost() { return jsonBaseURL().host(); }
    static QString secureJSONHost() { return secureJSONBaseURL().host(); }

    static QUrl mobileAPIBaseURL();
    static QUrl jsonBaseURL(); // a method stands below it
    static QUrl secureJSONBaseURL();
    static QUrl uploadURL();
    // Of a picture path that a server named, however many slashes it begins with. Nothing for no path.
    static QUrl staticAssetURL(const QString &path);

    static QUrl myReservationPageURLWithSiteID(const QString &resvanaNumber, const QString &pincode);
    static QUrl myReservationPageURL(const QString &resvanaNumber, const QString &pincode);
    static QUrl reviewPageURL(const QString &reviewInvitationId);
    static QUrl aboutPageURL();
    static QUrl rateGuaranteePageURL();
    static QUrl termsPageURL(const QString &affiliateId, const QString &languageCode);
    static QUrl faqPageURL();
    static QUrl privacyPolicyPageURL();
};
