/*
 * Loads city names in one language and works out the zoom level from which each label has room.
 * The constructor reads all names, falling back to the untranslated one, and then calls choose,
 * which tries out the labels level by level. That leaves names_ sorted by minZoom, and within
 * depends on this order for its binary search before it filters by position.
 */
#include "Platform/MapView/Ground/MapNames.h"

#include "Platform/MapView/Ground/LabelSpace.h"
#include "Platform/Storage/Bundle.h"
#include "Platform/Storage/SqliteDatabase.h"

#include <cmath>
#include <ranges>

// `never` marks a name that found room at no level. It has to exceed lastZoom, so that such names
// sort last and stay hidden.
static constexpr int firstZoom = 1, lastZoom = 15, never = 100;

// Converts to the language code used by the places databases.
static QString databaseLanguage(const QString &language)
{
    static const QHash<QString, QString> others{{"fil", "tl"},   {"nb", "no"},      {"pt", "pt-br"},
                                                {"pt-PT", "pt"}, {"zh-Hans", "zh"}, {"zh-Hant", "zh-tw"}};
    return others.value(language, language);
}

MapNames::MapNames(const QString &language) : language_(language)
{
    SqliteDatabase database;
    logIfFailed("Reading map labels",
                database.open(Bundle::main()->path("location_cache.db"), SqliteDatabase::ReadOnly));
    // The most popular cities come first.
    logIfFailed("Reading map labels",
                database.eachRow("SELECT coalesce(cities_i18n.name, cities.name), latitude, longitude FROM cities"
                                 " LEFT JOIN cities_i18n ON cities_i18n.city_id = cities.city_id AND languagecode = ?"
                                 " ORDER BY nr_hotels DESC, cities.city_id",
                                 QVariantList{databaseLanguage(language)}, [this](const SqliteRow &row) {
                                     const CLLocationCoordinate2D place{row.value(1).toDouble(),
                                                                        row.value(2).toDouble()};
                                     names_.push_back({row.value(0).toString(), MKMapPointForCoordinate(place), never});
                                 }));
    choose();
}

// Slightly overestimates a label's size in points; measuring every label would be too slow.
static QSizeF estimatedLabelSize(const QString &name)
{
    constexpr double height = 38, margin = 22, letter = 8, eastAsianLetter = 14;
    // Characters from U+2E80 on count as wide: "Paris" is estimated at 22 + 5 * 8 = 62 points, and
    // "東京" at 22 + 2 * 14 = 50.
    const auto wide = std::ranges::count_if(name, [](QChar character) { return character >= QChar(0x2e80); });
    return {margin + letter * double(name.size() - wide) + eastAsianLetter * double(wide), height};
}

void MapNames::choose()
{
    // The levels must run upwards, since each builds on the order left by the one before.
    for (int zoom = firstZoom; zoom <= lastZoom; ++zoom) {
        // The world is 256 points wide at zoom 0 and doubles with each level, so it is 512 wide at
        // zoom 1.
        const double scale = 256 * std::exp2(zoom) / MKMapSizeWorld;
        LabelSpace space;
        // Limit the labels per zoom level, so that villages don't appear early in empty regions.
        const auto most = std::ptrdiff_t(12 * std::pow(3.3, zoom - firstZoom));
        // The limit is 12 names at zoom 1, 39 at zoom 2 and 130 at zoom 3. If there are fewer
        // names, all are tried.
        for (MapName &name : names_ | std::views::take(most)) {
            QRectF area(QPointF(), estimatedLabelSize(name.text));
            area.moveCenter({name.place.x * scale, name.place.y * scale});
            // Names from earlier levels claim their space again here, and the minimum keeps their
            // lower minZoom.
            if (space.take(area))
                name.minZoom = std::min(name.minZoom, zoom);
        }
        // Labels that are already shown have priority at the next zoom level, where they are farther apart.
        std::ranges::stable_partition(names_ | std::views::take(most),
                                      [zoom](const MapName &name) { return name.minZoom <= zoom; });
    }
}

std::vector<MapName> MapNames::within(const MKMapRect &rect, int zoom) const
{
    std::vector<MapName> found;
    // Zoom levels below the first show the names of the first.
    const auto end = std::ranges::upper_bound(names_, std::max(zoom, firstZoom), {}, &MapName::minZoom);
    for (auto name = names_.begin(); name != end; ++name) {
        // The remainder gives the shorter way around the world: a name at 0.99 of its width is
        // 0.02 west of a centre at 0.01, not 0.98 east. Latitude doesn't wrap, so the other axis
        // uses a plain difference.
        const double eastward = std::remainder(name->place.x - rect.x - rect.width / 2, MKMapSizeWorld);
        const double southward = name->place.y - rect.y - rect.height / 2;
        if (std::abs(eastward) <= rect.width / 2 && std::abs(southward) <= rect.height / 2)
            found.push_back(*name);
    }
    return found;
}
