/*
 * Reads the reservation's number and pincode from the action arguments on each call, without
 * caching them.
 */
#include "Core/Notifications/Center/NotificationRecord.h"

#include "Core/Support/TypedValues.h"

QString NotificationRecord::resvanaIdentifier() const
{
    return stringRepresentationForKey(actionArguments, "hres_id");
}

QString NotificationRecord::pincode() const
{
    return stringRepresentationForKey(actionArguments, "pincode");
}
