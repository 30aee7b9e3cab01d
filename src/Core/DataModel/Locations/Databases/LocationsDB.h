#pragma once

#include "Core/DataModel/Locations/Location.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Support/ThreadsafeCache.h"
#include "Platform/Storage/SqliteQueue.h"

// Looks up destinations of one type by ID, with names in the application's language. Results are cached per language.
// Thread-safe.
template <std::derived_from<Location> Place>
class LocationsDB
{
public:
    LocationsDB(SqliteQueue database, const char *statement) : database_(std::move(database)), statement_(statement) {}
    virtual ~LocationsDB() = default;

    std::shared_ptr<const Place> locationForId(qint64 id)
    {
        const LanguageCode language = ResvanaI18N::currentLanguageCode();
        if (const auto known = cache_.objectForKey(id); known && (!*known || (*known)->languagecode() == language))
            return *known;
        QList<QVariantMap> rows;
        Error error;
        database_.sync([&](SqliteDatabase &database) {
            rows = database.rows(statement_, QVariantList{language.code(), id}, &error);
        });
        if (error)
            return nullptr; // a failed query is not cached as "missing"
        std::shared_ptr<Place> found;
        if (!rows.isEmpty()) {
            found = std::make_shared<Place>(locationFromDatabaseRow(rows.first()));
            found->setNr_hotels(rows.first().value("nr_hotels").toInt());
            found->setLanguagecode(language);
        }
        if (found || !cache_.objectForKey(id)) // another thread may have added it meanwhile
            cache_.setObject(found, id);
        return found;
    }

protected:
    using Found = std::optional<std::shared_ptr<const Place>>;

    // True if a lookup found no such place.
    bool isMissing(qint64 id) const { return cache_.objectForKey(id) == Found(nullptr); }

    virtual Place locationFromDatabaseRow(const QVariantMap &row) = 0;

    const SqliteQueue database_;
    ThreadsafeCache<qint64, Found> cache_;

private:
    const QString statement_;
};

// In the application's language, if there is such a name.
inline QString nameOfRow(const QVariantMap &row)
{
    const QString localName = row.value("localname").toString();
    return localName.isEmpty() ? row.value("name").toString() : localName;
}
inline CLLocationCoordinate2D coordinateOfRow(const QVariantMap &row)
{
    return {row.value("latitude").toDouble(), row.value("longitude").toDouble()};
}
