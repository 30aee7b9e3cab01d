/*
 * Keeps the current session as a shared flag that every copy points to, so that ending a session
 * is seen at once by work that holds a copy. begin() and end() replace the flag, update
 * RequestIdentity and, when a session ends, post a notification with the reason. onEnd() passes
 * that on, and onUserChange() combines it with profile changes to tell a returning user from a new
 * one.
 */
#include "Core/Support/Identity/AccountSession.h"

#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/SessionSingletons.h"

namespace {

const QString sessionEndedNotification = QStringLiteral("AccountSessionEndedNotification");
const QString sessionEndReasonKey = QStringLiteral("reason");

} // namespace

struct AccountSession::State
{
    AccountSession session;
    bool isAwaitingRestore = false;

    // Copies that outlive the state then count as over. Don't copy a State: the copy shares the
    // flag, and destroying it would end the live session.
    ~State() { *session.isCurrent_ = false; }
};

AccountSession::State &AccountSession::state()
{
    return singleton([] { return State{AccountSession()}; });
}

AccountSession AccountSession::current()
{
    return state().session;
}

Subscription AccountSession::onEnd(std::function<void(End)> clear)
{
    return NotificationCenter::observe(sessionEndedNotification, [clear = std::move(clear)](const Notification &ended) {
        clear(End(ended.info.value(sessionEndReasonKey).toInt()));
    });
}

Subscription AccountSession::onUserChange(std::function<void()> forget)
{
    struct Observer
    {
        std::function<void()> forget;
        qint64 lastUserID = RequestIdentity::current().userID;
        Subscription sessionEnd = {}, profileChanges = {};

        // The callback may end the subscription, which destroys this.
        void notify() const
        {
            // Calls a copy, because the original would be destroyed while it runs.
            const auto callback = forget;
            callback();
        }
    };
    const auto observer = std::make_shared<Observer>(Observer{std::move(forget)});
    // The subscriptions hold a plain pointer, since they are members of the observer and a shared
    // one would keep it alive forever.
    observer->sessionEnd = onEnd([observer = observer.get()](End reason) {
        if (reason == End::TokenExpired)
            return;
        // Set before the callback, after which the observer may be gone. With 0 stored, the next
        // user's profile doesn't trigger a second call.
        observer->lastUserID = 0;
        observer->notify();
    });
    observer->profileChanges =
        NotificationCenter::observe(UserProfileChangedNotification, [observer = observer.get()](const auto &) {
            const qint64 userID = RequestIdentity::current().userID;
            // If user 7's session expires, 7 stays stored: 7 signing in again changes nothing,
            // while 9 triggers the callback. After a stored 0, the new ID is only recorded.
            if (userID != 0 && userID != observer->lastUserID && std::exchange(observer->lastUserID, userID) != 0)
                observer->notify();
        });
    // The closure owns the observer, and with it both inner subscriptions.
    return Subscription([observer] {});
}

bool AccountSession::isAwaitingRestore()
{
    return state().isAwaitingRestore;
}

void AccountSession::setAwaitingRestore(bool isAwaiting)
{
    state().isAwaitingRestore = isAwaiting;
}

void AccountSession::begin(const QString &authToken)
{
    Q_ASSERT(!authToken.isEmpty());
    if (RequestIdentity::current().isSignedIn())
        end(End::UserChanged);
    // Starts a new session even after end() has done so, so that work begun while signed out isn't
    // current for this user.
    startNext();
    RequestIdentity::change([&](RequestIdentity &identity) { identity.authToken = authToken; });
}

void AccountSession::end(End reason)
{
    // Comes first, so that guarded callbacks are already dropped while the identity and the stores
    // are being cleared. The device's identifier and location stay in the identity.
    startNext();
    RequestIdentity::change([](RequestIdentity &identity) {
        identity.authToken.clear();
        identity.userID = 0;
        identity.isLumaro = false;
        identity.usesBusinessTool = false;
        identity.bonusPartner.clear();
        identity.bonusPartnerID = 0;
    });
    SessionSingletons::reset();
    NotificationCenter::post(sessionEndedNotification, nullptr, {{sessionEndReasonKey, int(reason)}});
}

void AccountSession::startNext()
{
    *state().session.isCurrent_ = false;
    state().session = AccountSession();
    state().isAwaitingRestore = false;
}
