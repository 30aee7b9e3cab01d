/*
 * Builds the inspiration themes afresh for each call and serves them in two steps: first the list
 * of themes, then the places of the one chosen by its id. Both steps start from Theme::all, which
 * picks, sorts and shortens the places, so they agree on which themes exist and what these hold.
 * The table of subjects supplies icons and colours, and its names also form phrase tags and
 * picture paths. Favourites matter only in the second step, where they mark places.
 */
#include "servers/Methods/Discovery/Themes.h"

#include "Platform/Foundation/Calendar.h"
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Discovery/DestinationFavourites.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/PlaceResponses.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"
#include "servers/World/WorldOffer.h"

#include <QLocale>

namespace {

constexpr size_t mostPlaces = 24;

struct Subject
{
    const char *name;
    const char *icon;
    QRgb colour; // of the gradient over the theme's picture
};

// The order here is the order in which the subjects' themes are offered. A name must match the
// words in WorldDestination::lovedFor, and a new one also needs its "discovery_love_" and
// "discovery_for_" phrases.
constexpr Subject subjects[] = {{"beach", "ricon-beach", 0x0b4f6c},       {"food", "ricon-restaurant", 0x7a3b12},
                                {"history", "ricon-landmark", 0x5b3a29},  {"romance", "ricon-drink", 0x6b2346},
                                {"nature", "ricon-tree", 0x1f4d36},       {"family", "ricon-family", 0x2c5f2d},
                                {"museums", "ricon-photo", 0x3a3a5c},     {"nightlife", "ricon-allinclusive", 0x2a1f5c},
                                {"snow", "ricon-ski", 0x27496d},          {"oldtown", "ricon-district", 0x5c4322},
                                {"shopping", "ricon-shopping", 0x7a2048}, {"hiking", "ricon-hiking", 0x31572c},
                                {"relaxing", "ricon-spa", 0x1d5c5a},      {"architecture", "ricon-property", 0x33415c}};

// Relies on the atlas knowing the city of the destination that is passed.
const AtlasPlace &cityOf(const WorldDestination &place, const WorldAtlas &atlas)
{
    return *atlas.find(PlaceKind::City, place.cityId);
}

// The count grows with the city's properties and shrinks the later the subject stands in lovedFor;
// one not listed ranks just past the last. With 1000 properties the first subject gets 1740 and
// the second 1740 / 1.55, cut to 1122, before the remainder of the id adds 0 to 22 for variety.
// The ids can be negative, hence the absolute value.
int recommendations(const WorldDestination &place, const QString &subject, const WorldAtlas &atlas)
{
    const qsizetype rank = place.lovedFor.indexOf(subject);
    const double praise = 1 / (1 + 0.55 * double(rank < 0 ? place.lovedFor.size() : rank));
    return int((40 + cityOf(place, atlas).properties * 1.7) * praise) + int(std::abs(place.cityId) % 23);
}

bool isSunny(const WorldDestination &place, int month)
{
    constexpr double warm = 17;
    return place.temperatureIn(month) >= warm && !place.isWetIn(month);
}

// The 15th stands for the whole month when the seasonal demand is looked up. The result is in
// whole euros a night.
double usualPrice(const AtlasPlace &city, int month, const WorldAtlas &atlas)
{
    const QDate middle(Calendar::today().year(), month, 15);
    return std::round(atlas.marketOf(city.countryCode).eurosANight * seasonalDemand(city, middle));
}

} // namespace

QString monthName(int month, const QString &language, bool isShort)
{
    return QLocale(language).standaloneMonthName(month, isShort ? QLocale::ShortFormat : QLocale::LongFormat);
}

QVariantMap endorsement(const WorldDestination &place, const QString &subject, const ServerCall &call,
                        const WorldAtlas &atlas)
{
    // The subject must be one from the table, as the entry found is used directly.
    const auto *known = std::ranges::find(subjects, subject, [](const Subject &each) { return QString(each.name); });
    return {{"count", recommendations(place, subject, atlas)},
            {"icon", known->icon},
            {"name", phrase("discovery_love_" + subject, call.language())},
            {"name_for", phrase("discovery_for_" + subject, call.language())}};
}

