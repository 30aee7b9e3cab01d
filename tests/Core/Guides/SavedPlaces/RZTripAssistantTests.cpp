/*
 * Follows saved places between the device, the pending changes on disk and the server's list for a
 * reservation. The fixture books a stay, signs in, downloads the guide for two real place records
 * and then holds the clock, so a test decides when the quiet delay ends. Changes go in through the
 * assistant; the results are read from SavedPlaces and, by separate requests, from the server.
 * Injected faults lose, spoil or delay single calls, and fresh assistants stand for restarts.
 * Tests about accounts call userDidSignIn and putAwayPlaces themselves, since signing in or out
 * with TestAccount is a separate step.
 */
#include "Core/Guides/Download/HotelPhotoDownload.h"
#include "Core/Guides/Files/GuideFiles.h"
#include "Core/Guides/SavedPlaces/RZTripAssistant.h"
#include "Core/Guides/Stays/GuideStays.h"
#include "Core/Guides/Store/GuidesUnderTest.h"
#include "Core/Networking/Requests/Guides/RZKMyTripGetSavedPOIsRequestConfig.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/Identity/TestAccount.h"
#include "Core/Support/Lifecycle.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Storage/PropertyList.h"
#include "servers/World/WorldCity.h"

void installCoreGuides(Lifecycle &app);

namespace {

class RZTripAssistantTests : public GuidesUnderTest
{
protected:
    // The stay is booked before the sign-in, so that the list of stays requested afterwards
    // contains it. The guide must be there before its landmarks and secrets can be read. The clock
    // is held last; from then on the quiet delay passes only through Clock::advance.
    RZTripAssistantTests()
    {
        resvana = reserve();
        TestAccount::signIn(tokenFor(DemoAccount::ThreeStays), DemoAccount::ThreeStays);
        GuideStays::instance()->updateUnlockedGuidesList();
        EXPECT_TRUE(waitFor([&] { return GuideStays::instance()->currentResvanaInfoForUFI(city).has_value(); }));
        EXPECT_FALSE(download(city, GuideComponent::Content).error());
        const GuideContent &content = *store().getCityGuideForUFI(city)->content;
        tower = content.landmarks[0]->locationRecord;
        secret = content.citySecrets[0]->locationRecord;
        Clock::hold();
    }

    // Books the city's most popular property for the account of the three stays and returns the
    // number of the reservation. The values go to the server along with the booking.
    QString reserve(const QVariantMap &values = {}) const
    {
        const qint64 property =
            servers().world().city(*servers().world().atlas().find(PlaceKind::City, city)).byPopularity().front()->id;
        return control("addReservation",
                       {{"email", "three@example.com"}, {"hotel_id", property}, {"values", values}})["bn"]
            .toString();
    }
    static void loadStays()
    {
        const auto &store = AggregateResvanaCloud::instance();
        EXPECT_FALSE(errorOf([&](auto done) { store->refreshResvanas(done); }));
    }

    // Asks the server itself, so the result doesn't depend on what the device has stored. A failed
    // or empty reply gives an empty list, the same as a stay without places.
    QVariantList placesOnServer(const QString &stay) const
    {
        return send(RZKMyTripGetSavedPOIsRequestConfig({stay})).content.toMap()[stay].toList();
    }
    QVariantList placesOnServer() const { return placesOnServer(resvana); }
    // Polls the list of the stay booked by the fixture, not of whichever stay is current. Tests
    // with a second stay depend on that.
    bool serverHas(qsizetype count) const
    {
        return waitFor([&] { return placesOnServer().size() == count; });
    }
    std::vector<RZLocationRecord> savedPlaces() const { return SavedPlaces::forUFI(city)->orderedSavedPlaces(); }

    // As a member it is set before the body of the constructor runs, so the variant already
    // applies to the sign-in and the download.
    const ExperimentVariant sync{"guide_saved_places_sync_iphone", 1};
    QString resvana;
    RZLocationRecord tower, secret;
};

} // namespace

