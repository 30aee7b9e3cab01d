#include "Core/Messaging/Pushes/MessagePush.h"
#include "Core/Messaging/Pushes/MessageThreadPresenter.h"
#include "Core/Messaging/Pushes/P2GPushNotificationHandler.h"
#include "Core/Messaging/Threads/MessagingUnderTest.h"
#include "Core/Notifications/Dispatch/BackgroundPush.h"
#include "Core/Notifications/Dispatch/PushNotificationAndFetchManager.h"
#include "Core/Support/Lifecycle.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/PluggedIn.h"

using enum UIBackgroundFetchResult;

void installCoreMessagingPushes(Lifecycle &app);

namespace {

struct PresenterDouble : MessageThreadPresenter
{
    bool messageThreadIsAlreadyOpen(const QString &thread) const override { return thread == open; }
    void presentMessageThread(const QString &thread) override { presented << thread; }
    void showBanner(const QString &title, const QString &subtitle, std::function<void()> tapped) override
    {
        banners << title + ": " + subtitle;
        // Each banner is tapped at once, so a shown banner also leads to presentMessageThread() if
        // the handler passes the right callback.
        tapped();
    }
    QString open;
    QStringList presented, banners;
};

// Keeps the pushes that arrive, and what the application itself announces.
struct PushLog : PushNotificationAndFetchHandler
{
    void handleForegroundNotification(const DeliveredNotification &push) override
    {
        // A local notification has its data in userInfo, a remote one in payload. Keeping both in
        // one list lets nextPush() catch either kind.
        payloads << (push.local ? push.local->userInfo : push.payload);
    }
    QList<QVariantMap> payloads;
};

} // namespace

class MessagePushTests : public MessagingUnderTest
{
protected:
    MessagePushTests()
    {
        PluggedIn<MessageThreadPresenter>::set(presenter);
        manager.addHandler(log);
        UIApplication::shared().setState(UIApplicationState::Active);
        UserNotifications::shared().setPushService(QUrl(servers().description()["pushUrl"].toString()));
        manager.start();
        // Servers can push only to a device they know. Without this wait, a message written at the
        // start of a test could come before the registration, and its push would be missed.
        EXPECT_TRUE(
            waitFor([&] { return !servers().world().table("devices").ownedBy(DemoAccount::ThreeStays).empty(); }));
    }
    // The payload that the servers send for the next message.
    QVariantMap nextPush(const std::function<void()> &write)
    {
        // Counted before writing, because the push may arrive while write() is still running. The
        // payload returned is the first one after that count, or an empty map if none came in
        // time.
        const auto count = log->payloads.size();
        write();
        EXPECT_TRUE(waitFor([&] { return log->payloads.size() > count; }));
        return log->payloads.value(count);
    }
    void expectAnswerInEnglish(P2GMessageThreadViewModel &thread)
    {
        // The servers must have been told to answer automatically before this, otherwise no reply
        // arrives and the wait fails.
        const QVariantMap reply = nextPush(
            [&] { thread.queueMessageForSending(std::make_shared<P2GLocalMessage>("What time is breakfast?")); });
        EXPECT_TRUE(MessagePush::fromPayload(reply).alertBody.startsWith("Breakfast is from"));
    }
    static UIBackgroundFetchResult respond(const QVariantMap &payload, const QString &action, const QString &text = {})
    {
        return resultOfPush(*P2GPushNotificationHandler::sharedHandler(), payload, action, text);
    }

    PushNotificationAndFetchManager &manager = PushNotificationAndFetchManager::sharedManager();
    P2GPushNotificationHandler &handler = *P2GPushNotificationHandler::sharedHandler();
    const std::shared_ptr<PresenterDouble> presenter = std::make_shared<PresenterDouble>();
    const std::shared_ptr<PushLog> log = std::make_shared<PushLog>();
};

TEST_F(MessagePushTests, ShowsBannerUnlessThreadIsOpen)
{
    const ExperimentVariant banners("p2g_show_local_pushes", 1);
    const QVariantMap payload = nextPush([&] { writeAsProperty("Your room is ready"); });
    const auto thread = openThread();
    handler.handleForegroundNotification({.payload = payload});
    ASSERT_TRUE(waitFor([&] { return !presenter->banners.isEmpty(); }));
    EXPECT_EQ(presenter->banners, QStringList(thread->thread()->hotelName + ": Your room is ready"));
    EXPECT_EQ(presenter->presented, QStringList(number));
    // The text is in the inbox already, so it was taken from the push itself.
    EXPECT_EQ(inbox()[0].recentMessages.back()->text, "Your room is ready") << "before any download";

    presenter->open = number;
    // The refresh started by the first push must be over; otherwise the check below could see that
    // one and not the refresh that the second push has to start.
    ASSERT_TRUE(waitFor([&] { return !thread->isRefreshingMessages(); }));
    handler.handleForegroundNotification({.payload = payload});
    EXPECT_TRUE(waitFor([&] { return thread->isRefreshingMessages(); }));
    EXPECT_EQ(presenter->banners.size(), 1);
    // A thread update without a poll delay sets it to 0, so the push must not be applied in a way
    // that loses the downloaded value.
    EXPECT_GT(thread->thread()->pollDelay, 0) << "from the last download";
}

