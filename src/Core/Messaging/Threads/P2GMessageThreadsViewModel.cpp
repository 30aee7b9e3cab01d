/*
 * Keeps the signed-in user's inbox of message threads, fed by stored data, by the server's
 * overview and by updates to single threads. Authorisations come first on both loading paths,
 * since the thread numbers and pincodes decide which threads are asked for. Full loads are merged
 * with newer single updates and pass through replaceThreads, and every change of the list ends in
 * setRecentThreads, which posts the difference and recounts the unread messages. Callbacks are
 * bound to the session that started them. The end of a session drops pending work but keeps the
 * threads on show; only a change of user clears them.
 */
#include "Core/Messaging/Threads/P2GMessageThreadsViewModel.h"

#include "Core/Support/Dates/Dates.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/AppFolders.h"

namespace {

// The latest message first, then threads without messages by their stay.
bool isListedBefore(const P2GMessageThreadWithRecentMessages &a, const P2GMessageThreadWithRecentMessages &b)
{
    const QDateTime first = a.latestMessageTimestamp(), second = b.latestMessageTimestamp();
    // A thread with a message precedes one without, whatever their stays are. Only threads of the
    // same kind are compared by date, and there the later date comes first: of two threads without
    // messages, a check-in on 20 May is listed before one on 3 May.
    if (first.isValid() != second.isValid())
        return first.isValid();
    return first.isValid() ? first > second : a.messageThread.checkinDate > b.messageThread.checkinDate;
}

} // namespace

P2GMessageThreadsViewModel &P2GMessageThreadsViewModel::sharedModel()
{
    return *singleton([] { return std::make_shared<P2GMessageThreadsViewModel>(); });
}

P2GMessageThreadsViewModel::P2GMessageThreadsViewModel()
    : services_(std::make_shared<MessagingServices>(AppFolders::documents())),
      sessionEnd_(AccountSession::onEnd([this](auto) { endSession(); })),
      userChange_(AccountSession::onUserChange([this] { forgetUser(); })),
      profileChange_(NotificationCenter::observe(UserProfileChangedNotification, [this](auto) { beginSession(); }))
{
    if (!AccountSession::isAwaitingRestore() && RequestIdentity::current().userID == 0)
        removeStoredThreads(); // the session may have ended before this was created
    // The profile notification only reports later changes, so a user who is already signed in has
    // to be picked up here.
    beginSession();
}

void P2GMessageThreadsViewModel::beginSession()
{
    const qint64 user = RequestIdentity::current().userID;
    // Profile changes also arrive for the same user, and must not load everything again. After
    // endSession, userID_ is 0, so the same user's return does pass.
    if (user == userID_ || user == 0)
        return;
    // Must be set before the loading below, because withStoredAuthorisations discards its callback
    // while there is no user.
    userID_ = user;
    // Their end() calls would thus be missing, and running_ would stay above 0. state() would then
    // remain at -1, and the local read counts could no longer be cleared by a refresh.
    readMarks_ = {}; // the responses of the former session are dropped
    services_->persistence.setUserIdentifier(user);
    services_->persistence.loadResvanaNumbersAndPincodes(
        AccountSession::current().guard([this](const P2GPersistenceService::Pairs &pairs) {
            for (const P2GResvanaNumberPinPair &pair : pairs)
                pincodes_.insert(pair.resvanaNumber, pair.pinCode);
            // Set before the callbacks run, so that one that asks for the authorisations again is
            // served at once. The exchange empties the member first, which keeps the loop valid if
            // a callback adds to it.
            authorisationsLoaded_ = true;
            for (const auto &completion : std::exchange(awaitingAuthorisations_, {}))
                completion();
        }));
    loadPersistedThreads();
    refreshThreadsIfNeeded();
    // The map holds weak pointers and may contain models that are gone; those are skipped.
    for (const auto &thread : threadViewModels_.values()) {
        if (const auto model = thread.lock())
            model->continueInCurrentSession();
    }
}

