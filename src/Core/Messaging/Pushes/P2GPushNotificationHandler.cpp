/*
 * Acts on message notifications according to where they arrive. Each path parses the payload, gets
 * access to the thread, merges what the push brought and then works on the thread: the foreground
 * may show a banner, an opened notification presents the conversation, and the background
 * refreshes or carries out the pressed button. Background work shares one Answer among its
 * callbacks, so the completion is called even if they are dropped. A reply that fails leads to a
 * new local notification, whose payload is read in the same way as that of a push.
 */
#include "Core/Messaging/Pushes/P2GPushNotificationHandler.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Messaging/Entities/P2GLocalMessage.h"
#include "Core/Messaging/Pushes/MessagePush.h"
#include "Core/Messaging/Pushes/MessageThreadPresenter.h"
#include "Core/Messaging/Pushes/P2GUserNotificationCategoryProvider.h"
#include "Core/Messaging/Threads/P2GMessageThreadRequestsViewModel.h"
#include "Core/Messaging/Threads/P2GMessageThreadsViewModel.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Notifications/UserNotifications.h"

using namespace P2GUserNotificationCategoryProvider;
using enum UIBackgroundFetchResult;

namespace {

// Calls the completion once: with NoData if the work is dropped, because its account has signed out.
class Answer
{
public:
    explicit Answer(PushNotificationAndFetchHandler::Completion done) : done_(std::move(done)) {}
    // A copy would hold the completion a second time and could call it again, so callbacks share
    // one object by pointer.
    Answer(const Answer &) = delete;
    // Runs when the last callback that holds the object is gone, which covers each early return
    // below.
    ~Answer() { give(NoData); }

