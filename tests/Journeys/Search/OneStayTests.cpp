/*
 * Changes the stay from several places, such as the form, other tabs, links, recently viewed
 * properties and the passing of midnight, and checks that the results still answer the stay now in
 * force. The current Resvana holds place, dates and guests, while HotelResults holds the answer to
 * one search, and the tests look for moments when the two could part. Many end in
 * expectFormOpensAll(), which opens the list from the form and compares both. It needs the form on
 * screen, so goHome() comes before it if another screen is open.
 */
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Stores/Destinations/KnownCities.h"
#include "Core/Stores/Hotels/HotelCloud.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Property/PropertyJourney.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/Navigation/Routes/SearchRoutes.h"
#include "UI/Navigation/StartSearch.h"
#include "UI/ViewUtilities/ViewTree.h"

// The form, the results and the prices belong to the same stay.
class OneStayTests : public PropertyJourney
{
protected:
    static Resvana &stay() { return *Resvana::currentResvana(); }
    static HotelResults &results() { return HotelResults::instance(); }
    // The name must be the beginning of a known city and the cities must be loaded, because the
    // first match is taken without asking whether there is one.
    static std::shared_ptr<const Location> city(const QString &name)
    {
        return KnownCities::instance().beginningWith(name, 1).front();
    }

    void goHome()
    {
        // A failed assertion leaves only this helper. The calling test goes on.
        ASSERT_TRUE(RZUI::shared().openScreen("home"));
        driver.settle();
    }
    void tapMoreSuggestion(const char *title)
    {
        auto &list = *subviewOfClass<UITableView>(*resvana->window(), true);
        // Estimated heights become exact on the way.
        for (int tries = 0; tries < 10 && !driver.sees(title); ++tries) {
            // Jumps to the end of the list. With a content height of 5000 and a visible height of
            // 800 the offset is 4200. If the rows passed on the way turn out taller and the height
            // becomes 5600, the next try goes to 4800.
            list.setContentOffset({0, list.contentSize().height() - list.bounds().height()});
            driver.settle();
        }
        driver.tap(title);
    }
    // What the form offers must be what the list shows.
    void expectFormOpensAll(const QString &place)
    {
        // The form says "Show" if it has results for the stay and "Search" if it has to fetch
        // them. Either way the list must end up the same.
        driver.tap(button(driver.sees(button("Search")) ? "Search" : "Show"));
        driver.waitFor(button("Sort"));
        waitForResults();
        EXPECT_TRUE(driver.sees(heading(place)));
        EXPECT_TRUE(results().areCompleteFor(*stay().searchOptions()));
        // The sizes agree only if everything has been loaded and no filter holds anything back.
        EXPECT_EQ(results().allRelevant().size(), size_t(results().totalHotelsCount()));
    }
};

TEST_F(OneStayTests, FormSearchesAgainWhenAnotherScreenChangedTheStay)
{
    launch();
    searchFor("Lisbon");
    const int inLisbon = results().totalHotelsCount();
    goHome();
    EXPECT_TRUE(driver.sees(button("Show")));

    // Works on a copy and hands it over in one step, as a screen would that brings a whole search
    // with it.
    RZSearchOptions viewed = *stay().searchOptions();
    viewed.setDestination(city("Salzburg"));
    viewed.setNumberOfNights(3);
    stay().restoreSearch(viewed);
    driver.settle();
    EXPECT_FALSE(driver.sees(button("Show")));
    expectFormOpensAll("Salzburg");
    EXPECT_TRUE(driver.sees("3 nights from"));

    goHome();
    // Now the stay is put back piece by piece. Dates, location and destination all have to be
    // noticed by the form for the count from the beginning to return.
    stay().setDates(stay().checkin(), stay().checkin().addDays(1));
    stay().setSearchLocation(city("Lisbon"));
    stay().setDestination(city("Lisbon"));
    driver.settle();
    expectFormOpensAll("Lisbon");
    EXPECT_EQ(results().totalHotelsCount(), inLisbon);
}

TEST_F(OneStayTests, AdjustedSearchGoesOnWhenTheListCloses)
{
    launch();
    searchFor("Lisbon");
    // Slows down the next search but not the first, which is already finished. Without the delay,
    // the adjusted search could be over before the list closes, and nothing would be left to go
    // on.
    injectFault({{"fault", "delay"}, {"amount", 200}, {"calls", "resvanas.getHotelAvailabilityMobile"}});
    tapMoreSuggestion("Search for any number of guests");
    driver.waitUntil([] { return orEmpty(results().searchOptions()).guestInfo().adultsCount() == 1; });
    driver.settle();
    goHome();
    EXPECT_TRUE(results().isLoading());
    expectFormOpensAll("Lisbon");
    EXPECT_TRUE(driver.sees("1 adult"));
}

