#pragma once

#include "Core/Support/Identity/RequestIdentity.h"

// Whose details the contact fields of a reservation form have. After an expired session, the same user finds what they
// have typed.
class ContactUser
{
public:
    // Call it when the account has changed. True if a guest has signed in, whose account then fills in the fields.
    bool hasSignedIn()
    {
        if (id_ != 0)
            return false;
        update();
        return id_ != 0;
    }
    // Call it after a sign-out, or when another user has signed in.
    void update() { id_ = RequestIdentity::current().userID; }

private:
    qint64 id_ = RequestIdentity::current().userID;
};
