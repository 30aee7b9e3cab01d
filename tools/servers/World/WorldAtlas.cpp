/*
 * Loads places, exchange rates and price levels from three SQLite files into memory, then finds
 * places by identifier, distance or typed text. The constructor fills one vector for each kind of
 * place and then indexes them. Indexes, spans and returned pointers all point into these vectors,
 * so nothing may be added to them afterwards. A search goes from matching() to placesWithText()
 * and, if that finds too few, to placesWithWords(). Both read a sorted list of name endings that
 * the first search builds, while translated names are queried again on each call.
 */
#include "servers/World/WorldAtlas.h"

#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Maps/MapGeometry.h"
#include "Platform/Storage/Bundle.h"

#include <algorithm>
#include <cmath>

namespace {

// Packs a two-letter code into a number, so that countries fit the same index as places with
// numeric identifiers: "de" gives 100 * 256 + 101 = 25701. Codes of another length give 0.
qint64 countryId(const QString &code)
{
    return code.size() == 2 ? code[0].unicode() << 8 | code[1].unicode() : 0;
}

} // namespace

double kilometresBetween(double latitude1, double longitude1, double latitude2, double longitude2)
{
    return metersBetween({latitude1, longitude1}, {latitude2, longitude2}) / 1000;
}

WorldAtlas::WorldAtlas()
{
    const auto bundle = Bundle::main();
    Error error = database_.open(bundle->path("all.db"), SqliteDatabase::ReadOnly);
    // Attached under these schema names, so that one query can join tables of different files.
    // After a failure the remaining files are skipped, and the error ends the program below.
    for (const auto &[file, name] : {std::pair("location_cache.db", "known"), std::pair("world.db", "facts")}) {
        if (!error)
            error = database_.run(QStringLiteral("ATTACH ? AS %1").arg(name), QVariantList{bundle->path(file)});
    }
    if (error)
        qFatal("Cannot read the places database: %s", qPrintable(error.message()));

    // The order is relied upon: cities() promises the largest first, and a map keyed by pointers
    // into this vector iterates in the same order. The left joins keep cities without extra facts;
    // they get an empty time zone and aren't at sea.
    cities_ = places(
        PlaceKind::City,
        "SELECT city_id, cities.name, countrycode, latitude, longitude, nr_hotels, 0, region_id, timezones.name, "
        "at_sea FROM known.cities AS cities LEFT JOIN facts.cities USING (city_id) "
        "LEFT JOIN facts.timezones USING (timezone_id) "
        "WHERE nr_hotels > 0 ORDER BY nr_hotels DESC, city_id");
    // Sorting by city makes each city's districts one contiguous run, which the ranges built below
    // need. The region is that of the district's city.
    districts_ =
        places(PlaceKind::District,
               "SELECT district_id, name, countrycode, latitude, longitude, nr_hotels, city_id, "
               "(SELECT region_id FROM known.cities WHERE cities.city_id = districts.city_id), '', 0 FROM districts "
               "ORDER BY city_id, nr_hotels DESC, district_id");
    // Regions and countries are read without coordinates, so their position is 0, 0 and must not
    // be used for distances.
    regions_ = places(PlaceKind::Region,
                      "SELECT region_id, name, countrycode, 0, 0, nr_hotels, 0, region_id, '', 0 FROM regions");
    airports_ =
        places(PlaceKind::Airport,
               "SELECT airport_id, name, countrycode, latitude, longitude, nr_hotels, city_id, 0, '', 0 FROM airports");
    countries_ = places(
        PlaceKind::Country,
        "SELECT 0, name, countrycode, 0, 0, number_hotels, 0, 0, '', 0 FROM main.countries WHERE languagecode = 'en'");
    eachRow("SELECT currencycode, per_euro FROM currencies",
            [&](const SqliteRow &row) { exchangeRates_.emplace(row.value(0).toString(), row.value(1).toDouble()); });
    // Needs the exchange rates read just before. A country whose currency has no rate gets no
    // market, and marketOf() then returns the defaults: no currency, a rate of 1 and 70 euros.
    eachRow("SELECT countrycode, currencycode, euros_a_night FROM facts.countries", [&](const SqliteRow &row) {
        const auto rate = exchangeRates_.find(row.value(1).toString());
        if (rate != exchangeRates_.end())
            markets_.insert(row.value(0).toString(), {rate->first, rate->second, row.value(2).toDouble()});
    });
    // Must come before the index is built: the query gives every country the id 0, so they would
    // all share one key.
    for (AtlasPlace &country : countries_)
        country.id = countryId(country.countryCode);

    for (const auto *places : {&cities_, &districts_, &regions_, &airports_, &countries_}) {
        for (const AtlasPlace &place : *places)
            byId_.insert({int(place.kind), place.id}, &place);
    }
    // Builds half-open ranges: districts at 4, 5 and 6 turn the range into {4, 5}, {4, 6} and {4,
    // 7}. A new entry is {0, 0}, and an end of 0 marks it as new, because a stored end is at least
    // 1.
    for (qsizetype i = 0; i < qsizetype(districts_.size()); ++i) {
        auto &range = districtsByCity_[districts_[i].cityId];
        range = {range.second ? range.first : i, i + 1};
    }
}

