/*
 * Decides whether loyalty perks apply, from the current user's identity, the property's freebies
 * and the loyalty switches.
 */
#include "Core/DataModel/Loyalty/RZLumaroFreebiesHelper.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Loyalty/LoyaltySwitches.h"
#include "Core/Support/Identity/RequestIdentity.h"

bool RZLumaroFreebiesHelper::eligible()
{
    const RequestIdentity user = RequestIdentity::current();
    return user.isLumaro && user.isSignedIn();
}

bool RZLumaroFreebiesHelper::freebiesAvailableForHotel(const Hotel &hotel)
{
    // Only supported freebies count, so a property whose names are all unknown has none to offer,
    // even to a member.
    return !hotel.lumaroFreebies.freebies().isEmpty() && eligible();
}

bool RZLumaroFreebiesHelper::checkStrikethroughRatesAvailable()
{
    return LoyaltySwitches::current().strikethroughRates;
}