TEST_F(OneStayTests, WiderRadiusEndsWithItsResults)
{
    launch();
    searchFor("Salzburg");
    const int before = results().totalHotelsCount();
    tapMoreSuggestion("Search within 5 km");
    // The radius shows that the wider search is in force, and the end of loading that its count is
    // final.
    driver.waitUntil([] { return results().searchOptions()->radius() > 0 && !results().isLoading(); });
    EXPECT_GT(results().totalHotelsCount(), before);
    goHome();
    expectFormOpensAll("Salzburg");
    // The radius belonged to that list alone. The form must search the city as before and find as
    // many properties as at first.
    EXPECT_EQ(results().totalHotelsCount(), before);
}

TEST_F(OneStayTests, PastCheckInMovesToToday)
{
    launch();
    searchFor("Salzburg");
    goHome();
    const QDate today = Calendar::today();
    stay().setDates(today, today.addDays(2));
    setToday(today.addDays(1));
    // Longer than a minute, so a check of the date made once a minute falls within it.
    driver.wait(61);
    EXPECT_EQ(stay().checkin(), today.addDays(1));
    // The stay moves as a whole and keeps its length: 5 to 7 May becomes 6 to 8 May when the day
    // turns to 6 May.
    EXPECT_EQ(stay().numberOfNights(), 2);
    EXPECT_TRUE(driver.sees(button("Search")));
}

TEST_F(OneStayTests, OpenListSearchesAgainAtMidnight)
{
    launch();
    const QDate today = Calendar::today();
    stay().setDates(today, today.addDays(2));
    searchFor("Salzburg");
    setToday(today.addDays(1));
    driver.wait(61);
    // Nothing is tapped here. The open list has to notice the new day and search by itself.
    waitForResults();
    EXPECT_EQ(results().searchOptions()->checkin(), today.addDays(1));
    EXPECT_TRUE(results().areCompleteFor(*stay().searchOptions()));
}

TEST_F(OneStayTests, RecommendsRoomsForGuestsOfRestoredSearch)
{
    launch();
    stay().setGuestInfo(RZGuestInfo(4, 2, {5}));
    const auto viewed = searchFor("Salzburg");
    // Keeps the family's search before the guests change, so that it can be restored after a
    // search for two.
    const auto forFamily = stay().searchOptions();
    goHome();
    stay().setGuestInfo(RZGuestInfo(2));
    searchFor("Lisbon");
    goHome();

    stay().restoreSearch(*forFamily);
    ASSERT_TRUE(open(*RZUI::shared().visibleScreen(), HotelRoute{.hotel = viewed, .reason = "recent"}));
    driver.waitUntil([] { return !stay().hotel()->roomRecommendations().empty(); });
    // The recommendations may spread the guests over rooms in any way, so they are added up: four
    // adults and one child, in two rooms or more.
    int adults = 0, children = 0;
    for (const RZRoomRecommendation &room : stay().hotel()->roomRecommendations()) {
        adults += room.adultsCount;
        children += room.childrenCount;
    }
    EXPECT_EQ(adults, 4);
    EXPECT_EQ(children, 1);
    EXPECT_GE(stay().hotel()->roomRecommendations().size(), 2U);
}

TEST_F(OneStayTests, PropertyOpenedOfflineShowsNoPriceOfAnotherStay)
{
    launch();
    const auto viewed = searchFor("Salzburg");
    driver.tap(viewed->name);
    driver.waitUntil([&] { return !stay().hotel()->rooms().empty(); });
    goHome();
    // The property still has its rooms and prices from the first stay. With other dates and no
    // connection there is nothing to replace them, so any "€" on the page would belong to the
    // wrong stay.
    stay().setNumberOfNights(7);
    goOffline();
    ASSERT_TRUE(open(*RZUI::shared().visibleScreen(), HotelRoute{.hotel = viewed, .reason = "wishlist"}));
    driver.settle();
    screenshot("property offline, other dates");
    EXPECT_FALSE(driver.sees("€"));
}

TEST_F(OneStayTests, ListShowsLatestPriceAfterPropertyPage)
{
    launch();
    const auto hotel = searchFor("Salzburg");
    // The prices rise after the list has loaded, so the list still shows the old one. The page
    // fetches the new price, and the list must take it over on the way back.
    control("raisePrices", {{"hotel_id", hotel->hotel_id}, {"percent", 300}});
    driver.tap(hotel->name);
    driver.waitUntil([&] { return !hotel->rooms().empty(); });
    driver.settle();
    driver.swipeBack();
    EXPECT_TRUE(driver.sees(formatPriceConverted(hotel->currencyCode, minPriceAmount(*hotel))));
}

TEST_F(OneStayTests, MarksPropertyAsViewedAfterItsPage)
{
    launch();
    const auto first = searchFor("Salzburg");
    EXPECT_FALSE(driver.sees("Viewed"));
    driver.tap(first->name);
    driver.waitUntil([&] { return !stay().hotel()->rooms().empty(); });
    driver.settle();
    driver.swipeBack();
    driver.settle();
    EXPECT_TRUE(driver.sees("Viewed"));
}

