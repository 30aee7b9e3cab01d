/*
 * Checks how received pushes turn into deliveries to the delegate, desktop banners and a badge
 * number, depending on whether the application is active. A private bus connects the application
 * to a double of the desktop's service, which records banners and sends signals back. Calls over
 * the bus finish later, so tests wait for a banner or delivery before they check it. The
 * notification centre is shared by the whole process, and each test gives it a new desktop and
 * log.
 */
#include "Platform/Notifications/DesktopNotifications.h"
#include "Platform/Notifications/NotificationServiceDouble.h"
#include "Platform/Notifications/UserNotifications.h"
#include "Platform/Views/BringToFront.h"
#include "Support/PrivateBus.h"
#include "Support/WaitFor.h"

#include <gtest/gtest.h>

namespace {

class DeliveryLog : public Object, public UserNotificationsDelegate
{
public:
    void didRegisterUserNotificationSettings(const UIUserNotificationTypes &) override {}
    void didRegisterForRemoteNotificationsWithDeviceToken(const QByteArray &) override {}
    void didFailToRegisterForRemoteNotificationsWithError(const Error &) override {}
    bool acceptsPushes() const override { return accepts; }
    void didReceiveNotification(const DeliveredNotification &notification) override
    {
        delivered << notification;
        // The token is read during the delivery, because the test wants the one in force while the
        // application handles the click.
        activationToken = ActivationToken::ofThisProcess();
    }

    QString activationToken;
    QList<DeliveredNotification> delivered;
    bool accepts = true;
};

// The alert contains characters that have a meaning in markup, so that missing escaping would
// show.
const QVariantMap push{{"aps", QVariantMap{{"alert", "Rooms <& more>"}, {"badge", 3}, {"category", "message"}}}};

} // namespace

class UserNotificationsTests : public testing::Test
{
protected:
    void SetUp() override
    {
        // Without a running bus there is no desktop to talk to, so the tests are skipped rather
        // than failed.
        if (!bus.isRunning())
            GTEST_SKIP() << "dbus-daemon isn't installed";
        notifications.setDesktop(std::make_shared<DesktopNotifications>(bus.connect("application")));
        notifications.setDelegate(log);
        // Reply takes text, read is handled in the background and open brings the application
        // forward; the cases further down rely on this.
        notifications.registerUserNotificationSettings(
            {{"message", {{"reply", "Reply", false, true}, {"read", "Mark as read"}, {"open", "Open", true}}}});
    }
    void receiveInBackground()
    {
        UIApplication::shared().setState(UIApplicationState::Background);
        // Earlier banners may be present, so the wait is for one more than before and not just for
        // any.
        const auto count = service.shown.size();
        notifications.receive(push);
        ASSERT_TRUE(waitFor([&] { return service.shown.size() > count; }));
    }

    PrivateBus bus;
    // Declared after the bus, because its initialiser connects to it.
    NotificationServiceDouble service{bus.connect("desktop")};
    UserNotifications &notifications = UserNotifications::shared();
    std::shared_ptr<DeliveryLog> log = std::make_shared<DeliveryLog>();
};

TEST_F(UserNotificationsTests, ShowsBannerOnlyInBackgroundAndEscapesIt)
{
    UIApplication::shared().setState(UIApplicationState::Active);
    notifications.receive(push);
    ASSERT_EQ(log->delivered.size(), 1);
    EXPECT_EQ(log->delivered[0].state, UIApplicationState::Active);
    // The push carries a badge of 3, but while the application is active the number is left alone.
    EXPECT_EQ(notifications.applicationIconBadgeNumber(), 0);

    receiveInBackground();
    EXPECT_EQ(service.shown.size(), 1);
    EXPECT_EQ(service.shown[0][4], "Rooms &lt;&amp; more&gt;");
    EXPECT_EQ(log->delivered[1].state, UIApplicationState::Background);
    EXPECT_EQ(notifications.applicationIconBadgeNumber(), 3);
}

