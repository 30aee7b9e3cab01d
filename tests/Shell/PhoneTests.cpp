/*
 * Drives the phone's user interface as a traveller would, with taps, links, and changes of
 * language and text size, and recognises screens by their headings. The fixture registers the
 * features and a stub screen, builds the interface from the resulting menu entries, and shows it
 * in the driver. Changes take effect in the event loop, so tests settle the driver before they
 * look.
 */
#include "Core/DataModel/Locations/City.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Platform/Text/UIContentSizeCategory.h"
#include "Shell/InstallFeatures.h"
#include "Shell/RZApplication.h"
#include "Shell/RZPhoneUI.h"
#include "Support/Driver.h"
#include "UI/Navigation/RZTabBarController.h"
#include "UI/Navigation/RZUIOpener.h"
#include "UI/Presentation/ResvanaNavigationController.h"

#include <gtest/gtest.h>

namespace {

// The title differs from the menu entry's "Reservations", so finding it as a heading proves that
// the screen itself is open.
std::shared_ptr<UIViewController> makeStays()
{
    auto screen = std::make_shared<UIViewController>();
    screen->setTitle("Where you stay");
    return screen;
}

class PhoneTests : public testing::Test
{
protected:
    // The stub entry must be added before open(), which passes the menu entries to the new
    // interface. Links find the screen by the entry's name, "my-resvanas".
    PhoneTests()
    {
        installFeatures(features);
        features.addMenuEntry({1, "my-resvanas", "ios_sidebar_menu_resvanas"_tag, "ricon-suitcase", makeStays});
        open();
    }

    // Can be called again to replace the interface after a setting has changed, as the test of the
    // tabs does.
    void open()
    {
        ui = std::make_shared<RZPhoneUI>(features.menuEntries());
        RZUI::plugIn(ui);
        driver.open(ui->rootViewController());
    }
    // Switches the language while the interface is up; the open screen has to follow without being
    // rebuilt.
    void speak(const char *language)
    {
        RZSettings::shared()->setLanguageCode(LanguageCode(language));
        UIApplication::languageChanged();
        driver.settle();
    }

    // Members are destroyed in reverse order, so the application outlives the driver and the
    // interface.
    RZApplication application;
    Driver driver;
    FeatureRegistry features;
    std::shared_ptr<RZPhoneUI> ui;
};

} // namespace

TEST_F(PhoneTests, MenuOpensEveryScreen)
{
    driver.saveScreenshot("Start");
    driver.tap(button("Menu"));
    driver.saveScreenshot("Menu");
    EXPECT_FALSE(driver.sees(heading("Find a place to stay")));
    driver.tap(button("Reservations"));
    EXPECT_TRUE(driver.sees(heading("Where you stay")));
    driver.tap(button("Menu"));
    driver.tap(button("Home"));
    EXPECT_TRUE(driver.sees(heading("Find a place to stay")));
}

TEST_F(PhoneTests, LanguageChangeUpdatesTextsAndLayoutDirection)
{
    speak("ar");
    // Arabic runs from right to left, so the menu button moves from the left edge to beyond 300;
    // German must bring it back below 50.
    EXPECT_GT(driver.find(button("القائمة")).frame().left(), 300);
    driver.saveScreenshot("Start, Arabic");
    driver.tap(button("القائمة"));
    driver.saveScreenshot("Menu, Arabic");
    driver.tap(button("الرئيسية"));
    speak("de");
    EXPECT_LT(driver.find(button("Menü")).frame().left(), 50);
}

TEST_F(PhoneTests, LinksOpenScreensByName)
{
    // Covers the screen first, so the link has to get past a presented screen to show its own.
    ui->present(std::make_shared<UIViewController>());
    driver.settle();
    EXPECT_TRUE(ui->openScreen("my-resvanas"));
    driver.settle();
    EXPECT_TRUE(driver.sees(heading("Where you stay")));
    // An unknown name is refused and leaves the current screen in place.
    EXPECT_FALSE(ui->openScreen("moon"));
    EXPECT_TRUE(driver.sees(heading("Where you stay")));
}

TEST_F(PhoneTests, LinksStartSearch)
{
    const auto city = std::make_shared<City>(1, "Lisbon", CountryCode("pt"), CLLocationCoordinate2D{38.7, -9.1});
    // Starts away from the home page, which must be showing once the failed search's alert is
    // closed.
    ui->openScreen("my-resvanas");
    ui->openSearchResults(city, HotelSortType::ReviewScore);
    driver.waitFor(button("OK")).tap(); // there are no servers here, so the search fails
    EXPECT_TRUE(driver.sees(heading("Find a place to stay")));
    EXPECT_EQ(Resvana::currentResvana()->destination(), city);
    // The search fails, but its destination and sort order must be kept.
    EXPECT_EQ(HotelResults::instance().sortType(), HotelSortType::ReviewScore);
}

TEST_F(PhoneTests, TabsReplaceMenu)
{
    RZTabBarController::setTabControllerDisplay(true);
    // The fixture's constructor has already built an interface with a menu, so a new one is needed
    // after the switch.
    open();
    EXPECT_FALSE(driver.sees(button("Menu")));
    driver.saveScreenshot("Tabs");
    driver.tap("More");
    driver.saveScreenshot("More");
    driver.tap(button("Reservations"));
    EXPECT_TRUE(driver.sees(heading("Where you stay")));
    ui->openHomePage();
    driver.settle();
    EXPECT_TRUE(driver.sees(heading("Find a place to stay")));
    EXPECT_TRUE(ui->openScreen("my-resvanas"));
    driver.settle();
    EXPECT_TRUE(driver.sees(heading("Where you stay")));
}

TEST_F(PhoneTests, TextSizeChangeAppliesImmediately)
{
    // Measured before the change, since the same heading must grow while its screen stays open.
    const double before = driver.find(heading("Find a place to stay")).frame().height();
    setPreferredContentSizeCategory(UIContentSizeCategory::AccessibilityExtraExtraExtraLarge);
    driver.settle();
    EXPECT_GT(driver.find(heading("Find a place to stay")).frame().height(), before);
    driver.saveScreenshot("Start, large type");
    driver.tap(button("Menu"));
    driver.saveScreenshot("Menu, large type");
}

TEST_F(PhoneTests, OpenerClosesOtherScreensFirst)
{
    struct StaysRoute
    {
    };
    ui->openScreen("my-resvanas");
    features.route<StaysRoute>(pushing([](const StaysRoute &) { return makeStays(); }));
    ui->present(std::make_shared<UIViewController>());
    driver.settle();
    EXPECT_TRUE(RZUIOpener::openFromHomePage(StaysRoute{}));
    driver.settle();
    EXPECT_TRUE(RZUIOpener::openFromVisibleScreen(StaysRoute{}));
    // The three are the home page and one screen for each opener call. The screen opened by name
    // at the start must no longer be in the stack.
    EXPECT_EQ(ui->navigationController().viewControllers().size(), 3u);
}
