#pragma once

#include "Core/Support/Identity/AccountSession.h"

// Tells a form that keeps its unsent text when it closes whether the text is still its user's. That is so while their
// session has expired. What was begun while signed out belongs to the next user.
class UnsentTextOwner
{
public:
    bool isOfFormerUser() const { return isOfFormerUser_; }

private:
    bool isOfFormerUser_ = false;
    const Subscription userChange_ = AccountSession::onUserChange([this] { isOfFormerUser_ = true; });
};
