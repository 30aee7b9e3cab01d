#include "Core/Localization/TranslatedStrings.h"
#include "Core/Messaging/Entities/P2GLocalSpecialRequest.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Accessibility/AccessibleScreen.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Notifications/UserNotifications.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/FocusNavigation.h"
#include "Platform/Views/UIAccessibility.h"
#include "Platform/Views/UIApplication.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/TextPlaces.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/ThreadUnderTest.h"

class MessageThreadScreenTests : public ThreadUnderTest
{
protected:
    // The property asks for a charge, which the guest has to accept.
    void offerCharge(const QString &text = "A cot is €10")
    {
        // No request_id is given here. Tests that change the offer afterwards take its identifier
        // from submittedRequestInfos.
        control("answerRequest", {{"bn", number}, {"status", "waiting_for_guest_response"}, {"text", text}});
    }
    P2GMessageThreadRequestsViewModel &requests() const { return *thread().requestsViewModel(); }
    void write(const QString &text)
    {
        // A visible Send button means that the field is already open, so a second message in a row
        // skips the button that opens it.
        if (!driver.sees(button("Send")))
            driver.tap(button("Write a message"));
        driver.type(text);
        driver.tap(button("Send"));
        // Sending also ends when it fails, so a test can call this with a fault in place.
        driver.waitUntil([this] { return !thread().isSendingMessages(); });
        driver.settle();
    }
};

TEST_F(MessageThreadScreenTests, SendsMessageAndShowsTheReply)
{
    openScreen();
    Driver::saveScreenshot("thread-requests");
    QStringList announced;
    // Observed only after the screen has opened, so announcements made while opening don't count.
    // The comparison with a list of one also fails if the sending is announced twice.
    const Subscription announcements =
        NotificationCenter::observe(UIAccessibilityAnnouncementNotification,
                                    [&](const Notification &posted) { announced << posted.info["text"].toString(); });
    write("Is there a lift?");
    EXPECT_EQ(announced, QStringList("Your message has been sent to the property."));
    EXPECT_TRUE(driver.sees("Is there a lift?"));
    Driver::saveScreenshot("thread-sent");
    writeAsProperty("Yes, and it is a large one.");
    refresh(thread());
    driver.settle();
    EXPECT_TRUE(driver.sees("Yes, and it is a large one."));
    driver.tap("Yes, and it is a large one.");
    driver.settle();
    // A tap on a message closes the keyboard, whose space key is gone, but leaves the bar with
    // Send in place.
    EXPECT_FALSE(driver.sees(button("space")));
    EXPECT_TRUE(driver.sees(button("Send")));
    Driver::saveScreenshot("thread-reply");
}

TEST_F(MessageThreadScreenTests, WholeTitleOpensProperty)
{
    int opened = 0;
    // The handler counts the call and returns true in the same expression.
    const Subscription property = provideRoute<HotelWithIDRoute>([&](auto &, const auto &) { return ++opened > 0; });
    openScreen();
    const QRectF name = driver.waitFor(button(thread().thread()->hotelName)).frame();
    // The two taps land 3 points above and 6 points below the name, so they prove that the title
    // reacts outside of the name's own text.
    driver.tap(QPointF(name.center().x(), name.top() - 3));
    driver.tap(QPointF(name.center().x(), name.bottom() + 6)); // the dates
    EXPECT_EQ(opened, 2);
}

TEST_F(MessageThreadScreenTests, KeepsUnsentTextUntilItIsSent)
{
    openScreen();
    driver.tap(button("Write a message"));
    driver.type("Is there a lift?");
    // Opening the screen anew must bring back the unsent text, with the field already open:
    // nothing taps the button before the value is read.
    openScreen();
    EXPECT_EQ(driver.find(field("Write a message")).value(), "Is there a lift?");
    driver.tap(button("Send"));
    driver.waitUntil([this] { return !thread().isSendingMessages(); });
    openScreen();
    // After sending there is no text to bring back, so the button has to be tapped before the
    // field can be found.
    driver.tap(button("Write a message"));
    EXPECT_EQ(driver.find(field("Write a message")).value(), "");
}

TEST_F(MessageThreadScreenTests, EarlierScreenDoesNotKeepTextThatALaterOneHasSent)
{
    openScreen();
    driver.tap(button("Write a message"));
    driver.type("Is there a lift?");
    // A second screen of the same conversation goes on top of the first, which stays alive below
    // it with the text still in its field.
    navigationController(*screen.lock())
        ->pushViewController(std::make_shared<P2GMessageThreadViewController>(openThread()), true);
    driver.settle();
    // Nothing is typed here, so the later screen must have taken over the unsent text. Going back
    // then has to show an empty field, or the guest could send the same text twice.
    driver.tap(button("Send"));
    driver.waitUntil([this] { return !thread().isSendingMessages(); });
    driver.settle();
    driver.swipeBack();
    driver.settle();
    EXPECT_EQ(driver.find(field("Write a message")).value(), "");
}

TEST_F(MessageThreadScreenTests, TypingWhileRequestsAreShownOpensTheMessageField)
{
    openScreen();
    ASSERT_TRUE(driver.sees("Parking"));
    // No field has been opened, so the typing itself has to open it. The comparison with the whole
    // text shows that the first character isn't lost on the way.
    driver.type("Is there a lift?");
    driver.settle();
    EXPECT_FALSE(driver.sees("Parking"));
    EXPECT_EQ(driver.find(field("Write a message")).value(), "Is there a lift?");
}

