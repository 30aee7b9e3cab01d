/*
 * Recognises web links that belong to one of the configured sites and builds an application link
 * from the server's translation of one. The result has the form that parseDeepLink() reads.
 */
#include "Core/Links/UniversalLink.h"

#include "Core/Links/DeepLink.h"
#include "Core/Networking/RZServerConfigurationManager.h"
#include "Core/Support/TypedValues.h"

#include <QUrlQuery>

bool isUniversalLink(const QUrl &url)
{
    const auto servers = RZServerConfigurationManager::serverConfiguration();
    const auto isOf = [&url](const QUrl &site) {
        // A site that isn't configured has an empty host and matches nothing. A missing port
        // counts as 443, so a link that spells out that port still matches.
        return !site.host().isEmpty() && url.scheme() == site.scheme() && url.host() == site.host()
            && url.port(443) == site.port(443);
    };
    return url.userInfo().isEmpty()
        && (isOf(servers->webUrl) || isOf(servers->webMobileUrl) || isOf(servers->webSecureUrl)
            || isOf(servers->pagesUrl));
}

QUrl linkFromUniversalLink(const QVariantMap &response)
{
    const QString id = stringRepresentationForKey(response, "dest_id"), type = stringForKey(response, "dest_type");
    if (id.isEmpty() || type.isEmpty())
        return {};
    QUrlQuery query;
    const auto add = [&query](const QString &name, const QString &value) {
        // The first value of a name wins, so the additional parameters can't replace those already
        // set. Encoding keeps an "&" within a value from starting another parameter.
        if (!value.isEmpty() && !query.hasQueryItem(name))
            query.addQueryItem(name, QString::fromLatin1(QUrl::toPercentEncoding(value)));
    };
    add("dest_id", id);
    add("dest_type", type);
    for (const char *name : {"aid", "label"})
        add(name, stringRepresentationForKey(response, name));
    const QVariantMap additional = dictionaryForKey(response, "additional_parameters");
    // A list such as 5 and 9 becomes "5,9", the form that child_ages has in a link.
    for (const auto &[name, value] : additional.asKeyValueRange())
        add(name, value.typeId() == QMetaType::QVariantList ? value.toStringList().join(u',') : value.toString());

    QUrl link;
    link.setScheme(applicationScheme);
    link.setHost(stringForKey(response, "dest_action") == u"landingpage" ? "landingpage" : "searchresults");
    link.setQuery(query);
    return link;
}
