/*
 * Puts the shared conversation steps together and interrupts them with an expired session, a push,
 * another language or another window size. Each test begins with launchWithStay, which supplies
 * the reservation whose thread is used. The checks then show that drafts, messages and the
 * position in the list outlast the interruption.
 */
#include "Journeys/Messages/ConversationJourney.h"
#include "Platform/Foundation/Calendar.h"
#include "UI/ViewUtilities/ViewTree.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/Rows/P2GMessageTableView.h"

using ConversationTests = ConversationJourney;

TEST_F(ConversationTests, SendsWhatWasWrittenWhileSessionWasExpired)
{
    launchWithStay();
    writeWhileSessionIsExpired();
}

TEST_F(ConversationTests, WritesAndAcceptsChargesForRequests)
{
    launchWithStay();
    writeToTheProperty();
    askForEverything();
    // Comes last because it expects the conversation to be open and checks that the text written
    // before disappears on closing.
    closeAndReadNewMessage();
}

TEST_F(ConversationTests, OpensLongAfterTheStay)
{
    launchWithStay();
    const QVariantMap values{{"checkin", Calendar::today().addDays(-60)}};
    // Replaces the number from the launch, so the steps below use the stay that began 60 days ago.
    number = control("addReservation", {{"email", "plain@example.com"}, {"values", values}})["bn"].toString();
    P2GMessageThreadsViewModel &inbox = P2GMessageThreadsViewModel::sharedModel();
    const auto isListed = [&] {
        for (int index = 0; index < inbox.count(); ++index) {
            if (inbox[index].messageThread.identifier == number)
                return true;
        }
        return false;
    };
    inbox.refreshThreads();
    // The absence means something only after the refresh has ended.
    driver.waitUntil([&] { return !inbox.isRefreshingThreads(); });
    EXPECT_FALSE(isListed());
    // The thread can be opened by its number although the inbox doesn't list it; writing is what
    // brings it into the list.
    writeToTheProperty();
    EXPECT_TRUE(isListed());
}

TEST_F(ConversationTests, KeepsShowingLastMessageInAnotherWindowSize)
{
    launchWithStay();
    writeToTheProperty();
    const QSizeF size = driver.window()->bounds().size();
    // The window is turned on its side and back, for example from 400 by 800 to 800 by 400 and
    // again to 400 by 800.
    for (const QSizeF &next : {size.transposed(), size}) {
        resizeWindow(next);
        EXPECT_TRUE(subviewOfClass<P2GMessageTableView>(*resvana->window(), true)->isAtEnd());
    }
}

TEST_F(ConversationTests, DraftSurvivesPushAndChangeOfLanguage)
{
    launchWithStay();
    openThread();
    driver.waitFor(button("Write a message"));
    driver.tap(button("Write a message"));
    driver.type("Half a sentence");
    setLanguage("de");
    EXPECT_TRUE(driver.sees("Schreiben Sie auf Englisch oder in der Sprache der Unterkunft"));
    // The push opens the confirmation over the conversation, after the language has already
    // changed under the draft.
    tapPush(control("notify", {{"email", "plain@example.com"}, {"action", "open-confirmation"}, {"bn", number}}));
    driver.waitFor(number);
    driver.settle();
    driver.tap(button("Schließen"));
    driver.settle();
    EXPECT_EQ(driver.find(field()).value(), "Half a sentence");
}

TEST_F(ConversationTests, SendsRefusedMessageAfterSigningInAgain)
{
    launchWithStay();
    openThread();
    // Revoked after the thread has opened, so that it is the sent message which the server
    // refuses.
    control("revokeTokens", {{"email", "plain@example.com"}});
    driver.waitFor(button("Write a message"));
    driver.tap(button("Write a message"));
    driver.type("Thank you!");
    driver.tap(button("Send"));
    driver.waitFor("You have been signed out");
    driver.settle();
    driver.tap(button("Cancel"));
    driver.settle();
    // The cancelled sign-in is offered again on opening the thread. Once it succeeds, the refused
    // message is sent without being typed again.
    ASSERT_TRUE(open(*RZUI::shared().visibleScreen(), MessageThreadRoute{number}));
    driver.settle();
    signInOnScreen("plain@example.com");
    driver.waitUntil([] { return account().isAuthenticated(); });
    waitForMessages(3);
    EXPECT_TRUE(driver.sees("Thank you!"));
}

TEST_F(ConversationTests, NotificationOpensConversationOnceFormIsSavedAndClosed)
{
    launchWithStay();
    driver.tap(button("Menu"));
    driver.tap(account().userProfile()->displayName());
    driver.settle();
    driver.tap("My profile");
    driver.settle();
    driver.tap("Add a travel group");
    driver.settle();
    driver.tap(field("Group name"));
    driver.type("Cousins");
    driver.tap(button("Done"));
    // The delay keeps the profile's saving under way when the push is tapped, so the conversation
    // has to wait for the form to close.
    injectFault({{"fault", "delay"}, {"amount", 500}, {"calls", "mobile.updateProfile"}});
    driver.tap("Add group");
    tapPush({{"thread_id", number}});
    driver.waitFor(button("Write a message"));
    driver.settle();
    driver.tap(button("Close"));
    driver.settle();
    // Closing the conversation has to reveal the saved group, not the form that was open when the
    // push came.
    EXPECT_TRUE(driver.sees("Cousins"));
    EXPECT_FALSE(driver.sees("Add group"));
}
