/*
 * Sends each call to device_ or account_ and brings the two into line when answers arrive. After a
 * successful refresh while signed in, the device's copies are replaced by the account's, the
 * device downloads its remaining reservations, and those that the account lacks may be linked to
 * it. The marks that steer linking are saved by DeviceResvanaCloud and set before a request goes
 * out. Changes in either store reach listeners as notifications sent by this object, and the end
 * of a session prunes what was saved for the account's reservations.
 */
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"

#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Stores/Hotels/HotelCloud.h"
#include "Core/Stores/Reservations/ResvanaCloudError.h"
#include "Core/Support/Dates/Dates.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"

static const QString lastSeenDateKey = QStringLiteral("LastSeenDate");
static const QString lastRefreshedDateKey = QStringLiteral("LastRefreshedDate");

static QVariantMap lastSeenDates()
{
    return KeyValueStorage::defaultStorage().objectForKey(lastSeenDateKey, ResvanaCloudsDomain).toMap();
}

// Tells a refusal from other failures. After a refusal linkToAccount() splits the request or gives
// up, while other failures leave room for another try; removeResvana() may read a refusal as "not
// in this account".
static bool isRefusalOfLink(const Error &error)
{
    return error == resvanaCloudError(ResvanaChangeRefused) || isServerRefusal(error);
}

// Adapts a callback for one reservation to the stores' callbacks for lists. An empty completion is
// allowed, so the result can be called without a check.
static ResvanasCompletion withFirstResvana(AggregateResvanaCloud::ResvanaCompletion completion)
{
    return [completion = std::move(completion)](const CompletedResvanas &resvanas, const Error &error) {
        if (completion)
            completion(resvanas.empty() ? nullptr : resvanas.front(), error);
    };
}

const std::shared_ptr<AggregateResvanaCloud> &AggregateResvanaCloud::instance()
{
    assertMainThread();
    return singleton([] { return std::make_shared<AggregateResvanaCloud>(HotelCloud::instance()); });
}

// The subscriptions are declared after the stores, so they are created later and destroyed earlier
// than device_ and account_, which their callbacks use.
AggregateResvanaCloud::AggregateResvanaCloud(const std::shared_ptr<HotelCloud> &hotelCloud)
    : hotelCloud_(hotelCloud), device_(hotelCloud, storeCallbacks()), account_(hotelCloud, storeCallbacks()),
      sessionEnd_(AccountSession::onEnd([this](auto reason) { forgetAccount(reason); })),
      // It decides which stays are past, current or coming.
      dayChanges_(
          Calendar::observeToday([this] { NotificationCenter::post(ResvanaCloudResvanasUpdatedNotification, this); })),
      // So that every screen that follows reservations shows their prices again.
      currencyChanges_(CurrencyManager::instance()->observe(
          "displayCurrency", [this] { NotificationCenter::post(ResvanaCloudResvanasUpdatedNotification, this); }))
{
    userIsAuthenticatedObserver_ =
        NotificationCenter::observe(UserProfileChangedNotification, [this](const Notification &notice) {
            const UserProfileChange change(notice.info);
            if (change.hasSignedIn() || change.hasSignedOut())
                refreshResvanas();
        });
    loadLastRefreshedDateInBackground();
    if (!RequestIdentity::current().isSignedIn() && !AccountSession::isAwaitingRestore())
        device_.migrateLegacyResvanas(KeyValueStorageRecentsDomain, "resvanas");
    device_.loadPersistedResvanas();
    account_.loadPersistedResvanas();
}

ResvanaCloudBase::Callbacks AggregateResvanaCloud::storeCallbacks()
{
    return {.resvanasChanged = [this] { NotificationCenter::post(ResvanaCloudResvanasUpdatedNotification, this); },
            .activityChanged = [this] { postActivityChanges(); }};
}

