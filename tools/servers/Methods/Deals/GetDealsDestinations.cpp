/*
 * Lists cities grouped by continent, for choosing where to look for deals. A continent is
 * recognised by the start of a city's time zone name, so the atlas is walked once for each entry
 * of the table, taking up to twelve cities. ICU supplies the continents' names, in English and in
 * the caller's language.
 */
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

#include <unicode/uloc.h>

namespace {

// The time zone field is a prefix that is compared with names such as "Europe/Paris".
struct Continent
{
    const char *abbreviation;
    const char *region; // UN region code
    const char *timeZones;
};

// The order matters: a continent's id is its position from 1, so "eu" is 1 and "oc" is 5. Moving a
// row changes the ids that are sent.
constexpr Continent continents[] = {
    {"eu", "150", "Europe/"}, {"as", "142", "Asia/"},      {"am", "019", "America/"},
    {"af", "002", "Africa/"}, {"oc", "009", "Australia/"},
};

QString regionName(const char *region, const QString &language)
{
    UChar name[64];
    UErrorCode error = U_ZERO_ERROR;
    // ICU names a region as the country of a locale, so the code follows the undetermined
    // language: "und_150" for Europe.
    const std::string locale = std::string("und_") + region;
    const int32_t length =
        uloc_getDisplayCountry(locale.c_str(), language.toUtf8(), name, int32_t(std::size(name)), &error);
    // UChar and QChar are both UTF-16 units, so the buffer can be read as either. QString copies
    // it before it goes out of scope.
    return QString(reinterpret_cast<const QChar *>(name), length);
}

} // namespace

// The largest cities of each continent.
static QVariant getDealsDestinations(const ServerCall &call, World &world)
{
    constexpr qsizetype mostCities = 12;
    const WorldAtlas &atlas = world.atlas();
    const QString language = call.language();
    QVariantList response;
    for (const Continent &continent : continents) {
        // Taken before the continent is appended, so the first one gets 1.
        const qint64 id = response.size() + 1;
        QVariantList cities;
        for (const AtlasPlace &city : atlas.cities()) {
            if (cities.size() == mostCities)
                break;
            if (!city.timeZone.startsWith(continent.timeZones))
                continue;
            const AtlasPlace *country = atlas.country(city.countryCode);
            // arg() fills the lowest placeholder first: the id replaces %1 here and %2 remains for
            // the size, which is filled in twice below.
            const QString photo = QStringLiteral("/images/city/%2/%1.jpg").arg(city.id);
            cities += QVariantMap{{"ufi", city.id},
                                  {"name", city.name},
                                  {"name_trans", atlas.name(city, language)},
                                  {"country_name_trans", country ? atlas.name(*country, language) : QString()},
                                  {"city_image_url", photo.arg("max600")},
                                  {"city_image_url_square100", photo.arg("square100")},
                                  {"continent_id", id},
                                  {"latitude", city.latitude},
                                  {"longitude", city.longitude}};
        }
        // Added even if no city matched, which keeps the ids in step with the table.
        response += QVariantMap{{"continent_id", id},
                                {"continent_abbr", continent.abbreviation},
                                {"continent_name", regionName(continent.region, "en")},
                                {"continent_name_trans", regionName(continent.region, language)},
                                {"cities", cities}};
    }
    return response;
}
SERVER_METHOD("mobile.getDealsDestinations", getDealsDestinations);