TEST_F(MessageThreadScreenTests, TabReachesTheRequestsAndTheirSteps)
{
    openScreen();
    const QString wheel = "When would you like to check in?";
    // Each pair is a key and the label that has the focus afterwards. Return on "Write a message"
    // goes from the button to the field of the same name. Back and Escape both lead from the wheel
    // to "Check-in Time", the row that opened it, and Return on the wheel leaves the focus there.
    const std::pair<Qt::Key, QString> steps[] = {
        {Qt::Key_Tab, "Parking"},
        {Qt::Key_Backtab, "Requests"},
        {Qt::Key_Backtab, "Write a message"},
        {Qt::Key_Return, "Write a message"}, // the field
        {Qt::Key_Backtab, "Requests"},
        {Qt::Key_Return, "Parking"},
        {Qt::Key_Tab, "Check-in Time"},
        {Qt::Key_Return, wheel},
        {Qt::Key_Return, wheel},
        {Qt::Key_Backtab, "Back"},
        {Qt::Key_Return, "Check-in Time"},
        {Qt::Key_Return, wheel},
        {Qt::Key_Escape, "Check-in Time"},
        {Qt::Key_Return, wheel},
        {Qt::Key_Backtab, "Back"},
        {Qt::Key_Tab, wheel},
        {Qt::Key_Tab, "Send"},
    };
    for (const auto &[key, name] : steps) {
        driver.press(key);
        driver.settle();
        const UIView *const focused = PluggedIn<FocusNavigation>::get().focusedView();
        // Every key starts from the focus the last one left, so the test stops at the first wrong
        // step instead of reporting all that follow.
        ASSERT_TRUE(focused) << qPrintable(name);
        ASSERT_EQ(focused->accessibilityLabel(), name);
    }
    driver.press(Qt::Key_Return);
    // The focus is on Send, so Return has sent the request. The conversation then holds the first
    // message and the request, which makes two.
    driver.waitUntil([this] { return thread().count() == 2 && !thread().isSendingMessages(); });
    // The list of requests is loaded apart from the messages and needs its own wait. orEmpty
    // covers the time in which there is no information at all.
    driver.waitUntil([this] { return !orEmpty(requests().reservationRequestsInfo()).submittedRequestInfos.empty(); });
    EXPECT_EQ(requests().reservationRequestsInfo()->submittedRequestInfos.size(), 1u);
}

TEST_F(MessageThreadScreenTests, AnnouncesTranslationAndKeepsFocusAtItsMessage)
{
    const ExperimentVariant experiment("p2g_add_google_translate_button", 1);
    const QString text = "Natürlich. Wir bewahren es bis zum Abend für Sie auf.";
    const QString translation = "Of course. We will look after it until the evening.";
    setMessages({QVariantMap{{"sender", "Hotel"}, {"text", "Super, vielen Dank!"}},
                 QVariantMap{{"sender", "Hotel"}, {"text", text}, {"minute", 1}}});
    openScreen();
    QStringList announced;
    const Subscription listens =
        NotificationCenter::observe(UIAccessibilityAnnouncementNotification,
                                    [&](const Notification &note) { announced << note.info["text"].toString(); });
    const auto focusedName = [] {
        const UIView *const focused = PluggedIn<FocusNavigation>::get().focusedView();
        // Nothing may have the focus before the first Tab, and an empty name lets the loop go on
        // then.
        return focused ? focused->accessibilityLabel() : QString();
    };
    // Ten steps are the limit, so a missing button ends in a failed check and not in an endless
    // loop.
    for (int key = 0; key < 10 && focusedName() != "Translate"; ++key) {
        driver.press(Qt::Key_Tab);
        driver.settle();
    }
    driver.press(Qt::Key_Return);
    driver.waitFor(translation);
    driver.settle();
    // Only the translation may be announced, and just once.
    EXPECT_EQ(announced, QStringList(translation));
    // The focus was on Translate when Return was pressed. It has to end up at the translated
    // message, whose label still begins with the original text.
    EXPECT_TRUE(focusedName().startsWith(text)) << qPrintable(focusedName());
}

TEST_F(MessageThreadScreenTests, FailedMessageCanBeSentAgainOrDeleted)
{
    openScreen();
    injectFault({{"fault", "drop"}, {"calls", "mobile.concierge"}}); // a poll would find a message that has arrived
    write("first");
    driver.waitFor("Not sent");
    write("second");
    EXPECT_EQ(driver.findAll(button("Not sent")).size(), 2u);
    // The last button belongs to "second", the later message. That one is deleted, and "first"
    // stays to be sent again.
    driver.findAll(button("Not sent")).back().tap();
    driver.settle();
    Driver::saveScreenshot("thread-failed");
    driver.tap(button("Delete"));
    driver.settle();
    EXPECT_FALSE(driver.sees("second"));
    // The fault stays in force until it is cleared, so trying again any earlier would fail as
    // well.
    servers().faults().clear();
    driver.tap(button("Not sent"));
    driver.tap(button("Try again"));
    driver.waitUntil([this] { return !thread().isSendingMessages(); });
    refresh(thread());
    driver.settle();
    EXPECT_FALSE(driver.sees(button("Not sent")));
    // The refresh comes first, so this also checks that the message sent again appears at the end
    // of the conversation as the server knows it.
    EXPECT_EQ(texts(thread()).last(), "first");
}

