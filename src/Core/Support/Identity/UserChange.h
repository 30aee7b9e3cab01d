#pragma once

#include "Core/Support/Identity/AccountSession.h"

// Calls back when what a user has typed or opened must go: after a sign-out, or when another user signs in. After an
// expired session the same user usually signs in again and needs it. What was begun while signed out belongs to the
// next user.
class UserChange
{
public:
    explicit UserChange(std::function<void()> forget);

private:
    void profileChanged();

    const std::function<void()> forget_;
    qint64 userID_; // of the last user who was signed in, or 0
    const Subscription sessionEnd_, profileChanges_;
};
