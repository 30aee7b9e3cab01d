/*
 * Keeps cities in memory and in the local cache database, merging partial data from several
 * sources. Reads go through the inherited locationForId(), while cities from callers pass through
 * addOrFillCityFromCache(), which merges them with the known city, updates the memory cache and
 * queues the database writes. Both a freshly loaded row and a changed city reach followUp(), which
 * collects the IDs of incomplete cities for one delayed request through MissingLocationsSource.
 */
#include "Core/DataModel/Locations/Databases/CitiesDB.h"

#include "Core/DataModel/Locations/MissingLocationsSource.h"
#include "Core/DataModel/Locations/NearestPlace.h"
#include "Core/Support/Databases/RZDatabase.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Foundation/Singletons.h"

CitiesDB &CitiesDB::instance()
{
    // Cities need the local cache queue because they are written back, unlike the lookups that
    // only read the bundled database.
    return singleton([] { return CitiesDB(RZDatabase::localCacheQueue()); });
}

// The language filter sits inside the joined subquery, so a city without a translation still
// yields a row and nameOfRow() falls back to its plain name.
CitiesDB::CitiesDB(const SqliteQueue &database)
    : LocationsDB(database,
                  "SELECT * FROM cities LEFT JOIN (SELECT city_id, name AS localname FROM cities_i18n"
                  " WHERE languagecode = ?) USING (city_id) WHERE cities.city_id = ?")
{
}

City CitiesDB::locationFromDatabaseRow(const QVariantMap &row)
{
    City city(row.value("city_id").toLongLong(), nameOfRow(row), CountryCode(row.value("countrycode").toString()),
              coordinateOfRow(row));
    city.setLanguagecode(ResvanaI18N::currentLanguageCode());
    city.setRegion_id(row.value("region_id").toLongLong());
    followUp(city);
    return city;
}

std::shared_ptr<const City> CitiesDB::cityFromCache(qint64 id)
{
    return namesServerPlace(id) ? locationForId(id) : nullptr;
}

std::shared_ptr<const City> CitiesDB::cityForID(qint64 id)
{
    const auto known = cityFromCache(id);
    // A failed query leaves no "missing" entry, so it adds no placeholder. This call still returns
    // null; the nameless placeholder only triggers the request and is what later calls find.
    if (!known && isMissing(id))
        addTemporaryCityWithId(id, {}, {});
    return known;
}

std::shared_ptr<const City> CitiesDB::nearestCity(const CLLocationCoordinate2D &here, qint64 except)
{
    const qint64 id = nearestPlace(database_, "cities", "city_id", here, except);
    return id ? cityFromCache(id) : nullptr;
}

std::shared_ptr<const City> CitiesDB::addTemporaryCityWithId(qint64 id, const QString &name, const CountryCode &country,
                                                             const CLLocationCoordinate2D &coordinate, int hotelsCount)
{
    const auto known = cityFromCache(id);
    // A city that already has a name is returned untouched. A nameless placeholder left by
    // cityForID() goes on and receives the name given here.
    if (!namesServerPlace(id) || !orEmpty(known).string().isEmpty())
        return known;
    City city(id, name, country, coordinate);
    city.setNr_hotels(hotelsCount);
    addOrFillCityFromCache(city);
    return std::make_shared<const City>(city);
}

void CitiesDB::addOrFillCityFromCache(City &city)
{
    const auto known = cityFromCache(city.ID());
    // Without a known city, only a lookup that found no row permits adding one. After a failed
    // query a stored row may still exist, so nothing is merged or written.
    if (!known && !isMissing(city.ID()))
        return;
    const LanguageCode language = ResvanaI18N::currentLanguageCode();
    // A city without a language code counts as named in the current language.
    const bool isNamedInLanguage = !city.languagecode() || city.languagecode() == language;

    City remembered = city;
    // A foreign name must not replace a known one: with "Keulen" cached in Dutch, an English
    // "Cologne" leaves "Keulen" in the remembered copy. If the known city has no name, the foreign
    // one is better than nothing.
    if (!isNamedInLanguage && !orEmpty(known).string().isEmpty()) {
        remembered.setString(known->string());
        remembered.setSubstring(known->substring());
    }
    if (known) {
        remembered.fillFrom(*known);
        city.fillFrom(*known);
    }
    // locationForId() accepts a cached city only if its language matches; with another code, the
    // next lookup would query the database again.
    remembered.setLanguagecode(language);

    const bool isChanged = !known || remembered.countryCode() != known->countryCode()
        || remembered.coordinate() != known->coordinate() || remembered.nr_hotels() != known->nr_hotels()
        || remembered.region_id() != known->region_id();
    const bool isRenamed = remembered.string() != orEmpty(known).string();
    if (!isChanged && !isRenamed)
        return;
    // The memory cache is updated before the writes are queued, so readers get the merged city
    // without waiting for the database.
    cache_.setObject(std::make_shared<const City>(remembered), city.ID());
    followUp(remembered);
    if (isChanged)
        storeCity(remembered);
    // storeName() files the name under the current language, so a name in another language must
    // not get there.
    if (isRenamed && isNamedInLanguage)
        storeName(remembered);
}

