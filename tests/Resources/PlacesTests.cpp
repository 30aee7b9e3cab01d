/*
 * Checks the contents of the databases with SQL. SetUp() opens one of them read-only and attaches
 * three others to the same connection, so that a single query can compare tables across files. The
 * tests then count rows through number(): rows whose reference leads nowhere, of which there must
 * be none, and rows with particular ids, which must exist.
 */
#include "Platform/Storage/SqliteDatabase.h"

#include <gtest/gtest.h>

namespace {

// The databases as shipped, side by side: main is all.db, cities are in cache, popular places in popular.
class Places : public testing::Test
{
protected:
    void SetUp() override
    {
        // open() returns an error, which is false on success. Without this database the rest would
        // be pointless, hence ASSERT.
        ASSERT_FALSE(database_.open(RESOURCES "/databases/all.db", SqliteDatabase::ReadOnly));
        // ATTACH returns no rows, so the result is ignored. Going through number() still reports a
        // failure. The names given here are the prefixes in the queries below.
        number("ATTACH '" RESOURCES "/databases/location_cache.db' AS cache");
        number("ATTACH '" RESOURCES "/databases/localization.db' AS popular");
        number("ATTACH '" RESOURCES "/servers/world.db' AS world");
    }

    // The first value of the first row, 0 without one.
    qlonglong number(const char *query)
    {
        Error error;
        const auto rows = database_.rows(query, {}, &error);
        // A failed query also yields 0, which is just what HasNoDanglingReferences hopes for. Only
        // this check tells the two apart.
        EXPECT_FALSE(error) << qUtf8Printable(error.message());
        return rows.isEmpty() ? 0 : rows.front().first().toLongLong();
    }

    SqliteDatabase database_;
};

} // namespace

TEST_F(Places, HasNoDanglingReferences)
{
    // Each query counts the rows whose id is missing from the table it refers to. SQLite looks for
    // a table without a prefix in main first and then in the attached databases in their order, so
    // a name that occurs in several of them needs its prefix. A city may have region 0 without a
    // row for it.
    const char *lost[] = {
        "SELECT count(*) FROM districts WHERE city_id NOT IN (SELECT city_id FROM cache.cities)",
        "SELECT count(*) FROM airports WHERE city_id NOT IN (SELECT city_id FROM cache.cities)",
        "SELECT count(*) FROM cache.cities WHERE region_id NOT IN (SELECT region_id FROM regions) AND region_id != 0",
        "SELECT count(*) FROM cache.cities WHERE countrycode NOT IN (SELECT countrycode FROM countries)",
        "SELECT count(*) FROM popular.popular_cities WHERE city_ufi NOT IN (SELECT city_id FROM cache.cities)",
        "SELECT count(*) FROM popular.official_language WHERE country NOT IN (SELECT countrycode FROM countries)",
        "SELECT count(*) FROM cache.cities WHERE city_id NOT IN (SELECT city_id FROM world.cities)",
        "SELECT count(*) FROM world.countries WHERE currencycode NOT IN (SELECT currencycode FROM world.currencies)",
        ("SELECT count(*) FROM hotelfacilitytypes "
         "WHERE facilitytype_id NOT IN (SELECT facilitytype_id FROM facilitytypes)"),
    };
    for (const char *query : lost)
        EXPECT_EQ(number(query), 0) << query;
}

TEST_F(Places, ContainsHardCodedIds)
{
    // All six must exist, and once each, since a missing city and a repeated one would both change
    // the count.
    EXPECT_EQ(number("SELECT count(*) FROM cache.cities "
                     "WHERE city_id IN (-1456928, 20088325, -2601889, -126693, -782831, -372490)"),
              6);
    // These five ids must stay free: no city may use them.
    EXPECT_EQ(number("SELECT count(*) FROM cache.cities WHERE city_id BETWEEN -4 AND 0"), 0);
    EXPECT_EQ(number("SELECT count(*) FROM accommodationtypes "
                     "WHERE accommodationtype_id = 204 AND languagecode = 'en'"),
              1);
    // The three types must not only exist but also be bookable.
    EXPECT_EQ(number("SELECT count(*) FROM creditcardtypes WHERE creditcard_id IN (1, 2, 3) AND bookable"), 3);
    // The range has 29 ids, so with one English row for each there is no gap.
    EXPECT_EQ(number("SELECT count(*) FROM facilitytypes "
                     "WHERE facilitytype_id BETWEEN 1 AND 29 AND languagecode = 'en'"),
              29);
}
