/*
 * Tests the notification list behind the bell and the screens that pushes open. start() signs in
 * and waits for three unviewed notifications, so both tests begin with a loaded list. The first
 * walks through the popover by hand, while the second hands a table of actions to
 * expectPushesOpen.
 */
#include "Core/Notifications/Center/NotificationsModel.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Tablet/TabletJourney.h"

namespace {

class TabletNotificationsTests : public TabletJourney
{
protected:
    void start()
    {
        launch();
        signIn("member@example.com");
        // Waits for exactly three, which ties the tests to the notifications that the demo account
        // has on the server.
        driver.waitUntil([] { return NotificationsModel::sharedModel().unviewedNotificationsCount() == 3; });
        driver.settle();
    }
};

} // namespace

TEST_F(TabletNotificationsTests, BellOpensNotificationsAndTheirSettings)
{
    // Set before start(), so that the settings entry is there when the list is built.
    const ExperimentVariant settings("destos_notification_settings_button", 1);
    start();
    driver.tap(button("Notifications"));
    driver.settle();
    screenshot("notifications");
    driver.tap("Your reservation is confirmed");
    driver.waitFor(button("Done"));
    driver.settle();
    screenshot("confirmation from notifications");
    // Closing the confirmation must lead back to the list, because the next tap needs its settings
    // entry.
    driver.tap(button("Done"));
    driver.settle();
    driver.tap("Notification settings");
    driver.waitFor("Messages from properties");
    driver.settle();
    screenshot("notification settings");
    driver.tap(button("Close"));
    driver.settle();
    // Closing the settings leaves the popover open, so a tap beside it has to close the rest.
    driver.tap(QPointF(20, 900)); // outside the popover
    driver.settle();
    EXPECT_FALSE(driver.sees("Your reservation is confirmed"));
}

TEST_F(TabletNotificationsTests, TappedPushOpensScreenOfItsAction)
{
    // The experiment's name depends on the device, so it is asked for once the fixture has chosen
    // the tablet.
    const ExperimentVariant recommendations(QString::fromStdString(tagForDevice("pb_attraction_weather_notification")),
                                            1);
    start();
    // The stay carries a rating of 9, which gives the actions about reviews something to show.
    const QVariantMap reviewedStay{{"email", "member@example.com"}, {"values", QVariantMap{{"rating", 9}}}};
    const QString number = control("addReservation", reviewedStay)["bn"].toString();
    // Each row holds an action, a text or heading that its screen must show and the button that
    // closes it. The first row looks for the reservation's own number, which proves that the right
    // one was opened.
    expectPushesOpen(number,
                     {
                         {"open-confirmation", number, "Done"},
                         {"open-resvana-actions", heading("Your stay in"), "Close"},
                         {"review-posted", heading("Reviews"), "Close"},
                         {"open-url", heading("About"), "Close"},
                         {"rate-checkin", heading("Rate your stay"), "Done"},
                         {"upload-photos", heading("Your photos"), "Cancel"},
                         {"helpful-vote", heading("Your review"), "Close"},
                         {"recommendation", "A good day to go out", "Close"},
                     });
}
