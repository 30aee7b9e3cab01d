/*
 * Tests when the rating prompt appears and what the store sheet reports once it closes. The
 * fixture points the store at the test server and puts a double in the application's place, which
 * records opened addresses and can pretend that an app is installed. The tests count sessions, ask
 * for the prompt through isAsked(), and move the calendar or inject a fault to reach the rarer
 * cases.
 */
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/EventsSoFar.h"
#include "Platform/AppStore/AppStore.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Views/UIApplication.h"
#include "Support/Driver.h"
#include "UI/AppStore/AppRatingController.h"
#include "UI/AppStore/AppRatingDataSource.h"
#include "UI/AppStore/RZAppStoreHelper.h"
#include "UI/Presentation/Alerts/AlertWindow.h"

#include <gtest/gtest.h>

namespace {

class AppStoreTests : public ServersUnderTest
{
protected:
    AppStoreTests()
    {
        AppStore::setAddress(QUrl(servers().description()["storeUrl"].toString()));
        driver.open(screen);
    }

    void countSessions(int count)
    {
        for (int session = 0; session < count; ++session)
            rating->userDidSignificantEvent(AppRatingController::Event::Session);
    }
    // Not a mere query: it shows the prompt if one is due, and the prompt then stays on the
    // screen. After a true result, the test has to answer it before it goes on.
    bool isAsked()
    {
        rating->showRatingPromptIfNeeded();
        driver.settle();
        return driver.sees("We hope you like the app");
    }

    struct Application : UIApplication
    {
        bool openURL(const QUrl &url) override { return (opened = url).isValid(); }
        bool canOpenURL(const QUrl &url) const override { return isInstalled && url.scheme() == "rides-example"; }
        QUrl opened;
        bool isInstalled = false;
    } application;
    Driver driver;
    const std::shared_ptr<UIViewController> screen = std::make_shared<UIViewController>();
    const std::shared_ptr<AppRatingController> rating = std::make_shared<AppRatingController>();
};

} // namespace

TEST_F(AppStoreTests, AsksForRatingEvery25Sessions)
{
    countSessions(24);
    EXPECT_FALSE(isAsked());
    countSessions(1);
    EXPECT_TRUE(isAsked());
    driver.saveScreenshot("Rating prompt");
    driver.tap(button("No"));
    // The answer used up the 25 sessions, so the next prompt comes after 25 more, at the 50th.
    EXPECT_FALSE(isAsked());
    countSessions(25);
    EXPECT_TRUE(isAsked());
    cancelQuestions(); // as links do
    driver.settle();
    // The rating prompt is still there to be tapped, so cancelQuestions() has left it alone.
    driver.tap(button("Yes"));
    EXPECT_TRUE(application.opened.path().startsWith("/store/en/app/id"));
    EXPECT_TRUE(AppRatingDataSource::isRatedForCurrentVersion());
}

TEST_F(AppStoreTests, NoRatingPromptAfterRefusalOrCrash)
{
    Calendar::setNow(QDateTime({2026, 1, 1}, {12, 0}, Calendar::zone()).toUTC());
    countSessions(25);
    EXPECT_TRUE(isAsked());
    driver.tap(button("Don't ask again"));
    countSessions(25);
    // The refusal holds for 180 days. 179 days after January 1 is June 29, still too early, and
    // the day added below reaches June 30.
    Calendar::setNow(Calendar::now().addDays(179));
    EXPECT_FALSE(isAsked());
    Calendar::setNow(Calendar::now().addDays(1));
    EventLog::skrell("app_crash");
    // The 180 days are over, so it is the crash event, not yet uploaded, that holds the prompt
    // back.
    EXPECT_FALSE(isAsked());
    (void)eventsSoFar(); // uploads the crash
    EXPECT_TRUE(isAsked());
    driver.tap(button("No"));
}

TEST_F(AppStoreTests, StoreSheetReportsInstallationOnce)
{
    // A list instead of a single value, so that a missing or a second call of the completion shows
    // up too.
    std::vector<bool> results;
    const auto helper =
        std::make_shared<RZAppStoreHelper>("305871226", "rides-example://", Weak<UIViewController>(screen));
    const auto launch = [&] {
        results.clear();
        helper->launchAppStoreCompletion([&](bool isInstalled) { results.push_back(isInstalled); });
    };
    launch();
    driver.waitFor("App store");
    driver.settle();
    driver.saveScreenshot("Store sheet");
    driver.tap(button("Done"));
    EXPECT_EQ(results, std::vector{false});

    launch();
    driver.waitFor("App store");
    // The app gets installed while the sheet is open. Done is tapped as before, but the one result
    // is now true.
    application.isInstalled = true;
    driver.wait(0.8);
    driver.settle();
    driver.tap(button("Done"));
    EXPECT_EQ(results, std::vector{true});

    injectFault({{"fault", "drop"}, {"calls", "*store*"}});
    launch();
    driver.waitFor("Could not open the app store");
    driver.tap(button("OK"));
    // The app still counts as installed here, so false tells of the sheet that couldn't open. The
    // completion runs once in this case too.
    EXPECT_EQ(results, std::vector{false});
}
