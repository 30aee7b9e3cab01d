/*
 * Checks that screens opened on the tablet go away when something else takes over: a quick action,
 * a link, a sign-out, another user or a finished cancellation. One test instead keeps a property
 * page open over midnight. The review tests share a path: launch, sign in, wait for a reservation,
 * open the menu entry, start a review. A link given to the helpers goes to launch(), which puts a
 * property page below the menu.
 */
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Journeys/Stays/ManagingSteps.h"
#include "Journeys/Tablet/TabletJourney.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/HotelRoutes.h"

class TabletClosedScreensTests : public TabletJourney
{
protected:
    void signInAndOpenFromAccountMenu(const char *entry, const QString &link = {})
    {
        launch(link);
        signIn("plain@example.com");
        // A review needs a stay to write about and managing needs one to manage, so the menu has
        // to wait for the reservations.
        driver.waitUntil([] { return !AggregateResvanaCloud::instance()->resvanas().empty(); });
        openFromAccountMenu(entry);
    }
    void openReviewFromAccountMenu(const QString &link = {})
    {
        signInAndOpenFromAccountMenu("My reviews", link);
        driver.waitFor("Write a review").tap();
        driver.waitFor(sendReview);
        driver.settle();
    }

    // The same query shows that the review has opened and, later, that it is gone.
    const ViewQuery sendReview = button("Send review");
};

TEST_F(TabletClosedScreensTests, QuickActionClosesCalendar)
{
    launch();
    driver.tap("Check-in date");
    driver.settle();
    ASSERT_TRUE(driver.sees(heading("Check-in date")));
    driver.wait(0.2); // the launch has to end first
    resvana->open("shortcut_recent_searches");
    driver.waitFor(heading("Recent searches"));
    driver.settle();
    // Going home removes the recent searches, which could otherwise hide a calendar that is still
    // open.
    RZUI::shared().openHomePage();
    driver.settle();
    EXPECT_FALSE(driver.sees(heading("Check-in date")));
}

TEST_F(TabletClosedScreensTests, PropertyPageLoadsOffersOfNewDay)
{
    launch();
    searchLisbon();
    const Hotels found = HotelResults::instance().allRelevant();
    // The property with the most free rooms is the least likely to be sold out on the next day.
    // The search must have found something, as the result is dereferenced.
    const auto hotel = *std::ranges::max_element(found, {}, [](const auto &each) { return each->availableRooms; });
    open(*RZUI::shared().visibleScreen(), HotelRoute{.hotel = hotel});
    waitForPropertyPage();
    // 61 seconds outlast one interval of the check, so it runs at least once with the new day.
    setToday(Calendar::today().addDays(1));
    driver.wait(61); // the day is checked every minute
    const Resvana &stay = *Resvana::currentResvana();
    // Both conditions are needed: the new check-in date can be set before the rooms for it have
    // arrived.
    driver.waitUntil([&] { return stay.checkin() == Calendar::today() && !stay.hotel()->rooms().empty(); });
    waitForPropertyPage();
    screenshot("property on the next day");
    EXPECT_FALSE(driver.sees("No rooms available on your dates"));
}

TEST_F(TabletClosedScreensTests, SignOutClosesReviewAboveAccountMenu)
{
    openReviewFromAccountMenu();
    account().logout();
    driver.settle();
    EXPECT_FALSE(driver.sees(sendReview));
}

TEST_F(TabletClosedScreensTests, SignOutClosesReviewAboveProperty)
{
    openReviewFromAccountMenu(QString("resvana://hotel/%1").arg(mostPopularPropertyIn("Lisbon").id));
    account().logout();
    driver.settle();
    EXPECT_FALSE(driver.sees(sendReview));
}

TEST_F(TabletClosedScreensTests, LinkClosesReviewAboveAccountMenu)
{
    openReviewFromAccountMenu();
    const WorldProperty &property = mostPopularPropertyIn("Lisbon");
    resvana->open(QString("resvana://hotel/%1").arg(property.id));
    driver.waitFor(heading(property.name()));
    driver.settle();
    EXPECT_FALSE(driver.sees(sendReview));
}

TEST_F(TabletClosedScreensTests, DoneAfterCancellationClosesAccountMenu)
{
    launch();
    const QVariantMap made = control("addReservation");
    // Nobody signs in here, so the reservation is added by its number and pincode.
    AggregateResvanaCloud::instance()->addResvana(made["bn"].toString(), made["pincode"].toString());
    driver.waitUntil([] { return !AggregateResvanaCloud::instance()->resvanas().empty(); });
    openFromAccountMenu("Reservations");
    driver.tap("Manage reservation");
    ManagingSteps steps(driver);
    steps.askToCancel();
    steps.confirmCancellation();
    screenshot("after cancelling in the account menu");
    EXPECT_FALSE(driver.sees("Reservations"));
}

TEST_F(TabletClosedScreensTests, NextUserSeesNoReservationInAccountMenu)
{
    signInAndOpenFromAccountMenu("Reservations");
    driver.tap("Manage reservation");
    driver.waitFor(heading("Manage reservation"));
    // Only the token goes, without a logout, so the reservation is still open when the next user
    // signs in.
    account().invalidateAuthToken();
    signIn("member@example.com");
    driver.settle();
    EXPECT_FALSE(driver.sees(heading("Manage reservation")));
}
