/*
 * Stands in for a fingerprint reader: verify() stores the completion, and touch() calls it unless
 * the subscription has ended before.
 */
#pragma once

#include "Platform/Biometrics/FingerprintReader.h"
#include "Platform/Foundation/Clock.h"

// A reader that waits until the test touches it.
class FingerprintReaderDouble : public FingerprintReader
{
public:
    Subscription checkAvailability(Completion completion) override
    {
        return Clock::after(0, [this, completion] { completion(isAvailable); });
    }
    Subscription verify(Completion completion) override
    {
        verification_ = std::move(completion);
        return Subscription([this] { verification_ = nullptr; });
    }

    bool isWaitingForFinger() const { return bool(verification_); }
    // Needs a waiting verification. The completion is taken out first, so that it can start
    // another one.
    void touch(bool isUsersFinger) { std::exchange(verification_, nullptr)(isUsersFinger); }

    bool isAvailable = true;

private:
    Completion verification_;
};