TEST_F(RZTripAssistantTests, SendsChangesTogetherAfterQuietDelay)
{
    const auto assistant = RZTripAssistant::forUFI(city);
    assistant->savePlace(tower);
    assistant->savePlace(secret);
    // The delay ends between 9 and 11 seconds: nothing is sent after 9, and 2 more bring both
    // places to the server.
    Clock::advance(9);
    EXPECT_TRUE(placesOnServer().isEmpty());
    Clock::advance(2);
    EXPECT_TRUE(serverHas(2));

    assistant->removeSavedPlace(tower);
    Clock::advance(11);
    EXPECT_TRUE(serverHas(1));
    // Only the secret is left, and this is the server's type for it.
    EXPECT_EQ(placesOnServer().first().toMap()["type"], "contributors");
}

TEST_F(RZTripAssistantTests, SendsChangeThatWasMadeDuringFailedRequest)
{
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "mobile.myTripSavePOIs"}, {"times", 1}});
    const auto assistant = RZTripAssistant::forUFI(city);
    assistant->savePlace(tower);
    Clock::advance(11);
    // The first request has been started by the advance and is going to fail. This change must not
    // get lost when the failure is handled.
    assistant->savePlace(secret);
    EXPECT_TRUE(waitFor([] { return servers().faults().list().isEmpty(); }));
    // The moment at which the next attempt gets scheduled isn't known here, so each poll moves the
    // clock by more than a whole delay. A single advance could come too early.
    EXPECT_TRUE(waitFor([this] {
        Clock::advance(11);
        return placesOnServer().size() == 2;
    }));
}

TEST_F(RZTripAssistantTests, SendsUnconfirmedChangesAfterRestart)
{
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "mobile.myTripSavePOIs"}, {"times", 1}});
    {
        // An own instance instead of the one from forUFI, so that it ends with this block. The
        // next one can then know of the tower only from what was stored.
        const auto assistant = std::make_shared<RZTripAssistant>(city);
        assistant->savePlace(tower);
        Clock::advance(11);
        EXPECT_TRUE(waitFor([] { return servers().faults().list().isEmpty(); }));
    }
    const auto restarted = std::make_shared<RZTripAssistant>(city);
    // Sends the pending place without any advance of the clock.
    restarted->synchronise();
    EXPECT_TRUE(serverHas(1));
    EXPECT_EQ(savedPlaces(), std::vector{tower});
}

// The server saves both places, but the application doesn't get the response.
TEST_F(RZTripAssistantTests, RemovesPlaceWhoseSavingWasNotConfirmed)
{
    injectFault({{"fault", "status"}, {"calls", "mobile.myTripSavePOIs"}, {"times", 1}});
    auto assistant = std::make_shared<RZTripAssistant>(city);
    assistant->savePlace(tower);
    assistant->savePlace(secret);
    Clock::advance(11);
    EXPECT_TRUE(serverHas(2));
    // The new assistant learns from this mark that the server may have the places. If it started
    // before the mark was on disk, it could take the removal of the tower for the undoing of an
    // unsent save, and send nothing.
    EXPECT_TRUE(waitFor([this] {
        const QVariantList pending = PropertyList::readFile(offlineFolderForUFI(city) + "/pendingPlaces").toList();
        return !pending.isEmpty() && pending.first().toMap()["sent"].toBool();
    }));
    assistant = std::make_shared<RZTripAssistant>(city); // as after a restart
    assistant->removeSavedPlace(tower);
    assistant->synchronise();
    EXPECT_TRUE(serverHas(1));
    EXPECT_EQ(savedPlaces(), std::vector{secret});
    // The same must work for the last place, when the list that remains is empty.
    assistant->removeSavedPlace(secret);
    Clock::advance(11);
    EXPECT_TRUE(serverHas(0));
}

