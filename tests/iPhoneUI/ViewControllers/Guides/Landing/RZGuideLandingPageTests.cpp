/*
 * Drives the landing page as a user would, by tapping labels and buttons, and checks the outcome
 * in the opened list, the downloader, the store or the visible text. Tests start from showPage(),
 * except the one about the language, which needs a navigation stack of its own. Server files,
 * network state and faults are set just before the tap that depends on them.
 */
#include "Core/Guides/SavedPlaces/RZTripAssistant.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/ServerFiles.h"
#include "Core/Stores/Destinations/CityGuideStore.h"
#include "Core/Support/CoreNotifications.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/LandingPagesUnderTest.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/RZGuideLandingPageViewController.h"

namespace {

class RZGuideLandingPageTests : public LandingPagesUnderTest
{
protected:
    // On top of the waiting in show(), this waits for the background, the rearmost subview, to
    // become visible. Its alpha starts to rise only after the page is open, so one settle isn't
    // enough.
    void showPage()
    {
        const auto page = std::make_shared<RZGuideLandingPageViewController>(guide);
        show(page);
        const UIView &background = *page->view()->subviews().front();
        driver.waitUntil([&] { return background.alpha() > 0; });
        driver.settle();
    }
};

} // namespace

TEST_F(RZGuideLandingPageTests, OpensPartsOfGuide)
{
    showPage();
    driver.tap(button("Sights"));
    driver.swipeBack();
    driver.tap(button("Map"));
    driver.tap("Harbour Hotel");
    EXPECT_EQ(opened, QStringList({"section 0", "map", "map of hotel"}));
    // Moves the content up by 500 points, because "Getting around" is further down the page.
    driver.drag({180, 600}, {180, 100});
    driver.settle();
    driver.tap("Getting around");
    EXPECT_EQ(opened.last(), "section 5");
}

// The page stays open throughout, so this also shows that it follows changes to the saved places
// without being opened again.
TEST_F(RZGuideLandingPageTests, ListsSavedPlacesWhileThereAreAny)
{
    showPage();
    EXPECT_FALSE(driver.sees("Saved places"));
    const RZLocationRecord place = guide.content->landmarks.front()->locationRecord;
    RZTripAssistant::forUFI(city)->savePlace(place);
    driver.settle();
    EXPECT_TRUE(driver.sees("Saved places"));
    RZTripAssistant::forUFI(city)->removeSavedPlace(place);
    driver.settle();
    EXPECT_FALSE(driver.sees("Saved places"));
}

TEST_F(RZGuideLandingPageTests, DownloadsAndRemovesOfflineMap)
{
    // The server needs files for this city before a download can succeed.
    makeGuideFiles(servers().world(), city);
    showPage();
    // Without a connection the tap leads to a message that is closed with OK, and no download
    // starts.
    application->isOnline = false;
    driver.tap(button("Download"));
    driver.tap(button("OK"));
    EXPECT_FALSE(downloader().isGuideDownloading(city));

    application->isOnline = true;
    // On a cellular network the page asks first. "Not now" leaves everything as it was.
    application->network = NetworkType::Cellular;
    driver.tap(button("Download"));
    driver.tap(button("Not now"));
    EXPECT_FALSE(downloader().isGuideDownloading(city));
    driver.tap(button("Download"));
    // The second tap answers the question, whose confirming button has the same title as the one
    // on the page.
    driver.tap(button("Download"));
    EXPECT_TRUE(downloader().isGuideDownloading(city));
    driver.waitFor("The map works offline");
    EXPECT_TRUE(store().isOfflineDataAvailable(city));

    driver.tap(button("Remove"));
    // Removing takes two taps as well: one on the page and one to confirm.
    driver.tap(button("Remove"));
    driver.waitFor("Take the map with you offline");
    EXPECT_FALSE(store().isOfflineDataAvailable(city));
}

// The map becomes usable before the whole download has ended. Removing it in between must not keep
// the next download from finishing.
TEST_F(RZGuideLandingPageTests, DownloadsMapAgainAfterItWasRemovedWhilePhotosWereLoading)
{
    makeGuideFiles(servers().world(), city);
    showPage();
    application->network = NetworkType::WiFi;
    // Holds back one request whose name ends in iphone.zip. As the fault applies once, the same
    // request of the second download goes through without delay.
    injectFault({{"fault", "delay"}, {"amount", 60000}, {"calls", "*iphone.zip"}, {"times", 1}});
    driver.tap(button("Download"));
    driver.waitFor("The map works offline");
    // Proves that the removal below happens in the middle of a download, not after it.
    EXPECT_TRUE(downloader().isGuideDownloading(city));
    driver.tap(button("Remove"));
    driver.tap(button("Remove"));
    driver.waitFor(button("Download")).tap();
    driver.waitFor("The map works offline");
    EXPECT_TRUE(store().isOfflineDataAvailable(city));
    // The map is ready earlier than the rest, so the end of the download is checked separately.
    EXPECT_FALSE(waitForDownload(city).error());
}

TEST_F(RZGuideLandingPageTests, ExplainsFailedDownloadOfMap)
{
    showPage();
    application->network = NetworkType::WiFi;
    // The fault comes after the page is shown, so that it hits the download and not the opening of
    // the page.
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    driver.tap(button("Download"));
    driver.waitFor(button("OK")).tap();
    // The page offers the map again, as it did before the attempt.
    EXPECT_TRUE(driver.sees("Take the map with you offline"));
}

// After the reload the stay made up by the fixture is gone from the page, while the guide itself
// remains open.
TEST_F(RZGuideLandingPageTests, ForgetsStayThatNoLongerExists)
{
    showPage();
    EXPECT_TRUE(driver.sees("Harbour Hotel"));
    NotificationCenter::post(kNFCityGuidesReloaded);
    driver.settle();
    EXPECT_FALSE(driver.sees("Harbour Hotel"));
    EXPECT_TRUE(driver.sees(button("Sights")));
}

TEST_F(RZGuideLandingPageTests, ClosesWhenLanguageChanges)
{
    const auto list = std::make_shared<UIViewController>();
    list->setTitle("Guides");
    const auto navigation = std::make_shared<ResvanaNavigationController>(list);
    driver.open(navigation);
    navigation->pushViewController(std::make_shared<RZGuideLandingPageViewController>(guide), false);
    // A further screen on top makes the stack three deep. The landing page must go even when it
    // isn't the visible one, which leaves only the list.
    navigation->pushViewController(std::make_shared<UIViewController>(), false);
    UIApplication::languageChanged();
    driver.waitUntil([&] { return navigation->viewControllers().size() == 1; });
}

TEST_F(RZGuideLandingPageTests, MirrorsForRightToLeftLanguages)
{
    speak("ar");
    showPage();
    // The buttons are found by their translated titles, as the English ones aren't on the screen.
    // In a mirrored layout Sights is to the right of Map, without overlap.
    EXPECT_GT(driver.find(button(translatedStringForTag("ios_welcome_attractions"))).frame().left(),
              driver.find(button(translatedStringForTag("map_title"))).frame().right());
}

TEST_F(RZGuideLandingPageTests, FillsTablet)
{
    useTablet();
    showPage();
    const double width = driver.window()->bounds().width();
    EXPECT_EQ(driver.find("Getting around").frame().width(), width);
    // The margins on both sides must match: in a width of 768, a Map button that ends at 748
    // requires Sights to start at 20.
    EXPECT_EQ(driver.find(button("Sights")).frame().left(), width - driver.find(button("Map")).frame().right());
    EXPECT_FALSE(driver.sees(button("Download"))) << "a tablet downloads the map with the guide";
}
