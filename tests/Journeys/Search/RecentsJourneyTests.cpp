/*
 * Drives the lists of recently viewed properties and recent searches: their prices, hiding,
 * deleting, repeating a search, signing in and out, and the change of day. Many tests first fill
 * the lists with viewAvailablePropertyIn(), which searches a city, opens a property and goes back
 * to the start screen, then open a list by its identifier and act on it. The app keeps its state
 * in singletons such as HotelResults and HotelCloud, so tests compare these with the screen. Time
 * is a test clock that moves when a test sets it, which is why the order of clock changes and
 * views matters.
 */
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Hotel/OfferTerms.h"
#include "Core/DataModel/Locations/Databases/CitiesDB.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Stores/Hotels/HotelCloud.h"
#include "Core/Stores/RecentSearches/RecentSearchesCloud.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Core/Tracking/RZSkrellManager.h"
#include "Journeys/Property/PropertyJourney.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/Routes/HotelRoutes.h"

class RecentsJourneyTests : public PropertyJourney
{
protected:
    static Resvana &stay() { return *Resvana::currentResvana(); }
    static int viewedCount() { return HotelCloud::instance()->countOfHotelsInCollection(HotelCollection::Viewed); }

    // A failed ASSERT leaves only this helper, so the test itself would carry on without the wait
    // for the screen to settle.
    void openScreen(const QString &identifier)
    {
        ASSERT_TRUE(RZUI::shared().openScreen(identifier));
        driver.settle();
    }
    // The place is checked first, because results of the previous city could otherwise pass for
    // the new ones.
    void waitForResultsIn(const QString &city)
    {
        driver.waitUntil([&] { return orEmpty(HotelResults::instance().place()).string() == city; });
        waitForResults();
    }
    // The name must be that of a city in the test world's atlas, as the search result is
    // dereferenced directly.
    static qint64 cityID(const QString &name)
    {
        const auto &cities = servers().world().atlas().cities();
        return std::ranges::find_if(cities, [&](const auto &city) { return city.name == name; })->id;
    }
    // Ends on the start screen.
    std::shared_ptr<Hotel> viewAvailablePropertyIn(const QString &city, int nights)
    {
        // The nights are set before the search so that they belong to it; 3 for Salzburg later
        // reads "3 nights from" in the list.
        stay().setNumberOfNights(nights);
        const auto place = CitiesDB::instance().cityForID(cityID(city));
        RZUI::shared().openSearchResults(place);
        waitForResultsIn(city);
        // Takes the first result whose soldout is false, so the city needs at least one available
        // property.
        const auto hotel = *std::ranges::find(HotelResults::instance().primaryRelevant(), false, &Hotel::soldout);
        open(*RZUI::shared().visibleScreen(), HotelRoute{.hotel = hotel, .reason = "show_hotel"});
        // Leaving the page earlier could leave the list without this property.
        driver.waitUntil(
            [&] { return HotelCloud::instance()->isInCollection(hotel->hotel_id, HotelCollection::Viewed); });
        driver.settle();
        // Puts a minute between one view and the next, so that two calls in a row don't share a
        // time on the test clock.
        Calendar::setNow(Calendar::now().addSecs(60));
        openScreen("home");
        return hotel;
    }
    // The height of 190 is fixed, so the row that is hit depends on the screen that is open.
    void swipeFirstRow()
    {
        driver.drag({340, 190}, {140, 190}, 0.5);
        driver.settle();
    }
    void deleteFirstRow()
    {
        swipeFirstRow();
        driver.tap(button("Delete"));
        driver.settle();
    }
};

