/*
 * Keeps the requests of one thread in step with the server and sends the guest's answers and
 * cancellations. A refresh runs from refreshReservationRequestsInfo through
 * loadReservationRequestsInfo to setReservationRequestsInfo, which derives the offers that still
 * need an answer. Answers and cancellations go through readingBack, which leads to another
 * refresh. isRefreshing_, isOutdated_ and completions_ let overlapping refreshes share requests.
 * The marks for answered offers are kept by the inbox, not here.
 */
#include "Core/Messaging/Threads/P2GMessageThreadRequestsViewModel.h"

#include "Core/Messaging/Threads/P2GMessageThreadsViewModel.h"
#include "Core/Support/Dates/Dates.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/NotificationCenter.h"

P2GMessageThreadRequestsViewModel::P2GMessageThreadRequestsViewModel(const QString &threadIdentifier,
                                                                     P2GMessageThreadsViewModel &inbox,
                                                                     std::shared_ptr<MessagingServices> services)
    : threadIdentifier_(threadIdentifier), inbox_(inbox), services_(std::move(services))
{
}

void P2GMessageThreadRequestsViewModel::continueInCurrentSession()
{
    // Callbacks guarded by the old session no longer end what it began, so its state is reset by
    // hand: a leftover isRefreshing_ would block the refresh below. completions_ is kept, so those
    // still waiting are answered by the new refresh.
    session_ = AccountSession::current();
    repliesBeingSent_.clear();
    isRefreshing_ = false;
    refreshReservationRequestsInfo();
}

void P2GMessageThreadRequestsViewModel::refreshReservationRequestsInfo(const Completion &completion)
{
    if (completion)
        completions_.push_back(completion);
    // Three calls in one action set this to false, true, true, but the load they share starts
    // later and resets it, so one request is made. A call after that start leaves it true and
    // causes another request. Without a current session, the completion waits in completions_.
    isOutdated_ = isRefreshing_;
    if (!session_.isCurrent() || std::exchange(isRefreshing_, true))
        return;
    NotificationCenter::post(P2GMessageThreadRequestsViewModelRefreshingReservationRequestsInfoChanged, this);
    // Later, so that all refreshes of one action share a request.
    DispatchQueue::main().async(retained([this] { loadReservationRequestsInfo(); }));
}

void P2GMessageThreadRequestsViewModel::loadReservationRequestsInfo()
{
    isOutdated_ = false;
    const auto received = [this](const std::shared_ptr<const P2GReservationRequestsInfo> &info, const Error &error) {
        // An outdated response doesn't end the refresh: isRefreshing_ stays true and the
        // completions wait on while the requests are loaded again.
        if (isOutdated_) {
            if (!info_) // better than nothing until the next response
                setReservationRequestsInfo(info);
            return loadReservationRequestsInfo();
        }
        isLastRefreshSuccessful_ = !error;
        if (!error)
            lastRefreshDate_ = Calendar::now();
        // The info and isRefreshing_ are set before the completions run, because those look up
        // requests and can start another refresh. The exchange empties the list first, so what
        // they add waits for that refresh and doesn't disturb the loop.
        setReservationRequestsInfo(info);
        isRefreshing_ = false;
        NotificationCenter::post(P2GMessageThreadRequestsViewModelRefreshingReservationRequestsInfoChanged, this);
        for (const Completion &waiting : std::exchange(completions_, {}))
            waiting(error);
    };
    services_->xmlNetworking.loadReservationRequestsInfoForResvanaWithNumber(threadIdentifier_, retained(received));
}

void P2GMessageThreadRequestsViewModel::refreshReservationRequestsInfoIfNeeded()
{
    if (!isRefreshing_ && (!isLastRefreshSuccessful_ || isStale(lastRefreshDate_, messagingRefreshInterval)))
        refreshReservationRequestsInfo();
}

void P2GMessageThreadRequestsViewModel::retryFailedRefresh()
{
    // Loads directly, since refreshReservationRequestsInfo would post the start. The flag is also
    // false before the first refresh, so this can be the first load.
    if (!isLastRefreshSuccessful_ && session_.isCurrent() && !std::exchange(isRefreshing_, true))
        loadReservationRequestsInfo();
}

void P2GMessageThreadRequestsViewModel::setReservationRequestsInfo(
    std::shared_ptr<const P2GReservationRequestsInfo> info)
{
    // Equal content keeps the old object, so nothing is posted.
    if (info == info_ || (info && info_ && *info == *info_))
        return;
    info_ = std::move(info);
    // The mark hides an offer that the server still lists as waiting. Once the status has moved
    // on, the mark goes, so that the offer is shown if it ever waits again.
    for (const P2GSubmittedRequestInfo &request : orEmpty(info_).submittedRequestInfos) {
        if (request.status != SubmittedRequestStatus::WaitingForGuestResponse)
            inbox_.removeMarkedAsLocallyReplied(request.identifier);
    }
    refreshRequestsRequiringUserReply();
    NotificationCenter::post(P2GMessageThreadRequestsViewModelReservationRequestsInfoChanged, this);
}

