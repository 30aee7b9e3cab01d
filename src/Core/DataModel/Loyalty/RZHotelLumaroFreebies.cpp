/*
 * Filters the names on request, so the raw list keeps the unsupported ones.
 */
#include "Core/DataModel/Loyalty/RZHotelLumaroFreebies.h"

#include "Core/DataModel/Loyalty/RZLumaroFreebieTypes.h"
#include "FoundationExtensions/Sequences.h"

QStringList RZHotelLumaroFreebies::freebies() const
{
    return filtered(freebiesListRaw, RZLumaroFreebieTypes::isValid);
}
