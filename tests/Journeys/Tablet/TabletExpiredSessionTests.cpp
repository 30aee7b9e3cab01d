/*
 * Lets the session expire while a captcha, a stay's menu or a rating is open, and checks that the
 * screen closes and the application can be used further. The steps come from ExpiredSessionJourney
 * on top of the tablet's reserving journey, and each test runs once for every kind of next user.
 */
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Journeys/Account/ExpiredSessionJourney.h"
#include "Journeys/Tablet/TabletReservingJourney.h"
#include "UI/Navigation/Routes/TabletMenuRoutes.h"

using TabletExpiredSessionTests = ExpiredSessionJourney<TabletReservingJourney>;

TEST_P(TabletExpiredSessionTests, ClosesCaptcha)
{
    openFormForOneRoom();
    ASSERT_TRUE(shows("Mateo Ferrer"));
    // The refusal has to be arranged before confirming, since it is the answer to that request.
    control("refuseReservation", {{"reason", "captcha"}});
    confirmWithStoredCard();
    driver.waitFor(field("Digits"));
    driver.settle();
    expire();
    EXPECT_FALSE(driver.sees(field("Digits")));
    goOn("Mateo Ferrer", {"Cancel", "OK", "Reserve now", "Confirm"});
    // Neither user may end up with the refused reservation.
    for (const char *email : {"member@example.com", "plain@example.com"})
        EXPECT_TRUE(reservationsOnServer(email).isEmpty());
}

TEST_P(TabletExpiredSessionTests, ClosesMenuOfStay)
{
    // The row tapped below exists only after the reservations have loaded.
    driver.waitUntil([] { return !AggregateResvanaCloud::instance()->resvanas().empty(); });
    ASSERT_TRUE(open(*RZUI::shared().homePage(), TabletReservationsRoute{}));
    driver.settle();
    driver.tap("Check-in ");
    driver.waitFor(button("Show confirmation"));
    driver.settle();
    expireAndGoOn("Show confirmation", {"Show confirmation", "Change or cancel"});
}

TEST_P(TabletExpiredSessionTests, ClosesRatingFromNotification)
{
    const QString number = control("addReservation", {{"email", user}})["bn"].toString();
    tapPush(control("notify", {{"email", user}, {"action", "rate-checkin"}, {"bn", number}}));
    driver.waitFor("How was your check-in?");
    driver.settle();
    expireAndGoOn("How was your check-in?", {"Great", "Add photos", "Done"});
}

INSTANTIATE_TEST_SUITE_P(NextUsers, TabletExpiredSessionTests, nextUsers, nameOfNextUser);
