/*
 * Describes a city in the language of the call: title, text, keywords and the addresses of its
 * page and picture. An unknown city or another type of destination gets an empty map, not a fault.
 */
#include "servers/Methods/Phrases.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

// The texts of a city's page, for the device's search index.
static QVariant getContentMetadata(const ServerCall &call, World &world)
{
    const AtlasPlace *city = world.atlas().find(PlaceKind::City, call.integer("dest_id"));
    if (!city || call.text("dest_type") != u"city")
        return QVariantMap();
    const QString language = call.language(), name = world.atlas().name(*city, language);
    const AtlasPlace *country = world.atlas().country(city->countryCode);
    return QVariantMap{
        {"title", phrase("link_city_title", language, {{"city", name}})},
        {"description", phrase("link_city_text", language, {{"count", QString::number(city->properties)}})},
        {"keywords", QStringList{name, country ? world.atlas().name(*country, language) : QString()}},
        {"url", call.webURL(QStringLiteral("/city/%1/%2.html").arg(city->countryCode).arg(city->id))},
        {"imageurl", call.webURL(QStringLiteral("/images/city/max600/%1.jpg").arg(city->id))}};
}
SERVER_METHOD("mobile.getiOSContentMetadata", getContentMetadata);
