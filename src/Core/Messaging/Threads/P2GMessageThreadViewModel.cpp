/*
 * Shows one thread as a single list, the downloaded messages followed by the local ones in the
 * send queue, and keeps it current. Each download gets an authorisation, requests a page, merges
 * it in receive and ends in finish, which answers the waiting completions and starts what was
 * asked for meanwhile. Refreshes have a Download of their own, while pages before and after share
 * another. Stored messages fill the list until the first download, and polling then asks for later
 * pages. Work that a sign-out interrupts is taken up again by continueInCurrentSession.
 */
#include "Core/Messaging/Threads/P2GMessageThreadViewModel.h"

#include "Core/Messaging/Threads/P2GMessageThreadRequestsViewModel.h"
#include "Core/Messaging/Threads/P2GMessageThreadsViewModel.h"
#include "Core/Support/Dates/Dates.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/UIApplication.h"

P2GMessageThreadViewModel::P2GMessageThreadViewModel(const QString &threadIdentifier,
                                                     const std::optional<P2GMessageThread> &thread,
                                                     P2GMessageThreadsViewModel &inbox,
                                                     std::shared_ptr<MessagingServices> services)
    : threadIdentifier_(threadIdentifier), services_(std::move(services)), inbox_(inbox), thread_(thread),
      sessionEnd_(AccountSession::onEnd([this](auto) {
          // isPolling_ stays set, so that continueInCurrentSession knows to poll again. The timer
          // goes first, because the object may no longer exist after the next call.
          nextPoll_ = {};
          sendQueue_->stopSending(); // may release the last reference
      }))
{
    sendQueue_->sendingEntitiesChanged = [this] {
        // Keeps the object alive until the notification is posted, since clearing
        // selfWhileSending_ can release the last other reference.
        const auto self = shared_from_this();
        // While messages are being sent the object holds itself, so closing the screen doesn't
        // interrupt them.
        selfWhileSending_ = isSendingMessages() ? std::const_pointer_cast<Object>(self) : nullptr;
        post(P2GMessageThreadViewModelSendingMessagesChangedNotification);
    };
    sendQueue_->entityStatusesChanged = [this](const auto &entities) { entityStatusesChanged(entities); };
}

P2GMessageThreadViewModel::~P2GMessageThreadViewModel() = default;

void P2GMessageThreadViewModel::continueInCurrentSession()
{
    // Comes first, because the calls below start their work for session_.
    session_ = AccountSession::current();
    // The flag is still set if the old session ended during loading, so the loading starts again
    // from the beginning.
    if (isLoadingPersistedMessages_)
        loadPersistedMessages();
    // The completions of interrupted downloads run after the new ones.
    refresh_.isRunning = pageDownload_.isRunning = false;
    refreshMessages();
    // Before the first download, this joins the refresh just started and doesn't make a second
    // one.
    if (isPolling_)
        poll();
    resendAllUnsentMessages();
    if (const auto requests = requestsViewModel_.lock())
        requests->continueInCurrentSession();
}

// Entities

std::shared_ptr<P2GEntity> P2GMessageThreadViewModel::operator[](int index) const
{
    if (index < 0 || index >= count())
        return nullptr;
    // With 3 remote and 2 local messages, index 3 is the first in the queue and 5 gives null.
    if (index < remoteMessages_.count())
        return remoteMessages_[index];
    return (*sendQueue_)[index - remoteMessages_.count()];
}

std::shared_ptr<P2GRemoteMessage> P2GMessageThreadViewModel::lastRemoteMessage() const
{
    return remoteMessages_.isEmpty() ? nullptr : remoteMessages_[remoteMessages_.count() - 1];
}

std::shared_ptr<P2GRemoteMessage> P2GMessageThreadViewModel::firstMessageWithSenderType(const QString &senderType) const
{
    const auto first =
        std::ranges::find_if(remoteMessages_, [&](const auto &entry) { return entry.value->senderType == senderType; });
    return first == remoteMessages_.end() ? nullptr : first->value;
}

