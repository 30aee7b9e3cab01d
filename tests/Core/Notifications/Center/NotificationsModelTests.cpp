/*
 * Tests the notification list through its whole life: loading, marking, deleting, storing, signing
 * out and parsing. Local changes show at once and are kept until the server has them, so the tests
 * drop requests and then check that later refreshes neither undo a change nor forget to send it. A
 * relaunch is imitated by saving, discarding the application's singletons and signing in again
 * with the same token. The parsing test needs no server or account and works on plain maps.
 */
#include "Core/Notifications/Center/NotificationsUnderTest.h"

#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"

using NotificationsParsing::notificationFromDictionary;

class NotificationsModelTests : public NotificationsUnderTest
{
protected:
    static void failRequests(int times)
    {
        injectFault({{"fault", "drop"}, {"calls", "mobile.notifications"}, {"times", times}});
    }
    // Simulates a relaunch.
    static void restart()
    {
        // Saving is asynchronous, so the singletons may be reset only after it has finished;
        // otherwise the next launch would load an older state. The reset also discards the server
        // configuration, which is why it is set again.
        bool isSaved = false;
        NotificationsPersistence().afterSaving([&] { isSaved = true; });
        waitFor([&] { return isSaved; });
        Singletons::reset(Singletons::Lifetime::Application);
        RZServerConfigurationManager::instance().setProduction(servers().description());
    }
};

TEST_F(NotificationsModelTests, ListsNewestFirstAndCountsOnlyCompleteNotifications)
{
    refresh();
    EXPECT_EQ(model().status(), NotificationsModel::Status::Supported);
    EXPECT_EQ(model().notifications().size(), 11);
    EXPECT_TRUE(std::ranges::is_sorted(model().notifications(), std::greater(), &NotificationRecord::date));
    // One of the 11 notifications is incomplete. It stays in the list but isn't counted among the
    // 10.
    EXPECT_EQ(std::ranges::count_if(model().notifications(), &NotificationRecord::isComplete), 10);
    EXPECT_EQ(model().unviewedNotificationsCount(), 3);
    EXPECT_EQ(model().badgeCount(), 3);
}

TEST_F(NotificationsModelTests, SendsMarksAgainUntilServerHasThem)
{
    refresh();
    const QString opened = identifiers()[0], deleted = identifiers()[2];
    // One fault for each of the three changes below, so none of them reaches the server at first.
    // The deletion's completion is called nevertheless.
    failRequests(3);
    model().markAllNotificationsAsViewed();
    model().markNotificationsAsActedUpon({opened});
    bool isDeletionCompleted = false;
    model().deleteNotifications({deleted}, [&] { isDeletionCompleted = true; });
    EXPECT_TRUE(waitFor([&] { return isDeletionCompleted; }));
    EXPECT_EQ(model().unviewedNotificationsCount(), 0);

    refresh(); // the server's list has no marks, and they are sent again
    EXPECT_FALSE(find(deleted));
    EXPECT_TRUE(find(opened)->isActedUpon);
    EXPECT_EQ(model().unviewedNotificationsCount(), 0);
    // By now the server has received the marks, so its own badge number is 0 as well, and its list
    // is one shorter: 11 - 1 = 10.
    refresh();
    EXPECT_EQ(model().badgeCount(), 0);
    EXPECT_EQ(model().notifications().size(), 10);
}

TEST_F(NotificationsModelTests, PushOnlyAddsItsNotification)
{
    refresh();
    const QStringList before = identifiers();
    // The deletion is lost on its way, so the server still has the notification when a push with
    // the same identifier arrives.
    failRequests(1);
    bool isDeletionCompleted = false;
    model().deleteNotifications({before[0]}, [&] { isDeletionCompleted = true; });
    const NotificationRecord pushed{
        .identifier = "push", .title = "", .body = "", .date = Calendar::now(), .actionIdentifier = "open-url"};
    model().addNotification(pushed);
    // A late push for a deleted notification must not bring it back. The expected list is the new
    // push followed by the old list without its first entry.
    NotificationRecord deleted = pushed;
    deleted.identifier = before[0];
    model().addNotification(deleted);
    EXPECT_EQ(identifiers(), QStringList("push") + before.sliced(1));
    EXPECT_TRUE(waitFor([&] { return isDeletionCompleted; })); // or it would take the next test's fault
}

TEST_F(NotificationsModelTests, ShowsStoredNotificationsAtNextLaunch)
{
    push("recommendation"); // without a city guide, so an argument is null
    refresh();
    const QString token = RequestIdentity::current().authToken;
    failRequests(1);
    const QString deleted = identifiers()[0];
    // The number left after the deletion below, which the server doesn't learn of before the
    // relaunch.
    const size_t count = model().notifications().size() - 1;
    model().deleteNotifications({deleted});
    restart();

    TestAccount::signIn(token, DemoAccount::Plain);
    // A push may arrive before the stored notifications are loaded.
    model().loadPersistedNotifications();
    model().addNotification({.identifier = "push", .date = Calendar::now(), .actionIdentifier = "open-url"});
    waitUntilIdle();
    // The stored notifications and the early push are merged: neither replaces the other.
    EXPECT_EQ(model().notifications().size(), count + 1);
    EXPECT_FALSE(find(deleted));
    refresh(); // still deleted here, so the deletion is sent again
    // The push was added only on this side, so the server's list replaces it and the number falls
    // back by one.
    EXPECT_EQ(model().notifications().size(), count);
    EXPECT_FALSE(find(deleted));

    // Stored notifications belong to one account, so another user must not see them after a
    // relaunch.
    restart();
    signIn(DemoAccount::Member);
    model().loadPersistedNotifications();
    waitUntilIdle();
    EXPECT_TRUE(model().notifications().empty());
}

