#pragma once

#include "Platform/Foundation/Subscription.h"

class RZCompletedResvana;

// Offers location access in the background during a stay, once for each reservation.
class BackgroundLocationOffer
{
public:
    // Schedules the offer at most once.
    void scheduleIfNeeded(const RZCompletedResvana &resvana);

private:
    bool alwaysLocationAccessPromptShown_ = false;
    Subscription delay_;
};