// Compares the combined state of both stores with the one last posted. If the device store
// finishes while the account store is still refreshing, the state stays true and nothing is posted
// until both are done. The new state is saved before the post, so a listener that causes another
// call here meets the current value.
void AggregateResvanaCloud::postActivityChanges()
{
    if (std::exchange(wasRefreshing_, isRefreshingResvanas()) != isRefreshingResvanas())
        NotificationCenter::post(ResvanaCloudRefreshingResvanasChangedNotification, this);
    if (std::exchange(wasDownloadingMore_, isDownloadingMoreResvanas()) != isDownloadingMoreResvanas())
        NotificationCenter::post(ResvanaCloudDownloadingMoreResvanasChangedNotification, this);
}

CompletedResvanas AggregateResvanaCloud::resvanas() const
{
    trackExposure("ugc_resvanas_sync_crash_fix");
    auto all = account_.resvanasForIdentifiers();
    // insert() skips numbers that are already there, so the account's entries must go in first.
    // With 1 and 2 in the account and 2 and 3 on the device, the result is 1, 2 and 3, and 2 is
    // the account's.
    all.insert(device_.resvanasForIdentifiers().begin(), device_.resvanasForIdentifiers().end());
    return mapped(all, [](const auto &entry) { return entry.second; });
}

CompletedResvanas AggregateResvanaCloud::accountResvanas() const
{
    return mapped(account_.resvanasForIdentifiers(), [](const auto &entry) { return entry.second; });
}

std::shared_ptr<RZCompletedResvana> AggregateResvanaCloud::storedResvanaWithIdentifier(const QString &number) const
{
    for (const auto *stored : {&account_.resvanasForIdentifiers(), &device_.resvanasForIdentifiers()}) {
        if (const auto found = stored->find(number); found != stored->end())
            return found->second;
    }
    return nullptr;
}

void AggregateResvanaCloud::refreshResvanas(ResvanasCompletion completion)
{
    const bool isSignedIn = RequestIdentity::current().isSignedIn();
    // The sign-in state is the one from the start of the refresh, so the answer is handled
    // according to the store that gave it. A failure leaves the last refresh date as it was.
    const auto finish = [this, isSignedIn, completion](const CompletedResvanas &resvanas, const Error &error) {
        if (!error && isSignedIn)
            didRefreshAccount();
        if (!error)
            setLastRefreshDate(Calendar::now());
        if (completion)
            completion(resvanas, error);
    };
    if (isSignedIn)
        account_.refreshResvanas(finish);
    else
        device_.refreshResvanas(finish);
}

// The device may hold reservations that the account doesn't, and copies of those that it does.
void AggregateResvanaCloud::didRefreshAccount()
{
    // The order saves downloads: shared entries are overwritten from memory, and the device then
    // downloads only numbers that the account lacks. Nobody waits for that download, and its
    // failure doesn't reach the caller of refreshResvanas().
    device_.replaceWithCopiesFrom(account_.resvanasForIdentifiers());
    device_.refreshResvanas({}, account_.resvanasForIdentifiers());
    linkDeviceResvanasToAccountIfPresent();
}

bool AggregateResvanaCloud::refreshResvanasIfNeeded(ResvanasCompletion completion)
{
    constexpr qint64 secondsBetweenRefreshes = 300;
    if (!isStale(lastRefreshDate_, secondsBetweenRefreshes))
        return false;
    refreshResvanas(std::move(completion));
    return true;
}

void AggregateResvanaCloud::updateTexts()
{
    // Running downloads may bring texts in the old language, so they are repeated first. The
    // hotels' texts follow, then the reservations, and finally both stores attach the hotels again
    // before listeners are told. That last step ignores the error, so it also runs if the
    // reservations couldn't be refreshed.
    device_.repeatRunningDownload();
    account_.repeatRunningDownload();
    const auto refreshed = guarded(this, [this](const CompletedResvanas &, const Error &) {
        // The refresh may have begun in the old language.
        device_.attachHotels();
        account_.attachHotels();
        NotificationCenter::post(ResvanaCloudResvanasUpdatedNotification, this);
    });
    hotelCloud_->updateTexts(guarded(this, [this, refreshed] { refreshResvanas(refreshed); }));
}