// Null values never overwrite stored ones, and the fallback name is set only once.
void CitiesDB::storeCity(const City &city) const
{
    // Missing texts are bound as nulls because the statement's IFNULL would let an empty country
    // code replace a stored one.
    const QVariantMap values{{"city_id", city.ID()},
                             {"countrycode", city.countryCode() ? QVariant(city.countryCode().code()) : QVariant()},
                             {"name", city.string().isEmpty() ? QVariant() : city.string()},
                             {"latitude", city.latitude()},
                             {"longitude", city.longitude()},
                             {"nr_hotels", city.nr_hotels()},
                             {"region_id", city.region_id()}};
    // The values are captured by copy since the block may run after the city is gone. On conflict,
    // zeros count as unknown: nr_hotels 0 against a stored 120 keeps 120.
    database_.async([values](SqliteDatabase &database) {
        logIfFailed(
            "Caching a city",
            database.run("INSERT INTO cities (city_id, countrycode, name, latitude, longitude, nr_hotels, region_id)"
                         " VALUES (:city_id, :countrycode, :name, :latitude, :longitude, :nr_hotels, :region_id)"
                         " ON CONFLICT (city_id) DO UPDATE SET name = IFNULL(NULLIF(name, ''), :name),"
                         " countrycode = IFNULL(:countrycode, countrycode),"
                         " latitude = IFNULL(NULLIF(:latitude, 0), latitude),"
                         " longitude = IFNULL(NULLIF(:longitude, 0), longitude),"
                         " nr_hotels = IFNULL(NULLIF(:nr_hotels, 0), nr_hotels),"
                         " region_id = IFNULL(NULLIF(:region_id, 0), region_id)",
                         values));
    });
}

void CitiesDB::storeName(const City &city) const
{
    // The language is read here and not in the block, so a language change in between can't file
    // the name under the wrong code.
    const QVariantList values{city.ID(), ResvanaI18N::currentLanguageCode().code(), city.string()};
    database_.async([values](SqliteDatabase &database) {
        logIfFailed("Caching a city",
                    database.run("REPLACE INTO cities_i18n (city_id, languagecode, name) VALUES (?, ?, ?)", values));
    });
}

void CitiesDB::followUp(const City &city)
{
    std::lock_guard guard(mutex_);
    if (!city.isIncomplete()) {
        incomplete_.erase(city.ID());
        return;
    }
    incomplete_.insert(city.ID());
    // Only the first incomplete city schedules a lookup; the others join the set until it runs.
    // Thirty cities loaded within that second lead to one request.
    if (!std::exchange(isLookupScheduled_, true))
        lookup_ = DispatchQueue::main().after(1, [this] { downloadIncompleteCities(); });
}

void CitiesDB::downloadIncompleteCities()
{
    std::unique_lock lock(mutex_);
    // The flag is cleared under the same lock that copies the set, so a city added afterwards
    // schedules a new lookup and isn't forgotten. IDs stay in the set until followUp() sees them
    // complete.
    isLookupScheduled_ = false;
    const auto asked = mapped(incomplete_, [](qint64 id) { return UfiWithType{id, LocationType::City}; });
    // The mutex isn't recursive, so it must be free in case fetching leads back to followUp().
    lock.unlock();
    PluggedIn<MissingLocationsSource>::get().fetch(asked);
}

std::vector<std::shared_ptr<const City>> CitiesDB::defaultTopDestinations()
{
    // Entries are null for cities that aren't known yet, so callers must check each one.
    return mapped(std::vector<qint64>{-1456928, 20088325, -2601889, -126693, -782831, -372490},
                  [this](qint64 id) { return cityForID(id); });
}
