/*
 * Tests the way from a delivered push to the registered handlers, and the device registration that
 * decides whether a push is accepted at all. The shared manager picks a handler function by
 * application state and merges the background results into one. Registration is tied to the
 * signed-in user: after signing out, pushes are refused until the server has accepted the device
 * without that user. The tests read the server's device table to compare its view with the
 * client's.
 */
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Notifications/Dispatch/Handlers/ForegroundBadgeNumberSettingHandler.h"
#include "Core/Notifications/Dispatch/PushNotificationAndFetchManager.h"
#include "Core/Notifications/Dispatch/PushNotificationsAndFetchConfiguration.h"
#include "Core/Support/Identity/TestAccount.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Notifications/DesktopNotifications.h"
#include "Platform/Notifications/NotificationServiceDouble.h"
#include "Support/PrivateBus.h"

using enum UIBackgroundFetchResult;

namespace {

// Records which function was called and answers background pushes with a fixed result.
class HandlerDouble : public PushNotificationAndFetchHandler
{
public:
    explicit HandlerDouble(UIBackgroundFetchResult result) : result_(result) {}
    void handleForegroundNotification(const DeliveredNotification &) override { calls += "foreground"; }
    void handleInactiveNotification(const DeliveredNotification &) override { calls += "inactive"; }
    void handleBackgroundNotification(const DeliveredNotification &, const Completion &done) override
    {
        calls += "background";
        // Completes later and on another queue, so the manager has to collect results that don't
        // arrive during the call. The block uses this object, which must live until it has run.
        DispatchQueue::background().async([=, this] { done(result_); });
    }

    QStringList calls;

private:
    UIBackgroundFetchResult result_;
};

} // namespace

class NotificationDispatchTests : public ServersUnderTest
{
protected:
    // Stays empty until the manager completes, so a missing completion can be told from any
    // result.
    std::optional<UIBackgroundFetchResult> resultOf(const DeliveredNotification &notification)
    {
        std::optional<UIBackgroundFetchResult> merged;
        manager.executeHandlersForNotification(notification, [&](UIBackgroundFetchResult result) { merged = result; });
        EXPECT_TRUE(waitFor([&] { return merged.has_value(); }));
        return merged;
    }

    PushNotificationAndFetchManager &manager = PushNotificationAndFetchManager::sharedManager();
};

TEST_F(NotificationDispatchTests, MergesResultsOfAllHandlers)
{
    // The best result wins: NewData before NoData before Failed. For example, Failed, NewData and
    // NoData give NewData. Without handlers nothing has failed, so the result is NoData.
    const struct
    {
        std::vector<UIBackgroundFetchResult> results;
        UIBackgroundFetchResult merged;
    } cases[] = {{{}, NoData}, {{Failed}, Failed}, {{Failed, NoData}, NoData}, {{Failed, NewData, NoData}, NewData}};
    for (const auto &expected : cases) {
        std::vector<std::shared_ptr<HandlerDouble>> handlers;
        for (const UIBackgroundFetchResult result : expected.results)
            manager.addHandler(handlers.emplace_back(std::make_shared<HandlerDouble>(result)));
        EXPECT_EQ(resultOf({.state = UIApplicationState::Background}), expected.merged);
        // The manager is shared, so handlers left behind would add their results to the next case.
        for (const auto &handler : handlers)
            manager.removeHandler(handler);
    }
}

TEST_F(NotificationDispatchTests, ReceivesPushesOfSignedInAccountOnly)
{
    const auto handler = std::make_shared<HandlerDouble>(NewData);
    manager.addHandler(handler);
    TestAccount::signIn(tokenFor(DemoAccount::Plain));
    UserNotifications::shared().setPushService(QUrl(servers().description()["pushUrl"].toString()));
    manager.start();
    const auto isRegisteredFor = [](qint64 account) {
        return !servers().world().table("devices").ownedBy(account).empty();
    };
    ASSERT_TRUE(waitFor([&] { return isRegisteredFor(DemoAccount::Plain); }));

    const QVariantMap payload{{"aps", QVariantMap{{"alert", "Your room is ready"}}}};
    // The push for the other account is sent first. If it were delivered, it would be counted by
    // the check at the end, which expects a single call.
    control("push", {{"email", "member@example.com"}, {"payload", payload}});
    control("push", {{"email", "plain@example.com"}, {"payload", payload}});
    ASSERT_TRUE(waitFor([&] { return !handler->calls.isEmpty(); }));

    TestAccount::signOut();
    // Uploading the token after signing out is what takes the device away from the former user on
    // the server.
    PushNotificationsAndFetchConfiguration::uploadDeviceToken();
    ASSERT_TRUE(waitFor([&] { return !isRegisteredFor(DemoAccount::Plain); }));
    EXPECT_EQ(handler->calls.size(), 1);
}

