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
    QUrl pagesUrl; // the web site for browsers that don't know its certificate, or empty
    QUrl ugUploadUrl;
    QUrl staticAssetsUrl;
    QUrl intercomUrl;    // messages between guest and property
    QUrl translationUrl; // machine translation
    // Outside services through which the user can sign in. Without its address, a service is unavailable.
    QUrl facebookUrl;
    QUrl googleUrl;
    QUrl wechatUrl;

    QString clientIdentifier;
    QString clientSecret;
    QString apiUserKey; // of the mobile API
    QString apiSecret;
    QString translationKey;
    // Identify the application to the outside services.
    QString facebookApplication;
    QString googleClientIdentifier;
    QString wechatApplication;

    QString shortDescription = QStringLiteral("undefined");

    QStringList allSecureHosts() const;

    // Uses the member names as keys. All URLs but `pagesUrl` are HTTPS.
    static RZServerConfiguration described(const QVariantMap &description, const QString &shortDescription);
};