    void give(UIBackgroundFetchResult result)
    {
        // The completion is taken out before it is called, so a second give() or the destructor
        // finds nothing: after give(Failed), no NoData follows.
        if (const auto done = std::exchange(done_, nullptr))
            done(result);
    }

private:
    PushNotificationAndFetchHandler::Completion done_;
};

using Thread = std::shared_ptr<P2GMessageThreadViewModel>;

// Doesn't call back unless the push is about a thread of the signed-in user.
void mergeInfoFromRemoteNotification(const MessagePush &push, const std::function<void(const Thread &)> &found)
{
    // Returning without a callback also releases the caller's Answer, if it has one.
    if (push.threadIdentifier.isEmpty())
        return;
    P2GMessageThreadsViewModel &inbox = P2GMessageThreadsViewModel::sharedModel();
    // The inbox is captured by reference because it is the shared model and outlives this
    // function.
    inbox.authorise(push.threadIdentifier, [=, &inbox](const P2GResvanaNumberPinPair &, const Error &error) {
        const Thread thread =
            error ? nullptr : inbox.messageThreadViewModelForThreadWithIdentifier(push.threadIdentifier);
        if (!thread)
            return;
        // Both parts are needed. With only one of them nothing is merged, and the thread gets its
        // news from the refresh that the callers start.
        if (push.threadUpdateInfo && push.message)
            thread->mergeInMessageThreadUpdateInfo(*push.threadUpdateInfo, push.message);
        found(thread);
    });
}

// The application itself sends the notification that asks a question again.
const QVariantMap &payloadOf(const DeliveredNotification &notification)
{
    // The result refers into the notification, so it must not be kept longer than that.
    return notification.local ? notification.local->userInfo : notification.payload;
}

void refresh(P2GMessageThreadViewModel &thread)
{
    // Starts both requests without waiting for either. Use refreshInBackground() where a result
    // has to be reported.
    thread.refreshMessages();
    thread.requestsViewModel()->refreshReservationRequestsInfo();
}

void present(const P2GMessageThreadViewModel &thread)
{
    PluggedIn<MessageThreadPresenter>::get().presentMessageThread(thread.threadIdentifier());
}

void track(const char *event, const char *label)
{
    GoogleAnalyticsHelper::trackEvent(event, "iOS Messaging", label);
}

void refreshInBackground(const Thread &thread, const std::shared_ptr<Answer> &answer)
{
    thread->refreshMessages([=](bool hasMessages, const Error &error) {
        // Runs even after an error for the messages. The answer waits for both requests, because
        // the system may suspend the application once the completion is called.
        thread->requestsViewModel()->refreshReservationRequestsInfo([=](const Error &requestsError) {
            answer->give(hasMessages && !requestsError ? NewData : error ? Failed : NoData);
        });
    });
}

// The buttons of the notification. Without a call of give(), the result is NoData.

void markAsRead(P2GMessageThreadViewModel &thread, const QString &message, const std::shared_ptr<Answer> &answer)
{
    track("Push Notifications", "Interactive Mark as Read");
    // Without an identifier there is nothing to mark, and releasing the answer reports NoData.
    if (!message.isEmpty())
        thread.markAsReadMessageWithIdentifier(
            message, [answer](const Error &error) { answer->give(error ? Failed : NewData); });
}

// The new notification has the same buttons. Without the thread, its message isn't added to that.
void askAgain(QVariantMap payload, const QString &thread, const QString &question)
{
    // These are copies, so the new text has to be written back from the inside out: into the
    // content, then the message, then the payload.
    QVariantMap message = payload["message"].toMap(), content = message["message"].toMap();
    content["text"] = question;
    message["message"] = content;
    payload.remove("thread");
    // Replaces the values of these keys and keeps the rest. The thread's identifier must be set
    // here, since removing "thread" may have taken away its only source. The request identifier
    // stays in the message, so the new notification can be answered like the first.
    payload.insert({{"thread_id", thread}, {"message", message}, {"aps", QVariantMap{{"alert", question}}}});
    UserNotifications::shared().present({.identifier = "question-" + thread,
                                         .title = message["sender"].toMap()["name"].toString(),
                                         .body = question,
                                         .category = propertySpecialRequestQuestionsCategoryName,
                                         .userInfo = payload});
}

// The notification with the question has closed, as if the answer had been sent. This one opens the conversation.
void reportUnsentAnswer(const QString &thread)
{
    const QString title = translatedStringForTag("ios_failed_to_send_reply_header");
    // Holds just what MessagePush::fromPayload() needs to find the thread and an alert text. With
    // no message in it, opening the notification merges nothing.
    UserNotifications::shared().present({.identifier = "unsent-" + thread,
                                         .title = title,
                                         .body = translatedStringForTag("ios_failed_to_send_request_subheader"),
                                         .userInfo = {{"thread_id", thread}, {"aps", QVariantMap{{"alert", title}}}}});
}

void replyToRequest(P2GMessageThreadViewModel &thread, const QVariantMap &payload, bool approved,
                    const std::shared_ptr<Answer> &answer)
{
    track("Push Notifications", approved ? "Interactive Request Reply Yes" : "Interactive Request Reply No");
    const MessagePush push = MessagePush::fromPayload(payload);
    // The request identifier is set only from a parsed message, so this check also ensures that
    // push.message isn't null further down.
    if (!push.requestIdentifier)
        return;
    const auto replied = [=, identifier = thread.threadIdentifier()](const Error &error) {
        // A changed question is an error too, so it must be tested before the general case, or the
        // user would be told of a failure instead of being asked again. The error's message is the
        // new question.
        if (error.domain() == P2GQuestionChangedDomain)
            askAgain(payload, identifier, error.message());
        else if (error)
            reportUnsentAnswer(identifier);
        // Comes after the new notification has been presented, as the application may be suspended
        // from here on.
        answer->give(error ? Failed : NewData);
    };
    // The text of the question goes with the answer. That is why askAgain() puts the new wording
    // into the message: the next reply then carries the question that the user has seen.
    thread.requestsViewModel()->sendUserReplyToRequestWithIdentifier(*push.requestIdentifier, approved,
                                                                     push.message->text, replied);
}

void reply(P2GMessageThreadViewModel &thread, const QString &text, const std::shared_ptr<Answer> &answer)
{
    track("Push Notifications", "Interactive Quick reply");
    // The caller has trimmed the text, so a reply of nothing but spaces ends here as well.
    if (text.isEmpty())
        return;
    const auto sent = [answer, identifier = thread.threadIdentifier()](const Error &error) {
        if (error)
            reportUnsentAnswer(identifier);
        // A sent reply fetches nothing by itself, so success is NoData here, unlike for the other
        // buttons.
        answer->give(error ? Failed : NoData);
    };
    thread.queueMessageForSending(std::make_shared<P2GLocalMessage>(text), sent);
}

} // namespace

