/*
 * Takes the guest's wishes for a stay: free messages, meals, arrival and departure hours, and the
 * perks of the member rate. Wishes are added to the reservation's "requests" and passed on through
 * PropertyStaff, while perks are kept by type under "freebies". The same code also tells the
 * application what can still be asked for, and it reads the stored requests for that, so something
 * requested once is reported differently afterwards. Each handler saves the reservation as its
 * last change to it.
 */
#include "Platform/Foundation/Calendar.h"
#include "servers/Methods/Changes/ManagedReservation.h"
#include "servers/Methods/Messaging/Conversations.h"
#include "servers/Methods/Messaging/PropertyStaff.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/Rooms/OfferTerms.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"
#include "servers/World/WorldRandom.h"

static QVariantMap argumentsOf(const ServerCall &call, std::initializer_list<const char *> names)
{
    QVariantMap arguments;
    for (const char *name : names) {
        // An argument that wasn't sent is left out, so a stored request shows which ones the call
        // had.
        if (call.has(name))
            arguments.insert(name, call.text(name));
    }
    return arguments;
}

static QVariant specialChangeRequest(const ServerCall &call, World &world)
{
    ManagedReservation reservation(call, world);
    if (reservation.fault.isValid())
        return reservation.fault;
    if (reservation.refusesChanges() || !call.has("message"))
        return refusedChange;
    reservation.addRequest(argumentsOf(call, {"message"}));
    PropertyStaff(reservation.record, call, world).takeMessage(call.text("message"));
    return reservation.save();
}
SERVER_METHOD("mobile.specialChangeRequest", specialChangeRequest);

static QVariantMap roomOffer(const ManagedReservation &reservation, const QVariantMap &room, const QString &roomID,
                             World &world)
{
    const WorldProperty &property = *reservation.property;
    // Seeded from the property alone, so that repeated calls agree on whether it serves lunch.
    WorldRandom rng(WorldRandom::seed(property.seed, 23));
    constexpr int breakfast = 1, lunch = 4, dinner = 16, allInclusive = 64; // of a meal plan
    // A set of the bits above. Meals that were requested for this very room are added to it, so
    // they aren't offered a second time.
    int included = mealPlan(WorldMeals(room["meals"].toInt()));
    for (const QVariant &each : Conversations(world).requested("meals", reservation.record)) {
        const QVariantMap request = each.toMap();
        for (const auto &[name, bit] :
             {std::pair("breakfast", breakfast), std::pair("lunch", lunch), std::pair("dinner", dinner)}) {
            if (request["rres_id"] == roomID && request[name].toInt() > 0)
                included |= bit;
        }
    }
    const auto meal = [&](int bit, double euros, bool isServed) {
        const double amount = property.city->priceTag(euros);
        // All-inclusive rules out each single meal. With breakfast and dinner included, the bits
        // are 1 + 16 = 17: dinner tests 17 & 80, which is 16, and can't be added; lunch tests 17 &
        // 68, which is 0, and can.
        const bool canBeAdded =
            property.has(WorldFacility::restaurant) && isServed && !(included & (bit | allInclusive));
        // A null price marks a meal that can't be added; the amount is given in either case.
        return QVariantMap{{"price", canBeAdded ? QVariant(amount) : QVariant()},
                           {"amount", amount},
                           {"currency", property.city->currency()},
                           {"included", 0}};
    };
    // The prices derive from breakfast: at 10 euros, lunch is 13 and dinner 18, before priceTag
    // turns them into the city's currency.
    const QVariantMap meals{{"breakfast", meal(breakfast, property.breakfastPrice(), true)},
                            {"lunch", meal(lunch, property.breakfastPrice() * 1.3, rng.chance(0.4))},
                            {"dinner", meal(dinner, property.breakfastPrice() * 1.8, true)}};
    // A place has to be reserved only where parking exists and isn't free.
    const bool hasParking = property.has(WorldFacility::parking);
    const bool isParkingFree = property.has(WorldFacility::freeParking);
    return {{"mealplan_info", meals},
            {"has_no_meal_option", 0},
            {"has_extrabed_capacity", 1},
            {"is_bed_size_change_available", 1},
            {"parking_available", int(hasParking)},
            {"parking_is_free", int(isParkingFree)},
            {"parking_reservation_needed", int(hasParking && !isParkingFree)}};
}