TEST_F(MessageThreadScreenTests, ExpiredSessionEndsSending)
{
    int signIns = 0;
    const Subscription signIn = provideRoute<SignInRoute>([&](auto &, const auto &) { return ++signIns > 0; });
    openScreen();
    // The delay of five seconds keeps the message on its way while the session ends. Without it
    // the response could arrive first.
    injectFault({{"fault", "delay"}, {"amount", 5000}, {"calls", "mobile.concierge"}});
    driver.tap(button("Write a message"));
    driver.type("Is there a lift?");
    driver.tap(button("Send"));
    EXPECT_TRUE(driver.sees("Sending…"));
    TestAccount::signOut(AccountSession::End::TokenExpired);
    driver.settle();
    // The message has to fail as soon as the session ends, without waiting for the delayed
    // response.
    EXPECT_FALSE(driver.sees("Sending…"));
    driver.tap(button("Not sent"));
    driver.tap(button("Try again"));
    // Exactly one sign-in is asked for, by trying again. The end of the session alone must not ask
    // for any.
    EXPECT_EQ(signIns, 1);
}

TEST_F(MessageThreadScreenTests, RequestThatWaitsForSigningInCanBeSentAgainOrDeleted)
{
    int signIns = 0;
    const Subscription signIn = provideRoute<SignInRoute>([&](auto &, const auto &) { return ++signIns > 0; });
    openScreen();
    driver.tap("Parking");
    driver.settle();
    // The session ends while the request's form is open, so Send asks for a sign-in. The handler
    // only counts and signs nobody in, which leaves the request unsent and makes the second
    // attempt ask again.
    TestAccount::signOut(AccountSession::End::TokenExpired);
    driver.tap(button("Send"));
    EXPECT_EQ(signIns, 1);
    driver.waitFor(button("Not sent")).tap();
    // A missing session must not be explained as a fault of the service.
    EXPECT_FALSE(driver.sees("Your message wasn't sent. The problem is on our side."));
    driver.tap(button("Try again"));
    EXPECT_EQ(signIns, 2);

    const QPointF row = driver.find(button("Not sent")).frame().center();
    // The message can be deleted in a second way: a drag from x = 300 to x = 100 along the row's
    // centre uncovers the button.
    driver.drag({300, row.y()}, {100, row.y()});
    driver.settle();
    driver.tap(button("Delete"));
    driver.settle();
    EXPECT_FALSE(driver.sees(button("Not sent")));
    // Only the message that the conversation started with is left.
    EXPECT_EQ(thread().count(), 1);
}

TEST_F(MessageThreadScreenTests, OlderMessagesDoNotMoveWhatIsOnTheScreen)
{
    QVariantList messages;
    for (int index = 0; index < 70; ++index)
        messages << QVariantMap{{"sender", index % 3 ? "Hotel" : "Guest"},
                                {"minute", index * 7},
                                {"text", QString("Message %1 ").arg(index).repeated(1 + index % 9)}};
    setMessages(messages);
    openScreen();
    // The screen begins at the end of the conversation and has loaded only the latest 20 of the 70
    // messages.
    UITableView &table = driver.find(QAccessible::List).view<UITableView>();
    EXPECT_EQ(table.indexPathsForVisibleRows().back().row, thread().count() - 1);
    EXPECT_EQ(thread().count(), 20);

    // The delay leaves time to note where a cell is before the older messages arrive above it.
    injectFault({{"fault", "delay"}, {"amount", 100}, {"calls", "*get_messages"}});
    // Reaching the top makes the screen ask for the next older messages.
    table.setContentOffset({0, 0});
    driver.waitUntil([this] { return thread().isDownloadingMoreMessages(); });
    driver.settle();
    const auto seen = table.visibleCells().at(2);
    // Measured in the window and not in the table, because the cell's place in the table changes
    // when rows are added above it.
    const double before = seen->convertRectTo(seen->bounds(), nullptr).top();
    driver.waitUntil([this] { return thread().count() == 40; });
    driver.settle();
    // The cell was the third one, in row 2. With 20 older messages above it, it has to be in row 2
    // + 20 = 22.
    EXPECT_EQ(table.indexPathForCell(*seen), (IndexPath{0, 22}));
    EXPECT_NEAR(seen->convertRectTo(seen->bounds(), nullptr).top(), before, 0.01);

    // A new message at the end doesn't move it either.
    writeAsProperty("The newest");
    thread().downloadAfterMessages();
    driver.waitUntil([this] { return texts(thread()).last() == "The newest"; });
    driver.settle();
    EXPECT_NEAR(seen->convertRectTo(seen->bounds(), nullptr).top(), before, 0.01);
    EXPECT_FALSE(driver.sees("The newest"));
}

TEST_F(MessageThreadScreenTests, MarksMessagesAsReadOnlyWhileTheyAreSeen)
{
    openScreen();
    UINavigationController &navigation = *navigationController(*screen.lock());
    const auto cover = [&] { navigation.pushViewController(std::make_shared<UIViewController>(), true); };
    const auto uncover = [&] { navigation.popViewController(true); };
    // Returns a function that sets the state later, so changes of the application's state fit into
    // the same table as the covering screen.
    const auto become = [](UIApplicationState state) { return [state] { UIApplication::shared().setState(state); }; };
    const auto comeBack = become(UIApplicationState::Active);
    const auto unread = [this] { return inbox().numberOfUnreadMessagesInThread(*thread().thread()); };
    // Each pair begins and ends one way of not seeing the thread: another screen on top, the
    // background and the inactive state.
    const std::pair<std::function<void()>, std::function<void()>> absences[] = {
        {cover, uncover},
        {become(UIApplicationState::Background), comeBack},
        {become(UIApplicationState::Inactive), comeBack},
    };
    for (const auto &[begin, end] : absences) {
        begin();
        driver.settle();
        writeAsProperty("Your room is ready");
        // The first refresh may still overlap with the marks of the earlier messages.
        driver.waitUntil([&] {
            refresh(thread());
            return unread() == 1;
        });
        driver.settle();
        // One more refresh has to leave the count at 1. If the unseen screen still marked messages
        // as read, it would drop to 0 here.
        refresh(thread());
        EXPECT_EQ(unread(), 1);
        end();
        driver.settle();
        // Coming back is enough to mark the message as read: neither a tap nor a refresh by the
        // test comes between.
        EXPECT_EQ(unread(), 0);
    }
}