// A failed query ends the program, so callers have no error to handle.
void WorldAtlas::eachRow(const QString &query, const std::function<void(const SqliteRow &)> &look,
                         const QVariantList &arguments) const
{
    const Error error = database_.eachRow(query, arguments, look);
    if (error)
        qFatal("Cannot read the places database: %s", qPrintable(error.message()));
}

// id, name, country, latitude, longitude, properties, city, region, time zone, at the sea
std::vector<AtlasPlace> WorldAtlas::places(PlaceKind kind, const QString &query) const
{
    std::vector<AtlasPlace> places;
    eachRow(query, [&](const SqliteRow &row) {
        // The fields are in another order than the columns: city and region, columns 6 and 7, come
        // before the coordinates, columns 3 and 4.
        places.push_back({kind, row.value(0).toLongLong(), row.value(1).toString(), row.value(2).toString(),
                          row.value(6).toLongLong(), row.value(7).toLongLong(), row.value(3).toDouble(),
                          row.value(4).toDouble(), row.value(5).toInt(), row.value(8).toString(),
                          row.value(9).toBool()});
    });
    return places;
}

// Collects the endings of all names in all languages and sorts them by text, so that those with a
// common start are neighbours and a binary search finds the first. Later calls return the finished
// list.
const std::vector<WorldAtlas::Beginning> &WorldAtlas::beginnings() const
{
    if (!beginnings_.empty())
        return beginnings_;
    // Only the first text of a name is marked as whole, because exchange() returns true once and
    // false from then on. Translations of places that weren't loaded, such as cities without
    // properties, come with a null place and add nothing.
    const auto add = [this](const QString &name, const AtlasPlace *place) {
        bool isWhole = true;
        for (const QString &text : place ? foldedFromEachWord(name) : QStringList())
            beginnings_.push_back({text, place, std::exchange(isWhole, false)});
    };
    for (const auto *places : {&cities_, &districts_, &regions_, &airports_, &countries_}) {
        for (const AtlasPlace &place : *places)
            add(place.name, &place);
    }
    const auto addTranslated = [&](PlaceKind kind, const char *query) {
        eachRow(query, [&](const SqliteRow &row) {
            add(row.value(1).toString(),
                kind == PlaceKind::Country ? country(row.value(0).toString()) : find(kind, row.value(0).toLongLong()));
        });
    };
    addTranslated(PlaceKind::City, "SELECT DISTINCT city_id, name FROM known.cities_i18n");
    addTranslated(PlaceKind::District, "SELECT DISTINCT district_id, name FROM districts_i18n");
    addTranslated(PlaceKind::Region, "SELECT DISTINCT region_id, name FROM regions_i18n");
    addTranslated(PlaceKind::Country, "SELECT DISTINCT countrycode, name FROM main.countries");
    std::ranges::sort(beginnings_, {}, &Beginning::text);
    return beginnings_;
}

