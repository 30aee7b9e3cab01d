/*
 * Walks through the Explore screen, its themes and the pages of cities, up to the search form they
 * lead to. Choices made on the way are compared with shared state: the month with the current
 * reservation's dates, and saved places with DestinationFavorites. Other tests cover lost
 * connections, a change of language while a screen is open, very large text and the search for
 * places. Experiment variants and text size are set before launch(), so that they apply from the
 * first screen on.
 */
#include "Core/DataModel/Locations/Databases/CitiesDB.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Discovery/DestinationFavorites.h"
#include "Core/Localization/Dates/DateStyle.h"
#include "Core/Localization/Strings/DiscoveryStrings.h"
#include "Core/Stores/Destinations/KnownCities.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/Dates/Dates.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Account/AccountJourney.h"
#include "Platform/Text/UIContentSizeCategory.h"
#include "UI/Images/URLImageView.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/DiscoveryRoutes.h"
#include "UI/ViewUtilities/ViewTree.h"

namespace {

class DiscoveryTests : public AccountJourney
{
protected:
    void openExplore()
    {
        driver.tap(button("Menu"));
        driver.settle();
        driver.tap(button("Explore"));
        driver.waitFor("What do you feel like?");
        driver.settle();
    }

    // Kept in the fixture so that the variants last for the whole test and not just for the line
    // that adds them.
    std::list<ExperimentVariant> variants_{};
};

} // namespace

TEST_F(DiscoveryTests, FindsCheapSunForLaterMonth)
{
    const QDate today = Calendar::today();
    // Always the first of a month: on 20 November this gives 1 February of the next year. The
    // check-in date is compared with it below.
    const QDate month = QDate(today.year(), today.month(), 1).addMonths(3);
    const QString monthName = dateStyleMonthName(month);
    variants_.emplace_back("destination_discovery_city_pages_iphone", 1);
    launch();
    signIn("plain@example.com");
    openExplore();
    EXPECT_TRUE(driver.sees("Start your adventure"));
    driver.tap("Sun in " + monthName);
    driver.waitFor("Cheapest");
    driver.settle();
    driver.tap("Cheapest");
    driver.settle();
    screenshot("cheap sun");

    driver.tap(button("Add to favourites"));
    driver.settle();
    driver.tap(button("Add to favourites")); // in the popover
    driver.settle();
    // Fatal, because front() below needs an element.
    ASSERT_EQ(DestinationFavorites::instance()->favorites().size(), 1u);
    const QString name = DestinationFavorites::instance()->favorites().front()->name;

    driver.tap(name);
    driver.waitFor("When to go");
    driver.settle();
    EXPECT_TRUE(driver.sees(button("Remove from favourites")));
    driver.tap("See properties in " + name);
    driver.waitFor(button("Search"));
    driver.settle();
    EXPECT_EQ(Resvana::currentResvana()->checkin(), month);
    driver.tap(button("Search"));
    driver.waitUntil([] { return !HotelResults::instance().primaryRelevant().empty(); });
    EXPECT_EQ(Resvana::currentResvana()->destination()->string(), name);
}

TEST_F(DiscoveryTests, TopDestinationsHavePhotosAfterScrollingBack)
{
    launch();
    openExplore();
    scrollDownTo("Oceania");
    // Scrolls back up by at most 20 pages. The way down to Oceania took the top destinations out
    // of view, so their photos have to appear anew.
    for (int pages = 0; pages < 20 && !driver.sees("Top destinations"); ++pages)
        driver.scrollPage(true);
    const Control rome = driver.find("Rome, Italy");
    driver.waitUntil([&] {
        const UIImageView &photo = *subviewOfClass<URLImageView>(rome.view(), true)->imageView();
        // The placeholder is an image too, so a visible image alone doesn't prove that the photo
        // has loaded.
        return !photo.isHidden() && photo.image() != UIImage::named("DestinationsPlaceholder");
    });
}

TEST_F(DiscoveryTests, OpensSearchForPropertiesWithoutCityPages)
{
    launch();
    openExplore();
    driver.tap("Beaches");
    driver.waitFor("Cheapest");
    driver.settle();
    driver.tap(button("Add to favourites"));
    driver.settle();
    // Nobody is signed in, so the tap brings up this message. Escape closes it, and the theme can
    // still be used without an account.
    EXPECT_TRUE(driver.sees("Keep your favourites"));
    driver.press(Qt::Key_Escape);
    driver.settle();
    driver.tap("Barcelona");
    driver.waitFor(button("Search"));
}

TEST_F(DiscoveryTests, SavesPlaceAfterSignIn)
{
    launch();
    openExplore();
    driver.tap("Beaches");
    driver.waitFor("Cheapest");
    driver.settle();
    driver.tap(button("Add to favourites"));
    driver.settle();
    driver.tap(button("Sign in"));
    driver.settle();
    signInOnScreen("plain@example.com");
    // The button isn't tapped again after signing in: the place chosen before must be saved by
    // itself.
    driver.waitUntil([] { return DestinationFavorites::instance()->favorites().size() == 1; });
    driver.settle();
    EXPECT_TRUE(driver.sees(button("Remove from favourites")));
}

TEST_F(DiscoveryTests, KeepsSeenThemesOffline)
{
    launch();
    openExplore();
    // The themes were loaded by the first visit, so the second one has to show them without a
    // connection.
    restartOffline();
    openExplore();
    EXPECT_TRUE(driver.sees("Beaches"));
}