void P2GMessageThreadsViewModel::removeStoredThreads() const
{
    services_->intercomPersistence.removeAll();
    services_->persistence.removeResvanaNumbersAndPincodes();
}

void P2GMessageThreadsViewModel::endSession()
{
    // From here on no thread models are handed out, and refreshThreads answers without a request.
    // What is cleared below belongs to the session; threads_, the list and the local read counts
    // stay until forgetUser.
    userID_ = 0;
    removeStoredThreads();
    updatedSinceRequest_.clear();
    pincodes_.clear();
    authorisationsLoaded_ = false;
    // The waiting callbacks are discarded without being called, as are the refresh completions
    // below.
    awaitingAuthorisations_.clear();
    refreshCompletions_.clear();
    lastUpdateDate_ = {};
    hasFailedToLoad_ = false;
    // The guarded responses that would have reset this flag and the next one no longer run, so
    // both are reset here and observers are told.
    setRefreshingThreads(false);
    if (std::exchange(isLoadingPersistedThreads_, false))
        NotificationCenter::post(P2GMessageThreadsViewModelLoadingPersistedThreadsChangedNotification, this);
}

void P2GMessageThreadsViewModel::forgetUser()
{
    threads_.clear();
    threadViewModels_.clear();
    // Lets loadPersistedThreads show the next user's stored threads, which it doesn't do once
    // threads have been downloaded.
    threadsDownloaded_ = false;
    localReadCounts_.clear();
    repliedRequestIdentifiers_.clear();
    // Goes through the setter so that observers get the removals and the unread totals drop to 0.
    setRecentThreads({});
}

// Authorisations

void P2GMessageThreadsViewModel::withStoredAuthorisations(const std::function<void()> &completion)
{
    if (authorisationsLoaded_)
        completion();
    else if (userID_ != 0)
        awaitingAuthorisations_.push_back(completion);
}

void P2GMessageThreadsViewModel::authorise(const QString &threadIdentifier, const AuthorisationCompletion &completion)
{
    // Tries the stored pincodes first and asks the server only if the thread isn't among them.
    // While signed out, the completion isn't called.
    withStoredAuthorisations([=, this] {
        if (isAuthorised(threadIdentifier))
            return completion({threadIdentifier, pincodes_[threadIdentifier]}, {});
        refreshAuthorisations([=, this](const Error &error) {
            // The pincode decides, not the error: if the thread is known by now, a failed request
            // doesn't matter. If the request succeeds without this thread, the caller still gets
            // an error, with code 0.
            if (isAuthorised(threadIdentifier))
                completion({threadIdentifier, pincodes_[threadIdentifier]}, {});
            else
                completion({}, error ? error : Error("P2GThreadErrorDomain", 0));
        });
    });
}

void P2GMessageThreadsViewModel::refreshAuthorisations(const std::function<void(const Error &)> &completion)
{
    services_->xmlNetworking.getMessengerThreadAuthorizations(
        AccountSession::current().guard([=, this](const P2GPersistenceService::Pairs &pairs, const Error &error) {
            if (!error) {
                // The response replaces the whole set, so a thread that is missing from it is no
                // longer authorised. After an error the known pincodes stay in use.
                pincodes_.clear();
                for (const P2GResvanaNumberPinPair &pair : pairs)
                    pincodes_.insert(pair.resvanaNumber, pair.pinCode);
                services_->persistence.replaceResvanaNumbersAndPincodes(pairs);
            }
            completion(error);
        }));
}

// Loading