// Without a type, responds with what can be requested.
static QVariant specialChangeRequest2(const ServerCall &call, World &world)
{
    ManagedReservation reservation(call, world);
    if (reservation.fault.isValid())
        return reservation.fault;
    const QVariantMap *const room = reservation.requestedRoom();
    if (!room)
        return refusedChange;
    // Comes before the check for refused changes, so the options can be read even if no request
    // would be accepted.
    if (!call.has("request_type"))
        return QVariantMap{{"status", "success"}, {"data", roomOffer(reservation, *room, call.text("rres_id"), world)}};
    if (reservation.refusesChanges())
        return refusedChange;
    const QVariantMap arguments = argumentsOf(call,
                                              {"rres_id", "request_type", "breakfast", "lunch", "dinner",
                                               "extrabed_age", "bed", "parking_places", "hour_in", "hour_out"});
    // Keeps all arguments, including those for beds and parking, which aren't passed on to the
    // staff below.
    reservation.addRequest(arguments);
    const auto request = [&](const char *type, const QVariantMap &parameters, const QStringList &rooms = {}) {
        PropertyStaff(reservation.record, call, world)
            .takeRequest({{"type", type}, {"parameters", parameters}, {"rres_ids", rooms}});
    };
    // These name the end of an hour, and the conversation its beginning. They are for the whole stay.
    if (const qint64 hour = call.integer("hour_in"); hour > 0)
        request("checkin_time", {{"checkin", hour - 1}});
    // An hour of 11 means from 10 to 11, so the request gets 10. With 0 there is no request.
    if (const qint64 hour = call.integer("hour_out"); hour > 0)
        request("checkout_time", {{"checkout", hour - 1}});
    // The arguments include "rres_id", by which roomOffer later matches the meals to the room.
    if (call.text("request_type") == "extra_meal")
        request("meals", arguments, {call.text("rres_id")});
    return reservation.save();
}
SERVER_METHOD("mobile.specialChangeRequest2", specialChangeRequest2);

static QVariantList airportsOf(const WorldProperty &property, const ServerCall &call, World &world)
{
    QVariantList airports;
    for (const AtlasPlace &airport : world.atlas().airports()) {
        if (airport.cityId != property.city->place().id)
            continue;
        const QString name = world.atlas().name(airport, call.language());
        airports << QVariantMap{
            {"name", name}, {"translated_label", name}, {"english_label", world.atlas().name(airport, "en")}};
    }
    return airports;
}

// The guest needn't ask for drinks and WiFi, nor for the bikes and parking places of some properties.
static bool canBeRequested(const QString &perk, const ManagedReservation &reservation)
{
    // An early perk can be asked for only until the arrival day, and not for a no-show, which is
    // what canCancel() tests.
    if (perk.endsWith("_drink") || perk.endsWith("_wifi") || (perk.endsWith("_early") && !reservation.canCancel()))
        return false;
    const bool isAtHand = perk.endsWith("_bike") || perk.endsWith("_parking");
    // Bikes and parking need no request where the property's ID is a multiple of 3: not at 9, but
    // at 10.
    return !isAtHand || reservation.property->id % 3 != 0;
}

QVariantMap freebiesResponse(const ManagedReservation &reservation, const ServerCall &call, World &world)
{
    QVariantMap freebies = reservation.record.values["freebies"].toMap();
    if (reservation.record.values["member_rate"].toBool()) {
        // Adds the perks that have no status yet. Looking up the present value first keeps the
        // status of those already requested.
        for (const QVariant &perk : memberPerks(*reservation.property))
            freebies.insert(perk.toString(), freebies.value(perk.toString()));
    }
    for (auto &&[type, status] : freebies.asKeyValueRange()) {
        QVariantMap entry{{"b_available_now", 1}, {"b_user_action_required", int(canBeRequested(type, reservation))}};
        if (type.endsWith("_shuttle"))
            entry.insert("b_additional_tags",
                         QVariantMap{{"b_airports", airportsOf(*reservation.property, call, world)}});
        // Inserted last, so that a stored status wins over the defaults above. It is read from the
        // record, because the map is being overwritten in this loop.
        entry.insert(statusOfPerk(type, reservation.record));
        status = entry;
    }
    return freebies;
}

static QVariant lumaroFreebieRequest(const ServerCall &call, World &world)
{
    ManagedReservation reservation(call, world);
    if (reservation.fault.isValid())
        return reservation.fault;
    const QString type = call.text("lumaro_freebie_type");
    // Accepts just the types that the response lists, so an unknown type never gets into the
    // record.
    if (reservation.refusesChanges() || !freebiesResponse(reservation, call, world).contains(type))
        return refusedChange;

    const QVariantMap details =
        argumentsOf(call, {"b_lumaro_freebie_airport", "b_lumaro_freebie_flight_number", "b_lumaro_freebie_time"});
    QVariantMap freebies = reservation.record.values["freebies"].toMap();
    // Replaces the status of an earlier request for the same perk, with its details.
    freebies[type] = QVariantMap{{"requested", 1},
                                 {"status_code", 1},
                                 {"sent", Calendar::now().toSecsSinceEpoch()},
                                 {"b_user_action_required", 0},
                                 {"requested_params", details}};
    reservation.record.values["freebies"] = freebies;

    QVariantMap response = reservation.save();
    // Built after the record was updated, so the application sees the new status at once.
    response["data"] = QVariantMap{{"lumaro_reservation_freebies", freebiesResponse(reservation, call, world)}};
    return response;
}
SERVER_METHOD("mobile.lumaroFreebieRequest", lumaroFreebieRequest);
