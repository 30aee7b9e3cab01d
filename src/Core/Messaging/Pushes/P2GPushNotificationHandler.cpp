#include "Core/Messaging/Pushes/P2GPushNotificationHandler.h"

#include "Core/Messaging/Entities/P2GLocalMessage.h"
#include "Core/Messaging/Pushes/MessageThreadPresenter.h"
#include "Core/Messaging/Pushes/P2GUserNotificationCategoryProvider.h"
#include "Core/Messaging/Threads/P2GMessageThreadRequestsViewModel.h"
#include "Core/Messaging/Threads/P2GMessageThreadsViewModel.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/PluggedIn.h"

using namespace P2GUserNotificationCategoryProvider;
using enum UIBackgroundFetchResult;

namespace {

// Answers the dispatcher once. Work is dropped when its account signs out, which counts as no data.
class Answer
{
public:
    explicit Answer(PushNotificationAndFetchHandler::Completion done) : done_(std::move(done)) {}
    Answer(const Answer &) = delete;
    ~Answer() { give(NoData); }

    void give(UIBackgroundFetchResult result)
    {
        if (const auto done = std::exchange(done_, nullptr))
            done(result);
    }

private:
    PushNotificationAndFetchHandler::Completion done_;
};

// What a push is about.
struct PushedMessage
{
    std::shared_ptr<P2GMessageThreadViewModel> thread;
    QString messageIdentifier;
    std::optional<qint64> requestIdentifier;
};

// Doesn't call back unless the push names a thread of the signed-in user.
void mergeInfoFromRemoteNotification(const QVariantMap &payload,
                                     const std::function<void(const PushedMessage &)> &found)
{
    const auto info =
        P2GIntercomResponseParser::messageThreadUpdateInfoFromDictionary(dictionaryForKey(payload, "thread"));
    const auto message = P2GIntercomResponseParser::messageFromDictionary(dictionaryForKey(payload, "message"));
    const QString thread = info ? info->identifier : stringForKey(payload, "thread_id");
    if (thread.isEmpty())
        return;

    PushedMessage pushed{.messageIdentifier = message ? message->identifier : stringForKey(payload, "message_id")};
    if (message)
        pushed.requestIdentifier = message->submittedRequestIdentifier;
    P2GMessageThreadsViewModel &inbox = P2GMessageThreadsViewModel::sharedModel();
    inbox.authorise(thread, [=, &inbox](const P2GResvanaNumberPinPair &, const Error &error) mutable {
        pushed.thread = error ? nullptr : inbox.messageThreadViewModelForThreadWithIdentifier(thread);
        if (!pushed.thread)
            return;
        if (info && message)
            pushed.thread->mergeInMessageThreadUpdateInfo(*info, message);
        found(pushed);
    });
}

void refresh(P2GMessageThreadViewModel &thread)
{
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

QString alertBody(const QVariantMap &payload)
{
    const QVariant alert = payload["aps"].toMap()["alert"];
    return alert.typeId() == QMetaType::QVariantMap ? alert.toMap()["body"].toString() : alert.toString();
}

void refreshInBackground(const PushedMessage &pushed, const std::shared_ptr<Answer> &answer)
{
    pushed.thread->refreshMessages([=](bool hasMessages, const Error &error) {
        pushed.thread->requestsViewModel()->refreshReservationRequestsInfo([=](const Error &requestsError) {
            answer->give(hasMessages && !requestsError ? NewData : error ? Failed : NoData);
        });
    });
}

void markAsRead(const PushedMessage &pushed, const std::shared_ptr<Answer> &answer)
{
    track("Push Notifications", "Interactive Mark as Read");
    if (!pushed.messageIdentifier.isEmpty())
        pushed.thread->markAsReadMessageWithIdentifier(
            pushed.messageIdentifier, [answer](const Error &error) { answer->give(error ? Failed : NewData); });
}

void replyToRequest(const PushedMessage &pushed, bool approved, const std::shared_ptr<Answer> &answer)
{
    track("Push Notifications", approved ? "Interactive Request Reply Yes" : "Interactive Request Reply No");
    if (pushed.requestIdentifier)
        pushed.thread->requestsViewModel()->sendUserReplyToRequestWithIdentifier(
            *pushed.requestIdentifier, approved,
            [answer](const Error &error) { answer->give(error ? Failed : NewData); });
}

void reply(const PushedMessage &pushed, const QString &text, const std::shared_ptr<Answer> &answer)
{
    track("Push Notifications", "Interactive Quick reply");
    if (!text.isEmpty())
        pushed.thread->queueMessageForSending(std::make_shared<P2GLocalMessage>(text),
                                              [answer](const Error &error) { answer->give(error ? Failed : NoData); });
}

} // namespace

const std::shared_ptr<P2GPushNotificationHandler> &P2GPushNotificationHandler::sharedHandler()
{
    return singleton([] { return std::make_shared<P2GPushNotificationHandler>(); });
}

void P2GPushNotificationHandler::handleForegroundNotification(const DeliveredNotification &notification)
{
    const QString body = alertBody(notification.payload);
    mergeInfoFromRemoteNotification(notification.payload, [body](const PushedMessage &pushed) {
        refresh(*pushed.thread);
        MessageThreadPresenter &presenter = PluggedIn<MessageThreadPresenter>::get();
        const bool isOpen = presenter.messageThreadIsAlreadyOpen(pushed.thread->threadIdentifier());
        if (trackVariant("p2g_show_local_pushes") != 1 || body.isEmpty() || isOpen)
            return;
        const auto &thread = pushed.thread->thread();
        presenter.showBanner(thread ? thread->hotelName : QString(), body, [thread = pushed.thread] {
            track("Push Notifications", "Local Push");
            present(*thread);
        });
    });
}

void P2GPushNotificationHandler::handleInactiveNotification(const DeliveredNotification &notification)
{
    // A desktop that takes no typed text opens the application to reply.
    const bool isAction = !notification.action.isEmpty();
    if (isAction && notification.action != openConversationActionIdentifier
        && notification.action != quickReplyActionIdentifier)
        return;
    mergeInfoFromRemoteNotification(notification.payload, [isAction](const PushedMessage &pushed) {
        refresh(*pushed.thread);
        track("Entry Point", isAction ? "Push Notifications Open Conversaions" : "Push Notifications");
        present(*pushed.thread);
    });
}

void P2GPushNotificationHandler::handleBackgroundNotification(const DeliveredNotification &notification,
                                                              const Completion &done)
{
    const auto answer = std::make_shared<Answer>(done);
    const QString action = notification.action, text = notification.typedText.trimmed();
    mergeInfoFromRemoteNotification(notification.payload, [=](const PushedMessage &pushed) {
        if (action.isEmpty())
            return refreshInBackground(pushed, answer);
        refresh(*pushed.thread);
        if (action == markAsReadActionIdentifier)
            markAsRead(pushed, answer);
        else if (action == specialRequestReplyYesActionIdentifier || action == specialRequestReplyNoActionIdentifier)
            replyToRequest(pushed, action == specialRequestReplyYesActionIdentifier, answer);
        else if (action == quickReplyActionIdentifier)
            reply(pushed, text, answer);
    });
}

void P2GPushNotificationHandler::handleBackgroundFetch(const Completion &done)
{
    const auto answer = std::make_shared<Answer>(done);
    P2GMessageThreadsViewModel::sharedModel().refreshThreads([answer](bool hasThreads, const Error &error) {
        answer->give(hasThreads ? NewData : error ? Failed : NoData);
    });
}
