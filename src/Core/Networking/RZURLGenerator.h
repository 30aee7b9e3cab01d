#pragma once

#include <QList>
#include <QUrl>

// URLs on the hosts of the current server configuration, whichever variant ServerURLFunctions is in. Any thread.
class RZURLGenerator
{
public:
    // The resource is a relative reference: "x" against ".../json" gives ".../x". One that names its own scheme or host
    // gives an empty URL.
    static QUrl xyURLForResource(const QString &resource);
    static QUrl xmlURLForResource(const QString &resource);
    static QUrl xmlSecureURLForResource(const QString &resource);
    static QUrl webURLForResource(const QString &resource);
    static QUrl webSecureURLForResource(const QString &resource);
    static QUrl ugUploadURLForResource(const QString &resource);

    // Pages of the mobile web site, in the application's language and with its affiliate id.
    static QUrl mobileURLForWebDoc(const QString &templateName);
    static QUrl mobileURLForWebAction(const QString &pageName);
};

// A page such as "general.en.html" below the base. The web site separates arguments with ";".
QUrl webPageURL(const QUrl &base, const QString &path, const QList<std::pair<QString, QString>> &arguments = {});