void AggregateResvanaCloud::refreshResvana(const RZCompletedResvana &resvana, ResvanaCompletion completion)
{
    const QString number = resvana.resvana_id;
    const ResvanasCompletion finish = withFirstResvana(std::move(completion));
    if (!RequestIdentity::current().isSignedIn())
        return device_.refreshResvana(number, finish);
    account_.refreshResvana(number, [this, number, finish](const CompletedResvanas &refreshed, const Error &error) {
        // Neither the server's answer nor the account store has the number, so the device store is
        // tried with its own download. If the account store does hold it, the caller gets the
        // error.
        if (error == resvanaCloudError(ResvanaNotFound) && !account_.resvanasForIdentifiers().contains(number))
            return device_.refreshResvana(number, finish);
        if (!error)
            device_.replaceResvanaIfPresentWithRefreshedResvana(refreshed.front());
        finish(refreshed, error);
    });
}

void AggregateResvanaCloud::refreshResvanaWithIdentifier(const QString &number)
{
    const auto stored = storedResvanaWithIdentifier(number);
    if (stored && ResvanaCloudBase::isNumbered(*stored))
        refreshResvana(*stored);
    else
        refreshResvanas();
}

void AggregateResvanaCloud::changeRecord(const QString &number, const ResvanasPersistence::Change &change)
{
    device_.changeRecord(number, change);
    account_.changeRecord(number, change);
}

void AggregateResvanaCloud::addResvana(const QString &number, const QString &pin, ResvanaCompletion completion)
{
    if (RequestIdentity::current().isSignedIn())
        account_.addResvanas({number}, {pin}, withFirstResvana(std::move(completion)));
    else
        addDeviceResvana(number, pin, std::move(completion));
}

void AggregateResvanaCloud::addDeviceResvana(const QString &number, const QString &pin, ResvanaCompletion completion)
{
    // The session is remembered so that the reservation isn't marked for a different user who
    // signed in during the download.
    const auto finish = [this, number, session = AccountSession::current(),
                         completion = withFirstResvana(std::move(completion))](const CompletedResvanas &added,
                                                                               const Error &error) {
        if (!error && session.isCurrent())
            DeviceResvanaCloud::didAddForUser(number);
        // One of the account's mustn't stay on the device when the user signs out.
        if (!error)
            linkDeviceResvanasToAccountIfPresent();
        completion(added, error);
    };
    // Only a signed-in user's addition is marked before the download. A guest's new one gets no
    // mark, which lets the next account that signs in ask for it; see mayAskToLink().
    if (RequestIdentity::current().isSignedIn())
        device_.willAddForUser(number);
    device_.addResvanas({number}, {pin}, finish);
}

void AggregateResvanaCloud::addNotifiedResvana(const QString &number, const QString &pin, ResvanaCompletion completion)
{
    // Marked before the download, because the user may sign in or out during it.
    device_.willAddForUser(number);
    // The mark doesn't mean that the account has it. It keeps mayAskToLink() false, so no link
    // request is sent, and together with the user's mark it makes sessionEnded() remove the
    // reservation.
    if (RequestIdentity::current().isSignedIn())
        DeviceResvanaCloud::setLink({number}, DeviceResvanaCloud::Link::InAccount);
    // If nothing was stored, both marks are taken back, so that adding the same number later
    // starts afresh.
    const auto finish = [this, number, completion = withFirstResvana(std::move(completion))](
                            const CompletedResvanas &added, const Error &error) {
        // An earlier download may have stored it, if the link was opened twice.
        if (error && !device_.resvanasForIdentifiers().contains(number))
            DeviceResvanaCloud::forget({number});
        completion(added, error);
    };
    device_.addResvanas({number}, {pin}, finish);
}

void AggregateResvanaCloud::addNewResvana(const RZCompletedResvana &made, ResvanaCompletion completion)
{
    if (RequestIdentity::current().isSignedIn())
        account_.addNewResvana(made, withFirstResvana(std::move(completion)));
    else
        addNewDeviceResvana(made, std::move(completion));
}

void AggregateResvanaCloud::addNewDeviceResvana(const RZCompletedResvana &made, ResvanaCompletion completion)
{
    device_.addNewResvana(made, withFirstResvana(std::move(completion)));
}