TEST_F(RZTripAssistantTests, KeepsPlacesOfBothSides)
{
    const auto assistant = RZTripAssistant::forUFI(city);
    assistant->savePlace(secret);
    Clock::advance(11);
    EXPECT_TRUE(serverHas(1));

    // Another device has saved the tower and removed the secret.
    SavedPlaces::forUFI(city)->setOrderedSavedPlaces({tower});
    // The device now lists only the tower and the server only the secret. Neither side wins: both
    // end up with 2 places, those of the device first.
    assistant->synchronise();
    EXPECT_TRUE(serverHas(2));
    EXPECT_EQ(savedPlaces(), (std::vector{tower, secret}));
}

TEST_F(RZTripAssistantTests, FailedFetchChangesNothing)
{
    const auto assistant = RZTripAssistant::forUFI(city);
    assistant->savePlace(tower);
    Clock::advance(11);
    EXPECT_TRUE(serverHas(1));
    assistant->removeSavedPlace(tower);
    // The reply to the next fetch is a web page instead of data. It must neither count as an empty
    // list nor hold back the pending removal.
    injectFault({{"fault", "html"}, {"calls", "mobile.myTripGetSavedPOIs"}, {"times", 1}});
    assistant->synchronise();
    EXPECT_TRUE(serverHas(0));
    EXPECT_TRUE(savedPlaces().empty());
}

TEST_F(RZTripAssistantTests, PutsPlacesAwayAtSignOutUntilSameUserReturns)
{
    RZTripAssistant::userDidSignIn();
    // Without a number of times the fault lasts until the faults are cleared below, so the tower
    // exists only on the device.
    injectFault({{"fault", "drop"}, {"calls", "mobile.myTrip*"}}); // the server has none of them
    RZTripAssistant::forUFI(city)->savePlace(tower);
    // Wait for the file, since it is written some time after savePlace returns.
    EXPECT_TRUE(waitFor([&] { return QFile::exists(offlineFolderForUFI(city) + "/favouritePlaces"); }));
    const auto signInAs = [](qint64 account) {
        TestAccount::signIn(tokenFor(account), account);
        RZTripAssistant::userDidSignIn();
    };
    // Two other accounts take turns, so that putting away the empty list of the first is shown not
    // to replace the places kept for the owner.
    for (const qint64 other : {DemoAccount::Plain, DemoAccount::Member}) {
        TestAccount::signOut();
        RZTripAssistant::putAwayPlaces();
        EXPECT_TRUE(savedPlaces().empty());
        signInAs(other);
        EXPECT_TRUE(savedPlaces().empty());
    }
    TestAccount::signOut();
    RZTripAssistant::putAwayPlaces();
    signInAs(DemoAccount::ThreeStays);
    EXPECT_EQ(savedPlaces(), std::vector{tower});

    // With the server reachable again, the tower must still count as unsent. The stays are loaded
    // anew first, because a place is sent for a reservation.
    servers().faults().clear();
    GuideStays::instance()->updateUnlockedGuidesList();
    EXPECT_TRUE(waitFor([&] { return GuideStays::instance()->currentResvanaInfoForUFI(city).has_value(); }));
    RZTripAssistant::forUFI(city)->synchronise();
    EXPECT_TRUE(serverHas(1));
}

TEST_F(RZTripAssistantTests, KeepsOnlyUnsentPlacesAfterSignOut)
{
    RZTripAssistant::userDidSignIn();
    const auto assistant = RZTripAssistant::forUFI(city);
    assistant->savePlace(tower);
    Clock::advance(11);
    // From here on the tower is confirmed by the server, while the secret saved below is not. The
    // test depends on this difference.
    EXPECT_TRUE(serverHas(1));
    TestAccount::signOut();
    // Without a reservation it can't be sent.
    EXPECT_FALSE(GuideStays::instance()->currentResvanaInfoForUFI(city));
    assistant->savePlace(secret);
    RZTripAssistant::putAwayPlaces();

    TestAccount::signIn(tokenFor(DemoAccount::ThreeStays), DemoAccount::ThreeStays);
    RZTripAssistant::userDidSignIn();
    // The tower isn't put back from the device, as the server has it. Only the secret would have
    // been lost.
    EXPECT_EQ(savedPlaces(), std::vector{secret});
    GuideStays::instance()->updateUnlockedGuidesList();
    EXPECT_TRUE(waitFor([&] { return GuideStays::instance()->currentResvanaInfoForUFI(city).has_value(); }));
    RZTripAssistant::forUFI(city)->synchronise();
    // Synchronising sends the secret and fetches the tower, so both sides reach 2.
    EXPECT_TRUE(serverHas(2));
    EXPECT_EQ(savedPlaces().size(), 2u);
}

