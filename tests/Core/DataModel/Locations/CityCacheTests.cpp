/*
 * Checks the store of cities, which keeps objects in memory and rows in a local database file.
 * Each test works on its own file in a temporary folder. Cities go in through
 * addOrFillCityFromCache(), which both saves what is new and completes the object passed to it.
 * Reading through a second CitiesDB shows what really reached the file, as opposed to the memory
 * of the first.
 */
#include "Core/DataModel/Locations/Databases/CitiesDB.h"
#include "Core/DataModel/Locations/KnownPlaces.h"
#include "Core/Support/Databases/RZDatabase.h"
#include "Platform/Storage/FileWriting.h"

#include <gtest/gtest.h>

#include <QTemporaryDir>

namespace {

constexpr qint64 unknownId = 7654321;

class CityCacheTests : public testing::Test
{
protected:
    void SetUp() override { speak("en"); }
    static void speak(const char *language) { ResvanaI18N::setCurrentLanguageCode(LanguageCode(language)); }

    static City brightwater() { return City(unknownId, "Brightwater", CountryCode("gb"), {50.5, -3.5}); }
    // Reads the city as the next launch would.
    std::shared_ptr<const City> cityOfNextRun(qint64 id) { return CitiesDB(database_).cityFromCache(id); }

    // The order of these members matters: each needs the one before it, and destruction in reverse
    // releases the database before the folder is removed.
    const QTemporaryDir folder_;
    const QString file_ = folder_.filePath("cities.db");
    SqliteQueue database_ = RZDatabase::openLocalCache(file_);
    CitiesDB cities_{database_};
};

TEST_F(CityCacheTests, KeepsPlaceholderCityUntilDataArrive)
{
    // The first lookup finds nothing but leaves a placeholder behind, which the second one
    // returns. The order of these two lines is therefore part of the test.
    EXPECT_FALSE(cities_.cityForID(unknownId));
    const auto temporary = cities_.cityForID(unknownId);
    ASSERT_TRUE(temporary);
    EXPECT_TRUE(temporary->isIncomplete());
    EXPECT_EQ(cities_.addTemporaryCityWithId(unknownId, "Brightwater", CountryCode("gb"))->string(), "Brightwater");

    City fromServer = brightwater();
    cities_.addOrFillCityFromCache(fromServer);
    EXPECT_FALSE(cities_.cityForID(unknownId)->isIncomplete());
    EXPECT_EQ(*cityOfNextRun(unknownId), *cities_.cityForID(unknownId));

    // Such ids stand for no stored city. Each is looked up twice because a placeholder would
    // appear only the second time.
    for (const qint64 reserved : {0, -1, -4}) {
        City place(reserved, "Here", CountryCode("gb"), {50.5, -3.5});
        cities_.addOrFillCityFromCache(place);
        EXPECT_FALSE(cities_.cityForID(reserved));
        EXPECT_FALSE(cities_.cityForID(reserved));
    }
}

TEST_F(CityCacheTests, FillsPartialCityWithoutOverwritingCompleteOne)
{
    const auto known = cities_.cityForID(vienna);
    // Has nothing but the id, so the name, coordinate and region must be filled in from the cache.
    City partial(vienna, {}, "", {}, {});
    cities_.addOrFillCityFromCache(partial);
    EXPECT_EQ(partial.string(), "Vienna");
    EXPECT_EQ(partial.coordinate(), known->coordinate());
    EXPECT_EQ(partial.region_id(), known->region_id());

    partial = City(vienna, {}, "", {}, {});
    // The new number of hotels is the only real value here; it must be saved without the empty
    // name and coordinate replacing the known ones.
    partial.setNr_hotels(known->nr_hotels() + 5);
    cities_.addOrFillCityFromCache(partial);
    for (const auto &city : {cities_.cityForID(vienna), cityOfNextRun(vienna)}) {
        EXPECT_EQ(*city, *known);
        EXPECT_EQ(city->coordinate(), known->coordinate());
        EXPECT_EQ(city->nr_hotels(), known->nr_hotels() + 5);
    }
}

TEST_F(CityCacheTests, StoresNamesPerLanguage)
{
    // A search saved while the language was German.
    City saved(vienna, "Wien", CountryCode("at"), {});
    // Marks the name as German, so it must not be saved as the English one, though the object
    // itself keeps it.
    saved.setLanguagecode(LanguageCode("de"));
    cities_.addOrFillCityFromCache(saved);
    EXPECT_EQ(saved.string(), "Wien");
    EXPECT_EQ(cities_.cityForID(vienna)->string(), "Vienna");

    speak("de");
    City renamed(vienna, "Wien an der Donau", CountryCode("at"), {48, 16});
    cities_.addOrFillCityFromCache(renamed);
    EXPECT_EQ(cityOfNextRun(vienna)->string(), "Wien an der Donau");
    // The name in memory was German a moment ago; after the switch, both memory and file must give
    // the English one again.
    speak("en");
    EXPECT_EQ(cities_.cityForID(vienna)->string(), "Vienna");
    EXPECT_EQ(cityOfNextRun(vienna)->string(), "Vienna");
}

TEST_F(CityCacheTests, DoesNotCacheFailedQuery)
{
    const SqliteQueue empty(folder_.filePath("empty.db"), SqliteDatabase::ReadWrite);
    CitiesDB cities(empty);
    // The file has no tables yet, so the query fails, which differs from finding no such city. If
    // the failure were remembered as a miss, the lookup after creating the table would fail too.
    EXPECT_FALSE(cities.cityFromCache(5));
    empty.sync([](SqliteDatabase &database) {
        EXPECT_FALSE(database.runScript(
            "CREATE TABLE cities (city_id INTEGER PRIMARY KEY, countrycode, name, latitude, longitude,"
            " nr_hotels, region_id); CREATE TABLE cities_i18n (city_id, languagecode, name);"
            "INSERT INTO cities (city_id, name) VALUES (5, 'Brightwater')"));
    });
    EXPECT_TRUE(cities.cityFromCache(5));
}

TEST_F(CityCacheTests, ReplacesCorruptFileWithBundledOne)
{
    City fromServer = brightwater();
    cities_.addOrFillCityFromCache(fromServer);
    ASSERT_TRUE(cityOfNextRun(unknownId));
    // The bundled data do not contain this id, so finding it proves that the file was kept and not
    // replaced.
    EXPECT_TRUE(CitiesDB(RZDatabase::openLocalCache(file_)).cityFromCache(unknownId)) << "a good one is kept";

    const QString broken = folder_.filePath("broken.db");
    // An empty file and one with foreign content are both unusable. Vienna can then only come from
    // the bundled database that took their place.
    for (const char *content : {"", "This is no database, however long it may be."}) {
        ASSERT_FALSE(replaceFile(broken, content));
        EXPECT_TRUE(CitiesDB(RZDatabase::openLocalCache(broken)).cityFromCache(vienna)) << content;
    }
}

} // namespace
