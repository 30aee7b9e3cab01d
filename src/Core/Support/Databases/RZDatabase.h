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
    // Cities: a writable copy, extended from server responses.
    static const SqliteQueue &localCacheQueue();
    // A second connection for bulk reads, so that they don't block single lookups.
    static const SqliteQueue &localCacheScanQueue();

    // Installs the bundled file if the local copy is missing or corrupt.
    static SqliteQueue openLocalCache(const QString &path);

    // Reads a whole table in order. For each key, returns the row in the user's preferred language; the statement must
    // filter with `languagecode IN (?, ?, ?)`. Returns nullopt if the query fails.
    static std::optional<QList<QVariantMap>> localizedRows(const SqliteQueue &database, const QString &statement,
                                                           const QString &key);
};
