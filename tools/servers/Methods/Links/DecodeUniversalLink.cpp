/*
 * Splits a link to the website into a destination, the "aid" and "label" arguments and the
 * remaining parameters. An argument that gets a field of its own is taken out of the map first, so
 * what is left at the end can be returned as additional parameters.
 */
#include "servers/Methods/ServerMethods.h"

#include <QRegularExpression>
#include <QUrlQuery>

// Names the destination of a page of the website: "/hotel/nl/7.html", "/city/nl/-2140479.html" or
// "/searchresults.html?dest_id=...". Any other page is returned as it is.
static QVariant decodeUniversalLink(const ServerCall &call, World &)
{
    // Accepts "/app_link/city/nl/-2140479.en-gb.html" as well as the short form. The id may be
    // negative, and the language before ".html" is optional.
    static const QRegularExpression page(R"(\A(?:/app_link)?/(hotel|city)/[a-z]{2}/(-?\d+)(?:\.[a-z-]+)?\.html\z)");
    const QUrl url(call.text("url"));
    QVariantMap arguments;
    // Semicolons separate arguments just as ampersands do. When a name occurs twice, the last
    // value stays.
    for (const auto &[name, value] : QUrlQuery(QUrl(url).query().replace(u';', u'&')).queryItems(QUrl::FullyDecoded))
        arguments.insert(name, value);

    QVariantMap response{{"dest_url", call.text("url")}};
    for (const char *name : {"aid", "label"}) {
        if (arguments.contains(name))
            response.insert(name, arguments.take(name));
    }
    if (const auto match = page.match(url.path()); match.hasMatch()) {
        const bool isCity = match.captured(1) == u"city";
        response.insert({{"dest_type", match.captured(1)},
                         {"dest_id", match.captured(2)},
                         {"dest_action", isCity ? "landingpage" : ""}});
    } else if (url.path().startsWith("/searchresults")) {
        // Without these arguments both fields are still present, but hold no value.
        response.insert({{"dest_type", arguments.take("dest_type")}, {"dest_id", arguments.take("dest_id")}});
    }
    response.insert("additional_parameters", arguments);
    return response;
}
SERVER_METHOD("mobile.decodeUniversalLink", decodeUniversalLink);
