/*
 * Finds cities by the beginning of any word in their names, without a server. load() reads names
 * and translations from the local database on a background queue, adds an entry for each later
 * word, sorts them all and hands the list to the main queue. Searches fold the typed text in the
 * same way and look it up by binary search, which relies on that sorting.
 */
#include "Core/Stores/Destinations/KnownCities.h"

#include "Core/DataModel/Locations/Databases/CitiesDB.h"
#include "Core/Support/Databases/RZDatabase.h"
#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Foundation/Singletons.h"

KnownCities &KnownCities::instance()
{
    return singleton([] { return KnownCities(); });
}

void KnownCities::load()
{
    // The flag stays set after loading, so further calls return at once.
    if (std::exchange(isLoading_, true))
        return;
    DispatchQueue::background().async([this] {
        // The capture is evaluated on the background queue, where this inner lambda is created.
        // Only the move runs on the main queue, so searches see either no names or the complete
        // list.
        DispatchQueue::main().async(
            [this, beginnings = readBeginnings()]() mutable { beginnings_ = std::move(beginnings); });
    });
}

std::vector<KnownCities::Beginning> KnownCities::readBeginnings()
{
    std::vector<Beginning> beginnings;
    RZDatabase::localCacheScanQueue().sync([&](SqliteDatabase &database) {
        const QString names = "SELECT city_id, name, nr_hotels FROM cities WHERE nr_hotels > 0"
                              " UNION SELECT city_id, cities_i18n.name, nr_hotels"
                              " FROM cities_i18n JOIN cities USING (city_id)";
        logIfFailed("Reading city names", database.eachRow(names, {}, [&](const SqliteRow &row) {
            beginnings.push_back({row.value(1).toString(), row.value(0).toLongLong(), row.value(2).toInt(), true});
        }));
    });
    // The count is fixed beforehand because the loop appends entries that must not be split again.
    // The name is copied since appending can move the vector's storage.
    for (size_t i = 0, names = beginnings.size(); i < names; ++i) {
        const Beginning name = beginnings[i];
        const QStringList texts = foldedFromEachWord(name.text);
        beginnings[i].text = texts.front();
        for (const QString &text : texts.sliced(1))
            beginnings.push_back({text, name.city, name.properties, false});
    }
    std::ranges::sort(beginnings, {}, &Beginning::text);
    return beginnings;
}

std::span<const KnownCities::Beginning> KnownCities::beginningsWith(const QString &foldedText) const
{
    // Each text starts with the empty string, so without this an empty search would match the
    // whole list.
    if (foldedText.isEmpty())
        return {};
    // Sorting puts texts with a common beginning next to each other, so the matches run from here
    // to the first text that differs.
    const auto first = std::ranges::lower_bound(beginnings_, foldedText, {}, &Beginning::text);
    const auto end = std::find_if_not(first, beginnings_.end(),
                                      [&](const Beginning &each) { return each.text.startsWith(foldedText); });
    return {first, end};
}

QSet<qint64> KnownCities::idsBeginningWith(const QString &text) const
{
    QSet<qint64> ids;
    for (const Beginning &each : beginningsWith(folded(text)))
        ids.insert(each.city);
    return ids;
}

std::vector<std::shared_ptr<const City>> KnownCities::beginningWith(const QString &text, size_t most) const
{
    constexpr int preferenceForWholeName = 8;
    const QString beginning = folded(text);
    std::unordered_map<qint64, int> ranks;
    for (const Beginning &each : beginningsWith(beginning)) {
        const bool isName = each.isWhole && each.text.size() == beginning.size();
        int &rank = ranks[each.city];
        // A city can match through several names and keeps its best rank, not the sum. For "york",
        // a city of that name with 100 properties ranks 800, ahead of a "New York" with 700.
        rank = std::max(rank, each.properties * (isName ? preferenceForWholeName : 1));
    }
    std::vector<std::pair<int, qint64>> ranked;
    for (const auto &[city, rank] : ranks)
        ranked.emplace_back(rank, city);
    const auto shown = ranked.begin() + std::min(most, ranked.size());
    // Sorts only the part that is returned. Equal ranks are ordered by the higher city ID.
    std::ranges::partial_sort(ranked, shown, std::greater());

    std::vector<std::shared_ptr<const City>> cities;
    std::for_each(ranked.begin(), shown, [&](const auto &found) {
        // Cities missing from the cache are skipped and not replaced, so the result can be shorter
        // than asked.
        if (const auto city = CitiesDB::instance().cityFromCache(found.second))
            cities.push_back(city);
    });
    return cities;
}
