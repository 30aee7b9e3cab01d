/*
 * Goes through the inbox of a signed-in guest to reservations, contacts and conversations. The
 * fixture turns messaging on before a test launches, and openInbox signs in and waits for unread
 * threads before it opens the list. The tests then check where the rows and buttons lead, and what
 * remains when the session expires or ends.
 */
#include "Core/Messaging/Threads/P2GMessageThreadsViewModel.h"
#include "Core/Messaging/Threads/PropertyWithFacility.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Stays/TripsJourney.h"

namespace {

class MessagesJourneyTests : public TripsJourney
{
protected:
    void openInbox()
    {
        launch();
        // Nobody is signed in yet, so the button must be missing; it appears with the account's
        // reservations.
        EXPECT_FALSE(driver.sees(button("Messages")));
        signInAndLoadStays();
        driver.waitFor(button("Messages"));
        driver.waitUntil([] { return P2GMessageThreadsViewModel::sharedModel().unreadThreadsCount() > 0; });
        screenshot("start screen with messages");
        driver.tap(button("Messages"));
        driver.settle();
    }

    // Takes the second option.
    void choose(const char *buttonName)
    {
        // One step up from the first option gives the second. The last slider and the last button
        // are used, as earlier ones can still be on screen.
        driver.findAll(QAccessible::Slider).back().increase();
        driver.findAll(button(buttonName)).back().tap();
        driver.settle();
    }

    // A member is constructed before the test's body runs, so the variant is in place for the
    // launch.
    const ExperimentVariant messaging{"pb_enable_p2g_iphone", 1};
};

} // namespace

TEST_F(MessagesJourneyTests, InboxLeadsToReservations)
{
    openInbox();
    EXPECT_TRUE(driver.sees({QAccessible::ListItem, "New message"}));
    screenshot("inbox");
    driver.tap(button("All my reservations"));
    driver.settle();
    EXPECT_FALSE(driver.sees({QAccessible::ListItem, "New message"}));
    // Either heading is accepted for the screen of reservations.
    EXPECT_TRUE(driver.sees(heading("Reservations")) || driver.sees(heading("Hello")));
    screenshot("reservations from inbox");
}

TEST_F(MessagesJourneyTests, InboxStaysWhileSessionHasExpired)
{
    openInbox();
    const ViewQuery row{QAccessible::ListItem, "New message"};
    account().invalidateAuthToken();
    driver.settle();
    screenshot("inbox, session expired");
    // The rows outlast an expired session, but tapping one asks to sign in first. Only the second
    // tap, further down, opens the conversation.
    driver.findAll(row).front().tap();
    driver.settle();
    signInOnScreen("plain@example.com");
    driver.waitUntil([] { return account().isAuthenticated(); });
    driver.settle();
    screenshot("inbox, signed in again");
    driver.findAll(row).front().tap();
    driver.waitFor(button("Write a message"));
    account().logout();
    driver.settle();
    // Unlike an expired session, signing out clears the rows.
    EXPECT_FALSE(driver.sees(row));
}

TEST_F(MessagesJourneyTests, InboxLeadsToContactsUnderTheExperiment)
{
    const ExperimentVariant contacts("msg_fe_ios_contacts", 1);
    openInbox();
    driver.tap(button("Write a new message"));
    driver.waitFor(heading("Contacts"));
    driver.settle();
    screenshot("contacts");
    EXPECT_TRUE(driver.sees({QAccessible::ListItem, "Replies"}));
    driver.tap(button("Close"));
    driver.settle();
    EXPECT_FALSE(driver.sees(heading("Contacts")));
    setLanguage("ar");
    // The button is found by its translation, as its English name is gone after the change of
    // language.
    driver.tap(button(translatedStringForTag("ios_pb_messages")));
    screenshot("inbox");
}

TEST_F(MessagesJourneyTests, EachKindOfRequestReachesTheProperty)
{
    // The property needs parking for the request about it to be offered.
    const qint64 property = propertyWithFacility(servers().world(), WorldFacility::parking);
    const QVariantMap stay = control("addReservation", {{"email", "plain@example.com"}, {"hotel_id", property}});
    // The stay and the message are made before the launch, so the thread is already there when the
    // inbox first loads.
    control("writeAsProperty", {{"bn", stay["bn"]}, {"text", "Can we prepare anything?"}});
    KeyValueStorage::defaultStorage().storeObject(true, "user_shown_push_modal");
    openInbox();
    driver.findAll({QAccessible::ListItem, "New message"}).front().tap();
    driver.waitFor("Can we prepare anything?");
    driver.waitFor({QAccessible::ListItem, "Check-in Time"});
    for (const QString &request : {"Beds", "Extra Bed", "Parking", "Check-in Time", "Check-out Time"}) {
        driver.tap({QAccessible::ListItem, request});
        choose("Send");
        // The name of a row changes once its request is sent, for example from "Beds" to "Beds,
        // Sent". Waiting for it keeps the requests from overlapping.
        driver.waitFor({QAccessible::ListItem, request + ", Sent"});
    }
    screenshot("conversation after requests");
}
