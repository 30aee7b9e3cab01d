#pragma once

#include "Core/Messaging/Threads/P2GMessageThreadViewModel.h"

// Posted for the inbox. The info holds a P2GEntityCollectionDiffResult under the key below.
inline const QString P2GMessageThreadsViewModelThreadsChangedNotification =
    QStringLiteral("P2GMessageThreadsViewModelThreadsChangedNotification");
inline const QString P2GMessageThreadsViewModelThreadsChangedNotificationDiffResultKey =
    QStringLiteral("P2GMessageThreadsViewModelThreadsChangedNotificationDiffResultKey");
inline const QString P2GMessageThreadsViewModelRefreshingThreadsChangedNotification =
    QStringLiteral("P2GMessageThreadsViewModelRefreshingThreadsChangedNotification");
inline const QString P2GMessageThreadsViewModelLoadingPersistedThreadsChangedNotification =
    QStringLiteral("P2GMessageThreadsViewModelLoadingPersistedThreadsChangedNotification");
// The info holds the thread's index under the key below.
inline const QString P2GMessageThreadsViewModelUnreadCountForThreadChangedNotification =
    QStringLiteral("P2GMessageThreadsViewModelUnreadCountForThreadChangedNotification");
inline const QString P2GMessageThreadsViewModelUnreadCountForThreadChangedNotificationThreadIndexKey =
    QStringLiteral("P2GMessageThreadsViewModelUnreadCountForThreadChangedNotificationThreadIndexKey");
inline const QString P2GMessageThreadsViewModelUnreadMessageCountChangedNotification =
    QStringLiteral("P2GMessageThreadsViewModelUnreadMessageCountChangedNotification");
inline const QString P2GMessageThreadsViewModelUnreadThreadCountChangedNotification =
    QStringLiteral("P2GMessageThreadsViewModelUnreadThreadCountChangedNotification");

// The requests that mark messages as read. While one is running, the server's unread counts may include such messages.
class ReadMarks
{
public:
    void begin()
    {
        ++begun_;
        ++running_;
    }
    void end() { --running_; }

    // Take the state before a request, and pass it when the response has arrived.
    int state() const { return running_ == 0 ? begun_ : -1; }
    bool areCountedSince(int stateBeforeRequest) const { return stateBeforeRequest == begun_; }

private:
    int begun_ = 0, running_ = 0;
};

// The signed-in user's message threads, the latest message first. They stay while the user's session has expired. Main
// thread only.
class P2GMessageThreadsViewModel : public Object
{
public:
    static P2GMessageThreadsViewModel &sharedModel();
    P2GMessageThreadsViewModel();

    // The inbox lists only recent threads of properties that respond.
    int count() const { return recentThreads_.count(); }
    const P2GMessageThreadWithRecentMessages &operator[](int index) const { return recentThreads_[index]; }
    // -1 if it isn't listed.
    int indexOfThreadWithIdentifier(const QString &identifier) const { return recentThreads_.indexOf(identifier); }

    bool isRefreshingThreads() const { return isRefreshingThreads_; }
    // The last refresh has failed, so that there may be threads although the list is empty.
    bool hasFailedToLoad() const { return hasFailedToLoad_; }
    bool isLoadingPersistedThreads() const { return isLoadingPersistedThreads_; }
    int unreadMessagesCount() const { return unreadMessagesCount_; }
    int unreadThreadsCount() const { return unreadThreadsCount_; }
    int numberOfUnreadMessagesInThread(const P2GMessageThread &thread) const;

    // Does nothing if the last refresh is less than five minutes old.
    void refreshThreadsIfNeeded();
    using Completion = std::function<void(bool hasThreads, const Error &error)>;
    void refreshThreads(const Completion &completion = {});

    // The same model as long as it is in use. Null while signed out.
    std::shared_ptr<P2GMessageThreadViewModel> messageThreadViewModelForThreadWithIdentifier(const QString &identifier);

    // For the threads

    void updateRefreshedThread(const P2GMessageThreadWithRecentMessages &thread);

    // Passes the thread's authorisation, which it requests if necessary.
    using AuthorisationCompletion = std::function<void(const P2GResvanaNumberPinPair &pair, const Error &error)>;
    void authorise(const QString &threadIdentifier, const AuthorisationCompletion &completion);
    // Whether the signed-in user may read the thread, as far as is known on this device.
    bool isAuthorised(const QString &threadIdentifier) const { return pincodes_.contains(threadIdentifier); }
    // Calls back once the stored authorisations are loaded.
    void withStoredAuthorisations(const std::function<void()> &completion);

    // Messages that were read here and that the server hasn't counted as read yet.
    void incrementLocallyReadCountForThreadWithIdentifier(const QString &identifier, int count);
    void clearLocallyReadCountForThreadWithIdentifier(const QString &identifier);
    ReadMarks &readMarks() { return readMarks_; }

    // Offers that the user has answered, while the server may still show them as open.
    void markAsLocallyReplied(qint64 requestIdentifier) { repliedRequestIdentifiers_.insert(requestIdentifier); }
    void removeMarkedAsLocallyReplied(qint64 requestIdentifier)
    {
        repliedRequestIdentifiers_.remove(requestIdentifier);
    }
    bool requestIsMarkedAsLocallyReplied(qint64 requestIdentifier) const
    {
        return repliedRequestIdentifiers_.contains(requestIdentifier);
    }

private:
    using Threads = P2GOrderedEntityCollection<QString, P2GMessageThreadWithRecentMessages>;

    void beginSession();
    void endSession();
    void forgetUser();
    void removeStoredThreads() const;
    void loadPersistedThreads();
    void setRefreshingThreads(bool isRefreshing);
    void receiveOverview(const P2GMessageThreads &overview, int readMarksBeforeRequest);
    void finishRefresh(bool hasThreads, const Error &error);
    void refreshAuthorisations(const std::function<void(const Error &)> &completion);
    P2GMessageThreads withUpdatedThreads(P2GMessageThreads loaded) const;
    void replaceThreads(const P2GMessageThreads &threads);
    void setRecentThreads(const Threads &threads);
    void localReadCountChanged(const QString &identifier);
    void recalculateUnreadCount();

    const std::shared_ptr<MessagingServices> services_;
    qint64 userID_ = 0;

    QHash<QString, P2GMessageThread> threads_; // recent or not
    Threads recentThreads_;
    QSet<QString> updatedSinceRequest_; // the threads that changed after the last request for all of them
    QHash<QString, std::weak_ptr<P2GMessageThreadViewModel>> threadViewModels_;

    QHash<QString, QString> pincodes_; // by thread
    bool authorisationsLoaded_ = false;
    std::vector<std::function<void()>> awaitingAuthorisations_;

    bool isRefreshingThreads_ = false, hasFailedToLoad_ = false;
    std::vector<Completion> refreshCompletions_;
    bool isLoadingPersistedThreads_ = false;
    bool threadsDownloaded_ = false;
    QDateTime lastUpdateDate_;

    QHash<QString, int> localReadCounts_;
    ReadMarks readMarks_;
    int unreadMessagesCount_ = 0;
    int unreadThreadsCount_ = 0;
    QSet<qint64> repliedRequestIdentifiers_;

    Subscription sessionEnd_, userChange_, profileChange_;
};
