/*
 * Walks through the secret deals as a user would, signed out on a phone, signed in on a tablet,
 * and by opening the screen directly, then checks what remains after going back. The fixture
 * supplies a city built from the test server's atlas and one shared check, which reads a price
 * from the current stay and then looks for it in the list. The last test covers the landing page
 * that takes the place of the start screen.
 */
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Locations/City.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Search/RZSearchOptions.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Account/AccountJourney.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/SearchRoutes.h"

namespace {

class SecretDealsJourneyTests : public AccountJourney
{
protected:
    std::shared_ptr<const City> lisbon() const
    {
        const AtlasPlace &place = *servers().world().atlas().matching("lisbon", 1).at(0);
        return std::make_shared<City>(place.id, place.name, CountryCode(place.countryCode),
                                      CLLocationCoordinate2D{place.latitude, place.longitude});
    }

    // Goes back from a deal's property.
    void expectDealWithPriceOfProperty()
    {
        // Asks for the current stay's hotel on each call, because it can be set or replaced while
        // the wait below is running.
        const auto hotel = [] { return Resvana::currentResvana()->hotel(); };
        // The hotel can be there before its prices, so the wait also needs a lowest amount above
        // zero.
        driver.waitUntil([&] { return hotel() && minPriceAmount(*hotel()) > 0; });
        // Made while the property is still open, because going back can change the current stay.
        const QString price = formatPriceConverted(hotel()->currencyCode, minPriceAmount(*hotel()));
        driver.swipeBack();
        driver.settle();
        EXPECT_TRUE(driver.sees(price)) << qPrintable(price);
    }
};

} // namespace

TEST_F(SecretDealsJourneyTests, ShowsDealsAfterSignIn)
{
    const ExperimentVariant native("gta_native_secret_deals_iphone", 1);
    launch();
    driver.tap(button("Menu"));
    driver.settle();
    driver.tap("Secret deals");
    driver.settle();
    screenshot("deals, signed out");
    signInOnScreen("plain@example.com");
    driver.waitFor("2 nights");
    screenshot("deals");
    driver.tap("2 nights");
    driver.waitFor("rooms");
    screenshot("deals, property");
    expectDealWithPriceOfProperty();
}

TEST_F(SecretDealsJourneyTests, TabletShowsPageOfDeals)
{
    useTablet();
    launch();
    signIn("member@example.com");
    driver.tap(button("Account"));
    driver.settle();
    driver.tap("Secret deals");
    driver.waitFor("Tonight's secret deals");
    screenshot("deals");
}

TEST_F(SecretDealsJourneyTests, ReturnsFromPropertyToPageOfDeals)
{
    launch();
    // Seven adults in three rooms with children aged 1 and 4, so that a deal's own guests could
    // hardly be mistaken for this group at the end.
    const RZGuestInfo group(7, 3, {1, 4});
    Resvana::currentResvana()->setGuestInfo(group);
    signIn("member@example.com");
    RZUI::shared().openScreen("gta-secret-deals");
    driver.waitFor("Tonight's secret deals");
    const QDate searched = Resvana::currentResvana()->checkin();
    driver.wait(2);
    screenshot("page of deals");
    driver.tap(QAccessible::Link);
    driver.waitFor(button("Select rooms"));
    driver.settle();
    expectDealWithPriceOfProperty();
    EXPECT_TRUE(driver.sees("Tonight's secret deals"));
    EXPECT_EQ(Resvana::currentResvana()->checkin(), searched);
    EXPECT_EQ(Resvana::currentResvana()->searchOptions()->guestInfo(), group);
}

TEST_F(SecretDealsJourneyTests, LandingPageReplacesStartScreen)
{
    launch();
    // Kept from before the first landing page, so that the checks below ask whether this same page
    // is hidden or back.
    const auto startScreen = RZUI::shared().homePage();
    // Run before each of the three ways to leave the landing page: the Home button, reopening the
    // app, and a search followed by a swipe back.
    const auto openPage = [&] {
        EXPECT_TRUE(open(*RZUI::shared().visibleScreen(), LandingPageRoute{lisbon()}));
        driver.settle();
        EXPECT_TRUE(driver.sees(heading("Discover Lisbon")));
        EXPECT_FALSE(startScreen->isVisible());
    };
    openPage();
    screenshot("landing page");
    driver.tap(button("Home"));
    driver.settle();
    EXPECT_TRUE(startScreen->isVisible());

    openPage();
    reopen();
    driver.settle();
    EXPECT_TRUE(startScreen->isVisible());

    openPage();
    driver.tap(button("Search"));
    driver.waitFor("Filter");
    driver.settle();
    // Going back from the results leads past the landing page, where the search began, to the
    // start screen.
    driver.swipeBack();
    driver.settle();
    EXPECT_TRUE(startScreen->isVisible());
}
