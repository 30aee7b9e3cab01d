#pragma once

#include "Core/Messaging/Threads/MessagingServices.h"
#include "Core/Messaging/Threads/P2GLocalEntitySendQueue.h"
#include "Core/Support/Identity/AccountSession.h"

#include <set>

class P2GMessageThreadRequestsViewModel;
class P2GMessageThreadsViewModel;
struct P2GLocalSpecialRequest;

// Posted for the thread's model. Each is posted only when the value has changed.
inline const QString P2GMessageThreadViewModelThreadChangedNotification =
    QStringLiteral("P2GMessageThreadViewModelThreadChangedNotification");
inline const QString P2GMessageThreadViewModelReadonlyChangedNotification =
    QStringLiteral("P2GMessageThreadViewModelReadonlyChangedNotification");
inline const QString P2GMessageThreadViewModelRefreshingMessagesChangedNotification =
    QStringLiteral("P2GMessageThreadViewModelRefreshingMessagesChangedNotification");
inline const QString P2GMessageThreadViewModelLoadingPersistedMessagesChangedNotification =
    QStringLiteral("P2GMessageThreadViewModelLoadingPersistedMessagesChangedNotification");
inline const QString P2GMessageThreadViewModelDownloadingMoreMessagesChangedNotification =
    QStringLiteral("P2GMessageThreadViewModelDownloadingMoreMessagesChangedNotification");
inline const QString P2GMessageThreadViewModelSendingMessagesChangedNotification =
    QStringLiteral("P2GMessageThreadViewModelSendingMessagesChangedNotification");
// The info holds a P2GEntityCollectionDiffResult under the key below.
inline const QString P2GMessageThreadViewModelMessagesChangedNotification =
    QStringLiteral("P2GMessageThreadViewModelMessagesChangedNotification");
inline const QString P2GMessageThreadViewModelMessagesChangedNotificationDiffResultKey =
    QStringLiteral("P2GMessageThreadViewModelMessagesChangedNotificationDiffResultKey");

enum class P2GMessageSendingStatus { Sent, Sending, Failed };

// One conversation: the server's messages, oldest first, followed by what the guest has written and the server hasn't
// confirmed. It belongs to the user who is signed in at its creation. While their session has expired, it keeps its
// content, and what the guest writes waits for their return. While it is sending, it keeps itself alive. Main thread
// only.
class P2GMessageThreadViewModel : public Object
{
public:
    // Both completion values are those of the request that the call started or joined.
    using Completion = std::function<void(bool hasMessages, const Error &error)>;

    P2GMessageThreadViewModel(const QString &threadIdentifier, const std::optional<P2GMessageThread> &thread,
                              P2GMessageThreadsViewModel &inbox, std::shared_ptr<MessagingServices> services);
    ~P2GMessageThreadViewModel() override;
    // For the inbox, when the same user has signed in again.
    void continueInCurrentSession();

    const QString &threadIdentifier() const { return threadIdentifier_; }
    const std::optional<P2GMessageThread> &thread() const { return thread_; }
    // Also true while the thread is unknown.
    bool isReadonly() const { return !thread_ || thread_->readonly; }

    // Entities

    int count() const { return remoteMessages_.count() + sendQueue_->count(); }
    // Null beyond the end.
    std::shared_ptr<P2GEntity> operator[](int index) const;
    std::shared_ptr<P2GRemoteMessage> lastRemoteMessage() const;
    std::shared_ptr<P2GRemoteMessage> firstMessageWithSenderType(const QString &senderType) const;
    // -1 if there is none.
    int indexForMessageIdentifier(const QString &identifier) const { return remoteMessages_.indexOf(identifier); }
    int indexForSubmittedRequestIdentifier(qint64 identifier) const;
    int indexOfLocalEntity(const P2GLocalEntity &entity) const;
    // On the device's calendar, as the texts of the dates are. False for unsent entities.
    bool isFirstOfItsDay(int index) const;
    // The messages that replaced this one. Null if there is none.
    std::shared_ptr<P2GRemoteMessage> nextMessageSuperseding(const P2GRemoteMessage &message) const;
    std::shared_ptr<P2GRemoteMessage> finalMessageSuperseding(const P2GRemoteMessage &message) const;

    // Loading

    bool isRefreshingMessages() const { return refresh_.isRunning; }
    // Whether the last attempt has failed, and none has succeeded.
    bool hasFailedToLoad() const { return refresh_.hasFailed && !messagesDownloaded_; }
    bool isLoadingPersistedMessages() const { return isLoadingPersistedMessages_; }
    bool isDownloadingMoreMessages() const { return pageDownload_.isRunning; }
    bool hasPreviousPage() const { return !beforeToken_.isEmpty(); }

    void loadPersistedMessagesIfNeeded();
    void refreshMessages(const Completion &completion = {});
    // Does nothing if the last refresh is less than five minutes old. Returns whether it refreshes.
    bool refreshMessagesIfNeeded(const Completion &completion = {});
    void downloadBeforeMessages(const Completion &completion = {});
    void downloadAfterMessages(const Completion &completion = {});

    // The interval is the server's, or by default one or five minutes. The first download is repeated sooner if it
    // fails.
    void startPollingForNewMessages();
    void stopPolling();

