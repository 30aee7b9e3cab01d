#pragma once

#include "Platform/Foundation/Subscription.h"

#include <memory>

// The device's fingerprint reader. A completion runs once, later and on the main thread, unless its subscription has
// ended. Main thread only.
class FingerprintReader
{
public:
    using Completion = std::function<void(bool)>;

    // The desktop's, unless a test has set another.
    static FingerprintReader &shared();
    static void setShared(std::shared_ptr<FingerprintReader> reader);

    virtual ~FingerprintReader() = default;
    // Whether there is a reader on which the user has enrolled a finger.
    virtual Subscription checkAvailability(Completion completion) = 0;
    // Waits for a finger, and reports whether it is the user's. Shows nothing.
    virtual Subscription verify(Completion completion) = 0;
};
