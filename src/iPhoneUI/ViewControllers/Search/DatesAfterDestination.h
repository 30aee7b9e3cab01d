#pragma once

#include "Platform/Foundation/Subscription.h"

// Travellers who begin to plan pick their dates right after the destination, without a tap in between. That happens
// once, and again when they come back after an hour or more.
class DatesAfterDestination
{
public:
    DatesAfterDestination();

    // True once, when the dates are to be picked now.
    bool take();

private:
    static void decide();
    static void applicationWentToBackground();

    Subscription wentToBackground_, comesBack_;
};
