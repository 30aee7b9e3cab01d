#pragma once

#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"
#include "Platform/Foundation/Subscription.h"

#include <functional>

// Sends a request until the server has accepted it: again after an interval, or when the device is online again. The
// caller stores what is to be sent, and starts it again after a restart. Main thread only.
class RepeatedRequest
{
public:
    using Completion = std::function<void(const Error &)>;
    // Completes with an empty error once the request needn't be repeated.
    using Send = std::function<RequestHandle(const Completion &)>;

    // The interval and the delay are in seconds.
    RepeatedRequest(double interval, Send send) : interval_(interval), send_(std::move(send)) {}

    // Call it again when what is to be sent has changed. It is then sent after the request that is running.
    void start(double delay = 0);

private:
    void send();
    void sendAfter(double delay);
    void sendWhenConnectionChanges();

    const double interval_;
    const Send send_;
    RequestHandle request_;
    bool isOutdated_ = false;
    Subscription delay_, connectionChanges_; // while it waits
};
