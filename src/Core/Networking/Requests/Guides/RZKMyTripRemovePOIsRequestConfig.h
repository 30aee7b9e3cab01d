#pragma once

#include "Core/Networking/Requests/Guides/RZKMyTripSavePOIsRequestConfig.h"

// Removes saved places of a guide from the account.
class RZKMyTripRemovePOIsRequestConfig : public RZKMyTripSavePOIsRequestConfig
{
public:
    using RZKMyTripSavePOIsRequestConfig::RZKMyTripSavePOIsRequestConfig;
    QString receiver() const override { return "mobile.myTripRemovePOIs"; }
};