int P2GMessageThreadViewModel::indexForSubmittedRequestIdentifier(qint64 identifier) const
{
    const auto found = std::ranges::find_if(
        remoteMessages_, [&](const auto &entry) { return entry.value->submittedRequestIdentifier == identifier; });
    return found == remoteMessages_.end() ? -1 : int(found - remoteMessages_.begin());
}

int P2GMessageThreadViewModel::indexOfLocalEntity(const P2GLocalEntity &entity) const
{
    const int index = sendQueue_->indexOfEntityWithUUID(entity.uuid);
    return index < 0 ? -1 : remoteMessages_.count() + index;
}

bool P2GMessageThreadViewModel::isFirstOfItsDay(int index) const
{
    // Local messages don't start a day, even if they are the first ones in the list.
    if (index >= remoteMessages_.count())
        return false;
    const auto dayOf = [this](int message) {
        // Days are those of the calendar's zone: at UTC+2, messages from 23:30 and 00:30 UTC
        // belong to the same day.
        return remoteMessages_[message]->timestamp.toTimeZone(Calendar::zone()).date();
    };
    return index == 0 || dayOf(index) != dayOf(index - 1);
}

std::shared_ptr<P2GRemoteMessage>
P2GMessageThreadViewModel::nextMessageSuperseding(const P2GRemoteMessage &message) const
{
    return message.supersededBy.isEmpty() ? nullptr : remoteMessages_.valueFor(message.supersededBy);
}

std::shared_ptr<P2GRemoteMessage>
P2GMessageThreadViewModel::finalMessageSuperseding(const P2GRemoteMessage &message) const
{
    QSet<QString> visited{message.identifier}; // the server's data could form a cycle
    std::shared_ptr<P2GRemoteMessage> last;
    // If A is superseded by B and B by C, the result is C. If B points back to A, the loop stops
    // and returns B. A message that nothing supersedes gives null.
    for (auto next = nextMessageSuperseding(message); next && !visited.contains(next->identifier);
         next = nextMessageSuperseding(*next)) {
        visited.insert(next->identifier);
        last = next;
    }
    return last;
}

// Loading

void P2GMessageThreadViewModel::loadPersistedMessagesIfNeeded()
{
    if (!persistedMessagesLoaded_ && !isLoadingPersistedMessages_)
        loadPersistedMessages();
}

// The steps run in the reverse of the order they are written in: stored authorisations, stored
// messages, unsent messages, then sending. The stored messages must be merged first, because
// insertLocalMessages compares the unsent ones with them to find those that have arrived.
void P2GMessageThreadViewModel::loadPersistedMessages()
{
    isLoadingPersistedMessages_ = true;
    post(P2GMessageThreadViewModelLoadingPersistedMessagesChangedNotification);

    const std::function<void(const P2GLocalMessages &)> finish = retained([this](const P2GLocalMessages &unsent) {
        insertLocalMessages(unsent);
        isLoadingPersistedMessages_ = false;
        persistedMessagesLoaded_ = true;
        post(P2GMessageThreadViewModelLoadingPersistedMessagesChangedNotification);
        // Sending starts last, when the unsent messages are in their places and those that the
        // server has are sorted out.
        sendQueue_->startSending();
    });
    const auto loadUnsent = [this, finish] {
        services_->persistence.loadAllLocalMessagesForResvanaWithIdentifier(threadIdentifier_, finish);
    };
    using Result = std::optional<P2GIntercomPersistenceService::GetThreadResult>;
    const std::function<void(const Result &)> showStored = retained([this, loadUnsent](const Result &stored) {
        // A download may have finished in the meantime. Its messages are newer, so the stored ones
        // must not replace them.
        if (stored && !messagesDownloaded_) {
            setThread(stored->thread);
            mergeMessages({stored->messages, stored->beforeToken, stored->afterToken, {}}, UpdateKind::Refresh, {});
        }
        loadUnsent();
    });
    // A PIN can have been revoked since the thread was stored.
    inbox_.withStoredAuthorisations(retained([this, loadUnsent, showStored] {
        // Without an authorisation the stored messages stay hidden, but the guest's own unsent
        // ones are still loaded.
        if (inbox_.isAuthorised(threadIdentifier_))
            services_->intercomPersistence.loadMessagesAndThreadForThreadWithIdentifier(threadIdentifier_, showStored);
        else
            loadUnsent();
    }));
}

