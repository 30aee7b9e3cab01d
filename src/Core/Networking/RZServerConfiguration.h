#pragma once

#include <QUrl>
#include <QVariantMap>

// Service URLs and client credentials.
struct RZServerConfiguration
{
    QUrl xyUrl;          // mobile API commands
    QUrl xmlUrl;         // server methods
    QUrl xmlSecureUrl;   // methods that reserve, pay and sign in
    QUrl rpcRedirectUrl; // allowed redirect target for method calls
    QUrl webUrl;
    QUrl webMobileUrl;
    QUrl webSecureUrl;
    QUrl ugUploadUrl;
    QUrl staticAssetsUrl;
    QUrl intercomUrl;    // messages between guest and property
    QUrl translationUrl; // machine translation

    QString clientIdentifier;
    QString clientSecret;
    QString apiUserKey; // of the mobile API
    QString apiSecret;
    QString translationKey;

    QString shortDescription = QStringLiteral("undefined");

    QStringList allSecureHosts() const;

    // Uses the member names as keys. URLs are always HTTPS.
    static RZServerConfiguration described(const QVariantMap &description, const QString &shortDescription);
};
