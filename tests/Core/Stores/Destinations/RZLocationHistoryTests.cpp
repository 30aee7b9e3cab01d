/*
 * Checks the list of recently chosen destinations: its order, its language, its limit, what it
 * stores and how two lists merge. Small builders make the places, and names() turns entries into
 * strings, so that order and content are compared in one step. Each history() is a new object over
 * the same default storage, so a second one shows what was persisted. Where order matters, the
 * tests set the calendar or date the entries themselves.
 */
#include "Core/Stores/Destinations/RZLocationHistory.h"

#include "Core/DataModel/Locations/Address.h"
#include "Core/DataModel/Locations/City.h"
#include "Core/DataModel/Locations/Databases/CitiesDB.h"
#include "Core/DataModel/Locations/District.h"
#include "Core/DataModel/Locations/KnownPlaces.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Platform/Foundation/Calendar.h"

#include <gtest/gtest.h>

namespace {

const QDateTime monday(QDate(2027, 3, 1), QTime(12, 0), QTimeZone::utc());

std::shared_ptr<const Location> city(qint64 id, const QString &name)
{
    // Country and coordinates are the same for all of them, so just the id and the name tell two
    // cities apart.
    return std::make_shared<City>(id, name, "City", CountryCode("pt"), CLLocationCoordinate2D{38, -9});
}

std::shared_ptr<const Location> address(const QString &street)
{
    return Address::withPlacemark({.thoroughfare = street,
                                   .subThoroughfare = "1",
                                   .locality = "Lisbon",
                                   .country = "Portugal",
                                   .ISOcountryCode = "pt"});
}

QStringList names(const RZLocationHistory::Entries &entries)
{
    QStringList names;
    for (const RZLocationHistoryEntry &entry : entries)
        names << entry.location->string();
    return names;
}

class RZLocationHistoryTests : public testing::Test
{
protected:
    static void store(const QVariant &list)
    {
        // Writes the raw list under the history's own key, past its encoding, so that a test can
        // plant malformed entries before it creates a history.
        KeyValueStorage::defaultStorage().storeObject(list, "stored_destinations");
    }
    static std::shared_ptr<RZLocationHistory> history() { return std::make_shared<RZLocationHistory>(); }
};

TEST_F(RZLocationHistoryTests, NamesPlacesInCurrentLanguage)
{
    const auto chosen = history();
    chosen->saveLocation(*CitiesDB::instance().cityForID(vienna));
    EXPECT_EQ(names(chosen->recents()), QStringList("Vienna"));
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
    // Nothing was saved again in between, so the name has to be looked up for the current language
    // rather than taken from the time of saving.
    EXPECT_EQ(names(chosen->recents()), QStringList("Wien"));
}

TEST_F(RZLocationHistoryTests, ListsNewestFirstWithoutDuplicates)
{
    const auto chosen = history();
    int changes = 0;
    const Subscription counting = chosen->observe("recents", [&] { ++changes; });
    // Two places come back: id 9001 under a new name on day 2, and Rua Augusta on day 5. A return
    // replaces the earlier entry and moves it to the front, so six saves leave four places.
    for (const auto &[place, day] : {std::pair(city(9001, "Lisbon"), 0), std::pair(city(9002, "Porto"), 1),
                                     std::pair(city(9001, "Lisboa"), 2), std::pair(address("Rua Augusta"), 3),
                                     std::pair(address("Rua do Ouro"), 4), std::pair(address("Rua Augusta"), 5)}) {
        Calendar::setNow(monday.addDays(day));
        chosen->saveLocation(*place);
    }
    // A city with id 0 isn't kept: the list stays as it was and observers hear nothing, which is
    // why six changes are counted after seven saves.
    chosen->saveLocation(*city(0, "Around here"));
    const QStringList expected{address("Rua Augusta")->string(), address("Rua do Ouro")->string(), "Lisboa", "Porto"};
    EXPECT_EQ(names(chosen->recents()), expected);
    EXPECT_EQ(names(history()->recents()), expected) << "they persist across launches";
    EXPECT_EQ(changes, 6);

    // Entry 1 is Rua do Ouro. Porto is then removed through a newly built object, so places are
    // matched by what they are and not by pointer.
    chosen->recents()[1].deleter();
    chosen->removeFromRecents({city(9002, "Porto")});
    EXPECT_EQ(names(chosen->recents()), (QStringList{expected[0], expected[2]}));
    chosen->clearRecents();
    EXPECT_TRUE(history()->recents().empty());
}

TEST_F(RZLocationHistoryTests, DistinguishesPlacesByType)
{
    const auto chosen = history();
    District district;
    // The id is the same as that of the city below, so the type alone keeps the two apart.
    ASSERT_TRUE(district.initFromDictionary({{"locationType_", int(LocationType::District)},
                                             {"id_", 9001},
                                             {"string_", "Alfama"},
                                             {"substring_", "District"}}));
    chosen->saveLocation(*city(9001, "Lisbon"));
    chosen->saveLocation(district);
    EXPECT_EQ(chosen->recents().size(), 2u);
}

TEST_F(RZLocationHistoryTests, EvictsOldestEntry)
{
    const auto chosen = history();
    // The limit is 25, so the 26th save pushes out City 0, the oldest.
    for (int i = 0; i < 26; ++i)
        chosen->saveToRecents({city(9100 + i, QString("City %1").arg(i)), monday.addDays(i)});
    // Saved last but dated a year back, this entry is itself the one to go: eviction follows the
    // dates, not the order of saving.
    chosen->saveToRecents({city(9200, "Long ago"), monday.addYears(-1)});
    ASSERT_EQ(chosen->recents().size(), 25u);
    EXPECT_EQ(chosen->recents().front().location->string(), "City 25");
    EXPECT_EQ(chosen->recents().back().location->string(), "City 1");
}

TEST_F(RZLocationHistoryTests, SkipsInvalidEntries)
{
    // This one is the bare place, without the "loc" and "created" that wrap the newer form. It is
    // still read, gets an invalid date and therefore sorts last.
    const QVariantMap older = city(9001, "Lisbon")->encodeToDictionary();
    const QVariantMap newer{{"loc", city(9002, "Porto")->encodeToDictionary()}, {"created", monday}};
    store(QVariantList{older, "broken", QVariantMap{{"loc", QVariantMap{{"id_", "?"}}}, {"created", monday}}, newer});
    const auto chosen = history();
    EXPECT_EQ(names(chosen->recents()), (QStringList{"Porto", "Lisbon"}));
    EXPECT_FALSE(chosen->recents().back().usageDate.isValid());
}

TEST_F(RZLocationHistoryTests, MergesTwoHistories)
{
    QStringList deleted;
    // The deleter notes which list its entry came from, so the test can see whose deleters a
    // merged entry runs. It refers to the local list, which has to outlive the entries.
    const auto entry = [&](const std::shared_ptr<const Location> &place, const QDateTime &date, const char *from) {
        return RZLocationHistoryEntry{place, date, [&deleted, from] { deleted << from; }};
    };
    // Seven entries become five. Id 9001 is in both lists and takes the later name and date.
    // Cities with id -1 are told apart by name, so "A" merges and "B" stays separate. The undated
    // addresses go last, the device's first.
    const auto merged = RZLocationHistory::mergeHistories(
        {entry(city(9001, "Lisbon"), monday, "device"), entry(city(-1, "A"), monday.addDays(1), "device"),
         entry(address("Rua Augusta"), {}, "device")},
        {entry(city(9001, "Lisboa"), monday.addDays(5), "account"), entry(city(-1, "B"), monday.addDays(2), "account"),
         entry(address("Rua do Ouro"), {}, "account"), entry(city(-1, "A"), monday, "account")});
    EXPECT_EQ(names(merged),
              (QStringList{"Lisboa", "B", "A", address("Rua Augusta")->string(), address("Rua do Ouro")->string()}));
    merged.front().deleter();
    // Deleting a merged place deletes it from both sources, or it would return with the next
    // merge.
    EXPECT_EQ(deleted, (QStringList{"account", "device"}));
    // "A" has day 1 on the device and day 0 in the account; the later date wins.
    EXPECT_EQ(merged[2].usageDate, monday.addDays(1));
}

} // namespace