void AggregateResvanaCloud::updateResvanas(const QStringList &numbers, const QStringList &pins,
                                           std::function<void()> completion)
{
    const auto finish = [completion](const CompletedResvanas &, const Error &) {
        if (completion)
            completion();
    };
    // Numbers and pins go in pairs, so three numbers with two pins complete at once, without a
    // download.
    if (numbers.isEmpty() || numbers.size() != pins.size())
        return finish({}, {});
    account_.addResvanas(numbers, pins, finish);
}

void AggregateResvanaCloud::removeResvana(const RZCompletedResvana &resvana,
                                          std::function<void(const Error &)> completion)
{
    const QString number = resvana.resvana_id;
    const auto finish = [completion](const CompletedResvanas &, const Error &error) {
        if (completion)
            completion(error);
    };
    const auto inAccount = account_.resvanasForIdentifiers().find(number);
    // The account may also have it on a page that isn't loaded.
    const bool isOnlyOnDevice = inAccount == account_.resvanasForIdentifiers().end()
        && DeviceResvanaCloud::linkOf(number) == DeviceResvanaCloud::Link::NotAsked;
    const auto stored = storedResvanaWithIdentifier(number);
    if (isOnlyOnDevice || !stored || !RequestIdentity::current().isSignedIn())
        return device_.removeResvana(number, finish);
    // Worked out now, because the account's map may have changed when the answer arrives.
    const bool isKnownToBeInAccount = inAccount != account_.resvanasForIdentifiers().end();
    account_.unlinkResvanas({stored}, [=, this](const CompletedResvanas &, const Error &error) {
        // If the account was only suspected to have it, a refusal is taken to mean that it
        // doesn't, and the device's entry can go. For a known one, or after another error, the
        // device keeps its entry and the caller gets the error.
        if (error && (isKnownToBeInAccount || !isRefusalOfLink(error)))
            return finish({}, error);
        account_.refreshResvanas({});
        device_.removeResvana(number, finish);
    });
}

// Sorts the device's reservations by what the account has loaded. If the device has 1, 2 and 3,
// the account has 1, and 2 was asked about before, then 1 is marked as in the account, 2 is left
// alone, and 3 is sent if mayAskToLink() agrees.
void AggregateResvanaCloud::linkDeviceResvanasToAccountIfPresent()
{
    QStringList inAccount;
    CompletedResvanas unlinked;
    for (const auto &[number, resvana] : device_.resvanasForIdentifiers()) {
        if (account_.resvanasForIdentifiers().contains(number))
            inAccount << number;
        else if (DeviceResvanaCloud::mayAskToLink(*resvana) && ResvanaCloudBase::isNumbered(*resvana))
            unlinked.push_back(resvana);
    }
    device_.setInAccount(inAccount);
    if (!unlinked.empty() && RequestIdentity::current().isSignedIn())
        linkToAccount(unlinked);
}

// Sends one request for all and falls back to one for each. The marks end the recursion: a single
// number becomes InAccount on success and stays Asked on refusal. If 1, 2 and 3 are refused
// together because of 2, each is sent alone; 1 and 3 can then be linked, and 2 stays Asked.
void AggregateResvanaCloud::linkToAccount(const CompletedResvanas &resvanas)
{
    using Link = DeviceResvanaCloud::Link;
    const QStringList numbers = mapped(QList(resvanas.begin(), resvanas.end()), &RZCompletedResvana::resvana_id);
    // Marked before the request, because the server may carry it out even if a sign-out cancels it.
    DeviceResvanaCloud::setLink(numbers, Link::Asked);
    account_.linkResvanas(resvanas, [=, this](const CompletedResvanas &, const Error &error) {
        if (!error) {
            // Of several, the server skips those that it doesn't know.
            if (numbers.size() == 1)
                device_.setInAccount(numbers);
            // After a request for several, only the refreshed list shows which were taken. If this
            // refresh fails they stay Asked, and a later successful one still marks those that it
            // finds in the account.
            account_.refreshResvanas([=, this](const CompletedResvanas &, const Error &refreshError) {
                if (refreshError)
                    return;
                // Must run before the loop: it turns Asked into InAccount for those in the
                // refreshed list, which the loop would otherwise send again.
                linkDeviceResvanasToAccountIfPresent();
                // The account may have the others on pages that aren't loaded.
                for (const auto &resvana : resvanas) {
                    if (DeviceResvanaCloud::linkOf(resvana->resvana_id) == Link::Asked)
                        linkToAccount({resvana});
                }
            });
        } else if (isRefusalOfLink(error)) {
            // One that belongs to another account keeps the others out.
            for (const auto &resvana : resvanas.size() > 1 ? resvanas : CompletedResvanas())
                linkToAccount({resvana});
        } else if (error != resvanaCloudError(ResvanaCloudSignedOut)) {
            // Lets a later refresh ask again. After a sign-out the Asked mark is left alone
            // instead, since the server may have linked them already.
            DeviceResvanaCloud::setLink(numbers, Link::NotAsked);
        }
    });
}

