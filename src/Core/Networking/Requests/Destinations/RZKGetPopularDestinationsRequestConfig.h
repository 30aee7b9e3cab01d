#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

class RZKGetPopularDestinationsRequestConfig : public RZKRequestConfig2
{
public:
    QString receiver() const override { return "mobile.getPopularDestinations"; }
};