TEST_F(MessagePushTests, HandlesPushesAsSoonAsFirstLaunchHasItsExperiments)
{
    Lifecycle app;
    installCoreMessagingPushes(app);
    // Connect runs before the variants exist, as on a first launch. The handler must start working
    // at the later event, without another launch.
    app.run(LaunchPhase::Connect);
    const ExperimentVariant messaging("pb_enable_p2g_iphone", 1), banners("p2g_show_local_pushes", 1);
    app.run(AppEvent::ExperimentsRefreshed);
    writeAsProperty("Your room is ready");
    EXPECT_TRUE(waitFor([&] { return !presenter->banners.isEmpty(); }));
}

TEST_F(MessagePushTests, OpensThreadFromNotificationButNotThatOfAnotherUser)
{
    const QVariantMap other = control("addReservation", {{"email", "plain@example.com"}});
    // Only the last two may open the thread: the first belongs to another user, and marking as
    // read is done without showing anything. As the list is compared as a whole, a thread opened
    // wrongly would show up in it.
    for (const auto &[thread, action] : {std::pair<QString, QString>{other["bn"].toString(), ""},
                                         {number, "mark-as-read"},
                                         {number, ""},
                                         {number, "open-conversation"}})
        handler.handleInactiveNotification(
            {.payload = {{"thread_id", thread}}, .state = UIApplicationState::Inactive, .action = action});
    ASSERT_TRUE(waitFor([&] { return presenter->presented.size() >= 2; }));
    EXPECT_EQ(presenter->presented, QStringList({number, number}));
    EXPECT_EQ(respond({{"thread_id", other["bn"]}}, "quick-reply", "Hello"), NoData);
}

TEST_F(MessagePushTests, AnswersPropertyFromNotification)
{
    const QVariantMap payload = nextPush([&] { writeAsProperty("When do you arrive?"); });
    // A reply of spaces and line breaks alone is not sent. The next one is trimmed, but both
    // report NoData, so only the texts downloaded below tell them apart.
    EXPECT_EQ(respond(payload, "quick-reply", " \n "), NoData);
    EXPECT_EQ(respond(payload, "quick-reply", " At noon \n"), NoData);
    EXPECT_EQ(respond(payload, "mark-as-read"), NewData);
    EXPECT_EQ(respond(payload, "reply-yes"), NoData) << "the message carries no request";
    EXPECT_EQ(respond(payload, "open-conversation"), NoData);
    const auto thread = openThread();
    refresh(*thread);
    EXPECT_EQ(texts(*thread).last(), "At noon");
    EXPECT_EQ(inbox().numberOfUnreadMessagesInThread(*thread->thread()), 0);

    const QVariantMap offer = nextPush([&] {
        control("answerRequest",
                {{"bn", number},
                 {"status", "waiting_for_guest_response"},
                 {"text", "Late check-out for \u2066€10\u2069?"}});
    });
    EXPECT_EQ(offer["aps"].toMap()["category"], "p2gquestion");
    EXPECT_EQ(respond(offer, "reply-yes"), NewData);
    // The first answer has settled the request, so a second tap on the same notification cannot
    // change it.
    EXPECT_EQ(respond(offer, "reply-no"), Failed) << "it is already answered";
}

TEST_F(MessagePushTests, AsksAgainWhenPropertyHasRaisedItsCharge)
{
    // With a request identifier the question changes that request, without one it opens a new
    // question.
    const auto ask = [&](const char *name, const QVariant &value, const QVariant &request) {
        QVariantMap question{{"bn", number}, {"status", "waiting_for_guest_response"}, {name, value}};
        if (request.isValid())
            question["request_id"] = request;
        return nextPush([&] { control("answerRequest", question); });
    };
    const QVariantMap offer = ask("text", "A cot is €9", {});
    // The servers now ask for 45, while the payload in offer still speaks of €9.
    ask("price", 45, *MessagePush::fromPayload(offer).requestIdentifier);
    const auto requests = openThread()->requestsViewModel();
    const auto status = [&] {
        // Downloads the requests first, so that the status is the servers' and not one the
        // application assumed.
        EXPECT_FALSE(errorOf([&](auto done) { requests->refreshReservationRequestsInfo(done); }));
        return requests->reservationRequestsInfo()->submittedRequestInfos.front().status;
    };

    // Agreeing to the old notification must not approve the new price. The answer fails, the
    // request goes on waiting, and a notification with 45 arrives, which can then be accepted. The
    // answer is given inside nextPush() because that notification is its result.
    const QVariantMap askedAgain = nextPush([&] { EXPECT_EQ(respond(offer, "reply-yes"), Failed); });
    EXPECT_EQ(status(), SubmittedRequestStatus::WaitingForGuestResponse);
    EXPECT_TRUE(MessagePush::fromPayload(askedAgain).alertBody.contains("45"));
    EXPECT_EQ(respond(askedAgain, "reply-yes"), NewData);
    EXPECT_EQ(status(), SubmittedRequestStatus::ApprovedCharge);
}

