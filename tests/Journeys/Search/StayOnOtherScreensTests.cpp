/*
 * Keeps a screen open, changes the day, the language, the user or the stay beneath it, and checks
 * that the screen follows. The tests move the test calendar or open a deal, let the app notice by
 * itself, and compare the texts on the screen with the current stay, which is shared by the app
 * and the tests. Several expectations count on the calendar starting on 30 December.
 */
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Property/PropertyJourney.h"
#include "UI/Navigation/RZUI.h"

// Screens that stay open while the stay or the user changes.
class StayOnOtherScreensTests : public PropertyJourney
{
protected:
    static Resvana &stay() { return *Resvana::currentResvana(); }
    QString shownCheckin() { return driver.find(button("Check-in")).value(); }

    void openPageOfLisbon()
    {
        // Enters through a link, as from outside the app; the city's id comes from a property
        // there, so no id is written into the test.
        resvana->open(QString("resvana://landingpage?dest_id=%1&dest_type=city")
                          .arg(mostPopularPropertyIn("Lisbon").city->place().id));
        driver.waitFor(heading("Discover Lisbon"));
    }
};

TEST_F(StayOnOtherScreensTests, OpenResultsMoveToTodayAfterNight)
{
    launch();
    searchSalzburg();
    EXPECT_TRUE(driver.sees("30 Dec - 31 Dec"));
    // The one-night stay began on the old today, so its check-in is now in the past and both dates
    // must move on by a day.
    setToday(Calendar::today().addDays(1));
    driver.wait(61); // the stay is checked every minute
    waitForResults();
    EXPECT_TRUE(driver.sees("31 Dec - 1 Jan"));
}

TEST_F(StayOnOtherScreensTests, SearchFormFollowsTodayInBothDirections)
{
    launch();
    const QDate today = Calendar::today();
    // The last step sets the calendar back, so the check-in has to go 30, 31 and then 30 again.
    for (const int day : {0, 1, 0}) {
        setToday(today.addDays(day));
        driver.wait(61); // the day is checked every minute
        EXPECT_EQ(stay().checkin(), today.addDays(day));
        EXPECT_TRUE(shownCheckin().contains(QString::number(30 + day))) << qPrintable(shownCheckin());
    }
}

TEST_F(StayOnOtherScreensTests, SearchComesBackAfterDeal)
{
    const ExperimentVariant native("gta_native_secret_deals_iphone", 1);
    launch();
    signIn("plain@example.com");
    // Four nights for three adults, unlike the two nights of the deal, so the two sets of options
    // can't be equal by chance.
    stay().setDates(Calendar::today().addDays(20), Calendar::today().addDays(24));
    stay().setGuestInfo(RZGuestInfo(3));
    searchSalzburg();
    const auto search = stay().searchOptions();
    const auto openDeal = [&] {
        RZUI::shared().openScreen("gta-secret-deals");
        driver.waitFor("2 nights").tap();
        driver.waitFor(button("Select rooms"));
        driver.settle();
        // The checks after each return prove something only if the deal really changed the options
        // first.
        EXPECT_NE(*stay().searchOptions(), *search);
    };
    openDeal();
    driver.swipeBack();
    driver.settle();
    EXPECT_EQ(*stay().searchOptions(), *search);

    openDeal();
    // An hour away must end the deal's stay just as a swipe back does.
    returnAfterAnHour();
    EXPECT_EQ(*stay().searchOptions(), *search);

    openDeal();
    // Logging out mustn't change the stay beneath an open property: the deal's check-in holds
    // until the swipe back, and only then does the earlier search return.
    const QDate checkin = stay().checkin();
    account().logout();
    driver.settle();
    EXPECT_EQ(stay().checkin(), checkin);
    driver.swipeBack();
    driver.settle();
    EXPECT_TRUE(driver.sees(button("Create an account")));
    EXPECT_EQ(*stay().searchOptions(), *search);
}

TEST_F(StayOnOtherScreensTests, ResultsNameDestinationInNewLanguage)
{
    launch();
    const auto hotel = searchFor("Lisbon");
    driver.tap(hotel->name);
    driver.waitFor(button("Select rooms"));
    // Changed while the property covers the results, so the heading beneath has to be renamed
    // without a new search.
    setLanguage("de");
    driver.swipeBack();
    driver.waitFor(heading("Lissabon"));
}

TEST_F(StayOnOtherScreensTests, LandingPageFollowsDayAndLanguage)
{
    launch();
    openPageOfLisbon();
    EXPECT_TRUE(shownCheckin().contains("30")) << qPrintable(shownCheckin());
    setToday(Calendar::today().addDays(1));
    driver.wait(61); // the day is checked every minute
    EXPECT_TRUE(shownCheckin().contains("31")) << qPrintable(shownCheckin());
    setLanguage("de");
    EXPECT_TRUE(driver.sees(heading("Entdecken Sie Lissabon")));
}

TEST_F(StayOnOtherScreensTests, MenuNamesLandingPageInPlaceOfStartScreen)
{
    launch();
    openPageOfLisbon();
    const auto chooseInMenu = [this](const char *entry) {
        driver.settle();
        driver.tap(button("Menu"));
        driver.settle();
        driver.tap(button(entry));
        driver.settle();
    };
    // While the landing page stands in for the start screen, the menu's Search entry leads to it.
    // After the Home button has closed it, the menu's Home entry mustn't bring it back.
    chooseInMenu("Search");
    EXPECT_TRUE(driver.sees(heading("Discover Lisbon")));
    driver.tap(button("Home"));
    chooseInMenu("Home");
    EXPECT_FALSE(driver.sees(heading("Discover Lisbon")));
}

TEST_F(StayOnOtherScreensTests, LandingPageStaysInBackgroundWhileGuestsAreChosen)
{
    launch();
    openPageOfLisbon();
    driver.settle();
    driver.tap("2 adults");
    driver.settle();
    driver.find({QAccessible::Slider, "Adults"}).increase();
    // With the choice of guests still open, reopening the app has to keep the landing page and the
    // raised number. The same call further down, with nothing open above the page, closes it.
    reopen();
    driver.settle();
    driver.tap(button("Apply"));
    driver.settle();
    EXPECT_TRUE(driver.sees("3 adults"));
    EXPECT_EQ(stay().adultsCount(), 3);
    reopen();
    driver.settle();
    EXPECT_FALSE(driver.sees(heading("Discover Lisbon")));
}