void P2GMessageThreadViewModel::refreshMessages(const Completion &completion)
{
    download(refresh_, UpdateKind::Refresh, completion);
}

bool P2GMessageThreadViewModel::refreshMessagesIfNeeded(const Completion &completion)
{
    const bool isDue = isStale(lastRefreshDate_, messagingRefreshInterval);
    if (isDue) {
        RZCrashlyticsWrapper::log("Refresh from viewcontroller first load");
        refreshMessages(completion);
    } else if (completion) {
        // Callers can count on the completion even when nothing is downloaded. It then runs before
        // this method returns.
        completion(false, {});
    }
    return isDue;
}

void P2GMessageThreadViewModel::downloadBeforeMessages(const Completion &completion)
{
    // An empty token means that there is no page to ask for in this direction.
    if (!beforeToken_.isEmpty())
        download(pageDownload_, UpdateKind::BeforePage, completion);
    else if (completion)
        completion(false, {});
}

void P2GMessageThreadViewModel::downloadAfterMessages(const Completion &completion)
{
    if (!afterToken_.isEmpty())
        download(pageDownload_, UpdateKind::AfterPage, completion);
    else if (completion)
        completion(false, {});
}

// A call during a running download adds its completion to that one and gets its result. A page of
// the other kind, or one after the last message, is also noted in `next` and downloaded
// afterwards. A second refresh just shares the first.
void P2GMessageThreadViewModel::download(Download &download, UpdateKind kind, const Completion &completion)
{
    if (completion)
        download.completions.push_back(completion);
    // A running one may lack the newest messages.
    if (download.isRunning && (kind == UpdateKind::AfterPage || kind != download.kind))
        download.next.insert(kind);
    if (!session_.isCurrent() || std::exchange(download.isRunning, true))
        return;
    download.kind = kind;
    post(download.changedNotification);

    // These values are taken before the request, so that the response can be judged by what was
    // sent, marked as read and listed at that time.
    const P2GIntercomNetworkingService::MessagesCompletion received = retained(
        [=, this, &download, sentBefore = sendQueue_->sentEntityUUIDs(), marksBefore = inbox_.readMarks().state(),
         list = listNumber_](const P2GGetMessagesResponse &page, const Error &error) {
            if (error)
                return finish(download, false, error);
            // A refresh doesn't depend on the old list, so it is accepted whatever the list number
            // is.
            if (kind == UpdateKind::Refresh || list == listNumber_)
                return receive(download, kind, page, sentBefore, marksBefore);
            // The page adjoins messages that a refresh has replaced.
            download.next.insert(kind);
            // The completions are told that no messages came. The page is then requested again
            // with the tokens of the new list.
            finish(download, false, {});
        });
    inbox_.authorise(threadIdentifier_,
                     retained([=, this, &download](const P2GResvanaNumberPinPair &pair, const Error &error) {
                         if (error)
                             return finish(download, false, error);
                         // The tokens are read after the authorisation, which can take a while, so
                         // they are the current ones.
                         services_->intercomNetworking.getMessagesForResvanaNumberAndPinPair(
                             pair, kind == UpdateKind::BeforePage ? beforeToken_ : QString(),
                             kind == UpdateKind::AfterPage ? afterToken_ : QString(), received);
                     }));
}

void P2GMessageThreadViewModel::receive(Download &download, UpdateKind kind, const P2GGetMessagesResponse &page,
                                        const QSet<QUuid> &sentBeforeRequest, int readMarksBeforeRequest)
{
    if (kind == UpdateKind::Refresh) {
        lastRefreshDate_ = Calendar::now();
        // From now on polling asks for later pages, and stored messages that load late are
        // ignored.
        messagesDownloaded_ = true;
    }
    // This also sets thread_ if there was none, which the dereference below relies on.
    updateThreadWithUpdatedInfo(page.threadUpdateInfo);
    mergeMessages(page, kind, sentBeforeRequest);
    const auto last = lastRemoteMessage();
    inbox_.updateRefreshedThread({*thread_, last ? P2GRemoteMessages{last} : P2GRemoteMessages()});
    // Once the server's numbers include the messages marked here, keeping the local count would
    // subtract them twice.
    if (inbox_.readMarks().areCountedSince(readMarksBeforeRequest)) {
        lastReadMessageIdentifier_.clear();
        inbox_.clearLocallyReadCountForThreadWithIdentifier(threadIdentifier_);
    }
    finish(download, !page.messages.empty(), {});
}