const std::shared_ptr<P2GPushNotificationHandler> &P2GPushNotificationHandler::sharedHandler()
{
    return singleton([] { return std::make_shared<P2GPushNotificationHandler>(); });
}

void P2GPushNotificationHandler::handleForegroundNotification(const DeliveredNotification &notification)
{
    const MessagePush push = MessagePush::fromPayload(payloadOf(notification));
    mergeInfoFromRemoteNotification(push, [body = push.alertBody](const Thread &thread) {
        // Comes before the conditions for the banner, so a thread that is open on screen is
        // updated too.
        refresh(*thread);
        MessageThreadPresenter &presenter = PluggedIn<MessageThreadPresenter>::get();
        const bool isOpen = presenter.messageThreadIsAlreadyOpen(thread->threadIdentifier());
        // The variant is tested first, so trackVariant() is called even when the text is empty or
        // the thread is open.
        if (trackVariant("p2g_show_local_pushes") != 1 || body.isEmpty() || isOpen)
            return;
        // The thread's details can be null, in which case the banner has an empty title. The tap
        // handler holds the thread, so it still exists when the banner is tapped.
        presenter.showBanner(thread->thread() ? thread->thread()->hotelName : QString(), body, [thread] {
            track("Push Notifications", "Local Push");
            present(*thread);
        });
    });
}

void P2GPushNotificationHandler::handleInactiveNotification(const DeliveredNotification &notification)
{
    // On a desktop that takes no typed text, the user opens the application to reply.
    const QString action = notification.action;
    // An empty action means that the notification itself was opened. The buttons for marking as
    // read and for answering yes or no don't open a conversation, so they are ignored here.
    if (!action.isEmpty() && action != openConversationActionIdentifier && action != quickReplyActionIdentifier)
        return;
    const MessagePush push = MessagePush::fromPayload(payloadOf(notification));
    mergeInfoFromRemoteNotification(push, [action](const Thread &thread) {
        refresh(*thread);
        track("Entry Point", action.isEmpty() ? "Push Notifications" : "Push Notifications Open Conversaions");
        present(*thread);
    });
}

void P2GPushNotificationHandler::handleBackgroundNotification(const DeliveredNotification &notification,
                                                              const Completion &done)
{
    const MessagePush push = MessagePush::fromPayload(payloadOf(notification));
    // Created before the lookup of the thread, so a push without a usable thread is still
    // answered.
    const auto answer = std::make_shared<Answer>(done);
    const QString action = notification.action, text = notification.typedText.trimmed();
    // Copies the notification as well, since the thread may be found only after this function has
    // returned.
    mergeInfoFromRemoteNotification(push, [=](const Thread &thread) {
        // No button was pressed: the push just arrived, and the result of the refresh is the
        // answer.
        if (action.isEmpty())
            return refreshInBackground(thread, answer);
        // Nothing waits for this refresh. The answer comes from the work of the button, and an
        // action that matches no branch reports NoData.
        refresh(*thread);
        if (action == markAsReadActionIdentifier)
            markAsRead(*thread, push.messageIdentifier, answer);
        else if (action == specialRequestReplyYesActionIdentifier || action == specialRequestReplyNoActionIdentifier)
            replyToRequest(*thread, payloadOf(notification), action == specialRequestReplyYesActionIdentifier, answer);
        else if (action == quickReplyActionIdentifier)
            reply(*thread, text, answer);
    });
}

void P2GPushNotificationHandler::handleBackgroundFetch(const Completion &done)
{
    const auto answer = std::make_shared<Answer>(done);
    P2GMessageThreadsViewModel::sharedModel().refreshThreads([answer](bool hasThreads, const Error &error) {
        // Threads count more than an error: if both are given, the result is NewData.
        answer->give(hasThreads ? NewData : error ? Failed : NoData);
    });
}
