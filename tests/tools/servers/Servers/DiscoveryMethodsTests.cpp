/*
 * Checks the methods that help choose a destination: city descriptions, inspiration themes and
 * favourites. The tests compare answers with each other as well as with fixed values: a city page
 * asked for twice must be equal, its main sight must match the travel guide, and a favourite
 * changed by one action must show up in the list. The favourites test opens sessions for two
 * accounts to prove that their lists stay apart.
 */
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/World/Destinations/WorldDestination.h"
#include "tools/servers/Servers/MethodsUnderTest.h"

namespace {

constexpr qint64 lisbon = -1898541, vienna = -2960561;

class DiscoveryMethodsTests : public MethodsUnderTest
{
protected:
    // Requests the destination info and reviews explicitly, as the test of popular cities checks
    // both.
    static QVariantMap cityPage(qint64 city, const QString &language)
    {
        return call("mobile.cityDescription",
                    {{"ufi", QString::number(city)},
                     {"languagecode", language},
                     {"include_dest_info", 1},
                     {"show_reviews", 1}})
            .toMap();
    }
    // Every text in the value.
    static QStringList texts(const QVariant &value)
    {
        // Walks down through maps and lists and collects strings at any depth. Map keys are not
        // collected, and a number adds nothing.
        QStringList found;
        if (value.typeId() == QMetaType::QString)
            found += value.toString();
        for (const QVariant &part : value.typeId() == QMetaType::QVariantMap ? value.toMap().values() : value.toList())
            found += texts(part);
        return found;
    }
};

} // namespace

TEST_F(DiscoveryMethodsTests, DescribesEachPopularCityInEachLanguage)
{
    const std::vector<WorldDestination> &places = WorldDestination::mostVisited();
    EXPECT_EQ(places.size(), 219u);
    const QStringList languages{"en", "de", "es", "fr", "ar", "he", "ja", "zh", "zh-tw"};
    for (size_t i = 0; i < places.size(); ++i) {
        // Languages take turns, so each city is checked in one language, not in all nine. City 0
        // gets en, city 8 zh-tw and city 9 en again; with 219 cities, en, de and es come up 25
        // times and the others 24.
        const QString &language = languages[qsizetype(i) % languages.size()];
        const QVariantMap page = cityPage(places[i].cityId, language);
        const std::string place = page["description"].toMap()["title"].toString().toStdString();
        // The page must not vary between calls, so anything drawn at random in it has to be
        // repeatable.
        EXPECT_EQ(page, cityPage(places[i].cityId, language)) << place;
        // QString() compares equal to any empty string, so a single blank text at any depth fails
        // the check.
        for (const char *part : {"description", "when_to_go", "reviews"})
            EXPECT_FALSE(texts(page[part]).contains(QString())) << place << " in " << qPrintable(language);
        EXPECT_GE(page["dest_info"].toMap()["endorsements"].toList().size(), 1) << place;
        EXPECT_GE(page["reviews"].toList().size(), 1) << place;
        // Each true counts as 1, so the sum shows that exactly one of the twelve months is marked
        // best.
        int bestMonths = 0;
        const QVariantList months = page["when_to_go"].toList();
        EXPECT_EQ(months.size(), 12) << place;
        for (const QVariant &month : months)
            bestMonths += month.toMap()["is_best_month"].toBool();
        EXPECT_EQ(bestMonths, 1) << place;
    }
}