TEST_F(RecentsJourneyTests, PricesViewedPropertiesForEachCitysSearch)
{
    launch();
    const auto inSalzburg = viewAvailablePropertyIn("Salzburg", 3);
    viewAvailablePropertyIn("Lisbon", 1);
    // After a restart, each city's number of nights has to come from what was stored, not from the
    // search still in memory.
    restart();
    openScreen("recent-hotels");
    driver.waitFor("3 nights from");
    EXPECT_TRUE(driver.sees("1 night from"));
    screenshot("recently viewed");

    // Lisbon was searched for 1 night, so hiding its properties must take that label away.
    driver.tap("Hide the properties in Lisbon");
    driver.settle();
    EXPECT_FALSE(driver.sees("1 night from"));
    driver.tap(inSalzburg->localizedName());
    driver.waitFor(button("Select rooms"));
    // The latest search was for 1 night, so 3 shows that the property brings back the search of
    // its own city.
    EXPECT_EQ(stay().numberOfNights(), 3);
    driver.settle();
    driver.swipeBack();

    driver.tap("Continue this search");
    waitForResultsIn("Lisbon");
    EXPECT_EQ(stay().numberOfNights(), 1);
    EXPECT_FALSE(driver.sees(heading("Recently viewed")));

    // Both searches are now out of date. With a check-in on 30 December, today becomes 1 January,
    // and Salzburg's 3 nights must be priced for 1 to 4 January.
    setToday(stay().checkin().addDays(2));
    openScreen("recent-hotels");
    const QDate today = Calendar::today();
    EXPECT_TRUE(driver.sees(datesInDisplayFormat(today, today.addDays(3)))) << "the prices are for these dates";

    setLanguage("ar");
    openScreen("recent-hotels");
    screenshot("recently viewed");
}

TEST_F(RecentsJourneyTests, FilterEndsWhenItsResultsClose)
{
    launch();
    const QString inSalzburg = viewAvailablePropertyIn("Salzburg", 1)->localizedName();
    viewAvailablePropertyIn("Lisbon", 1);
    openScreen("recent-hotels");
    driver.tap("Continue this search");
    waitForResultsIn("Lisbon");
    driver.tap(button("Breakfast included"));
    driver.swipeBack();
    driver.waitFor(inSalzburg).tap();
    // The page can open before its rooms have arrived, and the prices compared below are those of
    // the loaded hotel.
    driver.waitUntil([] { return stay().hotel() && !stay().hotel()->rooms().empty(); });
    driver.settle();
    const Hotel &hotel = *stay().hotel();
    const auto priceText = [&](OfferTerms terms) {
        return formatPriceConverted(hotel.currencyCode, getMinPrice(hotel, terms).price->amount);
    };
    // If both prices had the same text, the next check could not tell whether the breakfast filter
    // still applied.
    ASSERT_NE(priceText({}), priceText(OfferTerm::Breakfast));
    EXPECT_TRUE(driver.sees(priceText({})));
    screenshot("lowest price after closed filter");

    driver.swipeBack();
    driver.tap("Continue this search");
    // The filter no longer affects other pages, but the repeated search still offers it.
    driver.waitFor(button("Last filters: Breakfast included"));
}

TEST_F(RecentsJourneyTests, CityStaysHiddenWhenAnotherIsDeleted)
{
    launch();
    const auto inSalzburg = viewAvailablePropertyIn("Salzburg", 3);
    viewAvailablePropertyIn("Lisbon", 1);
    openScreen("recent-hotels");
    // An arriving price reloads its section, which closes the delete button.
    driver.waitFor("1 night from");
    driver.waitFor("3 nights from");
    driver.settle();
    // With Salzburg's rows hidden, the row deleted next is Lisbon's. Salzburg must stay hidden
    // although the section beside it is gone.
    driver.tap("Hide the properties in Salzburg");
    driver.settle();
    deleteFirstRow();
    EXPECT_TRUE(driver.sees("Show the properties in Salzburg"));
    EXPECT_FALSE(driver.sees(inSalzburg->localizedName()));
}

TEST_F(RecentsJourneyTests, ShowsErrorInPlaceOfSoldOutAndDeletesViewedProperty)
{
    launch();
    viewAvailablePropertyIn("Salzburg", 1);
    // The asterisk lets the fault match each call whose name begins this way, so the list gets
    // errors in place of prices.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "resvanas.getHotelAvailability*"}});
    openScreen("recent-hotels");
    dismissAlert();
    driver.settle();
    // A failed request says nothing about availability, so the row must not claim that the
    // property is unavailable for the dates.
    EXPECT_FALSE(driver.sees("for your dates"));

    // A swipe also puts the list into editing, so the button reads "Done" and has to be tapped
    // before "Edit" is there again.
    swipeFirstRow();
    driver.tap(button("Done"));
    driver.tap(button("Edit"));
    driver.tap(QPointF(20, 190)); // the minus sign
    driver.settle();
    EXPECT_TRUE(driver.sees(button("Delete")));
    driver.tap(QPointF(200, 190));
    driver.settle();
    driver.tap(button("Done"));
    EXPECT_TRUE(driver.sees(button("Edit")));

    deleteFirstRow();
    // The property must be gone from the store as well as from the screen. The edit button stays
    // in place on an empty list, but disabled.
    EXPECT_EQ(viewedCount(), 0);
    EXPECT_TRUE(driver.sees("Properties that you've viewed show up here"));
    EXPECT_FALSE(driver.find(button("Edit")).isEnabled());
    screenshot("recently viewed, empty");
}