// Null if there is no such place, because the hash then returns a default value.
const AtlasPlace *WorldAtlas::find(PlaceKind kind, qint64 id) const
{
    return byId_.value({int(kind), id});
}

// The code must be in lower case like the stored ones, since "DE" packs into another number than
// "de".
const AtlasPlace *WorldAtlas::country(const QString &code) const
{
    return find(PlaceKind::Country, countryId(code));
}

std::vector<const AtlasPlace *> WorldAtlas::citiesOf(const QString &countryCode) const
{
    std::vector<const AtlasPlace *> found;
    for (const AtlasPlace &city : cities_) {
        if (city.countryCode == countryCode)
            found.push_back(&city);
    }
    return found;
}

std::vector<const AtlasPlace *> WorldAtlas::citiesWithin(double latitude, double longitude, double kilometres) const
{
    // A degree of latitude is about 111 kilometres, so 50 kilometres are 0.45 degrees. Comparing
    // latitudes first spares the costlier distance for most cities.
    const double degrees = kilometres / 111;
    std::vector<std::pair<double, const AtlasPlace *>> near;
    for (const AtlasPlace &city : cities_) {
        if (std::abs(city.latitude - latitude) > degrees)
            continue;
        const double distance = kilometresBetween(latitude, longitude, city.latitude, city.longitude);
        if (distance <= kilometres)
            near.emplace_back(distance, &city);
    }
    // Cities at the same distance are ordered by address, which puts the larger one first.
    std::ranges::sort(near);
    std::vector<const AtlasPlace *> found;
    for (const auto &[distance, city] : near)
        found.push_back(city);
    return found;
}

// Null only if there are no cities at all.
const AtlasPlace *WorldAtlas::nearestCity(double latitude, double longitude) const
{
    const auto distance = [&](const AtlasPlace &city) {
        return kilometresBetween(latitude, longitude, city.latitude, city.longitude);
    };
    const auto nearest = std::ranges::min_element(cities_, {}, distance);
    return nearest == cities_.end() ? nullptr : &*nearest;
}

// A city without districts gets the range {0, 0} and so an empty span.
std::span<const AtlasPlace> WorldAtlas::districtsOf(qint64 cityId) const
{
    const auto [first, end] = districtsByCity_.value(cityId);
    return std::span(districts_).subspan(first, end - first);
}

// The text must be folded like the list. All endings that start with it directly follow the lower
// bound, so the loop can stop at the first that doesn't.
std::map<const AtlasPlace *, double> WorldAtlas::placesWithText(const QString &typed) const
{
    constexpr double wholeName = 100; // ranks before all but far larger places
    std::map<const AtlasPlace *, double> weights;
    const auto &all = beginnings();
    const auto first = std::ranges::lower_bound(all, typed, {}, &Beginning::text);
    for (auto each = first; each != all.end() && each->text.startsWith(typed); ++each) {
        // A new weight starts at 0. The maximum is kept because a place can match through several
        // names or languages, and only one of them may be the whole name.
        double &weight = weights[each->place];
        weight = std::max(weight, each->isWhole && each->text.size() == typed.size() ? wholeName : 1);
    }
    return weights;
}

