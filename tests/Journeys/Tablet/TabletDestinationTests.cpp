/*
 * Checks that a stay's destination screen offers a rating further down and can be closed.
 */
#include "Journeys/Stays/DestinationJourney.h"

class TabletDestinationTests : public DestinationJourney
{
protected:
    TabletDestinationTests() { useTablet(); }
};

TEST_F(TabletDestinationTests, ShowsWidgetsOfStay)
{
    launch();
    addStayAndSignIn();
    openDestinationScreen();
    // Moves the content up by 500, from 900 to 400.
    driver.drag({380, 900}, {380, 400});
    driver.settle();
    EXPECT_TRUE(driver.sees("Rate your stay"));
    screenshot("destination");
    driver.tap(button("Close"));
    driver.settle();
    EXPECT_FALSE(driver.sees("Enjoy your stay"));
}
