/*
 * Keeps the signed-in user's notifications in step between memory, local persistence and the
 * server. Stored entries are loaded and merged with what arrived meanwhile, and refreshes
 * requested during that load wait for its end. A download then replaces the list, except that
 * local marks the server lacks are kept and sent again. Deleted entries move to a list of their
 * own until the server has dropped them, so that a download can't bring them back. Apart from
 * endSession(), changes to the list go through setNotifications(), which sorts, saves and posts.
 */
#include "Core/Notifications/Center/NotificationsModel.h"

#include "Core/Support/CoreNotifications.h"
#include "Core/Support/Dates/Dates.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"

static bool isSignedIn()
{
    return RequestIdentity::current().isSignedIn();
}

// Returns a pointer into the given records, or null. It must not be used after the records have
// been changed.
template <class Records>
static auto findNotification(Records &notifications, const QString &identifier)
{
    const auto found = std::ranges::find(notifications, identifier, &NotificationRecord::identifier);
    return found == notifications.end() ? nullptr : &*found;
}

static void complete(const NotificationsModel::Completion &completion)
{
    if (completion)
        completion();
}

NotificationsModel &NotificationsModel::sharedModel()
{
    return *singleton([] { return std::make_shared<NotificationsModel>(); });
}

NotificationsModel::NotificationsModel()
    : sessionEnd_(AccountSession::onEnd([this](auto) { endSession(); })),
      userProfileChangedObserver_(
          NotificationCenter::observe(UserProfileChangedNotification, [this](auto) { handleUserLoginOrLogout(); })),
      languageChangedObserver_(NotificationCenter::observe(RZLanguageChange, [this](auto) { handleLanguageChange(); }))
{
}

int NotificationsModel::unviewedNotificationsCount() const
{
    return int(std::ranges::count_if(
        notifications_, [](const NotificationRecord &each) { return !each.isViewed && each.isComplete(); }));
}

// Session

void NotificationsModel::handleUserLoginOrLogout()
{
    // Signing out is handled by endSession().
    if (!isSignedIn())
        return;
    // Makes up for the load that was put off during the restore. It comes before the refresh,
    // which then waits for the stored entries.
    if (std::exchange(isLoadPostponed_, false))
        loadPersistedNotifications();
    refreshNotifications();
}

void NotificationsModel::endSession()
{
    deletedNotifications_.clear();
    badgeCount_ = 0;
    dateOfLastRefresh_ = {};
    isLoadPostponed_ = false;
    // Gives back the count that loadPersistedNotifications() took, so that the model doesn't
    // appear to be loading for ever.
    if (std::exchange(isLoadingPersisted_, false))
        endLoading();
    persistence_.removeAll();
    notifications_.clear();
    // The waiting refreshes aren't run any more, but their callers still get their completion. The
    // queue is emptied first, so a completion can't change the list being walked.
    for (const Completion &completion : std::exchange(refreshesAfterLoading_, {}))
        complete(completion);
    networkingService_.abort(errorWithResvanaCode(kURLAuthenticationError));
    // Reset after the abort, as a download that ends with an error sets this flag.
    hasFailedToLoad_ = false;
    // Posted in any case, because observers may still go by an earlier launch's status.
    status_ = Status::Unknown;
    NotificationCenter::post(NotificationsModelStatusChangedNotification, this);
    NotificationCenter::post(NotificationsModelNotificationsChangedNotification, this);
}

// The texts are in the old language.
void NotificationsModel::handleLanguageChange()
{
    if (!isSignedIn())
        return;
    setNotifications({});
    refreshNotifications();
}

// Loading

void NotificationsModel::loadPersistedNotifications()
{
    if (!isSignedIn()) {
        // During a restore it isn't known yet whose entries these are, so they are kept for
        // handleUserLoginOrLogout(). Otherwise nobody is signed in and they are removed.
        if (AccountSession::isAwaitingRestore())
            isLoadPostponed_ = true;
        else
            persistence_.removeAll();
        return;
    }
    // From here on save() does nothing and refreshes are queued.
    isLoadingPersisted_ = true;
    beginLoading();
    persistence_.load(AccountSession::current().guard(
        [this](const NotificationsPersistence::Contents &contents) { receivePersisted(contents); }));
}

