/*
 * Exercises the collections of the shared HotelCloud against the test servers, as a guest and with
 * an account. The tests save properties made by hotel(), whose second argument sets the viewing
 * time back, and then look at counts, membership or texts. Downloads run in the background, so a
 * test that signs in or forces a refresh calls waitForRefresh() before it looks. A separately
 * constructed HotelCloud plays the app after a restart, since it has just what was stored.
 */
#include "Core/Stores/Hotels/HotelCloudUnderTest.h"

#include "Core/Localization/RZSettings.h"
#include "Core/Networking/Reporting/EventUpload.h"
#include "Core/Tracking/EventsSoFar.h"

using enum HotelCollection;

namespace {

class HotelCloudTests : public HotelCloudUnderTest
{
protected:
    static void waitForRefresh()
    {
        // Both lists have to be idle, as a sign-in refreshes them separately.
        EXPECT_TRUE(waitFor([] { return !cloud().isLoadingSeenHotels() && !cloud().isLoadingFavoriteHotels(); }));
    }
};

} // namespace

TEST_F(HotelCloudTests, TrimsOnlyViewedProperties)
{
    // Number 0 was viewed 100 minutes ago and number 27 only 73, so the lowest numbers are the
    // oldest. Viewed has room for 26 and drops numbers 0 and 1.
    for (size_t i = 0; i < 28; ++i) {
        for (const auto collection : {Booked, Viewed, Favorites})
            cloud().saveHotel(*hotel(i, 100 - int(i)), collection);
    }
    const HotelCloud restarted;
    EXPECT_EQ(restarted.countOfHotelsInCollection(Viewed), 26);
    EXPECT_FALSE(restarted.isInCollection(id(1), Viewed));
    EXPECT_TRUE(restarted.lastViewed(*hotel(2)).isValid());
    EXPECT_EQ(restarted.countOfHotelsInCollection(Booked), 28);
    EXPECT_EQ(restarted.countOfHotelsInCollection(Favorites), 28);
}

TEST_F(HotelCloudTests, FindsPropertyWithLongIDAfterRestart)
{
    const auto property = hotel(0);
    // This id doesn't fit into 32 bits, so it would come back changed if storing or reading
    // narrowed it.
    property->hotel_id = 5'000'000'000;
    cloud().saveHotel(*property, Booked);
    const auto stored = HotelCloud().hotelForID(property->hotel_id);
    ASSERT_TRUE(stored);
    EXPECT_EQ(stored->hotel_id, property->hotel_id);
}

TEST_F(HotelCloudTests, CopiesOrDownloadsBookedPropertiesAndFailsOnlyForUnknownOnes)
{
    cloud().saveHotel(*hotel(0), Viewed);
    cloud().removeHotel(*hotel(0), Viewed);
    size_t found = 0;
    Error failure;
    const auto known =
        cloud().getHotels({id(0), id(1)}, [&](const HotelsByID &hotels, const Error &) { found = hotels.size(); });
    const auto unknown =
        cloud().getHotels({id(2), 1}, [&](const HotelsByID &, const Error &error) { failure = error; });
    // A cancelled request must not call back at all, not even with an error.
    cloud().getHotels({id(3)}, [](const HotelsByID &, const Error &) { ADD_FAILURE(); }).cancel();
    // The handles turn false when their requests are over.
    ASSERT_TRUE(waitFor([&] { return !known && !unknown; }));
    EXPECT_EQ(found, 2);
    EXPECT_EQ(failure.code(), kURLErrorNoHotelsFound);
    // Numbers 0, 1 and 2 are kept, the last although its request failed for the unknown id beside
    // it. Number 3 was cancelled before it arrived.
    EXPECT_EQ(cloud().countOfHotelsInCollection(Booked), 3);
}

