/*
 * Repeats an attempt under one ID until it is answered or the limits on number, time, account and
 * network stop it, and then completes at most once. Each attempt reports its error together with a
 * closure that delivers the result; the closure runs for the last answer, and those of repeated
 * attempts are dropped. The attempt function doubles as the state: it is null once the change is
 * finished or cancelled. A kept change gets its ID from KeptIDs before the first attempt, and the
 * ID is forgotten on a definite answer, before the caller hears of it.
 */
#include "Core/Networking/Changes/SendChange.h"

#include "Core/Networking/ServerURLFunctions.h"
#include "Core/Support/Dates/Dates.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/URLLoading/NetworkMonitor.h"

namespace {

constexpr int mostRepeats = 2, mostRepeatsWhileProcessing = 10;
constexpr double secondsBeforeRepeat = 1;
// After a timeout the user has waited long enough.
constexpr int secondsForRepeats = 20;

// The server has received the change, and still works on it.
bool isBeingProcessed(const Error &error)
{
    return isServerFault(error) && error.message().contains(QLatin1StringView("already processed"));
}

class ChangeInProgress : public CancellableRequest, public std::enable_shared_from_this<ChangeInProgress>
{
public:
    explicit ChangeInProgress(ChangeAttempt attempt) : attempt_(std::move(attempt)) {}

    void start(const QString &id)
    {
        id_ = id;
        send();
    }
    void finish(const std::function<void()> &complete)
    {
        // Emptying attempt_ first makes a second finish() do nothing, and inProgress() is already
        // false when the completion runs.
        if (std::exchange(attempt_, nullptr))
            complete();
    }
    void cancel() override
    {
        attempt_ = nullptr;
        request_.cancel();
        repeat_ = {};
    }
    bool inProgress() const override { return attempt_ != nullptr; }

private:
    void send()
    {
        // start() can come after cancel(), if the handle was cancelled while the ID was being
        // written.
        if (!inProgress())
            return;
        request_ =
            attempt_(id_, [self = shared_from_this()](const Error &error, const std::function<void()> &complete) {
                self->didAnswer(error, complete);
            });
    }

    void didAnswer(const Error &error, const std::function<void()> &complete)
    {
        if (!inProgress())
            return;
        if (!isUnanswered(error) || !canRepeat(error))
            return finish(complete);
        // The limits are checked again after the pause, because the account or the network may
        // have changed meanwhile.
        repeat_ = Clock::after(secondsBeforeRepeat, [=, self = shared_from_this()] {
            // Offline, the error of the repeat would say that the change wasn't sent.
            if (!self->canRepeat(error) || !NetworkMonitor::reaches(ServerURLFunctions::jsonHost()))
                return self->finish(complete);
            ++self->repeats_;
            self->send();
        });
    }

    // Another user's token must not be sent with this user's change.
    bool canRepeat(const Error &error) const
    {
        // After timeouts, repeats_ goes 0, 1, 2, and 2 < 2 ends it: three attempts in all. The
        // limit follows the latest error, so a timeout after five repeats for a busy server ends
        // the change at once.
        return repeats_ < (isBeingProcessed(error) ? mostRepeatsWhileProcessing : mostRepeats)
            && Clock::now() - start_ < secondsForRepeats && !isStale(startTime_, secondsForRepeats)
            && session_.isCurrent() && !isNotConnectedToNetworkError(error);
    }

    const AccountSession session_ = AccountSession::current();
    const double start_ = Clock::now();
    // The clock stands still while the computer sleeps.
    const QDateTime startTime_ = Calendar::now();
    ChangeAttempt attempt_; // null when finished
    QString id_;
    int repeats_ = 0;
    RequestHandle request_;
    Subscription repeat_;
};

} // namespace

bool isUnanswered(const Error &error)
{
    return error && (!isServerFault(error) || error.code() == RPCErrorCodeBadResponse || isBeingProcessed(error));
}

RequestHandle sendChange(ChangeAttempt attempt)
{
    return sendChange(newChangeID(), std::move(attempt));
}

RequestHandle sendChange(const QString &id, ChangeAttempt attempt)
{
    const auto sending = std::make_shared<ChangeInProgress>(std::move(attempt));
    sending->start(id);
    return RequestHandle(sending);
}

RequestHandle sendChange(const KeptChange &change, ChangeAttempt attempt,
                         std::function<void(const Error &error)> notSent)
{
    const auto forgettingID = [attempt = std::move(attempt)](const QString &id, const AnsweredChange &answered) {
        return attempt(id, [id, answered](const Error &error, std::function<void()> complete) {
            // A busy server says nothing about an earlier attempt.
            if (!isUnanswered(error) && (!error || isServerRefusal(error)))
                KeptIDs::instance().forget(id);
            answered(error, std::move(complete));
        });
    };
    // Exists before the ID does, so that the returned handle can cancel during the write. The 20
    // seconds for repeats start here too.
    const auto sending = std::make_shared<ChangeInProgress>(forgettingID);
    KeptIDs::instance().keep(change, [sending, notSent](const KeptChange &kept, const Error &error) {
        if (error && notSent)
            sending->finish([&] { notSent(error); });
        else
            sending->start(kept.id);
    });
    return RequestHandle(sending);
}