TEST_F(OneStayTests, TabKeepsItsSearchWhileAnotherPlaceIsOpenInAnotherTab)
{
    const ExperimentVariant tabs("replace_app_side_menu_with_tab_bar_iphone", 1);
    launch();
    stay().setDates(Calendar::today().addDays(46), Calendar::today().addDays(51));
    searchFor("Salzburg");
    // A copy, since stay() will answer for the page in the other tab in between.
    const RZSearchOptions search = *stay().searchOptions();
    const int inSalzburg = results().totalHotelsCount();

    driver.tap(ViewQuery(QAccessible::PageTab, "More"));
    driver.settle();
    ASSERT_TRUE(open(*RZUI::shared().visibleScreen(),
                     LandingPageRoute{.location = city("Lisbon"), .checkin = Calendar::today(), .isPushed = true}));
    driver.settle();
    EXPECT_TRUE(driver.sees(heading("Discover Lisbon")));
    // The landing page brings its own check-in, so the current stay is now a different one from
    // the search in the first tab.
    EXPECT_EQ(stay().checkin(), Calendar::today());

    driver.tap(ViewQuery(QAccessible::PageTab, "Home"));
    driver.settle();
    EXPECT_TRUE(driver.sees(heading("Salzburg")));
    // Coming back must restore the whole search with its results, without loading them again.
    EXPECT_EQ(*stay().searchOptions(), search);
    EXPECT_EQ(results().totalHotelsCount(), inSalzburg);
    EXPECT_FALSE(results().isLoading());

    driver.tap(ViewQuery(QAccessible::PageTab, "More"));
    driver.settle();
    // The switch works in both directions: the other tab has kept its place and date as well.
    EXPECT_EQ(stay().destination()->string(), "Lisbon");
    EXPECT_EQ(stay().checkin(), Calendar::today());
    driver.swipeBack();
    driver.settle();
    // Closing the page ends its stay, and the search from the first tab is in force again.
    EXPECT_EQ(*stay().searchOptions(), search);
}

TEST_F(OneStayTests, TabSearchesAgainAfterAnotherTabDroppedItsResults)
{
    const ExperimentVariant tabs("replace_app_side_menu_with_tab_bar_iphone", 1);
    launch();
    const auto hotel = searchFor("Salzburg");
    driver.tap(ViewQuery(QAccessible::PageTab, "More"));
    driver.settle();
    RZUI::shared().startSearch()->reset(); // as saving the profile does
    driver.tap(ViewQuery(QAccessible::PageTab, "Home"));
    // No search button is tapped. The tab has to fetch the dropped results itself when it is
    // shown.
    driver.waitFor(hotel->localizedName());
}

TEST_F(OneStayTests, LinkAboveDealReplacesSearchBehindIt)
{
    const ExperimentVariant native("gta_native_secret_deals_iphone", 1);
    launch();
    signIn("plain@example.com");
    stay().setDates(Calendar::today().addDays(46), Calendar::today().addDays(51));
    searchFor("Salzburg");
    RZUI::shared().openScreen("gta-secret-deals");
    driver.waitFor("2 nights").tap();
    driver.waitFor(button("Select rooms"));
    driver.settle();

    resvana->open(QString("resvana://searchresults?dest_type=city&dest_id=%1&%2")
                      .arg(mostPopularPropertyIn("Lisbon").city->place().id)
                      .arg(linkedDates(21, 3)));
    // Waits for the new place first, because the list for Salzburg would already satisfy
    // waitForResults().
    driver.waitUntil([] { return orEmpty(results().place()).string() == "Lisbon"; });
    waitForResults();
    goHome();
    expectFormOpensAll("Lisbon");
    // Matches linkedDates(21, 3) in the link: 21 days from today, for three nights. The dates of
    // the replaced search, 46 days ahead, must not return.
    EXPECT_EQ(stay().checkin(), Calendar::today().addDays(21));
    EXPECT_EQ(stay().numberOfNights(), 3);
}

TEST_F(OneStayTests, PropertyViewedEarlierBringsItsWholeSearch)
{
    launch();
    stay().setDates(Calendar::today().addDays(20), Calendar::today().addDays(23));
    stay().setGuestInfo(RZGuestInfo(3, 1, {7}));
    const auto viewed = searchFor("Salzburg");
    const RZSearchOptions inSalzburg = *stay().searchOptions();
    driver.tap(viewed->name);
    // The visit has to be recorded before the stay changes, since the list of recent properties is
    // opened later.
    driver.waitUntil([] { return HotelCloud::instance()->countOfHotelsInCollection(HotelCollection::Viewed) == 1; });
    goHome();
    // Nights, guests and place all differ now, so the comparison below fails if any of them is not
    // brought back.
    stay().setNumberOfNights(1);
    stay().setGuestInfo(RZGuestInfo(1));
    searchFor("Lisbon");

    RZUI::shared().openScreen("recent-hotels");
    driver.waitFor(viewed->localizedName()).tap();
    driver.waitFor(button("Select rooms"));
    goHome();
    EXPECT_EQ(*stay().searchOptions(), inSalzburg);
    expectFormOpensAll("Salzburg");
}
