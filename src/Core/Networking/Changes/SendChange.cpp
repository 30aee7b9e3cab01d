#include "Core/Networking/Changes/SendChange.h"

#include "Core/Support/Identity/AccountSession.h"
#include "Platform/Foundation/Clock.h"

namespace {

constexpr int mostRepeats = 2, mostRepeatsWhileProcessing = 10;
constexpr double secondsBeforeRepeat = 1;
// After a timeout the user has waited long enough.
constexpr double secondsForRepeats = 20;

// The server has received the change, and still works on it.
bool isBeingProcessed(const Error &error)
{
    return isServerFault(error) && error.message().contains(QLatin1StringView("already processed"));
}

class ChangeInProgress : public CancellableRequest, public std::enable_shared_from_this<ChangeInProgress>
{
public:
    ChangeInProgress(ServerChange change, ChangeAttempt attempt)
        : change_(std::move(change)), attempt_(std::move(attempt))
    {
    }

    void start()
    {
        ChangeIDs::instance().prepare(change_, [self = shared_from_this()](const QString &id) {
            self->id_ = id;
            self->send();
        });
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
        if (isUnanswered(error) && canRepeat(error)) {
            ++repeats_;
            repeat_ = Clock::after(secondsBeforeRepeat, [self = shared_from_this()] { self->send(); });
            return;
        }
        // Nothing was made under the ID of a refused change, so it stays right for the next attempt.
        if (!error)
            ChangeIDs::instance().didMake(change_);
        attempt_ = nullptr;
        complete();
    }

    // Another user's token must not be sent with this user's change.
    bool canRepeat(const Error &error) const
    {
        return repeats_ < (isBeingProcessed(error) ? mostRepeatsWhileProcessing : mostRepeats)
            && Clock::now() - start_ < secondsForRepeats && session_.isCurrent()
            && !isNotConnectedToNetworkError(error);
    }

    const ServerChange change_;
    const AccountSession session_ = AccountSession::current();
    const double start_ = Clock::now();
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

RequestHandle sendChange(const ServerChange &change, ChangeAttempt attempt)
{
    const auto sending = std::make_shared<ChangeInProgress>(change, std::move(attempt));
    sending->start();
    return RequestHandle(sending);
}