void P2GMessageThreadRequestsViewModel::refreshRequestsRequiringUserReply()
{
    auto awaitingReply = filtered(orEmpty(info_).submittedRequestInfos, [this](const auto &request) {
        return request.status == SubmittedRequestStatus::WaitingForGuestResponse
            && !inbox_.requestIsMarkedAsLocallyReplied(request.identifier);
    });
    std::ranges::stable_sort(awaitingReply, {}, &P2GSubmittedRequestInfo::creationDate);
    // The new list is copied into the exchange, not moved, because the old one is compared with it
    // afterwards.
    if (std::exchange(awaitingReply_, awaitingReply) != awaitingReply)
        NotificationCenter::post(P2GMessageThreadRequestsViewModelRequestsRequiringUserReplyChanged, this);
}

const P2GSubmittedRequestInfo *P2GMessageThreadRequestsViewModel::requestWithIdentifier(qint64 identifier) const
{
    // The result points into info_, so it must not be kept beyond the next change of info_.
    const auto &requests = orEmpty(info_).submittedRequestInfos;
    const auto request = std::ranges::find(requests, identifier, &P2GSubmittedRequestInfo::identifier);
    return request == requests.end() ? nullptr : &*request;
}

void P2GMessageThreadRequestsViewModel::sendUserReplyToRequestWithIdentifier(qint64 identifier, bool approved,
                                                                             const QString &question,
                                                                             const Completion &completion)
{
    // Set before an approval's question is checked, so the reply counts as sent during that
    // refresh too.
    repliesBeingSent_.insert(identifier);
    const auto finished = [=, this](const Error &error) {
        repliesBeingSent_.remove(identifier);
        // The inbox's mark takes over from repliesBeingSent_. It must be set before the list is
        // derived again, or the offer would stay in it.
        if (!error) {
            inbox_.markAsLocallyReplied(identifier);
            refreshRequestsRequiringUserReply();
        }
        if (completion)
            completion(error);
    };
    const auto send = [=, this] {
        using enum SubmittedRequestStatus;
        services_->xmlNetworking.sendUserReplyForRequestWithIdentifier(
            identifier, approved, readingBack(identifier, approved ? ApprovedCharge : DeclinedByGuest, finished));
    };
    if (!approved)
        return send();
    refreshReservationRequestsInfo([=, this](const Error &error) {
        // If the guest read "Pay 20?" and the refresh brings "Pay 25?", nothing is sent and the
        // error carries "Pay 25?". A request that is missing or has no question doesn't stop the
        // approval.
        const auto *request = requestWithIdentifier(identifier);
        const QString asked = request ? request->localizedApproveQuestion : QString();
        if (error)
            finished(error);
        else if (!asked.isEmpty() && asked != question)
            finished(Error(P2GQuestionChangedDomain, 0, {{"message", asked}}));
        else
            send();
    });
}

bool P2GMessageThreadRequestsViewModel::isReplySentToRequestWithIdentifier(qint64 identifier) const
{
    return repliesBeingSent_.contains(identifier) || inbox_.requestIsMarkedAsLocallyReplied(identifier);
}

void P2GMessageThreadRequestsViewModel::cancelRequestWithIdentifier(qint64 identifier, const Completion &completion)
{
    services_->xmlNetworking.cancelRequestWithIdentifier(
        identifier, readingBack(identifier, SubmittedRequestStatus::StoppedByGuest, completion));
}

P2GMessageThreadRequestsViewModel::Completion
P2GMessageThreadRequestsViewModel::readingBack(qint64 identifier, SubmittedRequestStatus wanted,
                                               const Completion &completion)
{
    return retained([=, this](const Error &error) {
        const auto finish = [=, this](const Error &) {
            const auto *request = requestWithIdentifier(identifier);
            // After an error, the status decides: if it is the wanted one, the change was made and
            // the completion gets no error. Otherwise it gets the error of the change, not that of
            // the refresh.
            const bool isMade = request && request->status == wanted;
            if (completion)
                completion(isMade ? Error() : error);
        };
        if (error)
            return refreshReservationRequestsInfo(finish);
        // The completion runs before the refresh, so a reply is already marked in the inbox when
        // the new requests arrive.
        finish({});
        refreshReservationRequestsInfo();
    });
}