void P2GMessageThreadsViewModel::loadPersistedThreads()
{
    isLoadingPersistedThreads_ = true;
    NotificationCenter::post(P2GMessageThreadsViewModelLoadingPersistedThreadsChangedNotification, this);
    // Taken once, so that the guards made later in the nested callbacks belong to this session
    // too.
    const AccountSession session = AccountSession::current();
    const auto showThreads = session.guard([this](const P2GMessageThreads &threads) {
        isLoadingPersistedThreads_ = false;
        // Downloaded threads are newer than the stored ones and must not be replaced by them. This
        // also holds when the same user returns, because the flag outlives the session.
        if (!threadsDownloaded_)
            replaceThreads(withUpdatedThreads(threads));
        NotificationCenter::post(P2GMessageThreadsViewModelLoadingPersistedThreadsChangedNotification, this);
    });
    withStoredAuthorisations([=, this] {
        // The read counts are loaded before the threads, so that the unread totals are right as
        // soon as the list appears.
        services_->persistence.loadLocalReadCounts(session.guard([=, this](const QHash<QString, int> &counts) {
            // After a download, receiveOverview may have cleared these counts. Bringing them back
            // would subtract the same messages twice.
            if (!threadsDownloaded_)
                localReadCounts_.insert(counts);
            services_->intercomPersistence.loadThreadsForThreadIdentifiers(pincodes_.keys(), showThreads);
        }));
    });
}

void P2GMessageThreadsViewModel::refreshThreadsIfNeeded()
{
    if (isStale(lastUpdateDate_, messagingRefreshInterval))
        refreshThreads();
}

void P2GMessageThreadsViewModel::refreshThreads(const Completion &completion)
{
    // The caller is answered at once, with neither threads nor an error.
    if (userID_ == 0) {
        if (completion)
            completion(false, {});
        return;
    }
    // Added before the check below, so that a call during a running refresh gets that refresh's
    // result.
    if (completion)
        refreshCompletions_.push_back(completion);
    if (isRefreshingThreads_)
        return;
    // From now on the set collects the threads that change while the request is running;
    // withUpdatedThreads keeps them from being overwritten.
    updatedSinceRequest_.clear();
    setRefreshingThreads(true);

    // The state of the read marks is taken before either request starts. If begun_ is 3 and
    // nothing is running, it is 3; a mark that begins before the overview arrives makes begun_ 4,
    // and the local counts are kept. If a mark is already running, the state is -1, which matches
    // no value of begun_.
    const P2GIntercomNetworkingService::ThreadsCompletion received = AccountSession::current().guard(
        [this, marks = readMarks_.state()](const P2GMessageThreads &overview, const Error &error) {
            if (error)
                finishRefresh(false, error);
            else
                receiveOverview(overview, marks);
        });
    refreshAuthorisations([=, this](const Error &error) {
        if (error)
            return finishRefresh(false, error);
        P2GPersistenceService::Pairs pairs;
        for (const auto &[number, pin] : pincodes_.asKeyValueRange())
            pairs.push_back({number, pin});
        // Without authorisations there is nothing to ask for. This is handled like an empty
        // response, so the refresh succeeds and old threads leave the list.
        if (pairs.empty())
            received({}, {});
        else
            services_->intercomNetworking.getThreadsOverviewWithResvanaNumberAndPinPairs(pairs, received);
    });
}

void P2GMessageThreadsViewModel::receiveOverview(const P2GMessageThreads &overview, int readMarksBeforeRequest)
{
    P2GMessageThreads threads = withUpdatedThreads(overview);
    // Removed before storing and listing, so these threads are missing from threads_ as well as
    // from the inbox.
    std::erase_if(threads, [](const auto &thread) { return thread.messageThread.hotelNonResponsive; });
    services_->intercomPersistence.insertOrUpdateThreads(threads);
    threadsDownloaded_ = true;
    lastUpdateDate_ = Calendar::now();
    replaceThreads(threads);
    // Comes after replaceThreads, so that the old server counts are gone. With 3 unread on the
    // server and 3 read here, clearing first would briefly show 3 unread messages instead of 0.
    // The loop runs over a copy of the keys, since each call removes one.
    if (readMarks_.areCountedSince(readMarksBeforeRequest)) {
        for (const QString &identifier : localReadCounts_.keys())
            clearLocallyReadCountForThreadWithIdentifier(identifier);
    }
    finishRefresh(!threads.empty(), {});
}

