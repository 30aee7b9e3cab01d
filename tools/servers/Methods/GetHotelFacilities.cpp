#include "servers/Methods/ServerCall.h"
#include "servers/World/World.h"

QVariant getHotelFacilities(const ServerCall &call, World &world)
{
    QVariantList facilities;
    for (const qint64 id : call.integers("hotel_ids")) {
        const WorldProperty *property = world.property(id);
        for (const int facility : property ? property->facilities() : QList<int>())
            facilities += QVariantMap{{"hotel_id", id}, {"hotelfacilitytype_id", facility}};
    }
    return facilities;
}
