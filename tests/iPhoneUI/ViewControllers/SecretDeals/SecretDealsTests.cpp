/*
 * Tests the deals list, a single deal card and the web page of deals against test servers. Most
 * tests open a screen in a navigation controller, wait for a text that shows the deals have
 * loaded, and only then inject faults, move the clock or change the language. Routes provided by a
 * test record which property would open. The clock and the server faults are shared with the
 * screens, so the order matters: what is set before open() affects the first load, what is set
 * later affects a reload or the next request.
 */
#include "Core/Account/RZUserProfileService.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/PlainText.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Stores/Destinations/RZLocationHistory.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Web/UIWebView.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/PendingImages.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/SecretDeals/RZGTADealsWebViewController.h"
#include "iPhoneUI/ViewControllers/SecretDeals/RZSRDealCardView.h"
#include "iPhoneUI/ViewControllers/SecretDeals/RZSecretDealsViewController.h"

namespace {

class SecretDealsTests : public ScreensUnderTest, public ServersUnderTest
{
protected:
    void open(const std::shared_ptr<UIViewController> &screen = std::make_shared<RZSecretDealsViewController>())
    {
        driver.open(std::make_shared<ResvanaNavigationController>(screen));
        driver.settle();
    }
    void screenshot(const QString &name)
    {
        // Images load after the texts, and a picture taken earlier would show gaps.
        driver.waitUntil([this] { return !hasPendingImages(*driver.window()); });
        driver.wait(0.6);
        driver.saveScreenshot("Secret deals, " + name);
    }
    // Finds the deals by the word "night" in their spoken names, which also matches "nights". This
    // works in English only, so the Arabic test waits for its own text. With no deals, value(0)
    // gives an empty string.
    QStringList deals() { return driver.names().filter("night"); }
};

} // namespace

TEST_F(SecretDealsTests, ShowsDealsAndOpensProperty)
{
    QString opened;
    const Subscription route = provideRoute<HotelRoute>([&](UIViewController &, const HotelRoute &route) {
        opened = route.hotel->name;
        return true;
    });
    open();
    driver.waitFor("2 nights");
    screenshot("phone");
    const QString first = deals().value(0);
    // The row's spoken name includes the property's name, which is compared below with the
    // property the route received.
    driver.tap(first);
    driver.waitUntil([&] { return !opened.isEmpty(); });
    EXPECT_TRUE(first.contains(opened));
}

TEST_F(SecretDealsTests, ClosedPropertyShowsGeneralError)
{
    open();
    driver.waitFor("2 nights");
    // Injected once the list has loaded, so the empty answer meets the lookup of the tapped
    // property. The user then gets the general error, not the message for a search without
    // vacancies.
    injectFault({{"fault", "body"}, {"body", QVariantList()}, {"calls", "resvanas.getHotels"}});
    driver.tap(deals().value(0));
    driver.waitFor("That didn't work");
    EXPECT_FALSE(driver.sees("Nothing is free"));
}

TEST_F(SecretDealsTests, TellsHighPricesApart)
{
    const auto card = std::make_shared<RZSRDealCardView>();
    driver.open(card);
    RZSecretDeal deal;
    deal.price = 12'345'678;
    card->configureWithDeal(deal, {2, CurrencyCode("EUR")});
    const QStringList before = deals();
    // The prices differ in their last two digits. Rounded to thousands, both would read
    // 12,346,000, and the names would be the same.
    deal.price = 12'345'600;
    card->configureWithDeal(deal, {2, CurrencyCode("EUR")});
    // The card is configured again rather than replaced, so the old deal must not remain beside
    // the new one.
    EXPECT_EQ(deals().size(), 1);
    EXPECT_NE(deals(), before);

    // The former price is only crossed out, which isn't spoken.
    deal.rack_rate = 23'456'789;
    card->configureWithDeal(deal, {2, CurrencyCode("EUR")});
    EXPECT_TRUE(deals().value(0).contains(formatPriceConverted(CurrencyCode("EUR"), deal.price)));
    EXPECT_FALSE(deals().value(0).contains(formatPriceConverted(CurrencyCode("EUR"), deal.rack_rate)));
}

TEST_F(SecretDealsTests, ChoosesAnotherCity)
{
    open();
    driver.waitFor("2 nights");
    const QStringList before = deals();
    driver.tap("Destination or");
    driver.settle();
    screenshot("destinations");
    // Matches no city, so the picker shows its hint instead of suggestions.
    driver.type("xqzvw");
    EXPECT_TRUE(driver.sees("To see deals in other cities"));
    driver.saveScreenshot("Secret deals, no destination");
    driver.tap("To see deals in other cities");
    driver.tap("Clear text");
    driver.type("tok");
    driver.tap("Tokyo");
    // The field changes first; comparing the deals before that could still find the old city's
    // list.
    driver.waitUntil([&] { return driver.find("Destination or").value() == "Tokyo"; });
    driver.settle();
    EXPECT_NE(deals(), before);
    EXPECT_EQ(RZLocationHistory::instance()->recents().front().location->string(), "Tokyo");
}

TEST_F(SecretDealsTests, OffersRetryWhenDestinationsFail)
{
    // Fails the list of destinations, without which the screen has no city to show deals for.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "mobile.getDealsDestinations"}});
    open();
    driver.waitFor("Try again");
    driver.saveScreenshot("Secret deals, failed");
    driver.tap("Cancel");
    driver.settle();
    EXPECT_EQ(driver.find("Destination or").value(), "Where are you going?");
    // After "Cancel" the field is the way back in. The fault is still active, so this second
    // attempt fails too.
    driver.tap("Destination or");
    driver.waitFor("Try again");
    servers().faults().clear();
    driver.tap("Try again");
    driver.waitFor("2 nights");
}

