/*
 * Tests messages between guests and properties: the inbox, its split form and the count of unread
 * threads. loadInbox signs in and waits for unread messages, and openInbox goes on to open the
 * list. Unread threads are counted in a shared model, which the tests read directly to notice a
 * load that no screen announces.
 */
#include "Core/Messaging/Threads/P2GMessageThreadsViewModel.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Tablet/TabletJourney.h"
#include "servers/Methods/Notifications/NotificationSettings.h"

namespace {

class TabletMessagesTests : public TabletJourney
{
protected:
    static int unreadThreads() { return P2GMessageThreadsViewModel::sharedModel().unreadThreadsCount(); }
    void loadInbox()
    {
        launch();
        // Without an account there must be no button, so its arrival after signing in comes from
        // the account.
        EXPECT_FALSE(driver.sees(button("Messages")));
        signIn("plain@example.com");
        driver.waitFor(button("Messages"));
        driver.waitUntil([] { return unreadThreads() > 0; });
    }
    void openInbox()
    {
        loadInbox();
        driver.tap(button("Messages"));
        driver.waitFor({QAccessible::ListItem, "New message"});
        driver.settle();
    }

    // A member, so that messaging is switched on before the body of a test launches the
    // application.
    const ExperimentVariant messaging{"pb_enable_p2g_ipad", 1};
};

} // namespace

TEST_F(TabletMessagesTests, InboxLeadsToReservations)
{
    openInbox();
    screenshot("inbox");
    driver.tap(button("All my reservations"));
    driver.settle();
    EXPECT_FALSE(driver.sees({QAccessible::ListItem, "New message"}));
    screenshot("reservations from inbox");
    EXPECT_TRUE(driver.sees("Reservations"));
}

TEST_F(TabletMessagesTests, SplitInboxClosesWithItsCancelButton)
{
    const ExperimentVariant split("p2g_ipad_split_inbox", 1);
    openInbox();
    // Conversations is the heading that tells the split inbox from the plain one, and the test
    // uses it again to see that it has closed.
    EXPECT_TRUE(driver.sees(heading("Conversations")));
    screenshot("split inbox");
    driver.tap(button("Cancel"));
    driver.settle();
    EXPECT_FALSE(driver.sees(heading("Conversations")));
}

TEST_F(TabletMessagesTests, SplitInboxClosesForNextUserOnly)
{
    const ExperimentVariant split("p2g_ipad_split_inbox", 1);
    // Marks the request for push messages as already shown, so that it can't cover the inbox.
    KeyValueStorage::defaultStorage().storeObject(true, "user_shown_push_modal");
    openInbox();
    driver.tap(button("Write a message"));
    driver.type("Half a");
    // An unfinished message that has to survive the expired session.
    account().invalidateAuthToken();
    driver.settle();
    screenshot("split inbox, session expired");
    // The list may show several such rows. Tapping the last one needs the account again and leads
    // to the request to sign in.
    driver.findAll({QAccessible::ListItem, "New message"}).back().tap();
    driver.settle();
    screenshot("split inbox, asks to sign in");
    signInOnScreen("plain@example.com");
    driver.waitUntil([] { return account().isAuthenticated(); });
    driver.settle();
    screenshot("split inbox, signed in again");
    // The same user has come back, so inbox and draft must still be there. A real sign-out, below,
    // closes the inbox instead.
    EXPECT_EQ(driver.find(field()).value(), "Half a");
    account().logout();
    driver.settle();
    EXPECT_FALSE(driver.sees(heading("Conversations")));
}

TEST_F(TabletMessagesTests, EachScreenLoadsMessagesWithoutNotifications)
{
    loadInbox();
    const int before = unreadThreads();
    // With message notifications off, the count has to rise because a screen loads the messages.
    EXPECT_TRUE(changeNotificationSettings({"messages::0"}, servers().world(), DemoAccount::Plain));
    const QVariant number = control("addReservation", {{"email", "plain@example.com"}})["bn"];
    control("writeAsProperty", {{"bn", number}, {"text", "Your room has a balcony"}});
    // Moves the clock on by 301 seconds, one more than five minutes, so that the earlier load
    // counts as old when the search opens a new screen.
    Calendar::setNow(Calendar::now().addSecs(301));
    searchLisbon();
    driver.waitUntil([before] { return unreadThreads() > before; });
}
