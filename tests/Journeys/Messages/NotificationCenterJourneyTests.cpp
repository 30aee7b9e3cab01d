/*
 * Opens the list of notifications and the settings for them as a signed-in member. The list is
 * reached by openCenter, which waits for the expected number of unviewed notifications first; the
 * settings are reached through the menu or directly by a route. The tests check that closing a
 * screen returns to the list, and that open settings follow the session and the language.
 */
#include "Core/Notifications/Center/NotificationsModel.h"
#include "Journeys/Account/AccountJourney.h"
#include "UI/Navigation/RZUIOpener.h"
#include "UI/Navigation/Routes/NotificationRoutes.h"

namespace {

class NotificationCenterJourneyTests : public AccountJourney
{
protected:
    void openCenter()
    {
        launch();
        EXPECT_FALSE(driver.sees(button("Notifications")));
        signIn("member@example.com");
        driver.waitFor(button("Notifications"));
        // The demo member starts with exactly three unviewed notifications, which the first test
        // later expects to drop to zero.
        driver.waitUntil([] { return NotificationsModel::sharedModel().unviewedNotificationsCount() == 3; });
        screenshot("start screen with notifications");
        driver.tap(button("Notifications"));
        driver.settle();
    }
};

} // namespace

TEST_F(NotificationCenterJourneyTests, NotificationOpensAboveTheList)
{
    openCenter();
    screenshot("notifications");
    // Dragging up by 300 points scrolls the list to the row below.
    driver.drag({180, 500}, {180, 200});
    driver.settle();
    driver.tap({QAccessible::ListItem, "Your reservation is confirmed"});
    driver.waitFor(button("Close"));
    driver.settle();
    screenshot("confirmation from notifications");
    driver.tap(button("Close"));
    driver.settle();
    EXPECT_TRUE(driver.sees("Your reservation is confirmed"));
    driver.tap(QPointF(180, 640)); // outside the popover
    driver.settle();
    EXPECT_EQ(NotificationsModel::sharedModel().unviewedNotificationsCount(), 0);
}

TEST_F(NotificationCenterJourneyTests, SettingsListNotifications)
{
    launch();
    signIn("member@example.com");
    driver.tap(button("Menu"));
    driver.settle();
    driver.tap(button("Settings"));
    driver.settle();
    driver.drag({180, 600}, {180, 100});
    driver.settle();
    driver.tap("Notifications");
    driver.waitFor("Messages from properties");
    driver.settle();
    screenshot("notification settings");
    // A close button would mean that the settings were presented on their own instead of being
    // reached through the menu.
    EXPECT_FALSE(driver.sees(button("Close")));
}

TEST_F(NotificationCenterJourneyTests, OpenSettingsFollowSessionAndLanguage)
{
    launch();
    signIn("member@example.com");
    ASSERT_TRUE(RZUIOpener::openFromVisibleScreen(NotificationSettingsRoute{}));
    const ViewQuery messages{QAccessible::CheckBox, "Messages from properties"};
    driver.waitFor(messages).tap();
    // One tap turns the choice off. The same state is expected again after the session has expired
    // and the member has signed in anew.
    EXPECT_FALSE(driver.find(messages).isSelected());
    account().invalidateAuthToken();
    driver.settle();
    EXPECT_TRUE(driver.sees("Sign in to choose your notifications"));
    signIn("member@example.com");
    EXPECT_FALSE(driver.waitFor(messages).isSelected());
    setLanguage("de");
    // The screen is still open from before, so its text has to change in place.
    driver.waitFor({QAccessible::CheckBox, "Nachrichten von Unterkünften"});
}
