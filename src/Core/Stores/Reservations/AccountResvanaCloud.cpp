/*
 * Keeps the reservations of the signed-in account in step with the server, on top of the storage
 * and action queue of ResvanaCloudBase. A refresh gets the first page; each page is parsed, merged
 * and persisted, then didMergePage() saves the token for the next one and ends the action. Further
 * pages follow on their own while isNextPageNeeded_ is set. Linking and unlinking run as queued
 * actions too. Public operations first check the sign-in, and signing out clears the records and
 * aborts what is running.
 */
#include "Core/Stores/Reservations/AccountResvanaCloud.h"

#include "Core/Networking/Requests/MyReservations/RZKLinkResvanaRequestConfig.h"
#include "Core/Networking/Requests/MyReservations/RZKUnlinkResvanaRequestConfig.h"
#include "Core/Stores/Reservations/ResvanaCloudError.h"
#include "Core/Stores/Reservations/Server/MyResvanaRequests.h"
#include "Core/Stores/Reservations/Server/ResvanaResponses.h"
#include "Core/Support/Dates/Dates.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Support/TypedValues.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"

// True means that the completion has already been called with the error, so the caller must return
// without calling it again.
static bool failIfSignedOut(const ResvanasCompletion &completion)
{
    if (RequestIdentity::current().isSignedIn())
        return false;
    if (completion)
        completion({}, resvanaCloudError(ResvanaCloudSignedOut));
    return true;
}

template <class Request>
static Request requestWithNumbersAndPins(const CompletedResvanas &resvanas)
{
    // The two lists run in parallel: the PIN at an index belongs to the number at the same index.
    QStringList numbers, pins;
    for (const auto &resvana : resvanas) {
        numbers << resvana->resvana_id;
        pins << resvana->resvana_pincode;
    }
    return Request(numbers, pins);
}

AccountResvanaCloud::AccountResvanaCloud(std::shared_ptr<HotelCloud> hotelCloud, Callbacks callbacks)
    : ResvanaCloudBase(std::move(hotelCloud), "AccountResvanas", std::move(callbacks)),
      sessionEnd_(AccountSession::onEnd([this](auto) { signOut(); })),
      userProfileObserver_(NotificationCenter::observe(UserProfileChangedNotification, [this](const Notification &) {
          if (!RequestIdentity::current().isSignedIn())
              signOut();
      }))
{
}

void AccountResvanaCloud::signOut()
{
    lastReceivedPaginationToken_.clear();
    beforeRefresh_.clear();
    shortenList();
    removeAllPersistedResvanas();
    // Comes last, so that completions failed by it find the token and the stored reservations
    // already gone.
    abortActions(resvanaCloudError(ResvanaCloudSignedOut));
}

void AccountResvanaCloud::loadPersistedResvanas()
{
    // While a session is still to be restored, being signed out may be temporary. Loading is
    // postponed then, since removing the records would lose those of a user who is about to be
    // signed in again.
    if (RequestIdentity::current().isSignedIn())
        ResvanaCloudBase::loadPersistedResvanas();
    else if (AccountSession::isAwaitingRestore())
        postponeLoad();
    else
        removeAllPersistedResvanas();
}

void AccountResvanaCloud::refreshResvanas(ResvanasCompletion completion)
{
    if (failIfSignedOut(completion))
        return;
    reloadIfLoadFailed();
    // A next page that is still waiting to start then ends without a download, instead of
    // continuing the old list.
    lastReceivedPaginationToken_.clear();
    joinAction(refresh_, [this] { downloadPage(Page::First); }, std::move(completion));
}

bool AccountResvanaCloud::downloadMoreResvanas(ResvanasCompletion completion)
{
    // The completion is called only for the missing sign-in. If there just is no further page, the
    // result false is the only answer.
    if (failIfSignedOut(completion) || !canDownloadMoreResvanas())
        return false;
    // A refresh that was requested meanwhile has cleared the token.
    const auto start = [this] {
        canDownloadMoreResvanas() ? downloadPage(Page::Next, lastReceivedPaginationToken_) : finishAction();
    };
    // From the completion, so that the activity doesn't end between two pages.
    const auto finish = [this, completion](const CompletedResvanas &resvanas, const Error &error) {
        if (completion)
            completion(resvanas, error);
        // The following pages are loaded without a completion, so the caller hears only about the
        // page it asked for. An error ends the chain.
        if (!error && isNextPageNeeded_)
            downloadMoreResvanas({});
    };
    joinAction(nextPage_, start, finish);
    return true;
}

