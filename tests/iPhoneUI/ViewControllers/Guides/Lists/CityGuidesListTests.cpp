/*
 * Checks the list of city guides for a signed-in user with stays, on a phone and on a tablet. The
 * constructor signs in, waits for the guides unlocked by the stays and keeps one of them, with its
 * city's name, for the tests to tap. Opening a guide ends in a route handler that records the
 * city, so no landing page is built. On the phone a tap opens a guide, while the tablet tests work
 * with the download and remove buttons in the list.
 */
#include "Core/Guides/Download/RZTravelGuidesDownloader.h"
#include "Core/Guides/Stays/GuideStays.h"
#include "Core/Networking/ServerFiles.h"
#include "Core/Support/Identity/TestAccount.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Core/Tracking/RZSkrellManager.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/UIAccessibility.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/LandingPagesUnderTest.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Guides/CityGuidesListViewController.h"

namespace {

class CityGuidesListTests : public GuidesUnderTest, protected ScreensUnderTest
{
protected:
    CityGuidesListTests()
    {
        ApplicationServices::plugIn(application);
        // The handler reports back through opened(), as a real page would once it is open, and the
        // subscription keeps it registered for the whole test.
        landingPage_ = provideRoute<CityGuideRoute>([this](UIViewController &, const CityGuideRoute &route) {
            opened.push_back(route.cityUFI);
            route.opened();
            return true;
        });
        TestAccount::signIn(tokenFor(DemoAccount::ThreeStays), DemoAccount::ThreeStays);
        // Signing in has to come first, because the unlocked guides follow from the account's
        // stays. They arrive later, hence the wait before one is taken.
        GuideStays::instance()->updateUnlockedGuidesList();
        EXPECT_TRUE(waitFor([] { return !GuideStays::instance()->unlockedCityGuides().empty(); }));
        guide = GuideStays::instance()->unlockedCityGuides().front();
        // Read from the store now, so the name is still known to a test that empties the catalogue
        // later.
        cityName = store().getCityGuideForUFI(guide.guideCityUFI)->city.cityName;
    }

    void showList(qint64 scrollToUfi = 0) { show(std::make_shared<CityGuidesListViewController>(scrollToUfi)); }
    // Takes a finished controller, so a test can create the list before it changes the conditions
    // and show it afterwards.
    void show(const std::shared_ptr<CityGuidesListViewController> &list)
    {
        driver.open(std::make_shared<ResvanaNavigationController>(list));
        driver.settle();
        driver.waitUntil([&] { return !hasPendingImages(*list->view()); });
        driver.settle();
    }

    const std::shared_ptr<ApplicationDouble> application = std::make_shared<ApplicationDouble>();
    std::vector<qint64> opened;
    GuideStay guide;
    QString cityName;

private:
    Subscription landingPage_;
};

} // namespace

TEST_F(CityGuidesListTests, OpensGuidesOfStaysOnPhone)
{
    // Scrolls to the guide's city, so that its row is on the screen to be tapped.
    showList(guide.guideCityUFI);
    application->isOnline = false;
    driver.tap(cityName);
    driver.tap(button("OK"));
    EXPECT_TRUE(opened.empty());
    application->isOnline = true;
    driver.tap(cityName);
    EXPECT_EQ(opened, std::vector{guide.guideCityUFI});
    // Two taps were made, but the one without a connection isn't counted.
    EXPECT_EQ(RZSkrellManager::sharedSkrellManager().numberOfSkrells("city_guides_tapped_downloaded_guide_cell"), 1);
}