void P2GMessageThreadsViewModel::finishRefresh(bool hasThreads, const Error &error)
{
    hasFailedToLoad_ = bool(error);
    // Reset before the completions run, so that one of them can start a new refresh. Its
    // completion then goes into the emptied member and waits for the new result.
    setRefreshingThreads(false);
    for (const Completion &completion : std::exchange(refreshCompletions_, {}))
        completion(hasThreads, error);
}

void P2GMessageThreadsViewModel::setRefreshingThreads(bool isRefreshing)
{
    if (std::exchange(isRefreshingThreads_, isRefreshing) != isRefreshing)
        NotificationCenter::post(P2GMessageThreadsViewModelRefreshingThreadsChangedNotification, this);
}

// Threads

// A push or an open thread can bring a message while the threads are being loaded.
P2GMessageThreads P2GMessageThreadsViewModel::withUpdatedThreads(P2GMessageThreads loaded) const
{
    for (const auto &[identifier, updated] : recentThreads_) {
        // Threads without a recent update are left to the loaded data, so those that it lacks
        // disappear.
        if (!updatedSinceRequest_.contains(identifier))
            continue;
        // An updated thread that the loaded data lacks is added. Otherwise the later message wins,
        // and with equal timestamps the updated thread does.
        const auto older =
            std::ranges::find(loaded, identifier, [](const auto &thread) { return thread.messageThread.identifier; });
        if (older == loaded.end())
            loaded.push_back(updated);
        else if (updated.latestMessageTimestamp() >= older->latestMessageTimestamp())
            *older = updated;
    }
    return loaded;
}

void P2GMessageThreadsViewModel::replaceThreads(const P2GMessageThreads &threads)
{
    // threads_ takes every thread, so that a model can be created for one that the inbox doesn't
    // list.
    threads_.clear();
    P2GMessageThreads recent;
    for (const P2GMessageThreadWithRecentMessages &thread : threads) {
        threads_.insert(thread.messageThread.identifier, thread.messageThread);
        if (thread.messageThread.recent)
            recent.push_back(thread);
    }
    std::ranges::stable_sort(recent, isListedBefore);
    Threads list;
    for (const P2GMessageThreadWithRecentMessages &thread : recent)
        list.add(thread.messageThread.identifier, thread);
    setRecentThreads(list);
}

void P2GMessageThreadsViewModel::updateRefreshedThread(const P2GMessageThreadWithRecentMessages &thread)
{
    const QString &identifier = thread.messageThread.identifier;
    threads_.insert(identifier, thread.messageThread);
    // Protects this version from a response to a request that is already on its way.
    updatedSinceRequest_.insert(identifier);
    services_->intercomPersistence.insertOrUpdateThreads({thread});
    if (!thread.messageThread.recent)
        return;

    const bool isListed = recentThreads_.contains(identifier);
    // A listed thread keeps its row if nothing has changed, or unless the experiment's variant is
    // 1. The variant is only asked for when a listed thread has changed.
    const bool staysInPlace = isListed
        && (recentThreads_.valueFor(identifier) == thread || trackVariant("ios_p2g_sort_order_inbox_fix") != 1);
    Threads list = recentThreads_;
    if (staysInPlace) {
        list.replace(identifier, thread);
    } else {
        if (isListed)
            list.removeAt(list.indexOf(identifier));
        // The list is sorted, so the place is before the first entry that the thread precedes, or
        // at the end if there is none. The old entry has to be removed first, or the index would
        // count it.
        const auto next =
            std::ranges::find_if(list, [&](const auto &entry) { return isListedBefore(thread, entry.value); });
        list.insert(int(next - list.begin()), {{identifier, thread}});
    }
    setRecentThreads(list);
}

