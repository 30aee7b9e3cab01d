/*
 * Loads reference data and picks its rows by language. The first test numbers each read, so the
 * value returned tells which read it came from. The second fills a small SQLite file and compares
 * the names that are left when an ID has rows in several languages.
 */
#include "Core/Support/Databases/RZDatabase.h"
#include "Core/Support/Databases/ReferenceTable.h"

#include <gtest/gtest.h>

#include <QTemporaryDir>

TEST(ReferenceTableTests, LoadsOncePerLanguageAndRetriesAfterFailure)
{
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("en"));
    int reads = 0;
    // The first read fails and gives a default 0; as that isn't kept, the next call reads again. A
    // new language or a memory warning also forces a read.
    const ReferenceTable<int> table([&] { return ++reads == 1 ? nullptr : std::make_shared<const int>(reads); });
    EXPECT_EQ(*table.get(), 0) << "can't be read";
    EXPECT_EQ(*table.get(), 2);
    EXPECT_EQ(*table.get(), 2);
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
    EXPECT_EQ(*table.get(), 3);
    NotificationCenter::post(UIApplicationDidReceiveMemoryWarningNotification);
    EXPECT_EQ(*table.get(), 4);
}

TEST(ReferenceTableTests, ReturnsRecordInPreferredLanguage)
{
    const QTemporaryDir folder;
    const SqliteQueue database(folder.filePath("types.db"), SqliteDatabase::ReadWrite);
    database.sync([](SqliteDatabase &open) {
        EXPECT_FALSE(open.runScript("CREATE TABLE types (ID, name, languagecode); INSERT INTO types VALUES"
                                    "(2, 'Parkplatz', 'de'), (2, 'Parking', 'en'), (2, 'Parking (fr)', 'fr'),"
                                    "(1, 'Pool', 'en'), (3, 'Piscine', 'fr'), (4, 'Sauna', NULL)"));
    });
    const auto names = [&](const char *language, const char *statement) {
        ResvanaI18N::setCurrentLanguageCode(LanguageCode(language));
        QStringList names;
        const auto rows = RZDatabase::localizedRows(database, statement, "ID");
        for (const QVariantMap &row : rows.value_or(QList<QVariantMap>()))
            names << row.value("name").toString();
        return names.join(' ');
    };
    const char *accepted = "SELECT * FROM types WHERE languagecode IN (?, ?, ?) OR languagecode IS NULL";
    // ID 2 has a German row and uses it; ID 1 falls back to English; ID 3 exists in French alone
    // and is left out; ID 4 has no language and stays.
    EXPECT_EQ(names("de", accepted), "Parkplatz Pool Sauna");
    EXPECT_EQ(names("en", accepted), "Parking Pool Sauna");
    EXPECT_EQ(names("en", "SELECT * FROM types WHERE ID = 1"), "Pool");
    // A query that fails gives no value at all.
    EXPECT_FALSE(RZDatabase::localizedRows(database, "SELECT * FROM missing", "ID"));
}
