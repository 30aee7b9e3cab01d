/*
 * Checks how reservations are sorted into groups, and how recently viewed hotels are divided into
 * sections and counted by a badge. The data is built in memory with dates relative to today, so
 * the results do not depend on the day of the run. The badge is fed with the sections that
 * organizeHotelsBySearchOptions() makes, and its mark of what was seen outlives the controller.
 */
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Recents/RZRecentlyViewBadgeController.h"
#include "Core/Recents/ReservationGroups.h"
#include "Platform/Foundation/Calendar.h"

#include <gtest/gtest.h>

namespace {

using enum ReservationGroup::Kind;

// The stay ends at daysFromToday + 2: with -1 it runs from yesterday to tomorrow, and with -2 it
// ends today.
std::shared_ptr<RZCompletedResvana> twoNights(const QString &number, int daysFromToday)
{
    auto resvana = std::make_shared<RZCompletedResvana>();
    resvana->resvana_id = number;
    resvana->checkin = Calendar::today().addDays(daysFromToday);
    resvana->checkout = resvana->checkin.addDays(2);
    return resvana;
}

QStringList numbersIn(const ReservationGroup &group)
{
    QStringList numbers;
    for (const auto &resvana : group.resvanas)
        numbers << resvana->resvana_id;
    return numbers;
}

// One property in each of the cities, which are known by name only.
RecentlyViewedSections sectionsFor(const QStringList &cities, const RZSearchOptions &current = {})
{
    RecentHotels hotels;
    for (const QString &name : cities) {
        hotels.push_back(std::make_shared<Hotel>());
        hotels.back()->hotel_id = int(hotels.size());
        // The same for all, so a grouping by this number would put different cities together.
        hotels.back()->city_id = -1;
        hotels.back()->cityName = name;
    }
    return organizeHotelsBySearchOptions(hotels, current);
}

} // namespace

TEST(ReservationGroupsTests, GroupsAndOrdersReservations)
{
    const auto noShow = twoNights("no-show", -5);
    // With both flags set, the no-show has to win over the cancellation.
    noShow->noShow = noShow->cancelled = true;
    const auto groups = groupReservations({twoNights("later", 9), twoNights("old", -30), noShow,
                                           twoNights("current", -1), twoNights("leaves today", -2)});
    ASSERT_EQ(groups.size(), 3u);
    // The first group runs from the earliest stay to the latest, the second from the latest back.
    // A stay that ends tomorrow is still in the first, while one that ends today is already in the
    // second.
    EXPECT_EQ(numbersIn(groups[0]), QStringList({"current", "later"}));
    EXPECT_EQ(numbersIn(groups[1]), QStringList({"leaves today", "old"}));
    EXPECT_EQ(groups[2].kind, NoShow);
    EXPECT_TRUE(canHideReservation(*groups[1].resvanas[0]));
    EXPECT_TRUE(shouldShowModifyOrCancel(*groups[0].resvanas[0]));
}

TEST(ReservationGroupsTests, KeepsEmptyUpcomingGroup)
{
    const auto cancelled = twoNights("1", 5);
    cancelled->cancelled = true;
    const auto groups = groupReservations({cancelled});
    // The cancelled stay lies ahead but does not count as upcoming. The upcoming group keeps its
    // first place even when empty.
    ASSERT_EQ(groups.size(), 2u);
    EXPECT_TRUE(groups[0].resvanas.empty());
    EXPECT_EQ(groups[1].kind, Cancelled);
    EXPECT_FALSE(shouldShowModifyOrCancel(*cancelled));
}

TEST(ReservationGroupsTests, AddsUpPricesOfCancelledRooms)
{
    const auto room = [](const char *offer, int price) {
        return QVariantMap{{"room_id", offer}, {"price", price}, {"cancel_date", "2027-01-02 10:00:00"}};
    };
    // Nothing but the cancel_date of the rooms says that the reservation is cancelled. Two rooms
    // share the id 11 and both must count: 100 + 80 + 70 = 250.
    const auto cancelled = RZCompletedResvana::fromSavedDictionary(
        {{"id", 1}, {"pincode", "2"}, {"rooms", QVariantList{room("11", 100), room("11", 80), room("12", 70)}}});
    EXPECT_TRUE(cancelled->cancelled);
    EXPECT_EQ(originalRoomsPrice(*cancelled), 250);
}

TEST(RecentlyViewedTests, SeparatesUnknownCitiesByName)
{
    // The two hotels in Alba are not neighbours in the list, yet they have to end up in one
    // section.
    const auto sections = sectionsFor({"Alba", "Bra", "Alba"});
    ASSERT_EQ(sections.size(), 2u);
    EXPECT_EQ(sections[0].searchOptions->destination()->string(), "Alba");
    EXPECT_EQ(sections[0].hotels.size(), 2u);
}

TEST(RecentlyViewedTests, BadgeCountsCitiesAheadOfTheOneSeenFirst)
{
    const auto countAfterRelaunch = [](const RecentlyViewedSections &sections) {
        // A new controller knows only what the earlier one has stored, as after a relaunch.
        RZRecentlyViewBadgeController badge;
        badge.updateBadgeCount(sections);
        return badge.badgeCount();
    };
    RZRecentlyViewBadgeController badge;
    badge.updateBadgeCount(sectionsFor({"Alba", "Bra", "Cuneo"}));
    EXPECT_EQ(badge.badgeCount(), 3);
    badge.markAsSeen();

    // Alba was first when the badge was marked as seen. It still leads here, so the count is 0;
    // with Bra ahead of it the count is 1. Another length of stay makes it a different search, so
    // the mark matches nothing and both sections count.
    EXPECT_EQ(countAfterRelaunch(sectionsFor({"Alba", "Alba", "Bra"})), 0);
    EXPECT_EQ(countAfterRelaunch(sectionsFor({"Bra", "Alba", "Cuneo"})), 1);
    RZSearchOptions longerStay;
    longerStay.setNumberOfNights(4);
    EXPECT_EQ(countAfterRelaunch(sectionsFor({"Alba", "Bra"}, longerStay)), 2);
}
