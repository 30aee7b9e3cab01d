#pragma once

#include "Core/Messaging/Entities/P2GReservationRequestsInfo.h"
#include "Core/Messaging/Threads/MessagingServices.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Platform/Foundation/Object.h"

class P2GMessageThreadsViewModel;

// Posted for the thread's requests, when the value has changed.
inline const QString P2GMessageThreadRequestsViewModelRefreshingReservationRequestsInfoChanged =
    QStringLiteral("P2GMessageThreadRequestsViewModelRefreshingReservationRequestsInfoChanged");
inline const QString P2GMessageThreadRequestsViewModelReservationRequestsInfoChanged =
    QStringLiteral("P2GMessageThreadRequestsViewModelReservationRequestsInfoChanged");
inline const QString P2GMessageThreadRequestsViewModelRequestsRequiringUserReplyChanged =
    QStringLiteral("P2GMessageThreadRequestsViewModelRequestsRequiringUserReplyChanged");

// The property asks something else than the guest has accepted. The error's message is the new question.
inline constexpr const char *P2GQuestionChangedDomain = "P2GQuestionChangedDomain";

// What the guest can request from the property of one thread, and the property's offers that wait for an answer. Main
// thread only. Each completion runs once, unless the account signs out.
class P2GMessageThreadRequestsViewModel : public Object
{
public:
    using Completion = std::function<void(const Error &)>;

    P2GMessageThreadRequestsViewModel(const QString &threadIdentifier, P2GMessageThreadsViewModel &inbox,
                                      std::shared_ptr<MessagingServices> services);
    // For the thread, when the same user has signed in again.
    void continueInCurrentSession();

    const QString &threadIdentifier() const { return threadIdentifier_; }
    bool isRefreshingReservationRequestsInfo() const { return isRefreshing_; }
    bool isLastRefreshSuccessful() const { return isLastRefreshSuccessful_; }
    // Null before the first refresh and after a failed one.
    const std::shared_ptr<const P2GReservationRequestsInfo> &reservationRequestsInfo() const { return info_; }
    // Oldest first.
    const std::vector<P2GSubmittedRequestInfo> &requestsRequiringUserReply() const { return awaitingReply_; }

    // During a refresh, the requests are loaded once more, because the server may have written its response before the
    // change that this call is for. The completion runs after the last response.
    void refreshReservationRequestsInfo(const Completion &completion = {});
    // Does nothing during a refresh, or if the last one succeeded and is less than five minutes old.
    void refreshReservationRequestsInfoIfNeeded();
    // For polling. Its start isn't posted, so that the error stays visible until the requests are there.
    void retryFailedRefresh();
    // `question` is what the guest has read. An approval isn't sent if the property has changed it since.
    void sendUserReplyToRequestWithIdentifier(qint64 identifier, bool approved, const QString &question,
                                              const Completion &completion);
    // True from sending the reply on, unless it fails.
    bool isReplySentToRequestWithIdentifier(qint64 identifier) const;
    void cancelRequestWithIdentifier(qint64 identifier, const Completion &completion);

private:
    template <class Callback>
    auto retained(Callback callback)
    {
        return session_.guard([self = shared_from_this(), callback](auto &&...arguments) { callback(arguments...); });
    }

    // Null if there is none.
    const P2GSubmittedRequestInfo *requestWithIdentifier(qint64 identifier) const;
    void loadReservationRequestsInfo();
    void setReservationRequestsInfo(std::shared_ptr<const P2GReservationRequestsInfo> info);
    void refreshRequestsRequiringUserReply();
    // For a change of a request. A response can be lost although the server has made the change, so after an error the
    // requests are loaded again first.
    Completion readingBack(qint64 identifier, SubmittedRequestStatus wanted, const Completion &completion);

    const QString threadIdentifier_;
    AccountSession session_ = AccountSession::current();
    P2GMessageThreadsViewModel &inbox_;
    const std::shared_ptr<MessagingServices> services_;

    bool isRefreshing_ = false;
    bool isOutdated_ = false; // whether another refresh was called during the running request
    bool isLastRefreshSuccessful_ = false;
    std::vector<Completion> completions_;
    QDateTime lastRefreshDate_;
    std::shared_ptr<const P2GReservationRequestsInfo> info_;
    std::vector<P2GSubmittedRequestInfo> awaitingReply_;
    QSet<qint64> repliesBeingSent_;
};
