#pragma once

#include "Platform/Storage/SqliteQueue.h"

// The reference data that the application is shipped with.
class RZDatabase
{
public:
    // Popular destinations and official languages.
    static const SqliteQueue &localizationDatabaseQueue();
    // Countries, regions, districts, airports, and the types that properties have.
    static const SqliteQueue &bundledDatabaseQueue();
    // Cities: a copy that grows as the application hears of more.
    static const SqliteQueue &localCacheQueue();
    // The same cities for whoever reads very many of them: nobody who wants to know one has to wait for that.
    static const SqliteQueue &localCacheScanQueue();

    // Puts the shipped file in place when there is none yet, or one that can't be used.
    static SqliteQueue openLocalCache(const QString &path);

    // A whole table in its order. Of the rows with the same key, one for each language, it has the one in the language
    // that the user prefers; the statement chooses among them by `languagecode IN (?, ?, ?)`. Nothing when the database
    // can't be asked.
    static std::optional<QList<QVariantMap>> localizedRows(const SqliteQueue &database, const QString &statement,
                                                           const QString &key);
};
