/*
 * Sends pushes from the test server, or taps them directly, and checks the badge, the stored
 * reservations and the screen that opens. Pushes from the server need a signed-in member whose
 * device is registered, so those tests wait for the registration first. Tapped pushes need only
 * the handlers, and which screen they open can depend on experiments set before the launch. The
 * last test goes through a real notification bus instead, with a double in the place of the
 * desktop.
 */
#include "Core/Guides/Catalogue/RZTravelGuidesCityService.h"
#include "Core/Notifications/Center/NotificationCenterExperimentManager.h"
#include "Core/Notifications/Center/NotificationsModel.h"
#include "Core/Notifications/Dispatch/PushNotificationsAndFetchConfiguration.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Account/AccountJourney.h"
#include "Journeys/Stays/ManagingSteps.h"
#include "Platform/Notifications/DesktopNotifications.h"
#include "Platform/Notifications/NotificationServiceDouble.h"
#include "Support/PrivateBus.h"
#include "UI/Navigation/RZUIOpener.h"
#include "UI/Navigation/Routes/TripRoutes.h"

class PushesTests : public AccountJourney
{
protected:
    // Earlier pushes are dropped.
    void waitUntilDeviceIsRegistered()
    {
        // The registration is awaited on the server first and then in the application. Only a
        // device of the demo member counts, so callers have to sign in as that user before.
        driver.waitUntil([] { return !servers().world().table("devices").ownedBy(DemoAccount::Member).empty(); });
        driver.waitUntil(PushNotificationsAndFetchConfiguration::isDeviceRegisteredForUser);
    }
};

TEST_F(PushesTests, PushUpdatesBadgeAndDownloadsItsReservation)
{
    launch();
    signIn("member@example.com");
    driver.waitUntil([] { return NotificationCenterExperimentManager::sharedManager().isExperimentEnabled(); });
    driver.waitUntil([] { return UserNotifications::shared().applicationIconBadgeNumber() == 3; });
    waitUntilDeviceIsRegistered();

    // The reservation is made on the server alone; the application learns of it through the push
    // that follows.
    const QString number = control("addReservation")["bn"].toString();
    control("notify", {{"email", "member@example.com"}, {"action", "open-confirmation"}, {"bn", number}});
    // One push raises the badge from three to four.
    driver.waitUntil([] { return UserNotifications::shared().applicationIconBadgeNumber() == 4; });
    // The reservation has to be stored although nobody taps the push.
    driver.waitUntil([&] { return AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(number) != nullptr; });

    restart();
    // Checked at once instead of awaited, so the variant must have been kept across the restart.
    EXPECT_TRUE(NotificationCenterExperimentManager::sharedManager().isExperimentEnabled());
    driver.waitUntil([] { return NotificationsModel::sharedModel().notifications().size() == 12; });
}

TEST_F(PushesTests, CancellationWithdrawsNotificationsAboutTheStay)
{
    launch();
    signIn("member@example.com");
    waitUntilDeviceIsRegistered();
    // Gives a copy of the first notification that asks about the check-in, or nothing if there is
    // none.
    const auto question = [] {
        const auto notifications = NotificationsModel::sharedModel().notifications();
        const auto found =
            std::ranges::find(notifications, QStringLiteral("cico-action"), &NotificationRecord::actionIdentifier);
        return found == notifications.end() ? std::nullopt : std::optional(*found);
    };
    driver.waitUntil([&] { return question().has_value(); });
    // Copied, as the notification has to disappear by the end and its number and PIN are needed
    // before that.
    const NotificationRecord asked = *question();
    resvana->open(QString("resvana://manage?bn=%1&pincode=%2").arg(asked.resvanaIdentifier(), asked.pincode()));
    ManagingSteps managing(driver);
    managing.askToCancel();
    managing.confirmCancellation();
    // The cancelled stay has no further use for the question, so it must leave the list without
    // being tapped.
    driver.waitUntil([&] { return !question(); });
}

TEST_F(PushesTests, TappedPushOpensScreenThatItNames)
{
    const ExperimentVariant screens("ios_ondrevo_deals_landing_experience_4_push_notifications_iphone", 1);
    launch();
    driver.wait(1); // the handlers are added after the first screen
    // The screen is named two levels down, as the identifier among the parameters of the action.
    const QVariantMap settings{{"action", "open-screen"}, {"params", QVariantMap{{"identifier", "settings"}}}};
    tapPush({{"data", settings}});
    driver.settle();
    EXPECT_TRUE(driver.sees(heading("Settings")));
}

TEST_F(PushesTests, TappedPushOpensTripsTabInPlaceOfReservationsList)
{
    // The three variants apply together: pushes may name screens, tabs replace the menu, and the
    // separate list of reservations is gone. The push must still lead to the reservations.
    const ExperimentVariant screens("ios_ondrevo_deals_landing_experience_4_push_notifications_iphone", 1),
        tabs("replace_app_side_menu_with_tab_bar_iphone", 1), noList("destos_remove_resvanas_entry_point_iphone", 1);
    launch();
    driver.wait(1); // the handlers are added after the first screen
    const QVariantMap reservations{{"action", "open-screen"}, {"params", QVariantMap{{"identifier", "my-resvanas"}}}};
    tapPush({{"data", reservations}});
    driver.settle();
    EXPECT_TRUE(driver.sees(heading("Reservations")));
}