// Needs at least one word, and a last word that isn't empty, because its first character decides
// how long a country's name must be.
std::map<const AtlasPlace *, double> WorldAtlas::placesWithWords(const QStringList &typed) const
{
    constexpr double last = 1e-6; // ranks behind all places with the typed text
    std::vector<std::map<const AtlasPlace *, double>> byWord;
    for (const QString &word : typed)
        byWord.push_back(placesWithText(word));
    // Nearly every letter begins a country's name, but many Chinese names have only two characters.
    const bool mayNameCountry = typed.last().size() >= (typed.last().front().script() == QChar::Script_Han ? 2 : 3);
    // Both city and land can be null. That matches nothing, because the list of endings has no
    // null places.
    const auto isNamed = [&](const AtlasPlace *place) {
        const AtlasPlace *city = place->kind == PlaceKind::Airport ? find(PlaceKind::City, place->cityId) : nullptr;
        const AtlasPlace *land = mayNameCountry ? country(place->countryCode) : nullptr;
        return std::ranges::all_of(byWord, [&](const auto &places) {
            return places.contains(place) || places.contains(city) || places.contains(land);
        });
    };
    std::map<const AtlasPlace *, double> weights;
    // Candidates are the places that a word matches directly; the country or an airport's city
    // only confirms the other words. For "paris france", the city is found by the first word and
    // confirmed by its country for the second.
    for (const auto &places : byWord) {
        for (const auto &[place, weight] : places) {
            if (isNamed(place))
                weights.emplace(place, last);
        }
    }
    return weights;
}

std::vector<const AtlasPlace *> WorldAtlas::matching(const QString &text, int limit) const
{
    const QString typed = folded(text);
    if (typed.isEmpty())
        return {};
    auto found = placesWithText(typed);
    // merge() keeps entries that exist already, so places with the whole text keep their higher
    // weight.
    if (int(found.size()) < limit)
        found.merge(placesWithWords(typed.split(u' ')));
    std::vector<std::pair<double, const AtlasPlace *>> ranked;
    for (const auto &[place, weight] : found) {
        // A city ranks before places in it or named after it.
        const bool isMinor = place->kind != PlaceKind::City && place->kind != PlaceKind::Country;
        // With its country's name, it ranks just before the country.
        const AtlasPlace *land = place->kind == PlaceKind::City ? country(place->countryCode) : nullptr;
        const int properties = land && land->name == place->name ? land->properties + 1 : place->properties;
        // Negative, so that sorting in ascending order puts the highest first. A district with 900
        // properties counts as 90 and comes after a city with 100, while a city with 50 whose
        // whole name was typed counts as 5,000.
        ranked.emplace_back(-properties * weight * (isMinor ? 0.1 : 1), place);
    }
    // Only the places to be returned are put in order. The limit must not be negative.
    const auto shown = ranked.begin() + std::min<qsizetype>(limit, ranked.size());
    std::ranges::partial_sort(ranked, shown);

    std::vector<const AtlasPlace *> places;
    for (const auto &[rank, place] : std::span(ranked.begin(), shown))
        places.push_back(place);
    return places;
}

// Falls back to the default name if there is no translation or, as for airports, no query for the
// kind. Countries are looked up by code, because their id exists only in memory.
QString WorldAtlas::name(const AtlasPlace &place, const QString &language) const
{
    const char *query = place.kind == PlaceKind::City
        ? "SELECT name FROM known.cities_i18n WHERE city_id = ? AND languagecode = ?"
        : place.kind == PlaceKind::District
        ? "SELECT name FROM districts_i18n WHERE district_id = ? AND languagecode = ?"
        : place.kind == PlaceKind::Region ? "SELECT name FROM regions_i18n WHERE region_id = ? AND languagecode = ?"
        : place.kind == PlaceKind::Country
        ? "SELECT name FROM main.countries WHERE countrycode = ? AND languagecode = ?"
        : nullptr;
    QString name;
    const QVariant id = place.kind == PlaceKind::Country ? QVariant(place.countryCode) : QVariant(place.id);
    if (query)
        eachRow(query, [&](const SqliteRow &row) { name = row.value(0).toString(); }, {id, language});
    return name.isEmpty() ? place.name : name;
}
