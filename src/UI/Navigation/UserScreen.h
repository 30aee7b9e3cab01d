#pragma once

#include "Core/Support/Identity/RequestIdentity.h"

// Marks a screen with something that belongs to its user, such as a text that isn't sent yet. It closes when they sign
// out or another user signs in. What was begun while signed out belongs to the next user.
class UserScreen
{
public:
    virtual ~UserScreen() = default;
    bool isOfFormerUser() const { return userID_ != 0 && userID_ != RequestIdentity::current().userID; }

private:
    const qint64 userID_ = RequestIdentity::current().userID;
};