void P2GMessageThreadsViewModel::setRecentThreads(const Threads &threads)
{
    // Compared before the assignment and posted after it, so that observers who read the list find
    // the one that the difference leads to.
    const P2GEntityCollectionDiffResult changes = difference(recentThreads_, threads);
    recentThreads_ = threads;
    if (!changes.isEmpty())
        NotificationCenter::post(
            P2GMessageThreadsViewModelThreadsChangedNotification, this,
            {{P2GMessageThreadsViewModelThreadsChangedNotificationDiffResultKey, QVariant::fromValue(changes)}});
    // Recounted even if the list is the same, since the local read counts may have changed.
    recalculateUnreadCount();
}

std::shared_ptr<P2GMessageThreadViewModel>
P2GMessageThreadsViewModel::messageThreadViewModelForThreadWithIdentifier(const QString &identifier)
{
    if (userID_ == 0)
        return nullptr;
    // The map doesn't keep models alive. While someone holds one, each caller gets the same
    // object; after that, a new one replaces the expired entry.
    auto model = threadViewModels_.value(identifier).lock();
    if (!model) {
        const auto thread = threads_.constFind(identifier);
        model = std::make_shared<P2GMessageThreadViewModel>(
            identifier, thread == threads_.constEnd() ? std::nullopt : std::optional(*thread), *this, services_);
        threadViewModels_.insert(identifier, model);
    }
    return model;
}

// Unread messages

int P2GMessageThreadsViewModel::numberOfUnreadMessagesInThread(const P2GMessageThread &thread) const
{
    // With 5 unread on the server and 2 read here, 3 remain. If the server has already counted
    // them and reports 1, the result is 0, not -1.
    return std::max(0, thread.numberOfUnreadMessages - localReadCounts_.value(thread.identifier));
}

void P2GMessageThreadsViewModel::incrementLocallyReadCountForThreadWithIdentifier(const QString &identifier, int count)
{
    if (count == 0)
        return;
    // A negative count takes back earlier marks, but the sum doesn't fall below 0.
    localReadCounts_[identifier] = std::max(0, localReadCounts_.value(identifier) + count);
    services_->persistence.replaceLocalReadCount(localReadCounts_[identifier], identifier);
    localReadCountChanged(identifier);
}

void P2GMessageThreadsViewModel::clearLocallyReadCountForThreadWithIdentifier(const QString &identifier)
{
    if (!localReadCounts_.remove(identifier))
        return;
    services_->persistence.deleteLocalReadCountForResvanaWithIdentifier(identifier);
    localReadCountChanged(identifier);
}

void P2GMessageThreadsViewModel::localReadCountChanged(const QString &identifier)
{
    // A thread that isn't listed has no index to report.
    if (const int index = recentThreads_.indexOf(identifier); index >= 0)
        NotificationCenter::post(
            P2GMessageThreadsViewModelUnreadCountForThreadChangedNotification, this,
            {{P2GMessageThreadsViewModelUnreadCountForThreadChangedNotificationThreadIndexKey, index}});
    recalculateUnreadCount();
}

void P2GMessageThreadsViewModel::recalculateUnreadCount()
{
    int messages = 0, threads = 0;
    for (const auto &entry : recentThreads_) {
        // Only listed threads count. Unread numbers of 3, 0 and 2 give 5 messages in 2 threads.
        const int unread = numberOfUnreadMessagesInThread(entry.value.messageThread);
        messages += unread;
        threads += unread > 0;
    }
    if (std::exchange(unreadMessagesCount_, messages) != messages)
        NotificationCenter::post(P2GMessageThreadsViewModelUnreadMessageCountChangedNotification, this);
    if (std::exchange(unreadThreadsCount_, threads) != threads)
        NotificationCenter::post(P2GMessageThreadsViewModelUnreadThreadCountChangedNotification, this);
}
