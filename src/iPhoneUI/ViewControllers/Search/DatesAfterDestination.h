#pragma once

#include "Platform/Foundation/Subscription.h"

// Opens the date picker automatically after the first destination is chosen, and again when the user returns after an
// hour or more.
class DatesAfterDestination
{
public:
    DatesAfterDestination();

    // Returns true once when the date picker should open.
    bool take();

private:
    static void decide();
    static void applicationWentToBackground();

    Subscription wentToBackground_, foregroundObserver_;
};