TEST_F(RZTripAssistantTests, UnitesPlacesOfAllStaysInTheCity)
{
    RZTripAssistant::userDidSignIn();
    const auto assistant = RZTripAssistant::forUFI(city);
    assistant->savePlace(tower);
    Clock::advance(11);
    EXPECT_TRUE(serverHas(1));
    // The tower stays in the list of the cancelled reservation, while the secret goes to that of
    // the new one. The account's places are thus spread over two lists.
    control("cancelReservation", {{"bn", resvana}});
    const QString next = reserve();
    loadStays();
    // The secret must not be saved before the new stay is the current one, or it would be sent to
    // the old list.
    EXPECT_TRUE(waitFor([&] { return GuideStays::instance()->currentResvanaInfoForUFI(city)->resvanaID == next; }));
    assistant->savePlace(secret);
    Clock::advance(11);
    EXPECT_TRUE(waitFor([&] { return placesOnServer(next).size() == 1; }));

    TestAccount::signOut();
    RZTripAssistant::putAwayPlaces();
    EXPECT_TRUE(savedPlaces().empty());
    TestAccount::signIn(tokenFor(DemoAccount::ThreeStays), DemoAccount::ThreeStays);
    RZTripAssistant::userDidSignIn();
    loadStays();
    assistant->synchronise();
    // The device was emptied at the sign-out, so two places can only come from both lists
    // together.
    EXPECT_TRUE(waitFor([this] { return savedPlaces().size() == 2; }));

    assistant->removeSavedPlace(tower);
    Clock::advance(11);
    // This looks at the cancelled stay, where the tower was saved. Removing it from the current
    // stay alone would let the next union bring it back.
    EXPECT_TRUE(serverHas(0)) << "the place would come back";
}

TEST_F(RZTripAssistantTests, RemovesPlaceThatWasRemovedJustBeforeSignOut)
{
    RZTripAssistant::userDidSignIn();
    const auto assistant = RZTripAssistant::forUFI(city);
    assistant->savePlace(tower);
    assistant->savePlace(secret);
    Clock::advance(11);
    EXPECT_TRUE(serverHas(2));
    assistant->removeSavedPlace(tower);
    // The clock hasn't moved since the removal, so the server still has both places. The removal
    // has to be put away too, or the next fetch would restore the tower.
    RZTripAssistant::putAwayPlaces();
    RZTripAssistant::userDidSignIn();
    assistant->synchronise();
    EXPECT_TRUE(serverHas(1));
    EXPECT_EQ(savedPlaces(), std::vector{secret});
}

TEST_F(RZTripAssistantTests, IgnoresPlacesThatArriveAfterSignOut)
{
    const auto assistant = RZTripAssistant::forUFI(city);
    assistant->savePlace(tower);
    Clock::advance(11);
    EXPECT_TRUE(serverHas(1));

    injectFault({{"fault", "delay"}, {"amount", 1000}, {"calls", "mobile.myTripGetSavedPOIs"}, {"times", 1}});
    assistant->synchronise();
    // The fault is used up once the request has reached the server. Only then is a reply on its
    // way that can arrive after the places were put away.
    ASSERT_TRUE(waitFor([] { return servers().faults().list().isEmpty(); }));
    RZTripAssistant::putAwayPlaces();
    Clock::advance(1);
    EXPECT_EQ(placesOnServer().size(), 1); // its response comes after the delayed one
    EXPECT_TRUE(savedPlaces().empty());
}