TEST_F(HotelCloudTests, ReportsFavouritesAtSignInAndKeepsThemUntilTheServerHasThem)
{
    cloud().saveHotel(*hotel(0, 600), Favorites);
    const QString token = tokenFor(DemoAccount::Frequent);
    TestAccount::signIn(token);
    waitForRefresh();
    EXPECT_EQ(cloud().countOfHotelsInCollection(Favorites), 51);
    EXPECT_EQ(cloud().countOfHotelsInCollection(Viewed), 26);

    bool isUploaded = false;
    uploadEvents(eventsSoFar(), [&](bool isTaken) { isUploaded = isTaken; });
    ASSERT_TRUE(waitFor([&] { return isUploaded; }));
    // Signing out empties the list on the device, so a favourite that is there after the next
    // sign-in can only have come from the server.
    TestAccount::signOut();
    EXPECT_EQ(cloud().countOfHotelsInCollection(Favorites), 0);
    TestAccount::signIn(token);
    waitForRefresh();
    EXPECT_TRUE(cloud().isInCollection(id(0), Favorites));
}

TEST_F(HotelCloudTests, RefreshPrunesStaleEntriesAndKeepsRemovals)
{
    TestAccount::signIn(tokenFor(DemoAccount::Plain));
    waitForRefresh();
    // The forced refresh drops what was viewed 40 minutes ago and isn't in the account's list, but
    // keeps what is only 20 minutes old.
    cloud().saveHotel(*hotel(0, 40), Viewed);
    cloud().saveHotel(*hotel(1, 20), Viewed);
    cloud().updateSeenHotels(true);
    waitForRefresh();
    EXPECT_FALSE(cloud().isInCollection(id(0), Viewed));
    EXPECT_TRUE(cloud().isInCollection(id(1), Viewed));

    const auto listed = cloud().hotelsInCollection(Viewed).rbegin()->second;
    cloud().removeHotel(*listed, Viewed);
    // Without force, an update so soon after the last one starts no request.
    cloud().updateSeenHotels(false);
    EXPECT_FALSE(cloud().isLoadingSeenHotels());
    cloud().updateSeenHotels(true);
    waitForRefresh();
    // The account's 8 and number 1 made 9, and one was removed. A count of 9 would mean that the
    // refresh had brought it back.
    EXPECT_EQ(cloud().countOfHotelsInCollection(Viewed), 8);
}

TEST_F(HotelCloudTests, KeepsPropertiesViewedLongBeforeSignIn)
{
    // A whole day is far beyond the age that is pruned above, but views from before the sign-in
    // are exempt.
    cloud().saveHotel(*hotel(0, 24 * 60), Viewed);
    TestAccount::signIn(tokenFor(DemoAccount::Plain));
    waitForRefresh();
    EXPECT_TRUE(cloud().isInCollection(id(0), Viewed));
    EXPECT_GT(cloud().countOfHotelsInCollection(Viewed), 1);
}

TEST_F(HotelCloudTests, ChangeOfAccountCancelsRefreshes)
{
    // The shared cloud has to exist before the sign-ins to take part in them.
    cloud();
    TestAccount::signIn(tokenFor(DemoAccount::Frequent));
    // Comes while the refreshes for the first account are under way. The counts below are those of
    // the second account alone.
    TestAccount::signIn(tokenFor(DemoAccount::Plain));
    waitForRefresh();
    EXPECT_EQ(cloud().countOfHotelsInCollection(Favorites), 0);
    EXPECT_EQ(cloud().countOfHotelsInCollection(Viewed), 8);
}

TEST_F(HotelCloudTests, DownloadsTextsInTheNewLanguage)
{
    const auto property = hotel(0, 10);
    // A city name in a third language stands for the outdated text, which the update has to
    // replace.
    property->translatedCityName = QStringLiteral("بانكوك");
    for (const auto collection : {Booked, Viewed})
        cloud().saveHotel(*property, collection);
    // Noted beforehand, because new texts must not count as another viewing.
    const QDateTime lastViewed = cloud().lastViewed(*hotel(0));
    RZSettings::shared()->setLanguageCode(LanguageCode("de"));
    bool isUpdated = false;
    cloud().updateTexts([&] { isUpdated = true; });
    ASSERT_TRUE(waitFor([&] { return isUpdated; }));
    for (const auto collection : {Booked, Viewed}) {
        const auto updated = cloud().hotelForID(id(0), collection);
        EXPECT_EQ(updated->reviewScoreWord, "Außergewöhnlich");
        EXPECT_EQ(updated->localizedCityName(), "Bangkok");
    }
    EXPECT_EQ(cloud().lastViewed(*hotel(0)), lastViewed);
}