TEST_F(MessagePushTests, TellsWhenAnswerFromNotificationIsNotSent)
{
    const QVariantMap message = nextPush([&] { writeAsProperty("When do you arrive?"); });
    const QVariantMap offer = nextPush([&] {
        control("answerRequest",
                {{"bn", number}, {"status", "waiting_for_guest_response"}, {"text", "Late check-out?"}});
    });
    // Has to come before the fault, since from then on each mobile call is dropped.
    refresh(*openThread());
    injectFault({{"fault", "drop"}, {"calls", "mobile.*"}});
    const std::tuple<QVariantMap, const char *, const char *> answers[] = {
        {message, "quick-reply", "At noon"}, {offer, "reply-yes", ""}, {offer, "reply-no", ""}};
    for (const auto &[payload, action, text] : answers) {
        const QVariantMap unsent = nextPush([&] { EXPECT_EQ(respond(payload, action, text), Failed); });
        EXPECT_EQ(MessagePush::fromPayload(unsent).alertBody, "Your answer wasn't sent") << action;
        // Cleared in each round, so that the thread opened by an earlier notice does not count for
        // this one.
        presenter->presented.clear();
        // No action means a plain tap, which must lead from the notice to the thread where the
        // user can answer again.
        handler.handleInactiveNotification({.payload = unsent, .state = UIApplicationState::Inactive});
        EXPECT_TRUE(waitFor([&] { return presenter->presented == QStringList(number); })) << action;
    }
}

TEST_F(MessagePushTests, ReportsResultOfBackgroundRefresh)
{
    EXPECT_EQ(respond({{"thread_id", number}}, ""), NewData);
    // Without a thread_id there is nothing to load, which is NoData and not a failure.
    EXPECT_EQ(respond({{"aps", QVariantMap()}}, ""), NoData);
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "*get_messages"}});
    EXPECT_EQ(respond({{"thread_id", number}}, ""), Failed);

    std::optional<UIBackgroundFetchResult> result;
    // The fault on get_messages has not been cleared, and the fetch must still report NewData.
    handler.handleBackgroundFetch([&](UIBackgroundFetchResult answer) { result = answer; });
    ASSERT_TRUE(waitFor([&] { return result.has_value(); }));
    EXPECT_EQ(*result, NewData);
}

TEST_F(MessagePushTests, CompletesWhenUserSignsOutMeanwhile)
{
    std::optional<UIBackgroundFetchResult> result;
    handler.handleBackgroundNotification({.payload = {{"thread_id", number}}, .state = UIApplicationState::Background},
                                         [&](UIBackgroundFetchResult answer) { result = answer; });
    // Signs out before the event loop has run, so the refresh cannot have finished. The completion
    // must still be called, with NoData, because the system waits for it.
    TestAccount::signOut();
    ASSERT_TRUE(waitFor([&] { return result.has_value(); }));
    EXPECT_EQ(*result, NoData);
}

TEST_F(MessagePushTests, PropertyAnswersMessagesAndRequestsByItself)
{
    control("answerAutomatically", {{"seconds", 0.01}});
    const auto thread = openThread();
    refresh(*thread);
    expectAnswerInEnglish(*thread);

    // Two steps, each caught by its push: the request for 11 o'clock brings an offer, and
    // accepting the offer brings the confirmation.
    const QVariantMap offer = nextPush([&] {
        thread->queueSpecialRequestForSending(
            std::make_shared<P2GLocalSpecialRequest>("checkin_time", QVariantMap{{"time", "11"}}), {});
    });
    const QVariantMap confirmation = nextPush([&] { EXPECT_EQ(respond(offer, "reply-yes"), NewData); });
    EXPECT_TRUE(MessagePush::fromPayload(confirmation).alertBody.startsWith("Thank you, it is all arranged"));
}

TEST_F(MessagePushTests, PropertyAnswersInGuestsLanguageAfterCancellation)
{
    World &world = servers().world();
    const qint64 hotel = world.city(*world.atlas().matching("salzburg", 1).front()).byPopularity().front()->id;
    // From here on number names the new reservation instead of the fixture's. It is at the most
    // popular property in Salzburg and is cancelled before the guest writes, and the reply must
    // still come, in the guest's English.
    number = control("addReservation", {{"email", "three@example.com"}, {"hotel_id", hotel}})["bn"].toString();
    control("cancelReservation", {{"bn", number}});
    control("answerAutomatically", {{"seconds", 0.01}});
    const auto thread = openThread();
    refresh(*thread);
    expectAnswerInEnglish(*thread);
}
