#pragma once

#include "Core/Support/Identity/AccountSession.h"

// Tells when texts or files that outlive an expired session belong to a former user: after a sign-out, or when another
// user signs in. After an expired session, the same user usually signs in again and needs them.
class LastUser
{
public:
    explicit LastUser(std::function<void()> forget);

    // Call it when the profile has changed, or before each use.
    void update();

private:
    const std::function<void()> forget_;
    qint64 userID_; // 0 before the first sign-in and after a sign-out
    const Subscription sessionEnd_;
};