void P2GMessageThreadViewModel::finish(Download &download, bool hasMessages, const Error &error)
{
    // Reset before anything is called, so that observers and completions can start a new download.
    download.isRunning = false;
    download.hasFailed = bool(error);
    post(download.changedNotification);
    for (const Completion &completion : std::exchange(download.completions, {}))
        completion(hasMessages, error);
    // `next` holds just the two page kinds, because a refresh has its own Download and is never
    // noted there. The tokens are checked again, so a page that no longer exists isn't requested.
    for (const UpdateKind kind : std::exchange(download.next, {}))
        kind == UpdateKind::BeforePage ? downloadBeforeMessages() : downloadAfterMessages();
}

void P2GMessageThreadViewModel::startPollingForNewMessages()
{
    // Seconds, used when the server gives no delay of its own.
    defaultPollInterval_ = trackVariant("ios_p2g_move_polling_to_class") == 1 ? 60 : 300;
    nextPoll_ = {};
    isPolling_ = true;
    if (messagesDownloaded_)
        poll();
    else // loading has just failed
        pollLater();
}

void P2GMessageThreadViewModel::stopPolling()
{
    // A running download goes on, but its completion checks this flag and doesn't set the timer
    // again.
    isPolling_ = false;
    nextPoll_ = {};
}

void P2GMessageThreadViewModel::poll()
{
    // In the background nothing is requested, but the timer continues, so polling resumes by
    // itself.
    if (UIApplication::shared().state() == UIApplicationState::Background)
        return pollLater();
    const Completion ended = guarded(this, [this](bool, const Error &error) {
        if (!isPolling_)
            return;
        // Failed requests are tried again after a download that worked, when the server can
        // evidently be reached.
        if (const auto requests = requestsViewModel_.lock(); requests && !error)
            requests->retryFailedRefresh();
        // The next poll is timed from the end of this one, so slow downloads don't pile up.
        pollLater();
    });
    // Without a token for later messages the completion runs at once, and the next poll is set as
    // usual.
    if (messagesDownloaded_)
        downloadAfterMessages(ended);
    else
        refreshMessages(ended);
}

void P2GMessageThreadViewModel::pollLater()
{
    constexpr double retryInterval = 10;
    // A server delay of 20 gives 20 seconds and one of 0 gives the default. Until the first
    // download has worked, it is 10 seconds in either case.
    const double interval = thread_ && thread_->pollDelay > 0 ? thread_->pollDelay : defaultPollInterval_;
    nextPoll_ = Clock::after(messagesDownloaded_ ? interval : retryInterval, [this] { poll(); });
}

// Reading

void P2GMessageThreadViewModel::markMessageAsRead(const P2GRemoteMessage &message)
{
    if (!message.read)
        markAsReadMessageWithIdentifier(message.identifier, {});
}

