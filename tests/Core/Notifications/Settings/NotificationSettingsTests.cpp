/*
 * Tests two kinds of notification settings: the account's list, which is cached by a shared
 * manager, and the reminder of a single reservation. Changes to the list go to the server, and if
 * the response is unusable, the manager asks for the server's settings to learn what really
 * happened. The helpers wait for a request and return its error, so a false value means success.
 * Refreshing has to come first in the list tests, because they take the type to change from the
 * loaded settings.
 */
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/ErrorOf.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Notifications/Settings/RZNotificationSettingsManager.h"
#include "Core/Notifications/Settings/RZNotificationsSettingsManager.h"
#include "Core/Support/Identity/TestAccount.h"
#include "Platform/Foundation/Calendar.h"

using enum RZNotificationSettingStatus;

class NotificationSettingsTests : public ServersUnderTest
{
protected:
    NotificationSettingsTests() { TestAccount::signIn(tokenFor(DemoAccount::Plain), DemoAccount::Plain); }

    Error refresh()
    {
        return errorOf([&](auto ended) { return manager.refresh(ended); });
    }
    Error update(const QString &type, bool isEnabled)
    {
        return errorOf([&](auto ended) { manager.updateNotificationType(type, isEnabled, ended); });
    }
    // Needs loaded settings: at() throws if the list is still empty.
    bool isFirstEnabled() const { return manager.settings().at(0).notifications.at(0).isEnabled; }

    RZNotificationsSettingsManager &manager = RZNotificationsSettingsManager::sharedInstance();
};

TEST_F(NotificationSettingsTests, FailedChangeLeavesSettingAsItWas)
{
    EXPECT_TRUE(manager.isExpired());
    EXPECT_FALSE(refresh());
    const QString type = manager.settings().at(0).notifications.at(0).type;
    EXPECT_TRUE(isFirstEnabled());
    control("refuseNotifications", {{"updates", 1}});
    EXPECT_TRUE(update(type, false));
    EXPECT_TRUE(isFirstEnabled());
    control("refuseNotifications");
    EXPECT_FALSE(update(type, false));
    EXPECT_FALSE(isFirstEnabled());
    // Loads the list again to show that the change was stored by the server and not just locally.
    EXPECT_FALSE(refresh());
    EXPECT_FALSE(isFirstEnabled());
}

TEST_F(NotificationSettingsTests, LostResponseIsSettledByServersSettings)
{
    EXPECT_FALSE(refresh());
    const QString type = manager.settings().at(0).notifications.at(0).type;
    const auto loseResponses = [](const QString &fault, int times) {
        injectFault({{"fault", fault}, {"calls", "mobile.notifications"}, {"times", times}});
    };
    // The server handles the request but answers with an error status. The settings fetched
    // afterwards show the change, so the update counts as successful.
    loseResponses("status", 1);
    EXPECT_FALSE(update(type, false)) << "the server has made the change";
    EXPECT_FALSE(isFirstEnabled());
    // Here the request itself is lost. The settings fetched afterwards still have the old value,
    // so the update reports an error, but the list is up to date and not expired.
    loseResponses("drop", 1);
    EXPECT_TRUE(update(type, true));
    EXPECT_FALSE(isFirstEnabled());
    EXPECT_FALSE(manager.isExpired());

    // Both the change and the fetch that should settle it fail. The real value is unknown, so the
    // list is marked as expired.
    loseResponses("status", 2);
    EXPECT_TRUE(update(type, true));
    EXPECT_TRUE(manager.isExpired());
}

TEST_F(NotificationSettingsTests, LastOfSeveralQuickChangesCounts)
{
    EXPECT_FALSE(refresh());
    const QString type = manager.settings().at(0).notifications.at(0).type;
    EXPECT_TRUE(isFirstEnabled());
    // The first response would arrive last.
    injectFault({{"fault", "delay"}, {"amount", 300}, {"calls", "mobile.notifications"}, {"times", 1}});
    // A newer change of the same type replaces this one, whose callback must then not be called.
    manager.updateNotificationType(type, false, [](const Error &) { ADD_FAILURE() << "replaced by the next change"; });
    EXPECT_FALSE(update(type, true));
    // Waits past the delay of 300, so the late first response has had its chance to overwrite the
    // newer value.
    processEventsFor(400);
    EXPECT_TRUE(isFirstEnabled());
    EXPECT_FALSE(refresh());
    EXPECT_TRUE(isFirstEnabled());
}