QDateTime AggregateResvanaCloud::lastSeenDateForResvana(const RZCompletedResvana &resvana) const
{
    return lastSeenDates().value(resvana.resvana_id).toDateTime();
}

void AggregateResvanaCloud::markResvanaAsViewed(const RZCompletedResvana &resvana)
{
    QVariantMap dates = lastSeenDates();
    dates.insert(resvana.resvana_id, Calendar::now());
    KeyValueStorage::defaultStorage().storeObject(dates, lastSeenDateKey, ResvanaCloudsDomain);
}

// device_ goes first, since the hotels and seen dates to keep are those of the reservations that
// it still holds afterwards. If it keeps 4 and 5, and dates are saved for 4, 5 and 6, the date of
// 6 is dropped.
void AggregateResvanaCloud::forgetAccount(AccountSession::End reason)
{
    device_.sessionEnded(reason);
    std::set<qint64> hotelsOfDevice;
    for (const auto &[number, resvana] : device_.resvanasForIdentifiers())
        hotelsOfDevice.insert(*resvana->hotelIdentifier);
    hotelCloud_->removeBookedHotelsExcept(hotelsOfDevice);

    QVariantMap dates = lastSeenDates();
    dates.removeIf(
        [this](QVariantMap::iterator each) { return !device_.resvanasForIdentifiers().contains(each.key()); });
    KeyValueStorage::defaultStorage().storeObject(dates, lastSeenDateKey, ResvanaCloudsDomain);
    // Otherwise the ended session's last refresh could hold back the first one for the next user.
    setLastRefreshDate({});
}

void AggregateResvanaCloud::setLastRefreshDate(const QDateTime &date)
{
    lastRefreshDate_ = date;
    KeyValueStorage::defaultStorage().storeObject(date.isValid() ? date : QVariant(), lastRefreshedDateKey,
                                                  ResvanaCloudsDomain);
    KeyValueStorage::defaultStorage().synchronizeOnBackground();
}

// Storage is read in the background, but the member is set on the main thread, where the other
// methods use it. A refresh may finish before the saved value arrives; its date is newer and is
// kept.
void AggregateResvanaCloud::loadLastRefreshedDateInBackground()
{
    const auto take = guarded(this, [this](const QVariant &saved) {
        if (!lastRefreshDate_.isValid() && saved.typeId() == QMetaType::QDateTime)
            lastRefreshDate_ = saved.toDateTime();
    });
    DispatchQueue::background().async([take] {
        const QVariant saved =
            KeyValueStorage::defaultStorage().objectForKey(lastRefreshedDateKey, ResvanaCloudsDomain);
        DispatchQueue::main().async([take, saved] { take(saved); });
    });
}

// The links and the refresh date are otherwise synchronized in the background, which may come too
// late when the application ends.
void AggregateResvanaCloud::waitUntilSaved() const
{
    device_.waitUntilSaved();
    account_.waitUntilSaved();
    KeyValueStorage::defaultStorage().synchronize();
}
