#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

class RZKGetDealsDestinationsRequestConfig : public RZKRequestConfig2
{
public:
    QString receiver() const override { return "mobile.getDealsDestinations"; }
};