void NotificationsModel::receivePersisted(const NotificationsPersistence::Contents &contents)
{
    // Cleared first: otherwise setNotifications() below wouldn't save, and the queued refreshes
    // would be queued again.
    isLoadingPersisted_ = false;
    // Pushes may have arrived meanwhile.
    NotificationRecords notifications = notifications_;
    // Entries in memory win. With A in memory and A and B stored, the stored A is ignored and B is
    // added.
    for (const NotificationRecord &stored : contents.notifications) {
        if (!findNotification(notifications, stored.identifier)
            && !findNotification(deletedNotifications_, stored.identifier))
            notifications.push_back(stored);
    }
    // A stored deletion also removes an entry that a push has brought back during the load.
    for (const NotificationRecord &stored : contents.deleted) {
        std::erase_if(notifications, [&](const auto &each) { return each.identifier == stored.identifier; });
        if (!findNotification(deletedNotifications_, stored.identifier))
            deletedNotifications_.push_back(stored);
    }
    setNotifications(std::move(notifications));
    // Started before endLoading(), so the count goes from 1 to 2 and back to 1 without announcing
    // an end in between.
    for (const Completion &completion : std::exchange(refreshesAfterLoading_, {}))
        refreshNotifications(completion);
    endLoading();
}

void NotificationsModel::refreshNotifications(const Completion &completion)
{
    if (!isSignedIn())
        return complete(completion);
    // An empty completion is queued as well, because the refresh itself is still due.
    if (isLoadingPersisted_)
        return refreshesAfterLoading_.push_back(completion);
    beginLoading();
    networkingService_.downloadAllNotifications([=, this](const auto &response, const Error &error) {
        hasFailedToLoad_ = bool(error);
        if (error)
            dateOfLastRefresh_ = {};
        else
            receiveDownloaded(*response);
        complete(completion);
        endLoading();
    });
}

void NotificationsModel::refreshNotificationsIfStale()
{
    constexpr qint64 maximumAge = 900;
    // With a recent download the change is posted although nothing changed, so observers update
    // without a request.
    if (isStale(dateOfLastRefresh_, maximumAge))
        refreshNotifications();
    else
        NotificationCenter::post(NotificationsModelNotificationsChangedNotification, this);
}

void NotificationsModel::receiveDownloaded(const NotificationsResponse &response)
{
    // Count and list are set before anything is posted about status or badge, because those
    // observers read the model. Without a count from the server, 0 is kept, and an unsupported
    // answer leaves the list and its date alone.
    badgeCount_ = response.badgeCount.value_or(0);
    if (response.isSupported) {
        dateOfLastRefresh_ = Calendar::now();
        mergeDownloaded(response.notifications);
    }
    setStatus(response.isSupported ? Status::Supported : Status::NotSupported);
    receiveBadgeCount(response);
}

void NotificationsModel::receiveBadgeCount(const NotificationsResponse &response)
{
    // A count of 0 is posted too; only a missing one is skipped.
    if (response.badgeCount)
        NotificationCenter::post(NotificationsModelReceivedBadgeCountNotification, this,
                                 {{NotificationsModelReceivedBadgeCountKey, *response.badgeCount}});
}

// The server's version wins, except for marks that it doesn't have yet.
void NotificationsModel::mergeDownloaded(NotificationRecords downloaded)
{
    Marks unsent;
    NotificationRecords merged;
    for (NotificationRecord &each : downloaded) {
        // If the server repeats an identifier, its first entry is kept.
        if (findNotification(merged, each.identifier))
            continue;
        if (findNotification(deletedNotifications_, each.identifier)) {
            unsent.deleted << each.identifier;
            continue;
        }
        if (const auto *known = findNotification(notifications_, each.identifier)) {
            // The exchange sets the mark and returns the server's value. If that was false, the
            // server doesn't know of the mark yet and it is sent again; if it was true, there is
            // nothing to send.
            if (known->isViewed && !std::exchange(each.isViewed, true))
                unsent.viewed << each.identifier;
            if (known->isActedUpon && !std::exchange(each.isActedUpon, true))
                unsent.actedUpon << each.identifier;
        }
        merged.push_back(std::move(each));
    }
    // A deletion that the server no longer lists is settled. With A and B deleted here and only B
    // downloaded, A is forgotten while B stays and is sent again.
    std::erase_if(deletedNotifications_,
                  [&](const NotificationRecord &each) { return !unsent.deleted.contains(each.identifier); });
    sendMarks(unsent);
    setNotifications(std::move(merged));
}

void NotificationsModel::addNotification(const NotificationRecord &notification)
{
    // A late push for a known or deleted notification is ignored, so it can't reset marks or undo
    // a deletion.
    if (!isSignedIn() || findNotification(notifications_, notification.identifier)
        || findNotification(deletedNotifications_, notification.identifier))
        return;
    NotificationRecords notifications = notifications_;
    notifications.push_back(notification);
    setNotifications(std::move(notifications));
}

