/*
 * Builds a configuration from a map of strings, such as one read from a property list, and gives
 * the hosts of its three API addresses. Keys that the map lacks become empty fields, not errors.
 */
#include "Core/Networking/RZServerConfiguration.h"

QStringList RZServerConfiguration::allSecureHosts() const
{
    // Hosts aren't merged: two addresses on one host list it twice, and an empty address adds an
    // empty string.
    return {xyUrl.host(), xmlUrl.host(), xmlSecureUrl.host()};
}

RZServerConfiguration RZServerConfiguration::described(const QVariantMap &description, const QString &shortDescription)
{
    const auto text = [&](const char *name) { return description.value(name).toString(); };
    const auto address = [&](const char *name) {
        QUrl url(text(name));
        // An absent address must stay empty. With a scheme set it would become "https:", which no
        // longer counts as empty. Otherwise "http" turns into "https", and host and path stay as
        // they are.
        if (!url.isEmpty())
            url.setScheme("https");
        return url;
    };
    // Designated initializers must follow the order in which the header declares the members.
    return {.xyUrl = address("xyUrl"),
            .xmlUrl = address("xmlUrl"),
            .xmlSecureUrl = address("xmlSecureUrl"),
            .rpcRedirectUrl = address("rpcRedirectUrl"),
            .webUrl = address("webUrl"),
            .webMobileUrl = address("webMobileUrl"),
            .webSecureUrl = address("webSecureUrl"),
            .pagesUrl = QUrl(text("pagesUrl")),
            .ugUploadUrl = address("ugUploadUrl"),
            .staticAssetsUrl = address("staticAssetsUrl"),
            .intercomUrl = address("intercomUrl"),
            .translationUrl = address("translationUrl"),
            .facebookUrl = address("facebookUrl"),
            .googleUrl = address("googleUrl"),
            .wechatUrl = address("wechatUrl"),
            .clientIdentifier = text("clientIdentifier"),
            .clientSecret = text("clientSecret"),
            .apiUserKey = text("apiUserKey"),
            .apiSecret = text("apiSecret"),
            .translationKey = text("translationKey"),
            .facebookApplication = text("facebookApplication"),
            .googleClientIdentifier = text("googleClientIdentifier"),
            .wechatApplication = text("wechatApplication"),
            .shortDescription = shortDescription};
}