TEST_F(DiscoveryTests, OfflineExploreScreenSaysSoOnceAndLoadsAgain)
{
    launch();
    // Goes offline before Explore is first opened, so that no themes have been loaded for it to
    // show.
    goOffline();
    driver.tap(button("Menu"));
    driver.settle();
    driver.tap(button("Explore"));
    driver.waitFor("Try again");
    driver.settle();
    Driver::saveScreenshot("Explore, offline");
    EXPECT_EQ(driver.findAll("Try again").size(), 1u);
    EXPECT_FALSE(driver.sees(button("Cancel")));
    goOnline();
    driver.tap("Try again");
    driver.waitFor("What do you feel like?");
}

TEST_F(DiscoveryTests, CityPageKeepsChosenMonthWhenTranslated)
{
    variants_.emplace_back("destination_discovery_city_pages_iphone", 1);
    launch();
    openExplore();
    open(*RZUI::shared().visibleScreen(), CityPageRoute{CitiesDB::instance().cityForID(-1898541)});
    driver.waitFor("When to go");
    driver.settle();
    const QDate today = Calendar::today(), month = QDate(today.year(), today.month(), 1).addMonths(3);
    // Chosen while the app is in English. From here on, texts are looked up in German, and the
    // check-in date shows whether the choice outlived the translation.
    driver.tap(dateStyleMonthName(month));
    setLanguage("de");
    driver.waitFor(localizedIosCityPageCallToActionButtonTitle("Lissabon"));
    driver.settle();
    driver.tap(localizedIosCityPageCallToActionButtonTitle("Lissabon"));
    driver.waitFor(button(translatedStringForTag("search")));
    EXPECT_EQ(Resvana::currentResvana()->checkin(), month);
}

TEST_F(DiscoveryTests, CityPageFitsLargestText)
{
    variants_.emplace_back("destination_discovery_city_pages_iphone", 1);
    setPreferredContentSizeCategory(UIContentSizeCategory::AccessibilityExtraExtraExtraLarge);
    launch();
    open(*RZUI::shared().visibleScreen(), CityPageRoute{CitiesDB::instance().cityForID(-1898541)});
    // Waits for a temperature, so that the texts to be measured include those of the climate.
    driver.waitFor("°C");
    driver.settle();
    expectWholeTexts("city page with largest text");
}

TEST_F(DiscoveryTests, CityPageKeepsDatesUntilAnotherMonthIsChosen)
{
    variants_.emplace_back("destination_discovery_city_pages_iphone", 1);
    launch();
    const QDate otherMonth = firstDayOfMonth(Calendar::today(), 3);
    // If the other month begins on 1 February, the stay is from 12 to 17 January. It lies in a
    // different month, so the page can't arrive at the right dates by chance.
    const QDate checkin = otherMonth.addMonths(-1).addDays(11), checkout = checkin.addDays(5);
    Resvana::currentResvana()->setDates(checkin, checkout);
    openExplore();
    open(*RZUI::shared().visibleScreen(), CityPageRoute{CitiesDB::instance().cityForID(-1898541)});
    driver.waitFor("When to go");
    driver.settle();
    driver.tap("See properties in Lisbon");
    driver.waitFor(button("Search"));
    driver.settle();
    EXPECT_EQ(Resvana::currentResvana()->checkin(), checkin);
    EXPECT_EQ(Resvana::currentResvana()->checkout(), checkout);

    // Leaves the search form for the city page, where choosing a month must now replace the dates
    // that were kept so far.
    driver.press(Qt::Key_Escape);
    driver.waitFor("When to go");
    driver.settle();
    driver.tap(QLocale::c().monthName(otherMonth.month()));
    driver.tap("See properties in Lisbon");
    driver.waitFor(button("Search"));
    EXPECT_EQ(Resvana::currentResvana()->checkin(), otherMonth);
}

TEST_F(DiscoveryTests, TranslatesOpenThemeAndKeepsItUntilThen)
{
    launch();
    openExplore();
    driver.tap("Beaches");
    driver.waitFor("Cheapest");
    driver.settle();
    // With every call dropped, the German texts can't arrive, so the theme has to stay open and
    // usable in English.
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    setLanguage("de");
    driver.tap("Cheapest");
    driver.settle();
    EXPECT_TRUE(driver.sees(heading("Beaches")));
    // Cleared before the next change of language, whose request must get through.
    servers().faults().clear();
    setLanguage("fr");
    driver.waitFor(heading("Plages"));
}

TEST_F(DiscoveryTests, FindsPlacesByTheirNameInOtherLanguages)
{
    variants_.emplace_back("ios_explore_screen_search_iphone", 1);
    launch();
    openExplore();
    setLanguage("de");
    const ViewQuery search = field(translatedStringForTag("ios_explore_search_placeholder"));
    // The search draws on the known cities, so typing before they are loaded might find nothing.
    driver.waitUntil([] { return KnownCities::instance().isLoaded(); });
    driver.waitFor(search).tap();
    // The Portuguese name, typed while the app is in German, must find the city under its German
    // name.
    driver.type("Lisboa");
    driver.waitFor("Lissabon");
    screenshot("place found by its local name");
    driver.press(Qt::Key_Return);
    // Return has to end the typing: no view may keep the focus.
    EXPECT_FALSE(resvana->window()->firstResponder());
}
