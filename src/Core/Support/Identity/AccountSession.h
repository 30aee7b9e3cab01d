#pragma once

#include "Platform/Foundation/Subscription.h"

#include <QString>

#include <atomic>
#include <memory>

// The period in which one user is signed in, or in which the device is signed out. It keeps one account's data away
// from the next account:
//
//     // A store registers how it is cleared, and cancels its requests there.
//     sessionEnd_ = AccountSession::onEnd([this](auto) { request_.cancel(); removeAll(); });
//
//     // Work that can't be cancelled is dropped when it returns.
//     queue.async([session = AccountSession::current()] { ...; if (session.isCurrent()) save(); });
//     load(AccountSession::current().guard([this](const Page &page) { merge(page); }));
//
// A copy may be read on any thread. The static functions are for the main thread.
class AccountSession
{
public:
    enum class End { SignedOut, TokenExpired, UserChanged };

    static AccountSession current();
    // False from the next sign-in or sign-out on, even if the same user returns.
    bool isCurrent() const { return *isCurrent_; }

    // Wraps a callback so that it does nothing once this session is over.
    template <class Callback>
    auto guard(Callback callback) const
    {
        return [session = *this, callback = std::move(callback)](auto &&...arguments) mutable {
            if (session.isCurrent())
                callback(std::forward<decltype(arguments)>(arguments)...);
        };
    }

    // Runs whenever a user's session ends: after RequestIdentity is cleared, and before UserProfileChangedNotification
    // and the next user's sign-in. It doesn't run on a sign-in from the signed-out state.
    static Subscription onEnd(std::function<void(End)> clear);

    // Runs when what a user has typed or opened must go: after a sign-out, or when another user signs in. After an
    // expired session, the same user usually signs in again and needs it. What was begun while signed out belongs to
    // the next user.
    static Subscription onUserChange(std::function<void()> forget);

    // True while a locked keychain keeps the stored user from being signed in. Stores keep that user's files meanwhile.
    static bool isAwaitingRestore();
    static void setAwaitingRestore(bool isAwaiting);

    // For the profile service. Both update RequestIdentity; begin() first ends a session that is still open.
    static void begin(const QString &authToken);
    static void end(End reason);

private:
    struct State;
    static State &state();
    static void startNext();

    AccountSession() = default;

    std::shared_ptr<std::atomic<bool>> isCurrent_ = std::make_shared<std::atomic<bool>>(true);
};
