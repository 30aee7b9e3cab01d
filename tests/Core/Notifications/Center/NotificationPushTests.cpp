#include "Core/Notifications/Center/NotificationsUnderTest.h"

#include "Core/Messaging/Threads/P2GMessageThreadsViewModel.h"
#include "Core/Notifications/Center/ApplicationIconBadgeUpdater.h"
#include "Core/Notifications/Center/NotificationActionRouter.h"
#include "Core/Notifications/Center/NotificationCenterExperimentManager.h"
#include "Core/Notifications/Center/NotificationsPushNotificationHandler.h"
#include "Core/Notifications/Dispatch/BackgroundPush.h"
#include "Core/Support/Lifecycle.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Notifications/UserNotifications.h"

using enum UIBackgroundFetchResult;

void installCoreNotificationsCenter(Lifecycle &app);

namespace {

// Records the action of a notification instead of opening a screen, so a test can compare what
// would have been opened.
class RouterDouble : public NotificationActionRouter
{
public:
    void handleNotification(const NotificationRecord &notification) override
    {
        opened << notification.actionIdentifier;
    }
    QStringList opened;
};

} // namespace

class NotificationPushTests : public NotificationsUnderTest
{
protected:
    UIBackgroundFetchResult resultOf(const QVariantMap &payload, const QString &action = {})
    {
        return resultOfPush(handler, payload, action);
    }

    NotificationsPushNotificationHandler handler;
};

TEST_F(NotificationPushTests, BackgroundPushUpdatesNotificationCentre)
{
    const QVariantMap payload = push("open-url");
    const QString identifier = payload["notification"].toMap()["id"].toString();
    EXPECT_EQ(resultOf(payload), NewData);
    EXPECT_EQ(identifiers().first(), identifier);
    // The flag's value counts, not its presence: 1 reports new data, while false reports none.
    EXPECT_EQ(resultOf({{"notifications_updated", 1}}), NewData);
    EXPECT_EQ(resultOf({{"notifications_updated", false}}), NoData);

    // An action that the handler doesn't carry out ends with Failed, but its completion still has
    // to be called. Dismissing is carried out and deletes the notification, yet brings no new
    // data.
    EXPECT_EQ(resultOf(payload, "reply"), Failed);
    EXPECT_EQ(resultOf(payload, "dismiss"), NoData);
    EXPECT_FALSE(find(identifier));
    // The first check sees the local deletion. After a refresh the list comes from the server, so
    // the second one shows that the deletion holds there too.
    refresh();
    EXPECT_FALSE(find(identifier));
}

TEST_F(NotificationPushTests, DismissingCompletesWhileSignedOut)
{
    const QVariantMap payload = push("open-url");
    TestAccount::signOut();
    // Without a user there is nothing to delete, but the system still waits for the completion. If
    // it weren't called, the helper would report a timeout.
    EXPECT_EQ(resultOf(payload, "dismiss"), NoData);
}

TEST_F(NotificationPushTests, OpensNotificationThatUserTaps)
{
    const auto router = std::make_shared<RouterDouble>();
    NotificationActionRouter::plugIn(router);
    const QVariantMap payload = push("travel-guide");
    handler.handleInactiveNotification({.payload = payload, .state = UIApplicationState::Inactive});
    // An empty payload must open nothing, so the router's list still has one entry afterwards.
    handler.handleInactiveNotification({.payload = {}, .state = UIApplicationState::Inactive});
    EXPECT_EQ(router->opened, QStringList("travel-guide"));
    waitUntilIdle();
    EXPECT_TRUE(find(payload["notification"].toMap()["id"].toString())->isActedUpon);
}

TEST_F(NotificationPushTests, ServerDecidesWhetherThereIsNotificationCentre)
{
    const auto isEnabled = [] { return NotificationCenterExperimentManager::sharedManager().isExperimentEnabled(); };
    NotificationCenterExperimentManager::sharedManager().start();
    EXPECT_TRUE(waitFor(isEnabled));
    // A new manager that was never started can only know the answer from storage.
    EXPECT_TRUE(NotificationCenterExperimentManager().isExperimentEnabled()) << "not stored";
    control("refuseNotifications", {{"not_supported", 1}});
    refresh();
    EXPECT_FALSE(isEnabled());
    control("refuseNotifications");
    refresh();
    EXPECT_TRUE(isEnabled());
    TestAccount::signOut();
    EXPECT_FALSE(isEnabled());
    // Neither setting the experiment by hand nor starting again may enable the centre while nobody
    // is signed in.
    NotificationCenterExperimentManager::sharedManager().setExperimentEnabled(true);
    NotificationCenterExperimentManager::sharedManager().start();
    EXPECT_FALSE(isEnabled());
}

