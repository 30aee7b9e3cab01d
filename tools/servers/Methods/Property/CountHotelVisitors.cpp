/*
 * Invents how many people are looking at each property, from its seed and the current minute, so
 * calls within a minute agree.
 */
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

#include "Platform/Foundation/Calendar.h"

static QVariant countHotelVisitors(const ServerCall &call, World &world)
{
    QVariantList counts;
    QList<qint64> ids = call.integers("hotel_ids");
    ids += call.integers("hotel_id");
    for (const qint64 id : ids) {
        const WorldProperty *property = world.property(id);
        // An unknown id still gets an entry, with a count of 0.
        const auto minute = quint64(Calendar::now().toSecsSinceEpoch() / 60);
        // With 120 reviews this is 3, so the count cycles through 0, 1 and 2.
        const int most = property ? 1 + property->reviews / 60 : 1;
        counts +=
            QVariantMap{{"hotel_id", id}, {"count", property ? int((property->seed + minute) % quint64(most)) : 0}};
    }
    return counts;
}
SERVER_METHOD("resvanas.countHotelVisitors", countHotelVisitors);
