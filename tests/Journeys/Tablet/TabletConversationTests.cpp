/*
 * Checks the conversation with a property on the tablet, partly with steps shared through
 * ConversationJourney. The tests here add what happens around its window: another screen opening,
 * notifications arriving above it, and the label of the stay's button following unread messages.
 * Messages from the property are made with control(), and the application sees them once its
 * threads are refreshed.
 */
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Journeys/Messages/ConversationJourney.h"

class TabletConversationTests : public ConversationJourney
{
protected:
    TabletConversationTests() { useTablet(); }
};

TEST_F(TabletConversationTests, SendsWhatWasWrittenWhileSessionWasExpired)
{
    launchWithStay();
    writeWhileSessionIsExpired();
}

TEST_F(TabletConversationTests, WritesAndAcceptsChargesForRequests)
{
    launchWithStay();
    writeToTheProperty();
    askForEverything();
    closeAndReadNewMessage();
}

// The conversation has a window of its own, which would cover the other screen.
TEST_F(TabletConversationTests, OpeningAnotherScreenClosesConversation)
{
    launchWithStay();
    openThread();
    EXPECT_FALSE(driver.sees(button("Search")));
    RZUI::shared().openHomePage();
    driver.settle();
    EXPECT_TRUE(driver.sees(button("Search")));
}

TEST_F(TabletConversationTests, StaySaysWhetherItHasNewMessage)
{
    // Set before the launch, so that the application starts with the experiment.
    servers().world().experiments["ios_p2g_show_new_message_on_entrypoints"] = 1;
    launchWithStay();
    // The threads are refreshed on each try, so the label does not depend on when the application
    // would next ask for messages itself.
    const auto waitForRow = [this](const char *title) {
        driver.waitUntil([&] {
            P2GMessageThreadsViewModel::sharedModel().refreshThreads();
            return driver.sees(button(title));
        });
        driver.settle();
    };
    driver.tap(button("Account"));
    driver.settle();
    driver.tap("Reservations");
    waitForRow("New message");
    // Kept because the property's next message, written below, needs the reservation number.
    number = AggregateResvanaCloud::instance()->resvanas().front()->resvana_id;
    driver.tap(button("New message"));
    // Closing earlier could leave the message unread, and the button would go on saying "New
    // message".
    driver.waitUntil([this] {
        return P2GMessageThreadsViewModel::sharedModel().numberOfUnreadMessagesInThread(*thread()->thread()) == 0;
    });
    driver.settle();
    driver.tap(button("Close"));
    waitForRow("Message the property");
    control("writeAsProperty", {{"bn", number}, {"text", "Your room is ready"}});
    waitForRow("New message");
}

TEST_F(TabletConversationTests, PushOpensItsScreenAboveConversation)
{
    launchWithStay();
    openThread();
    driver.waitFor(button("Write a message"));
    // Puts the focus into the message before the notification, so that there is a focus to lose.
    driver.tap(button("Write a message"));
    tapPush(control("notify", {{"email", "plain@example.com"}, {"action", "open-confirmation"}, {"bn", number}}));
    driver.waitFor(button("Done"));
    screenshot("confirmation above conversation");
    EXPECT_TRUE(driver.sees(number));

    driver.tap(button("Done"));
    driver.settle();
    screenshot("conversation, confirmation closed");
    // The loading sheet for this one must not take the focus from the conversation.
    const QVariantMap reviewedStay{{"email", "plain@example.com"}, {"values", QVariantMap{{"rating", 9}}}};
    // The reservation is made while the arguments are put together, so its number is ready for the
    // notification. Its rating of 9 provides the review to open.
    tapPush(control("notify",
                    {{"email", "plain@example.com"},
                     {"action", "helpful-vote"},
                     {"bn", control("addReservation", reviewedStay)["bn"]}}));
    driver.waitFor(heading("Your review"));
    driver.settle();
    driver.tap(button("Close"));
    driver.settle();
    // The message field is not tapped again: the text arrives only if the focus has returned to
    // the conversation.
    driver.type("Thank you!");
    driver.tap(button("Send"));
    waitForMessages(3); // with the property's answer
    EXPECT_TRUE(driver.sees("Thank you!"));
}
