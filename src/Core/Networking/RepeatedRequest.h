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

    // Replaces a request that is running or waiting.
    void start(double delay = 0);

private:
    void send();

    const double interval_;
    const Send send_;
    RequestHandle request_;
    Subscription wait_; // for the timer or the network
};