void AccountResvanaCloud::downloadPage(Page page, const QString &token)
{
    // The count is taken when the request goes out. If records have changed by the time the page
    // is to be merged, it may be older than that change, so the same page is downloaded again.
    const auto parse = [=, this, changes = recordChanges_](const QVariant &content) -> std::function<void()> {
        const auto received = resvanasFromGetMyResvanasCallWithPagination(content);
        if (!received)
            return [this] { finishAction({}, badResponseError()); };
        return [=, this, next = received->paginationToken, downloaded = restore(received->resvanas)] {
            if (changes != recordChanges_)
                return downloadPage(page, token);
            mergePage(page, downloaded, next);
        };
    };
    send(requestForAccountResvanas(token), parse);
}

void AccountResvanaCloud::mergePage(Page page, const CompletedResvanas &resvanas, const QString &nextToken)
{
    if (page == Page::First) {
        beforeRefresh_ = downloadedBefore();
        downloadedPages_ = 0;
    }
    // A refresh goes at least as far as the list went before. With 3 pages known, pages 1 and 2
    // ask for another one regardless of dates, and from page 3 on the check-ins decide.
    pagesOfList_ = std::max(pagesOfList_, ++downloadedPages_);
    // The server begins with the latest check-in, so the current stay can be on any page, also behind shorter ones that
    // are over.
    const auto isLongAgo = [today = Calendar::today()](const auto &each) {
        // Goes by the longest possible stay, not by the actual check-out, so it errs towards
        // loading another page.
        return each->checkin.addDays(mostNights) < today;
    };
    // all_of() is true for an empty page, so such a page ends the chain unless earlier downloads
    // went further.
    isNextPageNeeded_ =
        !nextToken.isEmpty() && (downloadedPages_ < pagesOfList_ || !std::ranges::all_of(resvanas, isLongAgo));
    // The next page may have the others, and its download can fail.
    const CompletedResvanas outdated = isNextPageNeeded_ ? CompletedResvanas() : std::exchange(beforeRefresh_, {});
    mergeAndPersist(resvanas, outdated, [=, this](const auto &merged) { didMergePage(page, merged, nextToken); });
}

void AccountResvanaCloud::didMergePage(Page page, const CompletedResvanas &resvanas, const QString &nextToken)
{
    const bool isFirstPage = page == Page::First;
    // If a refresh was requested while a next page was loading, that page's token belongs to the
    // old list and must not replace the cleared one.
    if (isFirstPage || !isRefreshingResvanas())
        lastReceivedPaginationToken_ = nextToken;
    // Queued before finishAction(), so that the next action is already waiting when this one ends.
    if (isFirstPage && !pendingPins_.isEmpty())
        enqueueAction([this] { downloadResvanas(pendingPins_); });
    finishAction(resvanas);
    // After a refresh, the second page is requested whenever there is one. Only from then on does
    // isNextPageNeeded_ decide.
    if (isFirstPage)
        downloadMoreResvanas({});
}

void AccountResvanaCloud::addResvanas(const QStringList &numbers, const QStringList &pins,
                                      ResvanasCompletion completion)
{
    if (!failIfSignedOut(completion))
        ResvanaCloudBase::addResvanas(numbers, pins, std::move(completion));
}

void AccountResvanaCloud::addNewResvana(const RZCompletedResvana &made, ResvanasCompletion completion)
{
    if (!failIfSignedOut(completion))
        ResvanaCloudBase::addNewResvana(made, std::move(completion));
}

void AccountResvanaCloud::linkResvanas(const CompletedResvanas &resvanas, ResvanasCompletion completion)
{
    if (failIfSignedOut(completion))
        return;
    const auto start = [this, resvanas] {
        // Nothing is stored when the server accepts the link; the action just ends.
        sendLinkRequest(requestWithNumbersAndPins<RZKLinkResvanaRequestConfig>(resvanas), [] {});
    };
    enqueueAction(start, std::move(completion));
}

void AccountResvanaCloud::unlinkResvanas(const CompletedResvanas &resvanas, ResvanasCompletion completion)
{
    if (failIfSignedOut(completion))
        return;
    const auto start = [this, resvanas] {
        // The stored reservations are removed only once the server has accepted, so a refused
        // request leaves them in place.
        sendLinkRequest(requestWithNumbersAndPins<RZKUnlinkResvanaRequestConfig>(resvanas), [this, resvanas] {
            for (const auto &resvana : resvanas)
                removePersistedResvana(resvana->resvana_id);
        });
    };
    enqueueAction(start, std::move(completion));
}

void AccountResvanaCloud::sendLinkRequest(const RZKRequisition &request, std::function<void()> accepted)
{
    // The session is noted when the request is sent. If it has ended since, signing out has
    // already aborted this action, and finishing it again could end an action of the next session.
    send(request, [this, accepted, session = AccountSession::current()](const QVariant &content) {
        return [=, this, isAccepted = boolForKey(content.toMap(), "ok")] {
            if (isAccepted)
                accepted();
            if (session.isCurrent())
                finishAction({}, isAccepted ? Error() : resvanaCloudError(ResvanaChangeRefused));
        };
    });
}
