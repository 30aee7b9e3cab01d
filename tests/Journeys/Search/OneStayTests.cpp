#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Stores/Destinations/KnownCities.h"
#include "Journeys/Property/PropertyJourney.h"
#include "UI/Navigation/RZUI.h"

// The form, the results and the prices belong to the same stay.
class OneStayTests : public PropertyJourney
{
protected:
    static Resvana &stay() { return *Resvana::currentResvana(); }
    static HotelResults &results() { return HotelResults::instance(); }
    static std::shared_ptr<const Location> city(const QString &name)
    {
        return KnownCities::instance().beginningWith(name, 1).front();
    }

    void goHome()
    {
        ASSERT_TRUE(RZUI::shared().openScreen("home"));
        driver.settle();
    }
    void tapMoreSuggestion(const char *title)
    {
        for (int swipes = 0; swipes < 200 && !driver.sees(title); ++swipes)
            driver.drag({180, 600}, {180, 100}, 0.05);
        driver.settle();
        driver.tap(title);
    }
    // What the form offers must be what the list shows.
    void expectFormOpensAll(const QString &place)
    {
        driver.tap(button(driver.sees(button("Search")) ? "Search" : "Show"));
        driver.waitFor(button("Sort"));
        waitForResults();
        EXPECT_TRUE(driver.sees(heading(place)));
        EXPECT_TRUE(results().areCompleteFor(*stay().searchOptions()));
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

    RZSearchOptions viewed = *stay().searchOptions();
    viewed.setDestination(city("Salzburg"));
    viewed.setNumberOfNights(3);
    stay().restoreSearch(viewed);
    driver.settle();
    EXPECT_FALSE(driver.sees(button("Show")));
    expectFormOpensAll("Salzburg");
    EXPECT_TRUE(driver.sees("3 nights from"));

    goHome();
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
    tapMoreSuggestion("Search within 10 km");
    driver.waitUntil([] { return results().searchOptions()->radius() > 0 && !results().isLoading(); });
    EXPECT_GT(results().totalHotelsCount(), before);
    goHome();
    expectFormOpensAll("Salzburg");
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
    driver.wait(61);
    EXPECT_EQ(stay().checkin(), today.addDays(1));
    EXPECT_EQ(stay().numberOfNights(), 2);
    EXPECT_TRUE(driver.sees(button("Search")));
}
