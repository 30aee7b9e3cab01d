#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// The reservations that have message threads.
class RZKGetMessengerThreadAuthorizationsRequestConfig : public RZKRequestConfig2
{
public:
    RZKGetMessengerThreadAuthorizationsRequestConfig();
    QString receiver() const override { return "mobile.getMessengerThreadAuthorizations"; }
};