QString cityPhoto(const AtlasPlace &city, const QString &subject, const ServerCall &call)
{
    // For "beach" and city -1995499 the path is /images/beach/max800/-1995499.jpg.
    return call.webURL(QStringLiteral("/images/%1/max800/%2.jpg").arg(subject).arg(city.id));
}

// Themes

QString Theme::title(const QString &language) const
{
    // A subject's theme shares its phrase with the endorsement, so the title and the praise of its
    // places read the same.
    if (!subject.isEmpty())
        return phrase("discovery_love_" + subject, language);
    return phrase("discovery_theme_" + id, language, {{"month", monthName(month, language)}});
}

std::vector<Theme> Theme::all(const WorldAtlas &atlas)
{
    constexpr int monthsAhead = 3; // when travellers who look around now usually leave
    // Taking 1 off before the remainder and adding it after keeps the month within 1 to 12:
    // November gives (11 + 3 - 1) % 12 + 1 = 2, September gives 12.
    const int thisMonth = Calendar::today().month(), laterMonth = (thisMonth + monthsAhead - 1) % 12 + 1;
    std::vector<Theme> themes{{.id = "best_month", .month = thisMonth}, {.id = "sun", .month = laterMonth}};
    for (const Subject &subject : subjects)
        themes.push_back({.id = subject.name, .subject = subject.name, .month = laterMonth});

    for (Theme &theme : themes) {
        // A subject decides by itself. Of the two themes without one, "best_month" also takes
        // places whose best month is a neighbour of this one, and "sun" goes by warmth and
        // dryness.
        const auto belongs = [&](const WorldDestination &place) {
            return !theme.subject.isEmpty() ? place.lovedFor.contains(theme.subject)
                : theme.id == u"best_month" ? monthsBetween(place.bestMonth(), theme.month) <= 1
                                            : isSunny(place, theme.month);
        };
        std::ranges::copy_if(WorldDestination::mostVisited(), std::back_inserter(theme.places), belongs);
        // Being stable, the sort leaves places with equal counts in the order of mostVisited.
        std::ranges::stable_sort(theme.places, std::greater(), [&](const WorldDestination &place) {
            // A month's theme has no subject to rank by, so what a place is loved for first stands
            // in; lovedFor must therefore not be empty.
            return recommendations(place, theme.subject.isEmpty() ? place.lovedFor.front() : theme.subject, atlas);
        });
        // Shortening comes after sorting, so that the least praised places are the ones dropped.
        theme.places.resize(std::min(theme.places.size(), mostPlaces));
    }
    // A theme left without places disappears, so the front of the list can be pictured. Its id is
    // then unknown to getInspirationDestinations as well.
    std::erase_if(themes, [](const Theme &theme) { return theme.places.empty(); });
    return themes;
}

static QVariant getInspiration(const ServerCall &call, World &world)
{
    const WorldAtlas &atlas = world.atlas();
    QVariantList response;
    for (const Theme &theme : Theme::all(atlas)) {
        // This theme is left out unless the caller asks for it; its places can still be fetched by
        // id.
        if (theme.id == u"best_month" && !call.flag("include_best_this_month"))
            continue;
        // The empty subject of a month's theme matches no entry, which leads to the default colour
        // below.
        const auto *subject =
            std::ranges::find(subjects, theme.subject, [](const auto &each) { return QString(each.name); });
        const WorldDestination &pictured = theme.places[theme.id == u"sun" ? 1 : 0];
        QVariantMap described{
            {"id", theme.id},
            {"description", theme.title(call.language())},
            {"destination_count", int(theme.places.size())},
            {"photo_url", cityPhoto(cityOf(pictured, atlas), theme.subject.isEmpty() ? "city" : theme.subject, call)},
            {"photo_gradient_color", int(subject == std::end(subjects) ? 0x7a4a00 : subject->colour)}};
        // Only themes without a subject tell their month, although the others have one too.
        if (theme.subject.isEmpty())
            described.insert("month", theme.month);
        if (call.flag("include_cities")) {
            QVariantList cities;
            for (const WorldDestination &place : theme.places)
                cities += QVariantMap{{"name", atlas.name(cityOf(place, atlas), call.language())},
                                      {"ufi", QString::number(place.cityId)}};
            described.insert("cities", cities);
        }
        response += described;
    }
    return response;
}
SERVER_METHOD("mobile.getInspiration", getInspiration);

