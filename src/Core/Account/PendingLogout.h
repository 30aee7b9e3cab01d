#pragma once

#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"
#include "Platform/Foundation/Subscription.h"

// Ends a session on the server after the device has signed out. A failed request is retried, also after a restart.
class PendingLogout
{
public:
    PendingLogout() { scheduleResilentLogoutTimer(); }

    void start(const QString &token);
    void resetResilentLogout();

private:
    void scheduleResilentLogoutTimer();
    void retryLogout();
    void retryFinished(const Error &error);

    RequestHandle firstCall_;
    RequestHandle retryCall_;
    Subscription wait_; // for the timer or the network
};
