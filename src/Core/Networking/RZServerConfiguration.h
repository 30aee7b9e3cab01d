#pragma once

#include <QUrl>
#include <QVariantMap>

// Where the services stand, and what they know the application by.
struct RZServerConfiguration
{
    QUrl xyUrl;          // commands of the mobile API
    QUrl xmlUrl;         // the servers' methods
    QUrl xmlSecureUrl;   // those that reserve, pay and sign in
    QUrl rpcRedirectUrl; // where the methods' servers may send a call on
    QUrl webUrl;
    QUrl webMobileUrl;
    QUrl webSecureUrl;
    QUrl ugUploadUrl;
    QUrl staticAssetsUrl;
    QUrl intercomUrl; // messages between guest and property

    QString clientIdentifier;
    QString clientSecret;
    QString apiUserKey; // of the mobile API
    QString apiSecret;

    QString shortDescription = QStringLiteral("undefined");

    QStringList allSecureHosts() const;

    // By the names above. Addresses are always HTTPS.
    static RZServerConfiguration described(const QVariantMap &description, const QString &shortDescription);
};