TEST_F(NotificationsModelTests, SignOutRemovesAllAndCompletesRequests)
{
    refresh();
    injectFault({{"fault", "delay"}, {"amount", 300}, {"calls", "mobile.notifications"}, {"times", 1}});
    int completed = 0;
    model().refreshNotifications([&] { ++completed; });
    model().deleteNotifications({identifiers()[0]}, [&] { ++completed; });
    // Starts at -1 to tell an observer that was never called from one that saw 0. Both counts must
    // already be cleared when the status change is announced, since observers read them at that
    // moment.
    int countAtStatusChange = -1;
    const Subscription status = NotificationCenter::observe(NotificationsModelStatusChangedNotification, [&](auto) {
        countAtStatusChange = model().unviewedNotificationsCount() + model().badgeCount();
    });
    TestAccount::signOut();
    EXPECT_EQ(countAtStatusChange, 0);
    EXPECT_TRUE(model().notifications().empty());
    // Signing out must not swallow completions: the delayed refresh and the deletion both still
    // call theirs.
    EXPECT_TRUE(waitFor([&] { return completed == 2; }));

    // Nothing is pending while signed out.
    model().refreshNotifications([&] { ++completed; });
    model().deleteNotifications({"1"}, [&] { ++completed; });
    // There is no waiting here, so both completions must have been called before the methods
    // returned.
    EXPECT_EQ(completed, 4);
    signIn(DemoAccount::ThreeStays);
    refresh();
    EXPECT_TRUE(model().notifications().empty());
}

TEST_F(NotificationsModelTests, RefreshesAfterFifteenMinutesOrFailure)
{
    refresh();
    const QDateTime refreshed = Calendar::now();
    // Moves the clock to the given distance from the first refresh and tells whether a request was
    // started.
    const auto refreshesAt = [&](qint64 seconds) {
        Calendar::setNow(refreshed.addSecs(seconds));
        model().refreshNotificationsIfStale();
        return model().isLoading();
    };
    // Fifteen minutes are 900 seconds: at 890 the list is still fresh, at 910 it is stale.
    EXPECT_FALSE(refreshesAt(890));
    failRequests(1);
    EXPECT_TRUE(refreshesAt(910));
    waitUntilIdle();
    EXPECT_EQ(model().notifications().size(), 11);
    // Only one second has passed since the attempt at 910, but that attempt failed. A failure
    // doesn't make the list fresh, so the next call tries again.
    EXPECT_TRUE(refreshesAt(911));
    waitUntilIdle();
}

TEST_F(NotificationsModelTests, KeepsListIfServerNoLongerSupportsNotifications)
{
    refresh();
    control("refuseNotifications", {{"not_supported", 1}});
    refresh();
    EXPECT_EQ(model().status(), NotificationsModel::Status::NotSupported);
    // Losing support changes the status alone. Unlike signing out, it doesn't empty the list.
    EXPECT_EQ(model().notifications().size(), 11);
}

TEST(NotificationsParsingTests, RequiresIdentifierAndAction)
{
    const QVariantMap action{{"id", "open-url"}, {"args", QVariantMap{{"hres_id", 12}, {"pincode", QVariantList{1}}}}};
    // The values mix types on purpose. The boolean for clicked is accepted, but the string "1" for
    // viewed counts as false. Among the arguments the number 12 is read as the text "12", and a
    // list in place of the pincode gives an empty text.
    const QVariantMap whole{{"id", "1"},       {"title", "Title"}, {"body", ""},      {"timestamp", 1.5e9},
                            {"clicked", true}, {"viewed", "1"},    {"action", action}};
    const auto with = [&](const QString &key, const QVariant &value) {
        QVariantMap changed = whole;
        changed.insert(key, value);
        return notificationFromDictionary(changed);
    };
    const auto notification = notificationFromDictionary(whole);
    ASSERT_TRUE(notification && notification->isComplete());
    EXPECT_TRUE(notification->isActedUpon);
    EXPECT_FALSE(notification->isViewed);
    EXPECT_EQ(notification->resvanaIdentifier(), "12");
    EXPECT_EQ(notification->pincode(), "");
    EXPECT_EQ(notificationFromDictionary(NotificationsParsing::dictionaryFromNotification(*notification)),
              notification);

    // Without a textual identifier or a map of arguments there is no notification at all.
    EXPECT_FALSE(with("id", 1));
    EXPECT_FALSE(with("action", QVariantMap{{"id", "open-url"}, {"args", "none"}}));
    // A wrong type in one of these fields is milder: the notification is still returned, but it
    // isn't complete.
    for (const auto &[key, value] :
         QVariantMap{{"title", {}}, {"body", 1}, {"timestamp", "1500000000"}}.asKeyValueRange())
        EXPECT_FALSE(with(key, value)->isComplete()) << qPrintable(key);
}