TEST_F(RZTripAssistantTests, KeepsPlacesAfterExpiredSessionForSameUserOnly)
{
    // Unlike a chosen sign-out, an expired session comes without putAwayPlaces. The places stay
    // where they are, and userDidSignIn has to decide by the account whether to keep them.
    const auto signInAgain = [](qint64 account) {
        TestAccount::signOut(AccountSession::End::TokenExpired);
        TestAccount::signIn(tokenFor(account), account);
        RZTripAssistant::userDidSignIn();
    };
    RZTripAssistant::userDidSignIn();
    RZTripAssistant::forUFI(city)->savePlace(tower);
    EXPECT_TRUE(waitFor([&] { return QFile::exists(offlineFolderForUFI(city) + "/favouritePlaces"); }));
    signInAgain(DemoAccount::ThreeStays);
    EXPECT_EQ(savedPlaces(), std::vector{tower});
    signInAgain(DemoAccount::Plain);
    EXPECT_TRUE(savedPlaces().empty());
}

TEST_F(RZTripAssistantTests, SavesPlacesForAccountsStayDuringThatOfCompanion)
{
    const QVariantMap own = control("listReservations", {{"email", "three@example.com"}})[resvana].toMap();
    // The companion's stay is at the same property but starts a day earlier. It is booked without
    // the account's address and reaches the device only by its number and PIN.
    const QVariantMap companions = control(
        "addReservation",
        {{"hotel_id", own["hotel_id"]}, {"values", QVariantMap{{"checkin", own["checkin"].toDate().addDays(-1)}}}});
    const auto &store = AggregateResvanaCloud::instance();
    EXPECT_FALSE(errorOf([&](auto done) {
        store->addDeviceResvana(companions["bn"].toString(), companions["pincode"].toString(), done);
    }));
    // The guide goes by the companion's stay now, yet the place must be sent for the account's
    // own, which is the one that serverHas asks about.
    EXPECT_EQ(GuideStays::instance()->currentResvanaInfoForUFI(city)->resvanaID, companions["bn"]);
    RZTripAssistant::forUFI(city)->savePlace(tower);
    Clock::advance(11);
    EXPECT_TRUE(serverHas(1));
}

TEST_F(RZTripAssistantTests, RemovesPropertyPhotoOfFormerUserAfterRestart)
{
    const auto stay = GuideStays::instance()->currentResvanaInfoForUFI(city);
    const QString photo = offlinePhotoPath(city, stay->hotelImagePath);
    const auto isRemoved = [&] { return !QFile::exists(photo); };
    storeHotelPhoto(city);
    ASSERT_TRUE(waitFor([&] { return !isRemoved(); }));
    // Makes the present user known as the one the photo belongs to, for comparison after the
    // restart.
    RZTripAssistant::userDidSignIn();

    std::unique_ptr<Lifecycle> app;
    // A new Lifecycle with the guides installed stands for a new start. The sign-in comes after
    // the Connect phase, so that the installed code is there to notice it.
    const auto signInAfterRestart = [&](qint64 account) {
        TestAccount::signOut(AccountSession::End::TokenExpired);
        app = std::make_unique<Lifecycle>();
        installCoreGuides(*app);
        app->run(LaunchPhase::Connect);
        TestAccount::signIn(tokenFor(account), account);
    };
    signInAfterRestart(DemoAccount::ThreeStays);
    // Here the wait should run out: the same user keeps the photo. The short limit keeps the test
    // from waiting the full time for something that must not happen.
    EXPECT_FALSE(waitFor(isRemoved, 300));
    signInAfterRestart(DemoAccount::Plain);
    EXPECT_TRUE(waitFor(isRemoved));
}