// Places of a theme

static QVariantMap destinationOf(const Theme &theme, const WorldDestination &place, const ServerCall &call,
                                 const WorldAtlas &atlas)
{
    const AtlasPlace &city = cityOf(place, atlas);
    // The same choice as in Theme::all, so that the count shown is the one by which the places
    // were sorted.
    const QString subject = theme.subject.isEmpty() ? place.lovedFor.front() : theme.subject;
    const QVariantMap praise = endorsement(place, subject, call, atlas);
    QVariantList others;
    // The remaining subjects keep their order from lovedFor, which is also the order of falling
    // counts but for rounding.
    for (const QString &other : place.lovedFor) {
        if (other != subject)
            others += endorsement(place, other, call, atlas);
    }
    const AtlasPlace *country = atlas.country(city.countryCode);
    // The keys within sorting_fields must stay the same as those in sortOptions, which name the
    // value to sort by. Temperature and price are those of the theme's month, not of today.
    return {{"dest_info", placeResponse(city, call, atlas)},
            {"endorsement_count", praise["count"]},
            {"endorsement_name", praise["name"]},
            {"endorsement_name_for", praise["name_for"]},
            {"main_endorsement_icon", praise["icon"]},
            {"other_top_endorsements", others},
            {"location", country ? atlas.name(*country, call.language()) : QString()},
            {"url_image", cityPhoto(city, "city", call)},
            {"sorting_fields",
             QVariantMap{
                 {"loved", QVariantMap{{"value", praise["count"]}}},
                 {"temp_c",
                  QVariantMap{{"icon", "ricon-thermometer"}, {"value", std::round(place.temperatureIn(theme.month))}}},
                 {"price_eur", QVariantMap{{"icon", "ricon-tag"}, {"value", usualPrice(city, theme.month, atlas)}}}}}};
}

static QVariantList sortOptions(const Theme &theme, const QString &language)
{
    const QString month = monthName(theme.month, language);
    QVariantList options;
    // The key refers to sorting_fields, while the second word only forms the phrase tags: "temp_c"
    // goes with "discovery_sort_warm" and "discovery_sort_warm_info".
    for (const auto &[key, name, icon] :
         {std::tuple("loved", "loved", "ricon-users"), std::tuple("temp_c", "warm", "ricon-thermometer"),
          std::tuple("price_eur", "price", "ricon-tag")}) {
        const QString tag = QStringLiteral("discovery_sort_") + name;
        options += QVariantMap{
            {"key", key},
            {"name", phrase(tag, language)},
            {"description",
             QVariantList{QVariantMap{{"icon", icon}, {"text", phrase(tag + "_info", language, {{"month", month}})}}}}};
    }
    return options;
}

static QVariant getInspirationDestinations(const ServerCall &call, World &world)
{
    const std::vector<Theme> themes = Theme::all(world.atlas());
    // The themes are built again here, so an id from an earlier list can be gone once the month
    // has changed.
    const auto theme = std::ranges::find(themes, call.text("id"), &Theme::id);
    if (theme == themes.end())
        return serverFault(ServerFaultCode::NotFound, call, "unknown theme");
    QSet<qint64> favourites;
    // The account is looked up only on request. If there is none the call still succeeds, with no
    // place marked as a favourite.
    if (const auto account = call.flag("mark_user_favourites") ? accountOf(call, world) : std::nullopt)
        favourites = favouriteCities(account->id, world);
    QVariantList destinations;
    for (const WorldDestination &place : theme->places) {
        QVariantMap destination = destinationOf(*theme, place, call, world.atlas());
        destination.insert("is_in_user_favourites", favourites.contains(place.cityId));
        destinations += destination;
    }
    // Only the places of a subject's theme are to be shown with their indices.
    return QVariantMap{{"show_indices", !theme->subject.isEmpty()},
                       {"destinations", destinations},
                       {"sort", sortOptions(*theme, call.language())}};
}
SERVER_METHOD("mobile.getInspirationDestinations", getInspirationDestinations);