TEST_F(NotificationSettingsTests, KeepsSettingsForFiveMinutesAndOneUser)
{
    EXPECT_FALSE(refresh());
    const QDateTime refreshed = manager.lastRefresh();
    // The limit is inclusive: after exactly 300 seconds the settings are still valid, after 301
    // they are expired.
    Calendar::setNow(refreshed.addSecs(300));
    EXPECT_FALSE(manager.isExpired());
    Calendar::setNow(refreshed.addSecs(301));
    EXPECT_TRUE(manager.isExpired());

    control("refuseNotifications", {{"settings", 1}});
    EXPECT_FALSE(refresh().message().isEmpty());
    // A failed refresh keeps the old settings, while signing out removes them.
    EXPECT_FALSE(manager.settings().empty());
    TestAccount::signOut();
    EXPECT_TRUE(manager.settings().empty() && manager.isExpired());
}

TEST_F(NotificationSettingsTests, DropsLateSettingsOfPreviousUser)
{
    injectFault({{"fault", "delay"}, {"amount", 100}, {"calls", "mobile.notifications"}, {"times", 1}});
    const Error error = errorOf([&](auto ended) {
        RequestHandle request = manager.refresh(ended);
        // An empty fault list shows that the server has taken up the delayed request. Signing out
        // earlier might end it before it was sent, which would be a different case.
        EXPECT_TRUE(waitFor([] { return servers().faults().list().isEmpty(); }));
        TestAccount::signOut();
        // The handle is passed on so that the request isn't given up here, before its end has been
        // reported.
        return request;
    });
    EXPECT_TRUE(error);
    EXPECT_TRUE(manager.settings().empty());
}

TEST_F(NotificationSettingsTests, ExpireWhenTheLanguageChanges)
{
    EXPECT_FALSE(refresh());
    const QString title = manager.settings().at(0).title;
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
    EXPECT_TRUE(manager.isExpired());
    EXPECT_FALSE(refresh());
    // Titles come translated from the server, so settings in the former language count as expired
    // and a refresh brings a different title.
    EXPECT_NE(manager.settings().at(0).title, title);
}

TEST_F(NotificationSettingsTests, ReadsAndChangesReminderOfReservation)
{
    const auto numberOf = [](const QString &email, const QVariantMap &values) {
        return control("addReservation", {{"email", email}, {"values", values}})["bn"].toString();
    };
    const QVariantMap refundable{{"checkin", Calendar::today().addDays(20)}};
    RZNotificationSettingsManager reminder(numberOf("plain@example.com", refundable));
    std::vector<RZNotificationSettingStatus> statuses;
    const auto received = [&](RZNotificationSettingStatus status, const Error &) { statuses.push_back(status); };
    reminder.requestStatusOfFreeCancellationOptIn(received);
    EXPECT_TRUE(waitFor([&] { return statuses.size() == 1; }));
    // The first attempt is lost, yet On is expected: one dropped request must not make the change
    // fail.
    injectFault({{"fault", "drop"}, {"calls", "mobile.notifications"}, {"times", 1}});
    reminder.setStatusOfFreeCancellationOptIn(true, received);
    EXPECT_TRUE(waitFor([&] { return statuses.size() == 2; }));
    // The server refuses changes of another's reservation.
    RZNotificationSettingsManager other(numberOf("member@example.com", refundable));
    other.setStatusOfFreeCancellationOptIn(true, received);
    EXPECT_TRUE(waitFor([&] { return statuses.size() == 3; }));
    // One status per call, in order: the initial value, the change that got through, and the
    // refused change of another user's reservation.
    EXPECT_EQ(statuses, std::vector({Off, On, Unavailable}));
}

TEST(ReminderParsingTests, KnowsEveryStatus)
{
    // Numbers and numeric text are both read, so 1 and "1" mean On. A number without a meaning,
    // such as 7, gives Unavailable, while a value that is no number gives Unknown.
    const std::pair<QVariant, RZNotificationSettingStatus> cases[] = {
        {-1, Unavailable}, {0, Off}, {"1", On}, {1, On}, {7, Unavailable}, {QVariantList(), Unknown}};
    const auto statusOf = [](const QVariant &optIns) {
        return RZNotificationSettingsManager::parseFreeCancellationOptInSettingStatus(
            QVariantMap{{"hres_free_cancellation_optin", optIns}}, "12");
    };
    for (const auto &[value, status] : cases)
        EXPECT_EQ(statusOf(QVariantMap{{"12", value}}), status);
    // Opt-ins that lack this reservation leave its status unknown. If they are empty or no map at
    // all, the setting is unavailable.
    EXPECT_EQ(statusOf(QVariantMap{{"13", 1}}), Unknown);
    EXPECT_EQ(statusOf(QVariantMap()), Unavailable);
    EXPECT_EQ(statusOf("1"), Unavailable);
}
