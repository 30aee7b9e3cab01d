/*
 * Lists the facilities of the requested properties as pairs of property and facility number, in
 * one flat list where a property without facilities has no entry.
 */
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

static QVariant getHotelFacilities(const ServerCall &call, World &world)
{
    QVariantList facilities;
    for (const WorldProperty *property : requestedProperties(call, world)) {
        for (const int facility : property->facilities())
            facilities += QVariantMap{{"hotel_id", property->id}, {"hotelfacilitytype_id", facility}};
    }
    return facilities;
}
SERVER_METHOD("resvanas.getHotelFacilities", getHotelFacilities);
