/*
 * Follows a guest through the help centre, once with an imported reservation that is cancelled
 * there and once by signing in and out. Both tests start from the menu and check that the entries
 * of the help centre follow the reservation or the account.
 */
#include "Journeys/Stays/TripsJourney.h"

class HelpJourneyTests : public TripsJourney
{
protected:
    void openFromMenu(const char *entry)
    {
        driver.tap(button("Menu"));
        driver.settle();
        driver.tap(button(entry));
        driver.settle();
    }
    void goBack()
    {
        driver.swipeBack();
        driver.settle();
    }
};

TEST_F(HelpJourneyTests, CancelsTheLatestReservation)
{
    launch();
    openFromMenu("Help centre");
    driver.tap("Import reservation");
    driver.settle();
    // The reservation is imported with its number and PIN, so this test needs no sign-in.
    enterNumberAndPin("1234");
    driver.tap({QAccessible::ListItem, "Import"});
    driver.waitFor("Manage reservation");
    screenshot("help centre");

    for (const char *row : {"Manage reservation", "Change dates", "See all reservations", "Still need help?"}) {
        driver.waitFor(row).tap();
        driver.settle();
        // The text belongs to the help centre itself, so its absence proves that the row has
        // opened another screen, even for the row of that name.
        EXPECT_FALSE(driver.sees("Still need help?")) << row;
        goBack();
    }
    driver.tap("Cancellation");
    driver.waitForEnabled({QAccessible::ListItem, "Cancel the whole reservation"}).tap();
    driver.waitFor("Your reservation is cancelled");
    driver.settle();
    driver.tap(button("Done"));
    // Waits for both signs, because the page must be back and already without the cancelled
    // reservation.
    driver.waitUntil([this] { return driver.sees("See all reservations") && !driver.sees("Cancellation"); });
    EXPECT_FALSE(driver.sees("Manage reservation"));
    EXPECT_FALSE(driver.sees("Change dates"));
}

TEST_F(HelpJourneyTests, SignsInFromTheHelpCentre)
{
    launch();
    openFromMenu("Help centre");
    screenshot("help centre, signed out");
    driver.tap("Sign in");
    driver.settle();
    signInOnScreen("plain@example.com");
    driver.waitFor("Manage reservation");
    driver.settle();
    EXPECT_FALSE(driver.sees("Sign in"));
    // Signs out behind the open help centre, which must offer the sign-in again by itself.
    account().logout();
    driver.waitFor("Sign in");

    openFromMenu("Customer service");
    driver.tap("Call us");
    driver.settle();
    screenshot("customer service numbers");
    EXPECT_TRUE(driver.sees("International number"));
}
