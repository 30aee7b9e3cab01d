/*
 * Flips switches on the notification settings screen and checks that screen and settings manager
 * agree, also when the server refuses, delays or fails. Each tap sends its change at once, so a
 * test first waits for the manager or an alert and then reads the switch. control() and injected
 * faults shape the server's answers. openSettings() builds a new screen each time, which one test
 * uses to load a second time under another fault.
 */
#include "Core/Notifications/Center/NotificationsUnderTest.h"
#include "Core/Notifications/Settings/RZNotificationsSettingsManager.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/Notifications/Settings/RZNotificationSettingsTableViewController.h"

namespace {

class NotificationSettingsScreenTests : public NotificationsUnderTest, protected ScreensUnderTest
{
protected:
    void openSettings()
    {
        driver.open(std::make_shared<ResvanaNavigationController>(
            std::make_shared<RZNotificationSettingsTableViewController>()));
        driver.settle();
    }
    std::vector<Control> switches() { return driver.findAll(QAccessible::CheckBox); }
    // Reads the manager's value in the first group of settings, not the switch, so that the tests
    // can compare the two.
    static bool isEnabled(size_t row)
    {
        return RZNotificationsSettingsManager::sharedInstance().settings()[0].notifications[row].isEnabled;
    }
};

} // namespace

TEST_F(NotificationSettingsScreenTests, SwitchesAreSentAtOnce)
{
    openSettings();
    driver.waitUntil([this] { return !switches().empty(); });
    Driver::saveScreenshot("Notification settings");
    switches()[0].tap();
    driver.waitUntil([] { return !isEnabled(0); });
    EXPECT_FALSE(switches()[0].isSelected());

    control("refuseNotifications", {{"updates", 1}});
    switches()[1].tap();
    driver.waitFor(button("OK"));
    driver.settle();
    driver.tap(button("OK"));
    EXPECT_TRUE(switches()[1].isSelected()) << "a refused change is undone";
    EXPECT_TRUE(isEnabled(1));

    // Two quick taps end where they began, at on. Undoing the refused change by merely flipping
    // the switch would leave it off.
    for (int tap = 0; tap < 2; ++tap)
        switches()[1].tap();
    driver.waitFor(button("OK"));
    driver.settle();
    driver.tap(button("OK"));
    EXPECT_TRUE(switches()[1].isSelected()) << "also if it was changed twice";
}

TEST_F(NotificationSettingsScreenTests, SwitchKeepsItsPositionWhenEarlierSettingsArrive)
{
    // The delay holds for a single response and is used up by the next matching call.
    const auto delayNextResponse = [](int milliseconds) {
        injectFault({{"fault", "delay"}, {"amount", milliseconds}, {"calls", "mobile.notifications"}, {"times", 1}});
    };
    const RZNotificationsSettingsManager &manager = RZNotificationsSettingsManager::sharedInstance();
    openSettings();
    driver.waitUntil([this] { return !switches().empty(); });
    driver.settle();
    // The refresh is answered after 1500 with settings from before the tap. With 0 the change is
    // answered ahead of it, with 3000 the refresh arrives while the change is still under way, and
    // the switch must keep its position in both cases.
    for (const int delayOfChange : {0, 3000}) {
        SCOPED_TRACE(delayOfChange);
        const QDateTime lastRefresh = manager.lastRefresh();
        const bool isOn = !switches()[0].isSelected();
        const QString type = manager.settings()[0].notifications[0].type;
        delayNextResponse(1500);
        driver.drag({100, 150}, {100, 500}, 0.4);
        // The list is empty once the refresh has taken the delay. Tapping earlier could give that
        // delay to the change and spoil the order.
        driver.waitUntil([] { return servers().faults().list().isEmpty(); });
        if (delayOfChange > 0)
            delayNextResponse(delayOfChange);
        switches()[0].tap();
        // A new time of refresh shows that the older settings have arrived, which is the moment
        // the switch could jump back.
        driver.waitUntil([&] { return manager.lastRefresh() != lastRefresh; });
        EXPECT_EQ(switches()[0].isSelected(), isOn);
        driver.waitUntil([&] { return !manager.isSendingChange(type); });
        EXPECT_EQ(switches()[0].isSelected(), isOn);
        EXPECT_EQ(isEnabled(0), isOn);
        driver.settle();
    }
}

TEST_F(NotificationSettingsScreenTests, ExplainsWhyThereAreNoSettings)
{
    // Settings refused by the server get another text than the failed request further down, which
    // points to the connection.
    control("refuseNotifications", {{"settings", 1}});
    openSettings();
    driver.waitFor("Your notification settings couldn't be loaded. Please try again later.");
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "mobile.notifications"}});
    openSettings();
    driver.waitFor("Check your connection");
    driver.settle();
    Driver::saveScreenshot("Notification settings, error");
    EXPECT_TRUE(driver.sees("Tell us what you think"));
    // Signing out replaces the error on the open screen and takes the feedback entry away as well.
    TestAccount::signOut();
    driver.settle();
    EXPECT_TRUE(driver.sees("Sign in to choose your notifications."));
    EXPECT_FALSE(driver.sees("Tell us what you think"));
}

TEST_F(NotificationSettingsScreenTests, AsksForFeedback)
{
    speak("ar");
    openSettings();
    driver.waitUntil([this] { return !switches().empty(); });
    driver.settle();
    Driver::saveScreenshot("Notification settings ar");
    driver.tap("أخبرنا برأيك");
    driver.settle();
    // field() is called without a label, so the text field is found whatever its Arabic name is.
    EXPECT_TRUE(driver.sees(field()));
    Driver::saveScreenshot("Notification settings, feedback ar");
}