    // Marks this message and all older ones as read.
    void markMessageAsRead(const P2GRemoteMessage &message);
    void markAsReadMessageWithIdentifier(const QString &identifier,
                                         const std::function<void(const Error &)> &completion);
    // For a push, which brings a single message.
    void mergeInMessageThreadUpdateInfo(const P2GMessageThreadUpdateInfo &info,
                                        const std::shared_ptr<P2GRemoteMessage> &message);

    // Sending

    bool isSendingMessages() const { return sendQueue_->isSendingEntities(); }
    void queueMessageForSending(const std::shared_ptr<P2GLocalMessage> &message,
                                const P2GLocalEntity::SendCompletion &completion = {});
    // A request that fails leaves the thread.
    void queueSpecialRequestForSending(const std::shared_ptr<P2GLocalSpecialRequest> &request,
                                       const QString &roomReservationIdentifier,
                                       const P2GLocalEntity::SendCompletion &completion = {});
    P2GMessageSendingStatus sendingStatusForEntity(const P2GEntity &entity) const;
    bool canDeleteMessage(const P2GEntity &entity) const;
    // For messages and requests. Ignores those that haven't failed.
    void deleteMessages(const P2GLocalEntitySendQueue::Entities &entities);
    void resendAllUnsentMessages()
    {
        if (session_.isCurrent())
            sendQueue_->startSending();
    }

    // Created on first use; lives while a screen holds it.
    std::shared_ptr<P2GMessageThreadRequestsViewModel> requestsViewModel();

private:
    enum class UpdateKind { Refresh, BeforePage, AfterPage };
    struct Download
    {
        const QString changedNotification;
        bool isRunning = false, hasFailed = false;
        UpdateKind kind = UpdateKind::Refresh; // of the running one
        std::set<UpdateKind> next = {};        // pages that it doesn't bring
        std::vector<Completion> completions = {};
    };

    // Wraps a callback so that it keeps this model alive, and does nothing once the session is over.
    template <class Callback>
    auto retained(Callback callback)
    {
        return session_.guard([self = shared_from_this(), callback](auto &&...arguments) { callback(arguments...); });
    }

    void loadPersistedMessages();
    void download(Download &download, UpdateKind kind, const Completion &completion);
    void receive(Download &download, UpdateKind kind, const P2GGetMessagesResponse &page,
                 const QSet<QUuid> &sentBeforeRequest, int readMarksBeforeRequest);
    void finish(Download &download, bool hasMessages, const Error &error);
    void poll();
    void pollLater();

    void setThread(const P2GMessageThread &thread);
    void updateThreadWithUpdatedInfo(const P2GMessageThreadUpdateInfo &info);
    void mergeMessages(const P2GGetMessagesResponse &page, UpdateKind kind, const QSet<QUuid> &sentBeforeRequest);
    P2GRemoteMessages messages() const;
    void mergePage(const P2GGetMessagesResponse &page, UpdateKind kind);
    void addMessages(const P2GRemoteMessages &messages);
    void applySupersession(const P2GRemoteMessages &messages);
    void post(const QString &notification) const;
    void postMessagesChanged(const P2GEntityCollectionDiffResult &difference) const;

    void appendAndEnqueue(const std::shared_ptr<P2GLocalEntity> &entity,
                          const P2GLocalEntity::SendCompletion &completion);
    void prepareForSending(const std::shared_ptr<P2GLocalMessage> &message);
    void enqueueRequest(const std::shared_ptr<P2GLocalSpecialRequest> &request,
                        const P2GLocalEntity::SendCompletion &completion);
    // Reports success if the property has the request although its responses were lost.
    void requestFailed(const std::shared_ptr<P2GLocalSpecialRequest> &request, const Error &error,
                       const P2GLocalEntity::SendCompletion &completion);
    void insertLocalMessages(const P2GLocalMessages &messages);
    void entityStatusesChanged(const P2GLocalEntitySendQueue::Entities &entities);

    const QString threadIdentifier_;
    AccountSession session_ = AccountSession::current();
    const std::shared_ptr<MessagingServices> services_;
    P2GMessageThreadsViewModel &inbox_;

    std::optional<P2GMessageThread> thread_;
    P2GOrderedEntityCollection<QString, std::shared_ptr<P2GRemoteMessage>> remoteMessages_;
    int listNumber_ = 0; // changes when a refresh replaces the messages instead of adding to them
    QString beforeToken_, afterToken_;
    const std::shared_ptr<P2GLocalEntitySendQueue> sendQueue_ = std::make_shared<P2GLocalEntitySendQueue>();
    std::shared_ptr<Object> selfWhileSending_;

    Download refresh_{P2GMessageThreadViewModelRefreshingMessagesChangedNotification};
    // For pages in both directions.
    Download pageDownload_{P2GMessageThreadViewModelDownloadingMoreMessagesChangedNotification};
    bool isLoadingPersistedMessages_ = false;
    bool persistedMessagesLoaded_ = false;
    bool messagesDownloaded_ = false;
    QDateTime lastRefreshDate_;

    QString lastReadMessageIdentifier_; // marked here; the server may not count it yet

    bool isPolling_ = false;
    double defaultPollInterval_ = 0;
    Subscription nextPoll_;

    std::weak_ptr<P2GMessageThreadRequestsViewModel> requestsViewModel_;
    Subscription sessionEnd_;
};
