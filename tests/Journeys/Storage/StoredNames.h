/*
 * Walks the files under the application's root folder and tells by content, name and place how to
 * read each: database, cookies, marked key-value domain, property list or plain file. all() builds
 * a short-lived object, hands addFile each path with its masked relative name, and returns what
 * the helpers gathered in names_. The real path serves for reading, the masked name only for the
 * result.
 */
#pragma once

#include "Core/Support/Storage/KeyValueStorage.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/Storage/PropertyList.h"
#include "Platform/Storage/SqliteDatabase.h"
#include "Platform/Storage/StorageCipher.h"

#include <QDirIterator>
#include <QNetworkCookie>
#include <QRegularExpression>

// What the application has stored, by name: "file", "file: key" for settings, secrets, cookies and key-value domains,
// and "file: table" for databases. Empty values and tables are left out, and "#" stands for numbers and hashes. Call it
// after the application has ended.
class StoredNames
{
public:
    static QStringList all()
    {
        StoredNames names;
        const QDir root(AppFolders::root());
        for (QDirIterator files(root.path(), QDir::Files | QDir::Hidden, QDirIterator::Subdirectories);
             files.hasNext();)
            names.addFile(files.next(), withoutNumbers(root.relativeFilePath(files.filePath())));
        return {names.names_.begin(), names.names_.end()};
    }

private:
    static QString withoutNumbers(QString text)
    {
        // The boundaries spare digits inside a word: "photo-12.png" becomes "photo-#.png", but
        // "v2" stays. The UUID form comes first, so that one starting with eight digits turns into
        // a single "#".
        static const QRegularExpression numbers(R"(\b([0-9A-F]{8}(-[0-9A-F]{4,12}){4}|[0-9a-f]{32,}|[0-9]+)\b)");
        return text.replace(numbers, "#");
    }

    static bool isEmpty(const QVariant &value)
    {
        switch (value.typeId()) {
        case QMetaType::QVariantMap: {
            const QVariantMap map = value.toMap();
            // Nested values count too: {"a": ""} is empty, and so is a map without entries.
            return std::all_of(map.begin(), map.end(), isEmpty);
        }
        case QMetaType::QVariantList: return std::ranges::all_of(value.toList(), isEmpty);
        case QMetaType::QString: return value.toString().isEmpty();
        // False and 0 are values here, so a setting that holds them is still listed.
        default: return !value.isValid();
        }
    }

    void addFile(const QString &path, const QString &name)
    {
        const QByteArray content = readFile(path);
        if (content.startsWith("SQLite format 3"))
            return addTables(path, name);
        // These companions of a database have no names of their own to add.
        if (name.endsWith("-wal") || name.endsWith("-shm") || content.isEmpty())
            return;
        if (name.endsWith("/Cookies")) {
            for (const QNetworkCookie &cookie : QNetworkCookie::parseCookies(content))
                names_.insert(name + ": " + cookie.name());
            return;
        }
        if (content.startsWith(StorageCipher::mark)) {
            // The domain comes from the path, as the masked name would no longer match one with
            // numbers in it.
            const QString domain = QFileInfo(path).fileName();
            for (const QString &key :
                 KeyValueStorage::defaultStorage().allKeysFromDomain(domain).value_or(QStringList()))
                addValue(name, key, KeyValueStorage::defaultStorage().objectForKey(key, domain));
            return;
        }
        const QVariant list = PropertyList::read(content);
        const QVariantMap values = list.toMap();
        if (name.startsWith("Application Support/") && list.typeId() == QMetaType::QVariantMap) {
            for (const auto &[key, value] : values.asKeyValueRange())
                addValue(name, key, value);
        } else if (!list.isValid() || !isEmpty(list)) {
            // A file with content that gives no valid list is still named, while a valid but empty
            // list is left out.
            names_.insert(name);
        }
    }

    void addValue(const QString &file, const QString &key, const QVariant &value)
    {
        if (!isEmpty(value))
            names_.insert(file + ": " + withoutNumbers(key));
    }

    void addTables(const QString &path, const QString &name)
    {
        SqliteDatabase database;
        // A failed assertion fails the test and leaves only this method, so the remaining files
        // are still visited.
        ASSERT_EQ(database.open(path, SqliteDatabase::ReadOnly), Error());
        for (const QVariantMap &table : database.rows("SELECT name FROM sqlite_master WHERE type = 'table'")) {
            const QString title = table["name"].toString();
            // One row is enough to tell that the table is in use.
            if (!database.rows("SELECT 1 FROM \"" + title + "\" LIMIT 1").empty())
                names_.insert(name + ": " + title);
        }
    }

    // Sorted and without duplicates, so "a-1" and "a-2" give one "a-#", and the order of the
    // folders does not matter.
    std::set<QString> names_;
};