TEST_F(RecentsJourneyTests, BlackoutHidesEditButton)
{
    launch();
    const ExperimentVariant blackout("ios_recently_viewed_blackout_edit_iphone", 1);
    openScreen("recent-hotels");
    // No property has to be viewed first, because an empty list normally has this button too, only
    // disabled.
    EXPECT_FALSE(driver.sees(button("Edit")));
}

TEST_F(RecentsJourneyTests, RepeatsDeletesAndClearsSearches)
{
    launch();
    viewAvailablePropertyIn("Salzburg", 3);
    viewAvailablePropertyIn("Lisbon", 2);
    // A second search of Lisbon takes the place of the first one, so these three searches make two
    // rows, and deleting one of them leaves 1.
    viewAvailablePropertyIn("Lisbon", 1);
    openScreen("recent-searches");
    screenshot("recent searches");
    driver.tap("Salzburg");
    waitForResultsIn("Salzburg");
    EXPECT_EQ(stay().numberOfNights(), 3);
    driver.swipeBack();

    // Repeating the Salzburg search has moved it above Lisbon.
    deleteFirstRow(); // here it is the second one, Lisbon, because searches have lower rows than properties
    EXPECT_EQ(RecentSearchesCloud::instance()->searches().size(), 1u);
    driver.tap(button("Clear"));
    driver.tap(button("Yes"));
    driver.waitFor("Your searches show up here");
    EXPECT_TRUE(RecentSearchesCloud::instance()->searches().empty());
}

TEST_F(RecentsJourneyTests, ChangesNightOfResultsAfterMidnight)
{
    const ExperimentVariant variant("book_after_midnight_for_the_same_night_iphone", 1);
    // Half past midnight in the calendar's time zone, converted because the clock is set in UTC.
    Calendar::setNow(QDateTime(Calendar::today(), {0, 30}, Calendar::zone()).toUTC());
    launch();
    viewAvailablePropertyIn("Salzburg", 1);
    openScreen("recent-searches");
    driver.tap("Salzburg");
    // The first results are above the recent searches, and the others above the start screen.
    for (const char *otherNight : {"Search for right now", "Search for the coming night"}) {
        driver.waitFor(button(otherNight));
        driver.settle();
        // Gives the search that follows a later time than the one before it.
        Calendar::setNow(Calendar::now().addSecs(60));
        driver.tap(button(otherNight));
        // The search just made has to be at the front and carry the check-in that the tap has
        // chosen.
        EXPECT_EQ(RecentSearchesCloud::instance()->searches().front()->checkin(), stay().checkin()) << otherNight;
    }
    // Two changes lead back to the first night, so the first button is offered again.
    driver.waitFor(button("Search for right now"));
}

TEST_F(RecentsJourneyTests, KeepsNightInProgressAfterMidnight)
{
    const ExperimentVariant variant("book_after_midnight_for_the_same_night_iphone", 1);
    const QDate today = Calendar::today(), yesterday = today.addDays(-1);
    const QDateTime endOfNight = QDateTime(today, {2, 0}, Calendar::zone()).toUTC();
    // The clock starts at 01:56, and each viewed property moves it on by a minute. After two of
    // them it is 01:58, still before the night ends at 02:00.
    Calendar::setNow(endOfNight.addSecs(-240)); // not earlier, because a refreshed list would change by itself
    launch();
    signIn("member@example.com");
    // Yesterday is still a valid check-in here, because its night lasts until 02:00.
    stay().setCheckin(yesterday);
    const QString viewed = viewAvailablePropertyIn("Lisbon", 1)->localizedName();
    openScreen("recent-hotels");
    driver.waitFor(datesInDisplayFormat(yesterday, today));
    driver.tap(viewed);
    driver.waitFor(button("Select rooms"));
    EXPECT_EQ(stay().checkin(), yesterday);

    viewAvailablePropertyIn("Lisbon", 2);
    openScreen("recent-hotels");
    driver.waitFor("2 nights from"); // an arriving price also updates the dates
    // Two nights from yesterday end tomorrow. Once the night is over, the same two nights must run
    // from today to the day after tomorrow.
    const QString lastNight = datesInDisplayFormat(yesterday, today.addDays(1));
    EXPECT_TRUE(driver.sees(lastNight));
    Calendar::setNow(endOfNight);
    driver.wait(61); // the day is checked every minute
    driver.waitUntil([&] { return !driver.sees(lastNight); });
    driver.waitFor(datesInDisplayFormat(today, today.addDays(2)));
}