TEST_F(MessageThreadScreenTests, ChargeIsAnsweredOnce)
{
    offerCharge();
    openScreen();
    Driver::saveScreenshot("thread-charge");
    // An acceptance isn't repeated by itself, because the charge may have risen.
    injectFault({{"fault", "drop"}, {"calls", "mobile.approveRequestCharge"}, {"times", 1}});
    driver.tap(button("Accept"));
    driver.waitFor("Not sent");
    // After the failure the button has to work again, or the guest couldn't answer at all.
    driver.waitUntil([this] { return driver.find(button("Accept")).isEnabled(); });

    thread().stopPolling(); // the outcome would arrive before the response
    injectFault({{"fault", "delay"}, {"amount", 2000}, {"calls", "mobile.approveRequestCharge"}, {"times", 1}});
    driver.tap(button("Accept"));
    // The response takes two seconds, so this check falls into the time of sending, when the
    // opposite answer must not be possible.
    EXPECT_FALSE(driver.find(button("Decline")).isEnabled());
    driver.waitFor("You've accepted the charge");
    driver.waitUntil([this] { return !driver.sees(button("Accept")); });
    driver.settle();
    Driver::saveScreenshot("thread-charge-accepted");
}

TEST_F(MessageThreadScreenTests, FocusStaysAtTheMessageWhoseChargeWasAccepted)
{
    offerCharge();
    openScreen();
    // With polling stopped, the outcome can come only from the response to the acceptance.
    thread().stopPolling();
    const auto focused = [] { return PluggedIn<FocusNavigation>::get().focusedView()->accessibilityLabel(); };
    // The first Tab puts the focus somewhere, because focused() dereferences the focused view.
    // Then at most five steps back look for Accept.
    driver.press(Qt::Key_Tab);
    for (int stops = 0; stops < 5 && focused() != "Accept"; ++stops)
        driver.press(Qt::Key_Backtab);
    ASSERT_EQ(focused(), "Accept");
    driver.press(Qt::Key_Return);
    // Checked right after the key, before any response: the focus has already moved from the
    // button to its message, so it isn't lost when the button disappears.
    EXPECT_TRUE(focused().contains("A cot is €10")) << qPrintable(focused());
    driver.waitFor("You've accepted the charge");
    driver.waitUntil([this] { return !driver.sees(button("Accept")); });
    EXPECT_TRUE(focused().contains("A cot is €10")) << qPrintable(focused());
    // Moving the focus by itself must not close the list of requests.
    EXPECT_TRUE(driver.sees("Parking"));
}

TEST_F(MessageThreadScreenTests, DoubleClickOnAcceptKeepsTheRequests)
{
    offerCharge();
    openScreen();
    // The position is kept, because the button is gone by the second tap, which then hits whatever
    // lies there. That stray tap must not close the requests as a tap on purpose might.
    const QPointF accept = driver.find(button("Accept")).frame().center();
    driver.tap(accept);
    driver.waitUntil([this] { return !driver.sees(button("Accept")); });
    driver.tap(accept);
    driver.settle();
    EXPECT_TRUE(driver.sees("Parking"));
}

TEST_F(MessageThreadScreenTests, AcceptsChargeWhoseTextHasDirectionMarks)
{
    // U+2066 and U+2069 are Unicode's invisible marks that isolate a left-to-right passage, here
    // the amount. The offer has to be accepted with them in its text.
    offerCharge("A cot is \u2066€10\u2069");
    openScreen();
    driver.tap(button("Accept"));
    driver.waitFor("You've accepted the charge");
}

TEST_F(MessageThreadScreenTests, ChargeCanStillBeAnsweredAfterSigningInAgain)
{
    int signIns = 0;
    const Subscription signIn = provideRoute<SignInRoute>([&](auto &, const auto &) { return ++signIns > 0; });
    offerCharge();
    openScreen();
    // The offer is still on the screen when the session ends. Accept then leads to the sign-in and
    // has to stay enabled, because no answer has been given yet.
    TestAccount::signOut(AccountSession::End::TokenExpired);
    driver.tap(button("Accept"));
    driver.settle();
    EXPECT_EQ(signIns, 1);
    EXPECT_TRUE(driver.find(button("Accept")).isEnabled());
}

TEST_F(MessageThreadScreenTests, ShowsRaisedChargeBeforeItIsAccepted)
{
    offerCharge();
    openScreen();
    // Without polling the screen keeps the old price, and only the tap on Accept brings out that
    // it has changed.
    thread().stopPolling();
    // Reads the model anew at each call, so the checks below see the current status and question
    // and not those from before the raise.
    const auto request = [this] { return requests().reservationRequestsInfo()->submittedRequestInfos.front(); };
    control("answerRequest",
            {{"bn", number},
             {"request_id", request().identifier},
             {"status", "waiting_for_guest_response"},
             {"price", 45}});
    // This tap answers the old offer. It must lead to a new question that names the price of 45,
    // with the request still waiting for an answer.
    driver.tap(button("Accept"));
    driver.waitFor(button("Cancel"));
    driver.settle();
    Driver::saveScreenshot("thread-charge-raised");
    EXPECT_EQ(request().status, SubmittedRequestStatus::WaitingForGuestResponse);
    EXPECT_TRUE(driver.sees(request().localizedApproveQuestion));
    EXPECT_TRUE(request().localizedApproveQuestion.contains("45"));
    // Accept is now there twice, at the message and in the question. The last one belongs to the
    // question.
    driver.findAll(button("Accept")).back().tap();
    driver.waitFor("You've accepted the charge");
    driver.waitUntil([&] { return request().status == SubmittedRequestStatus::ApprovedCharge; });
}

