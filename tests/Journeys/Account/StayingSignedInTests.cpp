/*
 * Checks how long a sign-in lasts: the account returns after a restart, and an expired token leads
 * to one clear message instead of silent failure. Tests sign in, revoke the token on the server
 * and then trigger a request in different ways, by launch, list change, profile reload or list
 * refresh. account() and the stores show whether the session ended, and what a user had changed
 * must reach the server after signing in again. The order of revoking, delaying and reopening
 * decides which answer arrives first.
 */
#include "Core/DataModel/Locations/Databases/CitiesDB.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Journeys/Account/AccountData.h"
#include "Journeys/Account/AccountJourney.h"
#include "Platform/Storage/AppFolders.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

#include <QDirIterator>

using StayingSignedInTests = AccountJourney;

TEST_F(StayingSignedInTests, RestoresAccountAndReloadsProfileAfterRestart)
{
    launch();
    signIn("member@example.com");
    const QString token = account().authToken();
    // Changes the name on the server alone, so "Renamed" can reach the app only by reloading the
    // profile, not from its stored copy.
    control("changeAccount", {{"email", "member@example.com"}, {"profile", QVariantMap{{"first_name", "Renamed"}}}});

    restart();
    // Read straight after the restart without waiting, because the first requests already need the
    // token.
    EXPECT_EQ(RequestIdentity::current().authToken, token);
    EXPECT_TRUE(RequestIdentity::current().isLumaro);
    driver.waitUntil([] { return account().userProfile()->firstName == "Renamed"; });

    // Searches the app's files, subfolders included, for the token in plain form. Keychain.plist
    // is the one place allowed to contain it.
    for (QDirIterator files(AppFolders::root(), QDir::Files, QDirIterator::Subdirectories); files.hasNext();) {
        QFile file(files.next());
        if (files.fileName() != "Keychain.plist" && file.open(QFile::ReadOnly))
            EXPECT_FALSE(file.readAll().contains(token.toUtf8())) << qPrintable(file.fileName());
    }
}

TEST_F(StayingSignedInTests, ExplainsExpiredTokenAtLaunch)
{
    launch();
    signIn("plain@example.com");
    quit();
    control("revokeTokens", {{"email", "plain@example.com"}});
    // The profile reload is refused first.
    injectFault({{"fault", "delay"}, {"amount", 200}, {"calls", "resvanas.getAppUpdate"}});
    launch();
    // The question about signing in again must appear without a tap from the user.
    driver.waitFor(button("Cancel"));
    screenshot("expired token");
    EXPECT_FALSE(account().isAuthenticated());
    driver.tap(button("Cancel"));
}

TEST_F(StayingSignedInTests, ExplainsExpiredTokenWhenChangeIsRefused)
{
    launch();
    signIn("member@example.com");
    driver.waitUntil([] { return WishListService::instance()->wishlists().size() == 2; });
    control("revokeTokens", {{"email", "member@example.com"}});
    // The change is made with a token that the server no longer accepts, and it must survive until
    // the same user has signed in again.
    WishListService::instance()->wishlists().last()->addHotelWithId(4242);
    driver.waitFor("You have been signed out");
    EXPECT_FALSE(account().isAuthenticated());
    driver.tap(button("Cancel"));
    signIn("member@example.com");
    driver.waitUntil([] {
        const WishLists &lists = WishListService::instance()->wishlists();
        // The lists can be empty while they load, and last() needs at least one element.
        return !lists.isEmpty() && lists.last()->hotelIds().contains(4242);
    });
}

TEST_F(StayingSignedInTests, ExplainsExpiredTokenWhenProfileIsRefused)
{
    launch();
    signIn("plain@example.com");
    processEventsFor(1500); // the requests after a sign-in would report it, too
    control("revokeTokens", {{"email", "plain@example.com"}});
    account().reloadUserProfile();
    driver.waitFor("You have been signed out");
    EXPECT_FALSE(account().isAuthenticated());
    driver.settle();
    driver.tap(button("Cancel"));
    // Leaves time for a second refusal to arrive, which must not bring the message back once it
    // was dismissed.
    processEventsFor(500);
    driver.settle();
    EXPECT_FALSE(driver.sees("You have been signed out"));
}

