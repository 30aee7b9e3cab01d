/*
 * Checks that a session separates one sign-in from the next, even for the same user. Guarded
 * callbacks belong to the session in which they were wrapped, and end observers run between two
 * users, when the old identity is already gone. Session and identity are shared by the process.
 */
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Identity/RequestIdentity.h"

#include <gtest/gtest.h>

TEST(AccountSessionTests, DropsCallbacksOfAnEndedSessionEvenIfTheUserReturns)
{
    AccountSession::begin("ada");
    int total = 0;
    auto add = AccountSession::current().guard([&](int amount) { total += amount; });
    add(1);
    AccountSession::end(AccountSession::End::SignedOut);
    add(10);
    AccountSession::begin("ada");
    // The same name starts a new session, so the callback from the first one stays silent and the
    // total remains 1.
    add(100);
    EXPECT_EQ(total, 1);
}

TEST(AccountSessionTests, ClearsStoresBetweenTwoUsersButNotOnTheFirstSignIn)
{
    QList<AccountSession::End> ends;
    const Subscription clearing = AccountSession::onEnd([&](AccountSession::End reason) {
        EXPECT_FALSE(RequestIdentity::current().isSignedIn());
        ends << reason;
    });
    AccountSession::begin("ada");
    RequestIdentity::change([](RequestIdentity &identity) { identity.isLumaro = true; });
    // Beginning without an explicit end closes the open session with UserChanged.
    AccountSession::begin("ben");
    EXPECT_EQ(ends, QList{AccountSession::End::UserChanged});
    EXPECT_EQ(RequestIdentity::current().authToken, "ben");
    EXPECT_FALSE(RequestIdentity::current().isLumaro);
}

TEST(AccountSessionTests, CallbackCanEndItsOwnSubscription)
{
    const auto captured = std::make_shared<int>();
    const std::weak_ptr observer = captured;
    int calls = 0;
    Subscription changes = AccountSession::onUserChange([&, captured] {
        // These locals copy the references out of the closure, so they stay usable if ending the
        // subscription destroys it. A use count above 1 proves that the closure's own copy of the
        // pointer is still alive while it runs.
        const auto &stillCaptured = observer;
        int &count = calls;
        changes.end();
        count += stillCaptured.use_count() > 1;
    });
    for (const char *user : {"ada", "ben"}) {
        AccountSession::begin(user);
        AccountSession::end(AccountSession::End::SignedOut);
    }
    EXPECT_EQ(calls, 1);
}