TEST_F(MessageThreadScreenTests, ReportsFailuresAfterTheThreadWasClosed)
{
    const struct
    {
        // Each case names the call that is dropped, the button that starts it and the error to
        // expect afterwards.
        const char *call, *control, *error;
    } cases[]{{"mobile.approveRequestCharge", "Accept", "Your answer wasn't sent"},
              {"mobile.sendRequest", "Send", "Your request wasn't sent"}};
    offerCharge();
    for (const auto &[call, control, error] : cases) {
        openScreen();
        injectFault({{"fault", "drop"}, {"calls", call}});
        // The request has a form that must be opened first, while the charge can be accepted right
        // in the conversation. Comparing with a QString compares the text and not the pointers.
        if (control == QString("Send")) {
            driver.waitFor("Parking").tap();
            driver.settle();
        }
        driver.tap(button(control));
        driver.open(std::make_shared<UIViewController>());
        // The screen is already destroyed at this point, so the error has to be reported by
        // something that outlives it.
        EXPECT_TRUE(screen.expired());
        driver.waitFor(error);
        driver.tap(button("OK"));
    }
}

TEST_F(MessageThreadScreenTests, LoadsStayAgainAfterTheThreadWasClosed)
{
    offerCharge();
    openScreen();
    // Looks the stay up in the store at each call, so the last wait notices when it has been
    // replaced.
    const auto stay = [this] { return AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(number); };
    // The stay has to be stored before the next line reads its check-in date.
    driver.waitUntil([&] { return stay() != nullptr; });
    const QDate moved = stay()->checkin.addDays(1); // as an agreed hour changes the times of the stay
    control("changeReservation", {{"bn", number}, {"values", QVariantMap{{"checkin", moved}}}});
    // Half a second of delay makes the answer arrive after the screen is closed. The stay has to
    // be loaded again even so.
    injectFault({{"fault", "delay"}, {"amount", 500}, {"calls", "mobile.approveRequestCharge"}});
    driver.tap(button("Accept"));
    driver.open(std::make_shared<UIViewController>());
    EXPECT_TRUE(screen.expired());
    driver.waitUntil([&] { return stay()->checkin == moved; });
}

TEST_F(MessageThreadScreenTests, LoadsStayThatWasNotFoundBeforeAChargeWasAccepted)
{
    offerCharge();
    // The fault is set before the screen opens, so the stay can't be loaded then and nothing is
    // stored when the charge is accepted.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "resvanas.getMyResvana"}});
    openScreen();
    const auto isStored = [this] {
        return AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(number) != nullptr;
    };
    EXPECT_FALSE(isStored());
    driver.tap(button("Accept"));
    // Accepting has to load the stay even though there is no stored one to renew.
    driver.waitUntil(isStored);
}

TEST_F(MessageThreadScreenTests, ReportsFailedMessagesOnceAfterTheThreadWasClosed)
{
    openScreen();
    injectFault({{"fault", "drop"}, {"calls", "mobile.concierge"}});
    driver.tap(button("Write a message"));
    // The second message is written without waiting for the first, so both can still be on their
    // way when the screen closes.
    for (const char *text : {"first", "second"}) {
        driver.type(text);
        driver.tap(button("Send"));
    }
    driver.open(std::make_shared<UIViewController>());
    EXPECT_TRUE(screen.expired());
    driver.waitFor("Your message wasn't sent");
    driver.settle();
    driver.tap(button("OK"));
    driver.settle();
    // Two messages have failed, but after one OK no second alert may follow.
    EXPECT_FALSE(driver.sees("Your message wasn't sent"));
}

TEST_F(MessageThreadScreenTests, ReportsFailuresInAlertWhileAnotherScreenCoversTheThread)
{
    offerCharge();
    openScreen();
    thread().stopPolling(); // the raised charge would arrive before the answer
    control("answerRequest",
            {{"bn", number},
             {"request_id", requests().reservationRequestsInfo()->submittedRequestInfos.front().identifier},
             {"status", "waiting_for_guest_response"},
             {"price", 45}});
    injectFault({{"fault", "drop"}, {"calls", "mobile.concierge"}});
    // Covers the thread in the given style right after something was sent, expects the error above
    // the cover and then removes the cover, so the next round starts from the thread again.
    const auto expectAlertAbove = [this](UIModalPresentationStyle style, const char *error) {
        const auto cover = std::make_shared<UIViewController>();
        cover->setModalPresentationStyle(style);
        screen.lock()->presentViewController(cover, true);
        driver.waitFor(error);
        driver.settle();
        driver.tap(button("OK"));
        cover->dismissViewController(true);
        driver.settle();
    };
    // The charge has risen to 45 since it was loaded. On a visible thread this leads to a new
    // question, as ShowsRaisedChargeBeforeItIsAccepted checks, but under a cover it has to be
    // reported as an answer that wasn't sent.
    driver.tap(button("Accept"));
    expectAlertAbove(UIModalPresentationStyle::OverFullScreen, "Your answer wasn't sent");
    // Tapped once for both rounds: the field has to be open again when the cover is gone, or the
    // second text couldn't be typed.
    driver.tap(button("Write a message"));
    for (const auto style : {UIModalPresentationStyle::FullScreen, UIModalPresentationStyle::OverFullScreen}) {
        driver.type("Is there a lift?");
        driver.tap(button("Send"));
        expectAlertAbove(style, "Your message wasn't sent");
    }
}