void P2GMessageThreadViewModel::markAsReadMessageWithIdentifier(const QString &identifier,
                                                                const std::function<void(const Error &)> &completion)
{
    const int index = remoteMessages_.indexOf(identifier);
    // The later of the local mark and the server's. Both are -1 if unknown, so marking index 2
    // then counts 3 messages, while with a last read index of 4, marking index 7 counts 3 as well.
    const int lastRead = std::max(remoteMessages_.indexOf(lastReadMessageIdentifier_),
                                  thread_ ? remoteMessages_.indexOf(thread_->lastReadMessageIdentifier) : -1);
    // Messages up to the last read one are read already, so the call succeeds without a request.
    if (index >= 0 && index <= lastRead) {
        if (completion)
            completion({});
        return;
    }
    // A push can mark a message that hasn't been downloaded: the newest one.
    const int count = index >= 0 ? index - lastRead : thread_ ? thread_->numberOfUnreadMessages : 0;
    // Set before the request, so that marking the same or an earlier downloaded message meanwhile
    // does nothing.
    const QString previous = std::exchange(lastReadMessageIdentifier_, identifier);
    inbox_.incrementLocallyReadCountForThreadWithIdentifier(threadIdentifier_, count);

    // Each begin needs its end, so a failed authorisation must also go through `finished`.
    inbox_.readMarks().begin();
    const std::function<void(const Error &)> finished = retained([=, this](const Error &error) {
        inbox_.readMarks().end();
        if (error) { // so that it can be marked again
            // A later call may have moved the mark on, and that one must stay. The count is
            // reduced in both cases, by exactly what this call added.
            if (lastReadMessageIdentifier_ == identifier)
                lastReadMessageIdentifier_ = previous;
            inbox_.incrementLocallyReadCountForThreadWithIdentifier(threadIdentifier_, -count);
        }
        if (completion)
            completion(error);
    });
    inbox_.authorise(threadIdentifier_, retained([=, this](const P2GResvanaNumberPinPair &pair, const Error &error) {
                         if (error)
                             return finished(error);
                         services_->intercomNetworking.setReadForResvanaNumberAndPinPair(pair, identifier, finished);
                     }));
}

// Thread

void P2GMessageThreadViewModel::setThread(const P2GMessageThread &thread)
{
    // Both comparisons need the old thread, so they are prepared before the assignment. The
    // notifications follow it, so that observers read the new values.
    const bool hasChanged = !thread_ || *thread_ != thread;
    const bool wasReadonly = isReadonly();
    thread_ = thread;
    if (hasChanged)
        post(P2GMessageThreadViewModelThreadChangedNotification);
    if (isReadonly() != wasReadonly)
        post(P2GMessageThreadViewModelReadonlyChangedNotification);
}

void P2GMessageThreadViewModel::updateThreadWithUpdatedInfo(const P2GMessageThreadUpdateInfo &info)
{
    // Without a thread the update is applied to an empty one, so thread_ is set after this in any
    // case.
    P2GMessageThread thread = thread_.value_or(P2GMessageThread());
    thread.updateFromThreadUpdateInfo(info);
    setThread(thread);
}

void P2GMessageThreadViewModel::mergeInMessageThreadUpdateInfo(const P2GMessageThreadUpdateInfo &info,
                                                               const std::shared_ptr<P2GRemoteMessage> &message)
{
    P2GMessageThreadUpdateInfo update = info;
    if (thread_)
        update.pollDelay = thread_->pollDelay; // only a download has one
    updateThreadWithUpdatedInfo(update);
    // The inbox gets the new message along with the thread, so that its own entry is updated
    // without a download.
    inbox_.updateRefreshedThread({*thread_, {message}});
}

std::shared_ptr<P2GMessageThreadRequestsViewModel> P2GMessageThreadViewModel::requestsViewModel()
{
    // The thread holds the model weakly. Screens that use it at the same time share one, and after
    // the last has let go, the next call makes a new one.
    auto model = requestsViewModel_.lock();
    if (!model) {
        model = std::make_shared<P2GMessageThreadRequestsViewModel>(threadIdentifier_, inbox_, services_);
        requestsViewModel_ = model;
    }
    return model;
}

void P2GMessageThreadViewModel::post(const QString &notification) const
{
    NotificationCenter::post(notification, this);
}

void P2GMessageThreadViewModel::postMessagesChanged(const P2GEntityCollectionDiffResult &difference) const
{
    // Callers needn't check whether their change did anything, since an empty difference isn't
    // posted.
    if (!difference.isEmpty())
        NotificationCenter::post(
            P2GMessageThreadViewModelMessagesChangedNotification, this,
            {{P2GMessageThreadViewModelMessagesChangedNotificationDiffResultKey, QVariant::fromValue(difference)}});
}