TEST_F(PushesTests, PushAboutUnknownGuideOpensTheList)
{
    // All calls for guides fail, so the city in the push can't be matched with a guide and the
    // list has to open instead.
    injectFault({{"fault", "drop"}, {"calls", "*Guides*"}});
    launch();
    driver.wait(1); // the handlers are added after the first screen
    tapPush(control("notify",
                    {{"email", "member@example.com"}, {"action", "travel-guide"}, {"args", QVariantMap{{"ufi", 1}}}}));
    driver.waitFor(heading("Your travel guides"));
}

TEST_F(PushesTests, TappedPushOpensScreenOfItsAction)
{
    const ExperimentVariant recommendations(QString::fromStdString(tagForDevice("pb_attraction_weather_notification")),
                                            1);
    launch();
    signIn("member@example.com");
    driver.waitFor(button("Notifications"));
    // The guides have to be loaded, or the push about one would lead to the list of guides, as in
    // the test above.
    driver.waitUntil([] { return !RZTravelGuidesCityService::sharedInstance().availableGuides().empty(); });
    // The stay carries a rating because some of the pushes below are about its review.
    const QVariantMap reviewedStay{{"email", "member@example.com"}, {"values", QVariantMap{{"rating", 9}}}};
    const QString number = control("addReservation", reviewedStay)["bn"].toString();
    // Each entry holds an action, what its screen has to show and the button that leaves it.
    expectPushesOpen(number,
                     {
                         {"open-confirmation", number, "Close"},
                         {"open-resvana-actions", heading("Your stay in"), "Close"},
                         {"review-posted", heading("Reviews"), "Close"},
                         {"cico-action", heading("Check-in"), "Done"},
                         {"open-url", heading("About"), "Back"},
                         {"travel-guide", "About the city", "Close"},
                         {"rate-checkin", heading("Rate your check-in"), "Cancel"},
                         {"upload-photos", heading("Your photos"), "Cancel"},
                         {"helpful-vote", heading("Your review"), "Close"},
                         {"recommendation", "A good day to go out", "Close"},
                     });
}

TEST_F(PushesTests, ScreenOfTappedNotificationStaysInNewSession)
{
    PrivateBus bus;
    // Without a running bus there is nothing to deliver the notifications, so the test is skipped
    // instead of failing.
    if (!bus.isRunning())
        GTEST_SKIP() << "dbus-daemon isn't installed";
    NotificationServiceDouble desktop(bus.connect("desktop"));
    launch();
    // Replaces the desktop before the sign-in, so the pushes below reach the double.
    UserNotifications::shared().setDesktop(std::make_shared<DesktopNotifications>(bus.connect("application")));
    signIn("member@example.com");
    waitUntilDeviceIsRegistered();
    const QVariant number = control("addReservation", {{"email", "member@example.com"}})["bn"];
    const std::pair<const char *, const char *> screens[] = {
        {"open-url", "About"},
        {"open-resvana-actions", "Your stay in"},
        {"upload-photos", "Your photos"},
    };
    using enum UIApplicationState;
    // Three situations with three screens each make nine passes. A stay is left open only in the
    // background case.
    for (const auto &[state, hasOpenStay] : {std::pair(Inactive, false), {Background, false}, {Background, true}}) {
        for (const auto &[action, title] : screens) {
            if (hasOpenStay) {
                // Returns to the start screen first, so that each pass opens the stay from the
                // same place and not above the screen of the pass before.
                RZUI::shared().openHomePage();
                const auto stay = AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(number.toString());
                ASSERT_TRUE(RZUIOpener::openFromVisibleScreen(DestinationScreenRoute{stay, nullptr}));
                driver.settle();
            }
            // The application leaves the foreground before the push arrives, and the notification
            // is then shown by the desktop.
            application->setState(state);
            keepStayInProgressClosed();
            // Each pass moves the clock on by an hour and a second, about nine hours over all nine
            // passes.
            Calendar::setNow(Calendar::now().addSecs(3601));
            // Notifications of earlier passes remain in the list, so the wait is for one more than
            // before.
            const auto shown = desktop.shown.size();
            control("notify", {{"email", "member@example.com"}, {"action", action}, {"bn", number}});
            driver.waitUntil([&] { return desktop.shown.size() > shown; });
            // Desktops report a click on the notification itself as the action named default.
            desktop.signal("ActionInvoked", "default");
            driver.waitFor(heading(title));
            application->setState(UIApplicationState::Active);
            driver.settle();
            // The screen has opened while the application was still inactive or in the background;
            // becoming active after the long gap must not replace it.
            EXPECT_TRUE(driver.sees(heading(title))) << action;
        }
    }
}
