/*
 * Covers the order and the dates of single stays, and the list that GuideStays builds from
 * storage, the server and the reservations. The date tests set clock and zone and need no server.
 * The list tests run against the test servers and check which stays must disappear: stored ones
 * when nobody is signed in, and cancelled ones when the server's list is out of date.
 */
#include "Core/Guides/Stays/GuideStays.h"
#include "Core/Networking/ErrorOf.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Identity/TestAccount.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Platform/Foundation/Calendar.h"

namespace {

class GuideStayTests : public testing::Test
{
protected:
    GuideStayTests() { Calendar::setNow(QDateTime({2026, 7, 10}, {12, 0}, Qt::UTC)); }

    // In July.
    static GuideStay stay(int from, int until) { return {.checkIn = {2026, 7, from}, .checkOut = {2026, 7, until}}; }
};

} // namespace

TEST_F(GuideStayTests, PrefersCurrentThenNextThenLastStay)
{
    // Seen from 10 July, 9–11 is current, 12–13 comes before 20–21 as the nearer one, and of the
    // past stays the later, 4–8, precedes 1–3.
    const std::vector<GuideStay> byRelevance{stay(9, 11), stay(12, 13), stay(20, 21), stay(4, 8), stay(1, 3)};
    for (size_t first = 0; first < byRelevance.size(); ++first) {
        for (size_t second = 0; second < byRelevance.size(); ++second)
            EXPECT_EQ(isResvanaMoreRelevantThenResvana(byRelevance[first], byRelevance[second]), first < second);
    }
}

TEST_F(GuideStayTests, CountsDaysOfDevice)
{
    const GuideStay stay{.checkIn = {2026, 7, 10}, .checkOut = {2026, 7, 12}};
    Calendar::setZone(QTimeZone("America/Los_Angeles"));
    // Los Angeles is 7 hours behind UTC in July, so 05:00 is 22:00 of the day before. A comparison
    // in UTC would call the stay current too early.
    Calendar::setNow(QDateTime({2026, 7, 10}, {5, 0}, Qt::UTC)); // still the 9th there
    EXPECT_TRUE(stay.isUpcoming());
    Calendar::setNow(QDateTime({2026, 7, 13}, {5, 0}, Qt::UTC)); // the evening of the 12th
    EXPECT_TRUE(stay.isCurrent());
    // This is 01:00 on the 13th there. The day of check-out itself still counts as current.
    Calendar::setNow(QDateTime({2026, 7, 13}, {8, 0}, Qt::UTC));
    EXPECT_TRUE(stay.isPast());
}

using GuideStaysTests = ServersUnderTest;

TEST_F(GuideStaysTests, RemovesStoredStaysWhenItStartsSignedOut)
{
    const QString key = "kKeyCityGuidesUnlockedList";
    KeyValueStorage &storage = KeyValueStorage::defaultStorage();
    storage.storeObject(QVariantList{QVariantMap{{"guide_ufi", 20}, {"hotel_name", "Hotel Alba"}}}, key,
                        KeyValueStorageCityGuideDomain);
    // While a session may yet be restored, the stored stays are kept, as their owner may come
    // back. Once that is ruled out, they go from the list and from storage.
    AccountSession::setAwaitingRestore(true);
    EXPECT_EQ(std::make_shared<GuideStays>()->unlockedCityGuides().size(), 1u);
    AccountSession::setAwaitingRestore(false);
    EXPECT_TRUE(std::make_shared<GuideStays>()->unlockedCityGuides().empty());
    EXPECT_FALSE(storage.objectForKey(key, KeyValueStorageCityGuideDomain).isValid());
}

TEST_F(GuideStaysTests, OmitsCancelledStayOfOlderServerList)
{
    const auto stays = GuideStays::instance();
    TestAccount::signIn(tokenFor(DemoAccount::ThreeStays), DemoAccount::ThreeStays);
    stays->updateUnlockedGuidesList();
    QString number;
    const auto findStayOfServerList = [&] {
        for (const GuideStay &stay : stays->unlockedCityGuides()) {
            if (!stay.guideLanguages.isEmpty()) // only the server knows them
                number = stay.resvanaID;
        }
        return !number.isEmpty();
    };
    ASSERT_TRUE(waitFor(findStayOfServerList));

    // No newer list of guides can arrive from now on, so the server's last one still contains the
    // stay that is cancelled next.
    injectFault({{"fault", "drop"}, {"calls", "mobile.getMyAvailableGuides"}});
    control("cancelReservation", {{"bn", number}});
    const auto &store = AggregateResvanaCloud::instance();
    EXPECT_FALSE(errorOf([&](auto done) { store->refreshResvanas(done); }));
    const auto cancelled = store->storedResvanaWithIdentifier(number);
    ASSERT_TRUE(cancelled && cancelled->cancelled);
    // The cancellation is known only from the reservations and must outweigh the older list.
    EXPECT_EQ(std::ranges::count(stays->unlockedCityGuides(), number, &GuideStay::resvanaID), 0);
}
