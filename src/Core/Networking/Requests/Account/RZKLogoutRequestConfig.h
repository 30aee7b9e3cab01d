#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Ends the session of the auth token. Not used yet.
class RZKLogoutRequestConfig : public RZKRequestConfig2
{
public:
    QString receiver() const override { return "mobile.logout"; }
};