TEST_F(MessageThreadScreenTests, RefusedAnswerIsNotShownAsAccepted)
{
    offerCharge();
    openScreen();
    const qint64 request = requests().reservationRequestsInfo()->submittedRequestInfos.front().identifier;
    // The property withdraws its offer after the screen has loaded it, so Accept is still shown
    // but the server no longer takes the answer.
    control("answerRequest", {{"bn", number}, {"request_id", request}, {"status", "declined_by_hotel"}});
    driver.tap(button("Accept"));
    driver.waitFor("Not sent");
    EXPECT_FALSE(driver.sees("You've accepted the charge"));
}

TEST_F(MessageThreadScreenTests, RequestIsSentAndCanBeWithdrawn)
{
    openScreen();
    driver.tap("Parking");
    driver.settle();
    Driver::saveScreenshot("thread-request-flow");
    driver.tap(button("Send"));
    // Two messages are the first one and the request. Withdrawing adds a third below.
    driver.waitUntil([this] { return thread().count() == 2 && !thread().isSendingMessages(); });
    driver.waitUntil([this] { return !orEmpty(requests().reservationRequestsInfo()).submittedRequestInfos.empty(); });
    driver.settle();
    Driver::saveScreenshot("thread-request-sent");
    // The name can occur more than once after sending, in the list and in the conversation, so the
    // last one is chosen.
    driver.findAll("Parking").back().tap();
    driver.settle();
    Driver::saveScreenshot("thread-request-again");
    // An agreed hour had changed the times of the stay.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "*getMyResvana*"}, {"times", 1}});
    driver.tap(button("Withdraw the request"));
    // The fault applies once, so an empty list of faults means that the stay was asked for and the
    // failure has happened. The withdrawal has to succeed regardless.
    driver.waitUntil([this] { return thread().count() == 3 && servers().faults().list().isEmpty(); });
    driver.settle();
    Driver::saveScreenshot("thread-request-withdrawn");
}

TEST_F(MessageThreadScreenTests, ClosedThreadHasNoInput)
{
    // The message also closes the conversation. It is written before the screen opens, so the
    // input has to be absent from the start.
    writeAsProperty("Goodbye", {{"readonly", true}});
    openScreen();
    EXPECT_FALSE(driver.sees(button("Write a message")));
    EXPECT_FALSE(driver.sees(field("Write a message")));
    writeAsProperty("Hello again", {{"readonly", false}});
    // The conversation was opened again on the server, and a refresh must bring the input back
    // without opening the screen anew.
    refresh(thread());
    driver.settle();
    EXPECT_TRUE(driver.sees(button("Write a message")));
}

TEST_F(MessageThreadScreenTests, CancelledStayOffersOnlyMessages)
{
    offerCharge();
    openScreen();
    EXPECT_TRUE(driver.sees(button("Accept")));
    control("cancelReservation", {{"bn", number}});
    // The stay and the conversation are loaded apart from each other, so both are refreshed after
    // the cancellation.
    AggregateResvanaCloud::instance()->refreshResvanas();
    refresh(thread());
    // Send appears when the message field takes the place of the requests, which a cancelled stay
    // no longer offers. What the property wrote stays readable, but without its buttons.
    driver.waitUntil([this] { return driver.sees(button("Send")); });
    driver.settle();
    EXPECT_TRUE(driver.sees("A cot is €10"));
    EXPECT_FALSE(driver.sees(button("Accept")));
    EXPECT_FALSE(driver.sees(button("Requests")));
    EXPECT_FALSE(driver.sees("Parking"));
    Driver::saveScreenshot("thread-cancelled");
}

TEST_F(MessageThreadScreenTests, RequestFormClosesWhenStayIsCancelledElsewhere)
{
    // The screen learns of the cancellation in two ways: from the refusal of a request it sends,
    // or from the refreshed stays.
    for (const bool isSent : {true, false}) {
        // A cancelled stay can't serve the second round, so each round gets a new one, set before
        // openScreen uses number.
        number = control("addReservation", {{"email", "three@example.com"}})["bn"].toString();
        openScreen();
        driver.waitFor("Parking").tap();
        driver.settle();
        control("cancelReservation", {{"bn", number}});
        if (isSent) {
            driver.tap(button("Send"));
            driver.waitFor("Your request wasn't sent");
            driver.settle();
            driver.tap(button("OK"));
        } else {
            AggregateResvanaCloud::instance()->refreshResvanas();
        }
        // Both texts have to go: the first belongs to the list and the form, the second is the
        // question in the form.
        driver.waitUntil([this] { return !driver.sees("Parking") && !driver.sees("How many parking spaces"); });
        driver.settle();
        EXPECT_FALSE(driver.sees(button("Requests")));
        // The bar has to end within the window and must not be left below its edge by the closed
        // form.
        EXPECT_LE(driver.find(button("Send")).frame().bottom(), driver.window()->bounds().bottom());
    }
}

TEST_F(MessageThreadScreenTests, DatesFollowTheDay)
{
    // The only message is dated yesterday at first, so after one more day that word has to be gone
    // from the whole screen.
    setMessages({QVariantMap{{"sender", "Hotel"}, {"text", "Welcome!"}}});
    openScreen();
    EXPECT_TRUE(driver.sees("Yesterday"));
    Calendar::setNow(Calendar::now().addDays(1));
    driver.wait(61); // the day is checked every minute
    driver.settle();
    EXPECT_FALSE(driver.sees("Yesterday"));
}

