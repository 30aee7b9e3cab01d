#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Checks the auth token. Not used yet.
class RZKIsLoggedInRequestConfig : public RZKRequestConfig2
{
public:
    QString receiver() const override { return "mobile.isLoggedIn"; }
};