TEST_F(UserNotificationsTests, DropsPushesThatDelegateRefuses)
{
    UIApplication::shared().setState(UIApplicationState::Background);
    log->accepts = false;
    notifications.receive(push);
    EXPECT_EQ(notifications.applicationIconBadgeNumber(), 0);
    log->accepts = true;
    // A banner takes time to arrive, so its absence can't be checked at once. Waiting for a
    // second, accepted push shows that the refused one produced none.
    receiveInBackground();
    EXPECT_EQ(service.shown.size(), 1);
    EXPECT_EQ(log->delivered.size(), 1);
}

TEST_F(UserNotificationsTests, DeliversChosenActionInItsState)
{
    const struct
    {
        const char *signal, *argument, *action, *text;
        UIApplicationState state;
    } cases[] = {
        {"ActionInvoked", "default", "", "", UIApplicationState::Inactive},
        {"ActionInvoked", "open", "open", "", UIApplicationState::Inactive},
        {"ActionInvoked", "read", "read", "", UIApplicationState::Background},
        {"NotificationReplied", "On our way", "reply", "On our way", UIApplicationState::Background},
    };
    for (const auto &expected : cases) {
        receiveInBackground();
        // Receiving the push is itself a delivery, which must be removed so that the first entry
        // is the user's action.
        log->delivered.clear();
        service.signal(expected.signal, expected.argument);
        ASSERT_TRUE(waitFor([&] { return !log->delivered.isEmpty(); })) << expected.argument;
        EXPECT_EQ(log->delivered[0].action, expected.action);
        EXPECT_EQ(log->delivered[0].typedText, expected.text);
        EXPECT_EQ(log->delivered[0].state, expected.state) << expected.argument;
        EXPECT_EQ(log->delivered[0].payload, push);
    }
}

TEST_F(UserNotificationsTests, TakesFocusWithTokenOfClick)
{
    receiveInBackground();
    // The second round sends no token, and the one from the earlier click must not be used again.
    for (const QString &token : {"first", ""}) {
        log->delivered.clear();
        if (!token.isEmpty())
            service.signal("ActivationToken", token);
        service.signal("ActionInvoked", "open");
        ASSERT_TRUE(waitFor([&] { return !log->delivered.isEmpty(); }));
        EXPECT_EQ(log->activationToken, token);
    }
}

TEST_F(UserNotificationsTests, ReplyOpensApplicationWhereDesktopTakesNoText)
{
    // Set before the banner is requested. Without inline replies, reply becomes an ordinary button
    // that opens the application so that the user can type there.
    service.capabilities = {"actions"};
    receiveInBackground();
    // The list alternates between an action's key and its label.
    EXPECT_EQ(service.actions(),
              QStringList({"default", "", "reply", "Reply", "read", "Mark as read", "open", "Open"}));
    log->delivered.clear();
    service.signal("ActionInvoked", "reply");
    ASSERT_TRUE(waitFor([&] { return !log->delivered.isEmpty(); }));
    EXPECT_EQ(log->delivered[0].action, "reply");
    EXPECT_EQ(log->delivered[0].state, UIApplicationState::Inactive);
}

TEST_F(UserNotificationsTests, ClosesBannersWhenNothingIsUnread)
{
    receiveInBackground();
    receiveInBackground();
    notifications.setApplicationIconBadgeNumber(1);
    EXPECT_TRUE(service.closed.isEmpty());
    // A banner can be closed once the service has returned its number.
    EXPECT_TRUE(waitFor([&] {
        // Each attempt returns to 1 first, so that 0 is a change again and also closes banners
        // whose numbers have arrived since the last attempt.
        notifications.setApplicationIconBadgeNumber(1);
        notifications.setApplicationIconBadgeNumber(0);
        return service.closed == QSet<uint>{1, 2};
    }));
}
