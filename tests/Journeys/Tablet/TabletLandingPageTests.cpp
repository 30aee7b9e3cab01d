/*
 * Tests the landing page of a city, where the user edits a stay before searching. openLisbon opens
 * it with a check-in two weeks ahead, either as an ordinary page or as one pushed onto the home
 * page. Page and tests share Resvana::currentResvana(), so an edit on the screen shows in the stay
 * and a change to the stay shows on the screen.
 */
#include "Core/DataModel/Reservation/Resvana.h"
#include "Journeys/Tablet/TabletJourney.h"
#include "UI/Navigation/RZUIOpener.h"
#include "UI/Navigation/Routes/SearchRoutes.h"

class TabletLandingPageTests : public TabletJourney
{
protected:
    void openLisbon(bool isPushed = false)
    {
        // The route needs a known city, and front() needs a match, so the cities are loaded first.
        KnownCities::instance().load();
        driver.waitUntil([] { return KnownCities::instance().isLoaded(); });
        const auto lisbon = KnownCities::instance().beginningWith("Lisbon", 1).front();
        const QDate checkin = Calendar::today().addDays(14);
        ASSERT_TRUE(RZUIOpener::openFromHomePage(
            LandingPageRoute{.location = lisbon, .checkin = checkin, .isPushed = isPushed}));
        driver.settle();
    }
};

TEST_F(TabletLandingPageTests, EditsTheStayAndSearches)
{
    launch();
    openLisbon();
    // A reference to the shared stay, which lets later checks see what the page has changed.
    Resvana &stay = *Resvana::currentResvana();
    EXPECT_EQ(stay.checkin(), Calendar::today().addDays(14));
    expectWholeTexts("landing page");

    driver.tap(button("Check-out date"));
    driver.settle();
    screenshot("landing page, check-out");
    driver.tap(button("Cancel"));
    driver.settle();
    // A copy from before the edit, to compare with the stay once Apply is pressed.
    const RZGuestInfo guests = stay.searchOptions()->guestInfo();
    driver.tap(button("1 room, 2 adults"));
    driver.settle();
    screenshot("landing page, guests");
    driver.find({QAccessible::Slider, "Adults"}).increase();
    driver.tap(button("Apply"));
    driver.settle();
    EXPECT_NE(stay.searchOptions()->guestInfo(), guests);
    driver.tap(button("Search"));
    waitForAllResults();
    EXPECT_EQ(stay.destination()->string(), "Lisbon");
}

TEST_F(TabletLandingPageTests, TapOutsidePopoverKeepsAgeOnWheel)
{
    launch();
    Resvana &stay = *Resvana::currentResvana();
    const auto tapOutside = [this] {
        // A fixed point near the left edge and low on the portrait screen, away from the popovers.
        driver.tap(QPointF(10, 1000));
        driver.settle();
    };
    // The guest popover is tried on the start screen first and then on the landing page, which
    // have to treat an outside tap alike.
    for (const bool isStartScreen : {true, false}) {
        if (!isStartScreen)
            openLisbon();
        // The child starts at age 0, and one step of the wheel makes it 1. The outside tap must
        // close the popover and still keep that 1, though Apply was not pressed.
        stay.setGuestInfo(RZGuestInfo(2, 1, {0}));
        driver.settle();
        driver.tap(button("1 room, 2 adults, 1 child"));
        driver.tap("Child 1");
        driver.find(QAccessible::Slider).increase();
        tapOutside();
        EXPECT_FALSE(driver.sees(button("Apply"))) << isStartScreen;
        EXPECT_EQ(stay.searchOptions()->guestInfo().agesOfChildren(), std::vector{1}) << isStartScreen;
    }

    driver.tap(button(translatedStringForTag("tablet_menu_account")));
    EXPECT_TRUE(driver.sees("Reservations"));
    tapOutside();
    EXPECT_FALSE(driver.sees("Reservations"));
}

TEST_F(TabletLandingPageTests, FollowsStayAndLanguage)
{
    launch();
    openLisbon();
    // Changes the stay behind the page's back. The button must then show February, the month of
    // the new check-in.
    Resvana::currentResvana()->setDates({2027, 2, 3}, {2027, 2, 5});
    driver.settle();
    EXPECT_TRUE(driver.find(button("Check-in date")).value().contains("Feb")) << "the stay was changed elsewhere";
    setLanguage("de");
    EXPECT_TRUE(driver.sees(heading("Lissabon")));
}

TEST_F(TabletLandingPageTests, PushedPagePutsFormerSearchBackUnlessUserSearches)
{
    launch();
    Resvana &stay = *Resvana::currentResvana();
    // Copied by value, because the pushed page changes the options in place.
    const RZSearchOptions former = *stay.searchOptions();
    const QDate checkin = Calendar::today().addDays(14);
    openLisbon(true);
    EXPECT_EQ(stay.checkin(), checkin);
    // Leaving without a search must restore the former options as a whole, not just the dates.
    driver.swipeBack();
    driver.settle();
    EXPECT_EQ(*stay.searchOptions(), former);

    // The second visit ends with a search, so this time Lisbon and the new check-in must stay.
    openLisbon(true);
    driver.tap(button("Search"));
    waitForAllResults();
    EXPECT_EQ(stay.destination()->string(), "Lisbon");
    EXPECT_EQ(stay.checkin(), checkin);
}
