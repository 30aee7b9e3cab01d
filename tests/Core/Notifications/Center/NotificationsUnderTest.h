/*
 * Gives notification tests a signed-in account and blocking forms of the shared model's
 * asynchronous calls. The constructor signs in, so a test body can refresh or push right away. The
 * helpers look the model up again at each call, which lets a test reset the singletons in between.
 */
#pragma once

#include "Core/Networking/ServersUnderTest.h"
#include "Core/Notifications/Center/NotificationsModel.h"
#include "Core/Support/Identity/TestAccount.h"

// Fixture with a signed-in user who has notifications on the stand-in servers.
class NotificationsUnderTest : public ServersUnderTest
{
protected:
    NotificationsUnderTest() { signIn(DemoAccount::Plain); }

    static void signIn(qint64 account) { TestAccount::signIn(tokenFor(account), account); }
    static NotificationsModel &model() { return NotificationsModel::sharedModel(); }
    static void refresh()
    {
        bool isRefreshed = false;
        model().refreshNotifications([&] { isRefreshed = true; });
        ASSERT_TRUE(waitFor([&] { return isRefreshed; }));
    }
    // Waits for loading that something else has started, whereas refresh() starts its own.
    static void waitUntilIdle()
    {
        ASSERT_TRUE(waitFor([] { return !model().isLoading(); }));
    }
    static QStringList identifiers()
    {
        QStringList identifiers;
        for (const NotificationRecord &notification : model().notifications())
            identifiers << notification.identifier;
        return identifiers;
    }
    // The result points into the model's list, so use it before the list changes. It is null if
    // the identifier isn't listed.
    static const NotificationRecord *find(const QString &identifier)
    {
        const auto found = std::ranges::find(model().notifications(), identifier, &NotificationRecord::identifier);
        return found == model().notifications().end() ? nullptr : &*found;
    }
    // The payload of a push that opens a screen.
    static QVariantMap push(const QString &action, const QVariantMap &arguments = {})
    {
        return control("notify", {{"email", "plain@example.com"}, {"action", action}, {"args", arguments}});
    }
};