TEST_F(SecretDealsTests, ExplainsEmptyList)
{
    // A valid answer with an empty list, unlike the failed request above, so the screen explains
    // instead of offering a retry.
    injectFault({{"fault", "body"}, {"body", QVariantMap{{"result", QVariantList()}}}, {"calls", "mobile.getDeals"}});
    open();
    driver.waitFor("There are no deals in");
    screenshot("none");
}

TEST_F(SecretDealsTests, ShowsNextWeekendWhenCheckinPasses)
{
    Calendar::setNow(QDateTime({2027, 1, 1}, {12, 0}, Calendar::zone()).toUTC()); // a Friday
    open();
    driver.waitFor("2 nights");
    EXPECT_EQ(withoutCommas(driver.find("Check-in").value()), "Fri 1 Jan");
    // The following Tuesday. The check-in of 1 January has passed, so the screen moves on to
    // Friday, 8 January.
    Calendar::setNow(QDateTime({2027, 1, 5}, {12, 0}, Calendar::zone()).toUTC());
    driver.wait(61); // the day is checked every minute
    driver.waitFor("2 nights");
    EXPECT_EQ(withoutCommas(driver.find("Check-in").value()), "Fri 8 Jan");
}

TEST_F(SecretDealsTests, FollowsLanguage)
{
    open();
    driver.waitFor("2 nights");
    // The first wait checks that the open screen changes its language, the second that a new one
    // starts in it. The Arabic text means "two nights", which takes a single word.
    speak("ar");
    driver.waitFor("ليلتان");
    open();
    driver.waitFor("ليلتان");
    screenshot("Arabic");
}

TEST_F(SecretDealsTests, FitsTablet)
{
    // Has to come before open(), so that the screen is built for the tablet.
    useTablet();
    open();
    driver.waitFor("2 nights");
    screenshot("tablet");
}

TEST_F(SecretDealsTests, WebPageFollowsLinksOnlyFromOurSite)
{
    qint64 opened = 0;
    const Subscription route = provideRoute<HotelWithIDRoute>(
        [&](UIViewController &, const HotelWithIDRoute &route) { return (opened = route.hotelID) != 0; });
    const auto page = std::make_shared<RZGTADealsWebViewController>();
    open(page);
    driver.waitFor("Tonight's secret deals");
    driver.saveScreenshot("Secret deals, web page");
    driver.tap(QAccessible::Link);
    // Reads the ID and resets it, so that the check at the end can't be met by this first tap.
    EXPECT_NE(std::exchange(opened, 0), 0);

    // The same kind of page under another address. Its German heading shows that it has replaced
    // the first page before the link is tapped.
    const QUrl otherSite(servers().description()["webUrl"].toString() + "dealspage.html?lang=de");
    static_cast<UIWebView &>(*page->view()).loadRequest({.url = otherSite});
    driver.waitFor("Geheimangebote");
    driver.tap(QAccessible::Link);
    EXPECT_EQ(opened, 0);
}

TEST_F(SecretDealsTests, WebPageOpensDealWhileItLoadsInAnotherCurrency)
{
    int opened = 0;
    const Subscription route =
        provideRoute<HotelWithIDRoute>([&](UIViewController &, const HotelWithIDRoute &) { return ++opened > 0; });
    const auto page = std::make_shared<RZGTADealsWebViewController>();
    open(page);
    driver.waitFor("Tonight's secret deals");
    // The delay holds up the reload that the change of currency starts, so the tap falls while the
    // old page is still on screen.
    injectFault({{"fault", "delay"}, {"amount", 500}, {"calls", "*dealspage*"}});
    CurrencyManager::instance()->setUseHotelCurrency(false);
    EXPECT_TRUE(static_cast<UIWebView &>(*page->view()).isLoading());
    driver.tap(QAccessible::Link);
    EXPECT_EQ(opened, 1);
}

TEST_F(SecretDealsTests, WebPageOpensNoDealOfPassedNight)
{
    int opened = 0;
    const Subscription route =
        provideRoute<HotelWithIDRoute>([&](UIViewController &, const HotelWithIDRoute &) { return ++opened > 0; });
    const auto page = std::make_shared<RZGTADealsWebViewController>();
    open(page);
    driver.waitFor("Tonight's secret deals");
    injectFault({{"fault", "delay"}, {"amount", 500}, {"calls", "*dealspage*"}});
    // Taken before the clock moves, so it is today's date here and yesterday's from the next line
    // on.
    const QDate yesterday = Calendar::today();
    Calendar::setNow(Calendar::now().addDays(1));
    driver.wait(61); // the day is checked every minute
    driver.tap(QAccessible::Link);
    // The reload is delayed, so the page still shows the past night's deals, and its link must
    // open nothing.
    EXPECT_EQ(opened, 0);
    driver.waitUntil([&] { return !static_cast<UIWebView &>(*page->view()).isLoading(); });
    driver.tap(QAccessible::Link);
    EXPECT_EQ(opened, 1);
    // The new page's link sets the stay to the new day, one after the date kept above.
    EXPECT_EQ(Resvana::currentResvana()->checkin(), yesterday.addDays(1));
}