TEST_F(CityGuidesListTests, ExplainsGuidesWithoutStay)
{
    showList();
    driver.tap(button("Close"));
    driver.settle();
    EXPECT_FALSE(driver.sees("Offline maps"));
    // Takes a city from the group without a stay. The groups are stored by the number of their
    // enumerator.
    const QString locked = listedGuides()[size_t(GuideGroup::OtherCities)].front().city.cityName;
    driver.tap(locked);
    EXPECT_TRUE(driver.sees("Reserve first"));
    driver.tap(button("OK"));
    EXPECT_TRUE(opened.empty());

    // The list is created before the experiment begins and shown after, so it must look up the
    // variant when it is used and not keep the one from its construction.
    const auto madeBeforeExperiments = std::make_shared<CityGuidesListViewController>();
    const ExperimentVariant everyone("guides_for_everyone", 1);
    show(madeBeforeExperiments);
    driver.tap(locked);
    // The city that asked for a reservation before now opens at once.
    EXPECT_EQ(opened.size(), 1U);
}

TEST_F(CityGuidesListTests, DownloadsAndRemovesGuidesOnTablet)
{
    makeGuideFiles(servers().world(), guide.guideCityUFI);
    useTablet({415, 600});
    showList();
    // A cellular network brings up a question, and declining it leaves the number of downloads at
    // 0. On WiFi the same button starts the download without asking.
    application->network = NetworkType::Cellular;
    driver.tap(button("Download"));
    driver.tap(button("Not now"));
    EXPECT_EQ(store().numberOfDownloads(), 0);

    application->network = NetworkType::WiFi;
    driver.tap(button("Download"));
    EXPECT_EQ(store().numberOfDownloads(), 1);
    driver.waitFor(button("Remove"));
    driver.tap(button("Remove"));
    // Keep declines the removal, so the guide and its button stay.
    driver.tap(button("Keep"));
    EXPECT_TRUE(driver.sees(button("Remove")));
    driver.tap(button("Remove"));
    // The row and the question both show a Remove button now. The last match belongs to the
    // question, and tapping its centre avoids the one in the row.
    driver.tap(driver.findAll(button("Remove")).back().frame().center());
    driver.settle();
    EXPECT_FALSE(driver.sees(button("Remove")));
}

// The download goes on after the user signs out and the guide is stored, but its end isn't
// announced to whoever uses the device next.
TEST_F(CityGuidesListTests, DoesNotAnnounceGuideOfFormerUser)
{
    makeGuideFiles(servers().world(), guide.guideCityUFI);
    useTablet({415, 600});
    showList();
    QStringList announced;
    // The subscription must be held in a variable, or the observer would end with this statement.
    const auto announcements =
        NotificationCenter::observe(UIAccessibilityAnnouncementNotification, [&](const Notification &notice) {
            announced << notice.info.value("text").toString();
        });
    driver.tap(button("Download"));
    TestAccount::signOut();
    const auto &downloader = RZTravelGuidesDownloader::defaultDownloader();
    driver.waitUntil([&] { return !downloader.isGuideDownloading(guide.guideCityUFI); });
    driver.settle();
    EXPECT_EQ(store().validateGuideStateForCity(guide.guideCityUFI), CityGuideState::Stored);
    // Only the start was announced, while the user was still signed in.
    EXPECT_EQ(announced, QStringList("Downloading " + cityName));
}

TEST_F(CityGuidesListTests, ExplainsFailedDownloadOnTablet)
{
    useTablet({415, 600});
    showList();
    // Set after the list has loaded, so the requests that fail are those of the download.
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    driver.tap(button("Download"));
    driver.waitFor(button("OK")).tap();
    // The button is back, so the user can try again.
    EXPECT_TRUE(driver.sees(button("Download")));
}

TEST_F(CityGuidesListTests, LoadsMissingCatalogueWhenConnectionReturns)
{
    // The server answers with an empty list, and loading the catalogue again replaces the one from
    // the fixture with nothing.
    injectFault({{"fault", "body"}, {"body", QVariantList()}, {"calls", "mobile.getExplorerGuides"}});
    loadCatalogue();
    application->isOnline = false;
    showList();
    EXPECT_FALSE(driver.sees(cityName));
    // The fault has to go before the notification, as the list asks the server again as soon as it
    // hears of the connection.
    servers().faults().clear();
    application->isOnline = true;
    NotificationCenter::post(kConnectionStatusNotification);
    driver.waitFor(cityName);
}
