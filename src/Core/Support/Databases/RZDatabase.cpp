/*
 * Opens the reference databases, each on first use, and picks rows by language. Two are read
 * straight from the bundle; the location cache is a writable copy that is checked, and if
 * necessary replaced, before its queue is opened. Both cache queues work on that same file, so the
 * writable one has to be set up first. localizedRows runs on whichever queue it is given and
 * reduces the rows to one per key.
 */
#include "Core/Support/Databases/RZDatabase.h"

#include "Core/Localization/ResvanaI18N.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/Bundle.h"
#include "Platform/Storage/FileWriting.h"

#include <QFile>

static const QString localCache = QStringLiteral("location_cache.db");

const SqliteQueue &RZDatabase::localizationDatabaseQueue()
{
    // Allocated once and never deleted, so the queue outlives the destruction of other statics at
    // exit.
    static const auto *queue = new SqliteQueue(Bundle::main()->path("localization.db"), SqliteDatabase::ReadOnly);
    return *queue;
}

const SqliteQueue &RZDatabase::bundledDatabaseQueue()
{
    static const auto *queue = new SqliteQueue(Bundle::main()->path("all.db"), SqliteDatabase::ReadOnly);
    return *queue;
}

const SqliteQueue &RZDatabase::localCacheQueue()
{
    return singleton([] { return SqliteQueue(openLocalCache(AppFolders::caches() + '/' + localCache)); });
}

const SqliteQueue &RZDatabase::localCacheScanQueue()
{
    localCacheQueue(); // installs the file
    return singleton([] { return SqliteQueue(AppFolders::caches() + '/' + localCache, SqliteDatabase::ReadOnly); });
}

static bool isUsable(const QString &path)
{
    SqliteDatabase database;
    if (const Error error = database.open(path, SqliteDatabase::ReadWrite))
        return !SqliteDatabase::isCorruption(error); // it may just be busy
    // An empty or foreign file can open without an error, so both city tables must exist as well.
    return database.rows("SELECT name FROM sqlite_master WHERE name IN ('cities', 'cities_i18n')").size() == 2;
}

SqliteQueue RZDatabase::openLocalCache(const QString &path)
{
    if (!QFile::exists(path) || !isUsable(path)) {
        // These logs belong to the old database. SQLite could otherwise apply them to the new file
        // and damage it.
        for (const char *logOfOldFile : {"-wal", "-shm"})
            QFile::remove(path + logOfOldFile);
        // A failed copy is only logged, and the queue is then opened on whatever is at the path.
        logIfFailed("Copying the location cache", replaceFile(path, Bundle::main()->data(localCache)));
    }
    return SqliteQueue(path, SqliteDatabase::ReadWrite);
}

std::optional<QList<QVariantMap>> RZDatabase::localizedRows(const SqliteQueue &database, const QString &statement,
                                                            const QString &key)
{
    const QStringList languages = ResvanaI18N::instance()->prioritizedAcceptableListOfLanguageCodes();
    // Fills exactly three placeholders with the first, last and second language: de, fr, en gives
    // de, en, fr. With two languages the first is repeated, and of a longer list the third and
    // later ones are left out, except the last.
    const QVariantList accepted{languages.value(0), languages.value(languages.size() - 1),
                                languages.value(languages.size() > 2 ? 1 : 0)};
    QList<QVariantMap> rows;
    Error error;
    database.sync([&](SqliteDatabase &open) {
        rows = open.rows(statement, statement.contains('?') ? accepted : QVariantList(), &error);
    });
    if (error)
        return std::nullopt;

    const auto distance = [&languages](const QVariantMap &row) {
        const QString language = row.value("languagecode").toString();
        // A row without a language counts as English. A smaller index means a more preferred
        // language.
        return languages.indexOf(language.isEmpty() ? "en" : language);
    };
    QList<QVariantMap> preferred;
    std::unordered_map<QString, qsizetype> places;
    for (const QVariantMap &row : rows) {
        // Remembers where each key's row is, so a better translation replaces it in place and the
        // order of first appearance is kept.
        const auto [place, isNew] = places.try_emplace(row.value(key).toString(), preferred.size());
        if (isNew)
            preferred.append(row);
        else if (distance(row) <= distance(preferred[place->second]))
            preferred[place->second] = row;
    }
    return preferred;
}
