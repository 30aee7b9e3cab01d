#pragma once

#include <QList>
#include <QUrl>

// URLs of services and web pages. An experiment selects between production and the current server configuration. Page
// URLs include the language and affiliate ID.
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
    static QUrl jsonBaseURL(); // method paths are relative to it
    static QUrl secureJSONBaseURL();
    static QUrl uploadURL();
    // Resolves an image path from the server, ignoring leading slashes. Empty for an empty path.
    static QUrl staticAssetURL(const QString &path);

    static QUrl myReservationPageURLWithSiteID(const QString &resvanaNumber, const QString &pincode);
    static QUrl myReservationPageURL(const QString &resvanaNumber, const QString &pincode);
    static QUrl reviewPageURL(const QString &reviewInvitationId);
    static QUrl reviewGuidelinesPageURL();
    static QUrl aboutPageURL();
    static QUrl rateGuaranteePageURL();
    static QUrl termsPageURL(); // in the application's language
    static QUrl termsPageURL(const QString &affiliateId, const QString &languageCode);
    static QUrl faqPageURL();
    static QUrl privacyPolicyPageURL();
    static QUrl signUpPageURL();
    // A map of a place ("ll", "q" and "addr"), or the way there ("saddr" and "directionsmode").
    static QUrl directionsPageURL(QList<std::pair<QString, QString>> arguments);

    // The address at which a browser can open a page of the web site. Other URLs stay as they are.
    static QUrl forBrowsers(QUrl page);
};