// Marks

void NotificationsModel::markNotificationsAsViewed(const QStringList &identifiers)
{
    Marks marks;
    NotificationRecords notifications = notifications_;
    for (NotificationRecord &each : notifications) {
        // Only entries whose mark really changes are collected. If there are none, nothing is
        // sent, saved or posted.
        if (identifiers.contains(each.identifier) && !std::exchange(each.isViewed, true))
            marks.viewed << each.identifier;
    }
    if (marks.isEmpty())
        return;
    sendMarks(marks);
    setNotifications(std::move(notifications));
}

void NotificationsModel::markAllNotificationsAsViewed()
{
    QStringList identifiers;
    for (const NotificationRecord &each : notifications_)
        identifiers << each.identifier;
    markNotificationsAsViewed(identifiers);
}

void NotificationsModel::markNotificationsAsActedUpon(const QStringList &identifiers)
{
    Marks marks;
    NotificationRecords notifications = notifications_;
    for (NotificationRecord &each : notifications) {
        // An entry is skipped only if it has both marks, because acting upon a notification
        // implies having viewed it.
        if (!identifiers.contains(each.identifier) || (each.isActedUpon && each.isViewed))
            continue;
        each.isActedUpon = each.isViewed = true;
        marks.actedUpon << each.identifier;
    }
    if (marks.isEmpty())
        return;
    marks.viewed = marks.actedUpon;
    sendMarks(marks);
    setNotifications(std::move(notifications));
}

void NotificationsModel::deleteNotifications(const QStringList &identifiers, const Completion &completion)
{
    NotificationRecords remaining;
    Marks marks;
    // Splits the list in one pass: deleted entries go to deletedNotifications_, the others to
    // remaining.
    for (const NotificationRecord &each : notifications_) {
        const bool isDeleted = identifiers.contains(each.identifier);
        (isDeleted ? deletedNotifications_ : remaining).push_back(each);
        if (isDeleted)
            marks.deleted << each.identifier;
    }
    if (marks.isEmpty())
        return complete(completion);
    // Saves the deletion before the request goes out, so it outlasts a request that fails.
    setNotifications(std::move(remaining));
    // The completion waits for the server's answer, even a failed one, and is then handed to
    // afterSaving().
    sendMarks(marks, [=, this] { persistence_.afterSaving([completion] { complete(completion); }); });
}

void NotificationsModel::sendMarks(const Marks &marks, const Completion &completion)
{
    // Returns without calling the completion. deleteNotifications(), the one caller that passes a
    // completion, has ruled out empty marks before.
    if (marks.isEmpty())
        return;
    networkingService_.sendMarks(marks, [=, this](const auto &response, const Error &error) {
        // Deletions are forgotten only when the server confirms the update; until then, each
        // download that still lists them sends them again. The visible list is unaffected, so this
        // saves without posting.
        if (!error && response->wasUpdated && !marks.deleted.isEmpty()) {
            std::erase_if(deletedNotifications_,
                          [&](const NotificationRecord &each) { return marks.deleted.contains(each.identifier); });
            save();
        }
        if (!error)
            receiveBadgeCount(*response);
        complete(completion);
    });
}

// State

void NotificationsModel::setNotifications(NotificationRecords notifications)
{
    // Newest first. Entries with the same date keep their relative order.
    std::ranges::stable_sort(notifications, std::greater(), &NotificationRecord::date);
    notifications_ = std::move(notifications);
    save();
    NotificationCenter::post(NotificationsModelNotificationsChangedNotification, this);
}

void NotificationsModel::save() const
{
    // Saving earlier would replace what is being loaded.
    if (!isLoadingPersisted_)
        persistence_.save({notifications_, deletedNotifications_});
}

void NotificationsModel::setStatus(Status status)
{
    // The status is replaced before posting, so observers read the new one. An unchanged status
    // isn't posted.
    if (std::exchange(status_, status) != status)
        NotificationCenter::post(NotificationsModelStatusChangedNotification, this);
}

void NotificationsModel::beginLoading()
{
    // Overlapping operations are counted, so observers hear only of the first start and the last
    // end: 0, 1, 2, 1, 0 gives two posts.
    if (loadingOperationCount_++ == 0)
        NotificationCenter::post(NotificationsModelLoadingChangedNotification, this);
}

void NotificationsModel::endLoading()
{
    // Must match exactly one beginLoading(); otherwise the count never returns to 0 or falls below
    // it.
    if (--loadingOperationCount_ == 0)
        NotificationCenter::post(NotificationsModelLoadingChangedNotification, this);
}
