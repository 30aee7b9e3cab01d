#pragma once

#include "Core/Support/Identity/AccountSession.h"

// Tells an open reservation form when its texts were typed by a former user: after a sign-out, or when another user
// signs in. After an expired session, the same user usually signs in again and needs them.
class FormUser
{
public:
    explicit FormUser(std::function<void()> forget);

    // Call it when the profile has changed.
    void update();

private:
    const std::function<void()> forget_;
    qint64 userID_; // of the last user who was signed in, or 0
    const Subscription sessionEnd_;
};
