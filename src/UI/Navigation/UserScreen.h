#pragma once

#include "Core/Support/Identity/RequestIdentity.h"

// Tells a form that keeps its unsent text when it closes whether the text is still its user's. What was begun while
// signed out belongs to the next user.
class UserScreen
{
public:
    bool isOfFormerUser() const { return userID_ != 0 && userID_ != RequestIdentity::current().userID; }

private:
    const qint64 userID_ = RequestIdentity::current().userID;
};
