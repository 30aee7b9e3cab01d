/*
 * Answers with one flat list of hotel and facility pairs, so a property with three facilities
 * fills three rows and one without facilities fills none.
 */
#include "servers/Methods/PropertyResponses.h"
#include "servers/World/World.h"

QVariant getHotelFacilities(const ServerCall &call, World &world)
{
    QVariantList facilities;
    for (const WorldProperty *property : requestedProperties(call, world)) {
        for (const int facility : property->facilities())
            facilities += QVariantMap{{"hotel_id", property->id}, {"hotelfacilitytype_id", facility}};
    }
    return facilities;
}