TEST_F(NotificationPushTests, CentreIsSwitchedOnAfterFirstResponseWasLost)
{
    const auto isEnabled = [] { return NotificationCenterExperimentManager::sharedManager().isExperimentEnabled(); };
    Lifecycle app;
    installCoreNotificationsCenter(app);
    TestAccount::signOut();
    app.run(LaunchPhase::Connect);
    // Either event must be enough to recover. Each round signs in anew, loses the one response
    // that would enable the centre, and then sends the event.
    for (const AppEvent event : {AppEvent::ConnectionChanged, AppEvent::DidBecomeActive}) {
        injectFault({{"fault", "drop"}, {"calls", "mobile.notifications"}, {"times", 1}});
        signIn(DemoAccount::Plain);
        waitUntilIdle();
        EXPECT_FALSE(isEnabled());
        app.run(event);
        waitUntilIdle();
        EXPECT_TRUE(isEnabled());
        // The previous request succeeded, so repeating the event must not start another one.
        app.run(event);
        EXPECT_FALSE(model().isLoading()) << "nothing has failed";
        TestAccount::signOut();
    }
}

TEST_F(NotificationPushTests, IconShowsWhatIsUnread)
{
    const auto badge = [] { return UserNotifications::shared().applicationIconBadgeNumber(); };
    UserNotifications::shared().registerUserNotificationSettings({});
    NotificationCenterExperimentManager::sharedManager().start();
    ApplicationIconBadgeUpdater::sharedUpdater().start();
    EXPECT_TRUE(waitFor([&] { return badge() == 3; }));
    model().markNotificationsAsViewed({identifiers().first()});
    EXPECT_EQ(badge(), 2);

    // The variant stays in force until the end of the test. With it the badge follows the number
    // the server sent last, so it shows 3 although no notification is left unviewed locally.
    const ExperimentVariant counting("ios_fix_for_app_badge_count", 1);
    model().markAllNotificationsAsViewed();
    EXPECT_EQ(badge(), 3) << "the server's last number";
    TestAccount::signOut();
    EXPECT_EQ(badge(), 0);
    model().refreshNotificationsIfStale();
    // A number that the updater wouldn't choose itself: reaching 3 later proves that signing in
    // has updated the icon.
    UserNotifications::shared().setApplicationIconBadgeNumber(5);
    signIn(DemoAccount::Member);
    EXPECT_TRUE(waitFor([&] { return badge() == 3; }));
}

TEST_F(NotificationPushTests, IconCountsFurtherMessageOfUnreadThread)
{
    const auto badge = [] { return UserNotifications::shared().applicationIconBadgeNumber(); };
    P2GMessageThreadsViewModel &inbox = P2GMessageThreadsViewModel::sharedModel();
    UserNotifications::shared().registerUserNotificationSettings({});
    NotificationCenterExperimentManager::sharedManager().start();
    ApplicationIconBadgeUpdater::sharedUpdater().start();
    // Three notifications are unviewed, so a number above 3 includes unread threads. Both models
    // must also be idle, or a late response could still change the number that is kept for
    // comparison.
    ASSERT_TRUE(waitFor([&] { return badge() > 3 && !inbox.isRefreshingThreads() && !model().isLoading(); }));
    const int before = badge();
    // Clearing the icon makes the later check meaningful, since the expected number equals the one
    // shown before.
    UserNotifications::shared().setApplicationIconBadgeNumber(0);

    // Looks for a thread that is unread already. A further message there leaves the number of
    // unread threads unchanged, so the badge must return to its former value and not exceed it.
    int unread = 0;
    while (inbox.numberOfUnreadMessagesInThread(inbox[unread].messageThread) == 0)
        ++unread;
    control("writeAsProperty", {{"bn", inbox[unread].messageThread.identifier}, {"text", "Your room is ready"}});
    inbox.refreshThreads();
    EXPECT_TRUE(waitFor([&] { return badge() == before; }));
}

TEST_F(NotificationPushTests, IconForgetsUnreadThreadsAtSignOut)
{
    const auto badge = [] { return UserNotifications::shared().applicationIconBadgeNumber(); };
    UserNotifications::shared().registerUserNotificationSettings({});
    model(); // created before the inbox, so its session ends first
    NotificationCenterExperimentManager::sharedManager().start();
    ApplicationIconBadgeUpdater::sharedUpdater().start();
    ASSERT_TRUE(waitFor([&] { return badge() > 3; })) << "unread threads are counted, too";
    TestAccount::signOut();
    EXPECT_EQ(badge(), 0);
}