TEST_F(NotificationDispatchTests, RegistersDeviceUntilServerAcceptsIt)
{
    using namespace PushNotificationsAndFetchConfiguration;
    TestAccount::signIn(tokenFor(DemoAccount::Plain), DemoAccount::Plain);
    const auto isRegisteredFor = [](qint64 account) {
        return !servers().world().table("devices").ownedBy(account).empty();
    };
    didRegisterForRemoteNotificationsWithDeviceToken("token");
    // Waits for both sides: the server lists the device, and the client knows that it was
    // accepted.
    ASSERT_TRUE(waitFor([&] { return isRegisteredFor(DemoAccount::Plain) && isDeviceRegisteredForUser(); }));

    // With the clock held, a repeated attempt can't happen until the test advances time, so the
    // refused state can be checked in peace.
    Clock::hold();
    // Two uploads fail, so the device stays registered for the former user until a later attempt
    // succeeds.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "mobile.updateDeviceInfo"}, {"times", 2}});
    TestAccount::signOut();
    uploadDeviceToken();
    const auto handler = std::make_shared<HandlerDouble>(NewData);
    manager.addHandler(handler);
    // The server may still send what was meant for the former user, so this push must not reach
    // the handler.
    manager.didReceiveNotification({.payload = {{"aps", "for the former user"}}});
    EXPECT_EQ(handler->calls, QStringList());
    EXPECT_FALSE(manager.acceptsPushes());
    EXPECT_TRUE(waitFor([&] {
        // Advances the clock at each poll, so the waiting time between attempts passes without
        // real delay.
        Clock::advance(10);
        return isDeviceRegisteredForUser();
    }));
    EXPECT_FALSE(isRegisteredFor(DemoAccount::Plain));
    manager.didReceiveNotification({.payload = {{"aps", "for this device"}}});
    // Once the server has accepted the device, a push gets through again. This one names no state
    // and is handled as in the foreground.
    EXPECT_EQ(handler->calls, QStringList("foreground"));
}

TEST_F(NotificationDispatchTests, StartEndsRegistrationOfFormerUserWithoutPushService)
{
    using namespace PushNotificationsAndFetchConfiguration;
    TestAccount::signIn(tokenFor(DemoAccount::Plain), DemoAccount::Plain);
    didRegisterForRemoteNotificationsWithDeviceToken("token");
    ASSERT_TRUE(waitFor([] { return isDeviceRegisteredForUser(); }));
    TestAccount::signOut();
    EXPECT_FALSE(manager.acceptsPushes());

    // No push service can be reached here, so ending the old registration must not depend on a
    // connection to it.
    UserNotifications::shared().setPushService(QUrl("wss://127.0.0.1:1"));
    manager.start();
    EXPECT_TRUE(waitFor([this] { return manager.acceptsPushes(); }));
    EXPECT_TRUE(servers().world().table("devices").ownedBy(DemoAccount::Plain).empty());
}

TEST_F(NotificationDispatchTests, SigningOutRemovesPushesFromDesktop)
{
    PrivateBus bus;
    if (!bus.isRunning())
        GTEST_SKIP() << "dbus-daemon isn't installed";
    // The desktop service and the application use separate connections to a private bus, so real
    // notifications of the session aren't touched.
    NotificationServiceDouble desktop(bus.connect("desktop"));
    UserNotifications::shared().setDesktop(std::make_shared<DesktopNotifications>(bus.connect("application")));
    UserNotifications::shared().setDelegate(&manager);
    manager.registerCategories();
    UIApplication::shared().setState(UIApplicationState::Background);
    // A banner can be closed once the service has returned its number.
    EXPECT_TRUE(waitFor([&] {
        // One round may sign out before the service has returned the banner's number, and then
        // nothing can be closed. The round is therefore repeated until a banner has been closed.
        TestAccount::signIn("token", DemoAccount::Plain);
        UserNotifications::shared().receive({{"aps", QVariantMap{{"alert", "Your room is ready"}}}});
        // The condition never holds, so this is a short pause in which events are handled.
        waitFor([] { return false; }, 50);
        TestAccount::signOut();
        return !desktop.closed.isEmpty();
    }));
}

TEST_F(NotificationDispatchTests, ChoosesHandlerFunctionByState)
{
    const auto handler = std::make_shared<HandlerDouble>(NewData);
    manager.addHandler(handler);
    // Adding the same handler twice must not make it run twice: three notifications give three
    // calls.
    manager.addHandler(handler);
    // The handler would answer NewData, but it is asked for a result only in the background. The
    // other states complete with NoData.
    EXPECT_EQ(resultOf({.state = UIApplicationState::Active}), NoData);
    EXPECT_EQ(resultOf({.state = UIApplicationState::Inactive}), NoData);
    EXPECT_EQ(resultOf({.state = UIApplicationState::Background}), NewData);
    EXPECT_EQ(handler->calls, QStringList({"foreground", "inactive", "background"}));
}

TEST_F(NotificationDispatchTests, PushWithNumberSetsBadgeWhileActive)
{
    // The order matters: null must leave the 4 of the previous case, whereas 0 is a real number
    // and clears the badge.
    const std::pair<QVariant, int> cases[] = {{4, 4}, {QVariant::fromValue(nullptr), 4}, {0, 0}};
    for (const auto &[pushed, shown] : cases) {
        ForegroundBadgeNumberSettingHandler().handleForegroundNotification(
            {.payload = {{"aps", QVariantMap{{"badge", pushed}}}}});
        EXPECT_EQ(UserNotifications::shared().applicationIconBadgeNumber(), shown);
    }
}
