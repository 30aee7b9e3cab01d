/*
 * Hands out one shared, writable set of switches.
 */
#include "Core/DataModel/Loyalty/LoyaltySwitches.h"

#include "Platform/Foundation/Singletons.h"

LoyaltySwitches &LoyaltySwitches::current()
{
    return singleton<LoyaltySwitches>();
}
