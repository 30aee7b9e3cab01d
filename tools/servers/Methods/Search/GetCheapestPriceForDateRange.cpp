/*
 * Prices the same party and length of stay for a run of arrival days, by generating the offers of
 * each day and taking the cheapest combination of rooms. Missing arguments fall back to seven
 * days, one night and two adults, and numbers out of range are clamped instead of refused.
 */
#include "servers/Methods/Rooms/RoomCombination.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/Methods/StayArguments.h"
#include "servers/World/World.h"

#include "Platform/Foundation/Calendar.h"

// For each day on which the stay may begin, what it costs then.
static QVariant getCheapestPriceForDateRange(const ServerCall &call, World &world)
{
    const WorldProperty *property = world.property(call.integer("hotel_id"));
    const QDate first = call.day("arrival_date");
    if (!property || !first.isValid())
        return serverFault(ServerFaultCode::NotFound, call, "hotel_id and arrival_date name nothing");
    const int days = std::clamp(int(call.integer("days", 7)), 1, 31);
    QVariantList prices;
    for (int day = 0; day < days; ++day) {
        WorldStay stay{.arrival = first.addDays(day),
                       .nights = std::clamp(int(call.integer("length_of_stay", 1)), 1, 30),
                       .adults = std::clamp(int(call.integer("guests_adults", 2)), 1, 30)};
        setGuest(stay, call, world);
        const auto offers = WorldOffer::of(*property, stay, Calendar::today());
        // A day on which the guests don't fit is left out, so the list can be shorter than `days`,
        // and each entry has to name its date.
        if (const auto rooms = RoomCombination::cheapest(offers, *property, stay))
            prices += QVariantMap{{"arrival_date", stay.arrival.toString(Qt::ISODate)}, {"price", rooms->price}};
    }
    return QVariantMap{{"hotel_id", property->id}, {"currency_code", property->city->currency()}, {"prices", prices}};
}
SERVER_METHOD("mobile.getCheapestPriceForDateRange", getCheapestPriceForDateRange);