TEST_F(StayingSignedInTests, SignsInWhileAnotherQuestionIsOpen)
{
    launch();
    signIn("member@example.com");
    driver.waitUntil([] { return WishListService::instance()->wishlists().size() == 2; });
    // Opens an unrelated alert first, so that the message about the session has to appear while it
    // is still there.
    showMessage("Discard your review?", {}, "Cancel", {"Discard"});
    driver.settle();
    control("revokeTokens", {{"email", "member@example.com"}});
    WishListService::instance()->updateWishlists(true);
    driver.waitFor("You have been signed out");
    driver.settle();
    driver.tap(button("Sign in"));
    driver.settle();
    signInOnScreen("member@example.com");
    driver.waitUntil([] { return account().isAuthenticated(); });
}

TEST_F(StayingSignedInTests, ForgetsGuidesOfStaysWhenTokenHasExpiredAtLaunch)
{
    launch();
    signIn("member@example.com");
    GuideStays::instance()->updateUnlockedGuidesList();
    // Waits for the stored copy, not just the one in memory, because quit() follows and the next
    // launch starts from storage.
    driver.waitUntil([] { return !storedGuideStays().isEmpty(); });
    quit();
    control("revokeTokens", {{"email", "member@example.com"}});
    launch();
    driver.waitUntil([] { return !account().isAuthenticated(); });
    // Guides belong to the user's stays, so both the stored and the loaded ones must go with the
    // session.
    EXPECT_EQ(storedGuideStays(), QStringList());
    EXPECT_TRUE(GuideStays::instance()->unlockedCityGuides().empty());
}

TEST_F(StayingSignedInTests, ShowsAccountNoticeAndStaysSignedIn)
{
    launch();
    signIn("plain@example.com");
    control("setAccountNotice", {{"title", "New terms"}, {"message", "Please read them."}});
    reopen();
    driver.waitUntil([this] { return driver.sees("New terms"); });
    driver.tap(button("OK"));
    EXPECT_TRUE(account().isAuthenticated());
}

TEST_F(StayingSignedInTests, LateRefusalOfEarlierTokenKeepsNextUserSignedIn)
{
    launch();
    signIn("plain@example.com");
    control("revokeTokens", {{"email", "plain@example.com"}});
    // Serves as a marker: once the app knows the country "jp", an update answer has arrived.
    // Checking the account earlier could miss the refusal that is still on its way.
    control("setCountry", {{"country", "jp"}});
    injectFault({{"fault", "delay"}, {"amount", 500}, {"calls", "resvanas.getAppUpdate"}});
    // Sends the request with the first user's token; the delay lets the second user sign in before
    // it is answered.
    reopen();
    signIn("member@example.com");
    driver.waitUntil([this] { return resvana->ipCountryCode().code() == "jp"; });
    EXPECT_EQ(account().authEmail(), "member@example.com");
}

TEST_F(StayingSignedInTests, ReloadsResultsWithTheirFilterOnSignInAndSignOut)
{
    launch();
    HotelResults &results = HotelResults::instance();
    const auto waitForResults = [&] {
        // Requires results as well as the end of loading, because a store that has not begun to
        // search isn't loading either.
        driver.waitUntil([&] { return results.totalHotelsCount() > 0 && !results.isLoading(); });
        driver.settle();
    };
    RZUI::shared().openSearchResults(
        CitiesDB::instance().cityForID(servers().world().atlas().matching("Paris", 1).at(0)->id));
    waitForResults();
    driver.waitFor(field("Filter by property name")).type("auberge");
    driver.press(Qt::Key_Return);
    const int matches = results.totalHotelsCount();
    int searches = 0;
    const Subscription counter =
        NotificationCenter::observe(RZHotelResultsDidStartLoadingNotification, [&](const auto &) { ++searches; });

    signIn("member@example.com");
    waitForResults();
    EXPECT_EQ(searches, 1);
    EXPECT_TRUE(results.isFiltered());
    account().logout();
    waitForResults();
    EXPECT_EQ(searches, 2);
    // The same number of matches as before shows that the filter was applied to the reloaded
    // results too.
    EXPECT_EQ(results.totalHotelsCount(), matches);
}
