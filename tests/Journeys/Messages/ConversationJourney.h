/*
 * Provides the steps of a conversation between a guest and a property, for tests to put together.
 * The launch turns on the messaging experiments, signs in and adds a reservation, whose number
 * then selects the thread in the other steps. Steps act through the screen but wait on the
 * thread's view model, which tells when messages are sent and answered. Most steps expect an open
 * conversation or open it themselves, so their order matters.
 */
#pragma once

#include "Core/Messaging/Threads/P2GMessageThreadRequestsViewModel.h"
#include "Core/Messaging/Threads/P2GMessageThreadsViewModel.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Journeys/Account/AccountJourney.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"
#include "servers/World/World.h"
#include "servers/World/WorldCity.h"
#include "servers/World/WorldProperty.h"

// A guest and a property that answers by itself.
class ConversationJourney : public AccountJourney
{
protected:
    void launchWithStay()
    {
        for (const char *experiment :
             {"pb_enable_p2g_iphone", "pb_enable_p2g_ipad", "p2g_show_local_pushes", "p2g_add_google_translate_button"})
            servers().world().experiments[experiment] = 1;
        // The property answers after a twentieth of a second, so tests can count on a reply to
        // each message without writing it.
        control("answerAutomatically", {{"seconds", 0.05}});
        launch();
        signIn("plain@example.com");
        // The restart below is only useful once the variant has arrived. The tag depends on the
        // device, which is why both the iPhone and the iPad experiment are turned on.
        driver.waitUntil([] { return trackVariant(tagForDevice("pb_enable_p2g")) == 1; });
        restart(); // the variants decide which pushes are handled
        number = control("addReservation", {{"email", "plain@example.com"}, {"hotel_id", hotelWithPaidParking()}})["bn"]
                     .toString();
    }
    // Takes the first hotel with parking from the first city, in order of popularity. One has to
    // exist, as the result is used without a check. Other kinds of property are passed over.
    static qint64 hotelWithPaidParking()
    {
        World &world = servers().world();
        const auto properties = world.city(world.atlas().cities().front()).byPopularity();
        const auto offersIt = [](const WorldProperty *property) {
            return property->kind == PropertyKind::Hotel && property->has(WorldFacility::parking);
        };
        return (*std::ranges::find_if(properties, offersIt))->id;
    }
    void openThread()
    {
        // A failed assertion leaves only this helper; the calling test goes on.
        ASSERT_TRUE(open(*RZUI::shared().visibleScreen(), MessageThreadRoute{number}));
        driver.waitUntil([this] { return thread()->count() > 0 && !thread()->isRefreshingMessages(); });
        driver.settle();
    }
    std::shared_ptr<P2GMessageThreadViewModel> thread() const
    {
        // The model is looked up at each call instead of being kept, so it follows the number when
        // a test replaces it.
        return P2GMessageThreadsViewModel::sharedModel().messageThreadViewModelForThreadWithIdentifier(number);
    }
    void waitForMessages(int count)
    {
        driver.waitUntil([=, this] { return thread()->count() >= count && !thread()->isSendingMessages(); });
        driver.settle();
    }

    void writeToTheProperty()
    {
        openThread();
        driver.waitFor(button("Write a message"));
        driver.tap(button("Write a message"));
        driver.type("Thank you!");
        driver.tap(button("Send"));
        // The three entries include the guest's message and the property's answer.
        waitForMessages(3);
        screenshot("conversation, answered");
        EXPECT_TRUE(driver.sees("Thank you!"));
    }
    // Here, everything but the choice of beds costs something.
    void askForEverything()
    {
        driver.tap(button("Requests"));
        for (const QString free : {"Beds", "Check-in Time", "Check-out Time"}) {
            // Earlier confirmations stay in the conversation, so the wait is for one more than
            // before. After the first request shows one, the second has to bring two.
            const size_t confirmed = driver.findAll("Confirmed").size();
            askFor(free);
            driver.waitUntil([&] { return driver.findAll("Confirmed").size() > confirmed; });
        }
        for (const QString charged : {"Parking", "Extra Bed"}) {
            askFor(charged);
            driver.waitFor(button("Accept"));
            driver.settle();
            // The last button belongs to the newest charge.
            driver.findAll(button("Accept")).back().tap();
            driver.waitFor("You've accepted the charge");
            // The button has to be gone before the next request, which waits for a button with the
            // same name.
            driver.waitUntil([this] { return !driver.sees(button("Accept")); });
        }
        screenshot("conversation, requests");
    }
    void askFor(const QString &request)
    {
        driver.waitFor(request);
        // The name of a request can occur more than once on screen; the last one is tapped.
        driver.findAll(request).back().tap();
        driver.settle();
        screenshot("conversation, " + request.toLower());
        driver.tap(button("Send"));
    }
    void closeAndReadNewMessage()
    {
        driver.tap(button("Close"));
        EXPECT_FALSE(driver.sees("Thank you!"));
        // The message is written while the conversation is closed, so it is unread until the
        // thread is opened and refreshed.
        control("writeAsProperty", {{"bn", number}, {"text", "Your room is ready"}});
        openThread();
        thread()->refreshMessages();
        driver.waitFor("Your room is ready");
        driver.waitUntil([this] {
            return P2GMessageThreadsViewModel::sharedModel().numberOfUnreadMessagesInThread(*thread()->thread()) == 0;
        });
    }
    void writeWhileSessionIsExpired()
    {
        openThread();
        driver.waitFor(button("Write a message"));
        driver.tap(button("Write a message"));
        driver.type("Half a");
        control("revokeTokens", {{"email", "plain@example.com"}});
        // The tokens are revoked on the server only. It takes a request such as this one for the
        // application to notice that its session is over.
        thread()->requestsViewModel()->refreshReservationRequestsInfo();
        driver.waitFor("You have been signed out");
        driver.settle();
        screenshot("conversation, session expired");
        driver.tap(button("Cancel"));
        driver.settle();
        driver.find(field()).tap();
        // Continues the text from before the sign-in was cancelled. The message sent later has to
        // read "Half a sentence", so nothing typed may be lost.
        driver.type(" sentence");
        screenshot("conversation, signed out");
        driver.tap(button("Send"));
        driver.settle();
        screenshot("conversation, asks to sign in");
        // Sending is what asks for the sign-in here, and the message goes out afterwards without
        // another tap.
        signInOnScreen("plain@example.com");
        driver.waitUntil([] { return account().isAuthenticated(); });
        waitForMessages(3); // with the property's answer
        screenshot("conversation, signed in again");
        EXPECT_TRUE(driver.sees("Half a sentence"));

        driver.find(field()).tap();
        driver.type("Not for others");
        account().invalidateAuthToken();
        // A different user signs in while text is still in the field. The conversation must give
        // way to the start screen.
        signIn("member@example.com");
        driver.settle();
        screenshot("conversation, other user");
        EXPECT_TRUE(driver.sees(button("Search")));
        EXPECT_FALSE(driver.sees("Half a sentence"));
    }

    // Identifies both the reservation and its thread. It is set at the end of launchWithStay,
    // which has to run before the thread is opened.
    QString number;
};
