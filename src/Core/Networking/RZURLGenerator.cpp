/*
 * Builds addresses from the configuration that is current at the time of each call, so a result
 * made before a switch still points to the earlier hosts. Resources are resolved against one
 * service's address, and mobile pages also get a language and arguments through webPageURL.
 */
#include "Core/Networking/RZURLGenerator.h"

#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/RZServerConfigurationManager.h"
#include "Core/Support/Identity/RequestIdentity.h"

// The pointer to a member chooses the service, so the public functions share the check on the
// resource.
static QUrl resourceURL(QUrl RZServerConfiguration::*service, const QString &resource)
{
    const QUrl reference(resource);
    // Both checks are needed: "//host/x" has no scheme and so counts as relative, yet it would
    // replace the host.
    if (!reference.isRelative() || !reference.authority().isEmpty())
        return {};
    return (*RZServerConfigurationManager::serverConfiguration().*service).resolved(reference);
}

static QUrl mobilePageURL(const QString &name, QList<std::pair<QString, QString>> arguments = {})
{
    // The affiliate id comes first: the template "faq" gives the query "aid=…;tmpl=faq".
    arguments.prepend({"aid", affiliateIdentifier()});
    return webPageURL(RZServerConfigurationManager::serverConfiguration()->webMobileUrl,
                      name + u'.' + ResvanaI18N::currentLanguageCode().code() + ".html", arguments);
}

QUrl RZURLGenerator::xyURLForResource(const QString &resource)
{
    return resourceURL(&RZServerConfiguration::xyUrl, resource);
}

QUrl RZURLGenerator::xmlURLForResource(const QString &resource)
{
    return resourceURL(&RZServerConfiguration::xmlUrl, resource);
}

QUrl RZURLGenerator::xmlSecureURLForResource(const QString &resource)
{
    return resourceURL(&RZServerConfiguration::xmlSecureUrl, resource);
}

QUrl RZURLGenerator::webURLForResource(const QString &resource)
{
    return resourceURL(&RZServerConfiguration::webUrl, resource);
}

QUrl RZURLGenerator::webSecureURLForResource(const QString &resource)
{
    return resourceURL(&RZServerConfiguration::webSecureUrl, resource);
}

QUrl RZURLGenerator::ugUploadURLForResource(const QString &resource)
{
    return resourceURL(&RZServerConfiguration::ugUploadUrl, resource);
}

QUrl RZURLGenerator::mobileURLForWebDoc(const QString &templateName)
{
    return mobilePageURL("general", {{"tmpl", templateName}});
}

QUrl RZURLGenerator::mobileURLForWebAction(const QString &pageName)
{
    return mobilePageURL(pageName);
}

QUrl webPageURL(const QUrl &base, const QString &path, const QList<std::pair<QString, QString>> &arguments)
{
    QStringList query;
    // Encoding keeps a ";" within a value from ending the argument: "a;b/c" becomes "a%3Bb/c",
    // with the slash left as it is. Names are inserted unencoded, so they must be plain.
    for (const auto &[name, value] : arguments)
        query += name + u'=' + QString::fromLatin1(QUrl::toPercentEncoding(value, "/"));
    QUrl url = base.resolved(QUrl(path));
    // Arguments replace a query that the path brings along; without arguments that query stays.
    if (!query.isEmpty())
        url.setQuery(query.join(u';'));
    return url;
}