TEST_F(MessageThreadScreenTests, LatestMessagesStayInPlaceWhenTextSizeChanges)
{
    QVariantList messages;
    for (int minute = 0; minute < 20; ++minute)
        messages << QVariantMap{{"sender", "hotel"}, {"text", QString("Message %1").arg(minute)}, {"minute", minute}};
    setMessages(messages);
    openScreen();
    // The size first grows and then shrinks, since the place at the end has to be kept in both
    // directions.
    for (const auto size : {UIContentSizeCategory::AccessibilityExtraLarge, UIContentSizeCategory::Large}) {
        setPreferredContentSizeCategory(size);
        driver.settle();
        // The open screen is compared with one opened anew at the same size. No text may be in a
        // different place.
        const auto changed = textPlaces(*driver.window());
        openScreen();
        EXPECT_EQ(movedTexts(changed, textPlaces(*driver.window())), QStringList()) << int(size);
    }
}

TEST_F(MessageThreadScreenTests, ShowsWhyThereAreNoMessages)
{
    injectFault({{"fault", "drop"}, {"calls", "*get_messages"}});
    const auto opened = std::make_shared<P2GMessageThreadViewController>(openThread());
    driver.open(std::make_shared<ResvanaNavigationController>(opened));
    driver.waitFor("Messages couldn't be loaded");
    driver.wait(1);
    Driver::saveScreenshot("thread-error");
}

TEST_F(MessageThreadScreenTests, ConversationThatWasNeverDownloadedIsNotEmpty)
{
    writeAsProperty("Hello");
    inbox().refreshThreads();
    // The inbox now knows the thread, but its messages have never been loaded.
    driver.waitUntil([this] { return openThread()->thread().has_value(); });
    // From here on every call is lost. The screen has to report that and must not pass the thread
    // off as a conversation without messages.
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    driver.open(
        std::make_shared<ResvanaNavigationController>(std::make_shared<P2GMessageThreadViewController>(openThread())));
    driver.waitFor("Messages couldn't be loaded");
    EXPECT_FALSE(driver.sees("Write to "));
    Driver::saveScreenshot("thread-never-downloaded");
}

TEST_F(MessageThreadScreenTests, LoadsAgainWhenTheConnectionReturns)
{
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    const auto opened = std::make_shared<P2GMessageThreadViewController>(openThread());
    // openScreen isn't used here, so the fixture's pointer is set by hand.
    screen = opened;
    driver.open(std::make_shared<ResvanaNavigationController>(opened));
    driver.waitFor("Messages couldn't be loaded");
    driver.settle();
    // Cleared before the notification, because loading starts with it and would fail again
    // otherwise.
    servers().faults().clear();
    NotificationCenter::post(kConnectionStatusNotification);
    driver.waitUntil([this] { return thread().count() == 1; });
    driver.waitFor("Parking");
    driver.settle();
    EXPECT_FALSE(driver.sees("Loading messages…"));
}

TEST_F(MessageThreadScreenTests, LoadsAgainSoonAfterLostResponses)
{
    injectFault({{"fault", "drop"}, {"calls", "*get_messages"}});
    const auto opened = std::make_shared<P2GMessageThreadViewController>(openThread());
    screen = opened;
    driver.open(std::make_shared<ResvanaNavigationController>(opened));
    driver.waitFor("Messages couldn't be loaded");
    servers().faults().clear();
    // Nothing tells the screen that the faults are gone. It has to try again by itself within the
    // 15 seconds allowed here.
    driver.waitUntil([this] { return thread().count() == 1; }, 15);
    driver.settle();
    EXPECT_FALSE(driver.sees("Messages couldn't be loaded"));
    // Polling has to go on after the recovery: this message must appear without a refresh by the
    // test.
    writeAsProperty("Breakfast is at seven");
    driver.waitFor("Breakfast is at seven", 15); // as often as the server asks for
}

TEST_F(MessageThreadScreenTests, RequestsReturnSoonAfterLostResponse)
{
    openScreen();
    injectFault({{"fault", "drop"}, {"calls", "mobile.getRequestOptions"}, {"times", 1}});
    requests().refreshReservationRequestsInfo();
    driver.waitFor("Requests aren't available");
    EXPECT_FALSE(AccessibleScreen::focusedView()) << "the field is still hidden";
    // The second attempt is slowed down, so a progress text would have time to appear if the
    // screen showed one.
    injectFault({{"fault", "delay"}, {"amount", 500}, {"calls", "mobile.getRequestOptions"}, {"times", 1}});
    bool showedProgress = false;
    const auto hasReturned = [&] {
        // Noted at each check of the condition, so the text is caught even if it is gone again
        // when the requests return.
        showedProgress |= driver.sees("Checking what you can request");
        return driver.sees("Parking");
    };
    driver.waitUntil(hasReturned, 15);
    EXPECT_FALSE(showedProgress);
}

TEST_F(MessageThreadScreenTests, LoadsAgainAtOnceWhenApplicationBecomesActive)
{
    injectFault({{"fault", "drop"}, {"calls", "*get_messages"}});
    const auto opened = std::make_shared<P2GMessageThreadViewController>(openThread());
    screen = opened;
    driver.open(std::make_shared<ResvanaNavigationController>(opened));
    driver.waitUntil([this] { return thread().hasFailedToLoad(); });
    servers().faults().clear();
    // The application is active already, so it has to leave that state before it can become active
    // again.
    UIApplication::shared().setState(UIApplicationState::Inactive);
    UIApplication::shared().setState(UIApplicationState::Active);
    // waitFor is used instead of driver.waitUntil, because a moving clock could also set off the
    // timed attempt and hide a missing immediate one.
    EXPECT_TRUE(waitFor([this] { return thread().count() == 1; })) << "while the driver's clock stands still";
}