TEST_F(DiscoveryMethodsTests, DescribesCityWithoutKnownClimate)
{
    // The index needs an atlas of more than 20,000 cities. Such a place must still get all twelve
    // months.
    const AtlasPlace &village = world().atlas().cities()[20'000];
    const QVariantMap page = cityPage(village.id, "en");
    EXPECT_EQ(page["description"].toMap()["title"], village.name);
    EXPECT_EQ(page["when_to_go"].toList().size(), 12);
    // No city has the id 5, so the reply is an error with a code.
    EXPECT_TRUE(call("mobile.cityDescription", {{"ufi", "5"}}).toMap().contains("code"));
}

TEST_F(DiscoveryMethodsTests, DescribesTheMainSightAsTheGuideDoes)
{
    const QVariantMap page =
        call("mobile.cityDescription", {{"ufi", QString::number(vienna)}, {"show_top_attractions", 1}}).toMap();
    const QVariantMap sight = page["attractions"].toList().value(0).toMap();
    const QVariantMap guide = call("mobile.getTravelGuideContent", {{"ufi", vienna}, {"language", "en"}}).toMap();
    const QVariantMap landmark = guide["b_landmarks"].toList().value(0).toMap();
    EXPECT_EQ(sight["name"], landmark["lm_name"]);
    EXPECT_EQ(sight["address"], landmark["lm_address"]);
    // Needed because every text starts with the empty string, which would let the next check pass
    // without a description.
    EXPECT_FALSE(sight["description"].toString().isEmpty());
    EXPECT_TRUE(landmark["lm_desc_medium"].toString().startsWith(sight["description"].toString()));
}

TEST_F(DiscoveryMethodsTests, FindsSunnyPlacesForTheMonthOfTheTheme)
{
    const QVariantMap sun = call("mobile.getInspirationDestinations", {{"id", "sun"}}).toMap();
    const QVariantList places = sun["destinations"].toList();
    // Also keeps the loop below from passing on an empty list.
    EXPECT_GT(places.size(), 10);
    EXPECT_EQ(sun["sort"].toList().size(), 3);
    for (const QVariant &place : places) {
        const QVariantMap fields = place.toMap()["sorting_fields"].toMap();
        // A missing field reads as 0, so this fails for a place without a temperature as well as
        // for a cold one.
        EXPECT_GE(fields["temp_c"].toMap()["value"].toDouble(), 17);
        EXPECT_GT(fields["price_eur"].toMap()["value"].toDouble(), 0);
    }
}

TEST_F(DiscoveryMethodsTests, ListsThisMonthsThemeAndCitiesOnRequest)
{
    const QVariantList plain = call("mobile.getInspiration", {}).toList();
    const QVariantList full =
        call("mobile.getInspiration", {{"include_best_this_month", 1}, {"include_cities", 1}}).toList();
    // The theme of the month adds one entry, while the cities go into the entries that are there
    // already.
    EXPECT_EQ(full.size(), plain.size() + 1);
    EXPECT_FALSE(plain[0].toMap().contains("cities"));
    EXPECT_EQ(full[0].toMap()["cities"].toList().size(), full[0].toMap()["destination_count"].toInt());
}

TEST_F(DiscoveryMethodsTests, KeepsFavouritesOfEachAccount)
{
    // Returns the bare QVariant because the list action answers with a list, but a change or an
    // error with a map.
    const auto favourites = [](const QString &token, const QVariantMap &arguments) {
        QVariantMap all = arguments;
        all.insert("auth_token", token);
        return call("mobile.userFavourites", all);
    };
    const auto change = [&](const QString &token, const char *action, qint64 city) {
        return favourites(token,
                          {{"action", action},
                           {"object_id", QString::number(city)},
                           {"object_type", "city"},
                           {"last_been_there", "2026-12-15"}})
            .toMap()["success"]
            .toBool();
    };
    const QString plain = Accounts(world()).openSession(DemoAccount::Plain);
    const QString member = Accounts(world()).openSession(DemoAccount::Member);
    const QVariantMap list{{"action", "get_user_favourites"}, {"detail_level", 1}};
    // The order matters: Lisbon must be a favourite before its date is set, and Vienna is added
    // only to be removed, which leaves one entry.
    EXPECT_TRUE(change(plain, "add_to_favourites", lisbon));
    EXPECT_TRUE(change(plain, "set_last_been_there", lisbon));
    EXPECT_TRUE(change(plain, "add_to_favourites", vienna));
    EXPECT_TRUE(change(plain, "remove_from_favourites", vienna));
    EXPECT_FALSE(change(plain, "add_to_favourites", 5));
    EXPECT_FALSE(change(plain, "unknown", lisbon));
    const QVariantList own = favourites(plain, list).toList();
    ASSERT_EQ(own.size(), 1);
    EXPECT_EQ(own[0].toMap()["last_been_there"], "2026-12-15");
    // This account changed nothing here, so it must still have the three favourites it started
    // with.
    EXPECT_EQ(favourites(member, list).toList().size(), 3);
    EXPECT_TRUE(favourites("expired", list).toMap().contains("code"));
}