TEST_F(RecentsJourneyTests, FindsPropertiesOfCountryWhoseCitiesAreUnknown)
{
    launch();
    signIn("member@example.com");
    driver.tap(button("Destination or property name"));
    driver.find(field()).type("Malta");
    driver.waitFor("753 properties");
    driver.settle();
    // Only the first call fails, so this search has to manage without the country's cities while
    // later calls work again.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "mobile.getBiggestCities"}, {"times", 1}});
    driver.tap("Malta");
    driver.tap("View all cities");
    driver.tap(button("Select these dates"));
    const HotelResults &results = HotelResults::instance();
    driver.waitUntil([&] { return results.totalHotelsCount() > 0; });
    driver.settle();
    driver.tap(pluralizedStringForTag("ios_show_number_of_properties", results.totalHotelsCount()));
    waitForResultsIn("Malta");

    // The account keeps the search without its cities.
    auto &events = RZSkrellManager::sharedSkrellManager();
    // The search reaches the account through these events. Logging out before they are sent could
    // leave nothing to load at the next sign-in.
    events.uploadNow();
    driver.waitUntil([&] { return events.numberOfSkrells("user_searched") == 0; });
    account().logout();
    signIn("member@example.com");
    driver.waitUntil([] { return !RecentSearchesCloud::instance()->isLoading(); });
    openScreen("recent-searches");
    driver.tap("Malta");
    waitForResultsIn("Malta");
    EXPECT_GT(results.totalHotelsCount(), 0);
}

TEST_F(RecentsJourneyTests, RefreshesStaleListAndEndsLoading)
{
    launch();
    signIn("member@example.com");
    const HotelCloud &store = *HotelCloud::instance();
    driver.waitUntil([&] { return !store.isLoadingSeenHotels(); });
    // One second more than the 300 after which the list counts as stale.
    Calendar::setNow(Calendar::now().addSecs(301));
    // Bypasses the fixture's openScreen(), which would also wait for the screen to settle.
    ASSERT_TRUE(RZUI::shared().openScreen("recent-hotels"));
    driver.waitUntil([&] {
        // The validity check matters because secsTo() returns 0 for an invalid time, and 0 is less
        // than 300.
        return store.lastUpdateSeenHotels().secsTo(Calendar::now()) < 300 && store.lastUpdateSeenHotels().isValid();
    });
    driver.waitFor("Pull down to refresh");
}

TEST_F(RecentsJourneyTests, LoadingSheetClosesWhenLanguageChanges)
{
    launch();
    viewAvailablePropertyIn("Lisbon", 1);
    openScreen("recent-hotels");
    injectFault({{"fault", "delay"}, {"amount", 2500}, {"calls", "resvanas.getHotelAvailabilityMobile"}});
    driver.tap("Continue this search");
    // Without a loading sheet at this point, the final check would prove nothing.
    ASSERT_TRUE(resvana->isLoading());
    setLanguage("de");
    driver.wait(5);
    driver.settle();
    EXPECT_FALSE(resvana->isLoading());
}

TEST_F(RecentsJourneyTests, AccountsViewedPropertiesLeaveTheScreenAtSignOut)
{
    launch();
    signIn("member@example.com");
    openScreen("recent-hotels");
    driver.waitFor(button("Edit"));
    // Nothing was viewed in this test, so these properties come from the account, and sign-out
    // must have some to remove.
    driver.waitUntil([] { return viewedCount() > 0; });
    account().logout();
    driver.settle();
    EXPECT_TRUE(driver.sees("Properties that you've viewed show up here"));
}

TEST_F(RecentsJourneyTests, OpenListPricesViewedPropertiesForNewDay)
{
    launch();
    viewAvailablePropertyIn("Salzburg", 1);
    openScreen("recent-hotels");
    driver.waitFor("30 Dec - 31 Dec");
    // The list is not opened again, so it has to notice the new day by itself and move the one
    // night across the end of the year.
    setToday(Calendar::today().addDays(1));
    driver.wait(61); // the day is checked every minute
    driver.waitFor("31 Dec - 1 Jan");
}