TEST_F(MessageThreadScreenTests, AsksForNoMessagesInBackground)
{
    openScreen();
    UIApplication::shared().setState(UIApplicationState::Background);
    processEventsFor(100); // a request may have begun
    writeAsProperty("Breakfast is at seven");
    const auto hasArrived = [this] { return texts(thread()).contains("Breakfast is at seven"); };
    // Ten seconds on the driver's clock would be enough for a poll to begin, and the events
    // processed afterwards would let its response arrive.
    driver.wait(10);
    processEventsFor(100);
    EXPECT_FALSE(hasArrived());
    UIApplication::shared().setState(UIApplicationState::Active);
    EXPECT_TRUE(waitFor(hasArrived)) << "it asks at once, while the driver's clock stands still";
}

TEST_F(MessageThreadScreenTests, LoadingNoticeEndsWithTheRefreshOfAnother)
{
    openScreen();
    const auto cover = std::make_shared<UIViewController>();
    // The thread is covered when the refresh begins, so the screen hasn't started it and finds it
    // running when it comes back.
    navigationController(*screen.lock())->pushViewController(cover, false);
    // A delay of 1.5 seconds keeps the refresh running until the screen is uncovered and shows its
    // notice.
    injectFault({{"fault", "delay"}, {"amount", 1500}, {"calls", "*get_messages"}, {"times", 1}});
    thread().refreshMessages(); // as a push does
    navigationController(*screen.lock())->popViewController(false);
    driver.waitFor("Loading messages…");
    driver.waitUntil([this] { return !thread().isRefreshingMessages(); });
    driver.settle();
    // The notice has to end with that refresh, although the screen didn't begin it.
    EXPECT_FALSE(driver.sees("Loading messages…"));
}

TEST_F(MessageThreadScreenTests, AsksOnceForNotificationsBeforeRaisingTheKeyboard)
{
    // Without this entry the application counts as not having asked yet, so opening the thread
    // brings up the question.
    KeyValueStorage::defaultStorage().removeObjectForKey("user_shown_push_modal");
    openScreen();
    Driver::saveScreenshot("thread-push-prompt");
    // The question comes first, and the requests appear only once it is answered.
    EXPECT_FALSE(driver.sees("Parking"));
    driver.tap(button("No, thanks"));
    driver.settle();
    EXPECT_TRUE(driver.sees("Parking"));
    openScreen();
    // The answer is remembered, so a second screen must not ask again.
    EXPECT_FALSE(driver.sees(button("No, thanks")));
}

TEST_F(MessageThreadScreenTests, AsksWhetherMessagesAreUseful)
{
    const ExperimentVariant loop("p2g_feedback_loop", 1);
    // Forgets any earlier answer, which would keep the question from appearing.
    KeyValueStorage::defaultStorage().removeObjectForKey(MessagingFeedbackKey);
    openScreen();
    // Before the guest has written anything there is nothing to judge, so the question must not be
    // there yet.
    EXPECT_FALSE(driver.sees("Is messaging the property useful?"));
    write("Hello");
    refresh(thread());
    driver.settle();
    Driver::saveScreenshot("thread-feedback");
    write("Is there a lift?"); // scrolls to the question
    driver.tap(button("Yes"));
    // The question doesn't have to vanish at once: two seconds are allowed after the answer.
    driver.wait(2);
    driver.settle();
    EXPECT_FALSE(driver.sees("Is messaging the property useful?"));
}

TEST_F(MessageThreadScreenTests, MirrorsForRightToLeftLanguages)
{
    // The language is set before the screen is built. The buttons are then found by their
    // translated labels, not by English ones.
    speak("ar");
    offerCharge();
    openScreen();
    Driver::saveScreenshot("thread-ar");
    // Accept has to begin to the right of where Decline ends, which also rules out that they
    // overlap.
    EXPECT_GT(driver.find(button(translatedStringForTag("ios_p2g_costs_incurred_accept_button"))).frame().left(),
              driver.find(button(translatedStringForTag("ios_p2g_costs_incurred_decline_button"))).frame().right());
}

TEST_F(MessageThreadScreenTests, SelectedMessageDoesNotKeepTheBarOnTheNextScreen)
{
    openScreen();
    driver.touch(driver.find(QAccessible::List).view<UITableView>().visibleCells().front()->frame().center()
                 + QPointF(0, 104));
    // The finger rests for a second, which makes this a long press that selects the message and
    // offers Copy.
    driver.wait(1);
    driver.lift();
    driver.settle();
    ASSERT_TRUE(driver.sees(button("Copy")));
    navigationController(*screen.lock())->pushViewController(std::make_shared<UIViewController>(), true);
    driver.settle();
    // The selection must not hold on to the bar of the thread when another screen is pushed over
    // it.
    EXPECT_FALSE(driver.sees(button("Send")));
    EXPECT_FALSE(driver.sees(button("Write a message")));
}

TEST_F(MessageThreadScreenTests, KeyboardAndItsBarGiveWayToAnotherScreen)
{
    openScreen();
    // The first round has the keyboard open. In the second, Escape closes it and leaves only the
    // bar, so both states are covered and uncovered once.
    for (const bool isWriting : {true, false}) {
        if (isWriting)
            driver.tap(button("Write a message"));
        else
            driver.press(Qt::Key_Escape);
        driver.settle();
        EXPECT_TRUE(driver.sees(button("Send")));
        // The space key stands for the keyboard, Send for the bar.
        EXPECT_EQ(driver.sees(button("space")), isWriting);

        const auto other = std::make_shared<UIViewController>();
        screen.lock()->presentViewController(other, true);
        driver.settle();
        EXPECT_FALSE(driver.sees(button("Send")));
        other->dismissViewController(true);
        driver.settle();
        // The bar has to come back with the thread. The second round relies on this, as its Escape
        // acts on the screen restored here.
        EXPECT_TRUE(driver.sees(button("Send")));
    }
}
