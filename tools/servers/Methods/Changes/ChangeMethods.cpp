/*
 * Answers the calls that describe, try out and carry out changes to a reservation: its dates, a
 * room's guests, guest name and smoking preference, and cancellation. Each handler loads the
 * reservation into a ManagedReservation and returns its fault at once if it has one. The canModify
 * calls and the change calls run the same functions, which alter only the loaded copy. What
 * separates them is the end: without save() or saveChange() the altered copy is dropped.
 */
#include "servers/Methods/Changes/ManagedReservation.h"
#include "servers/Methods/Messaging/Conversations.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/Rooms/OfferTerms.h"
#include "servers/Methods/Rooms/RoomInventory.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/Methods/StayArguments.h"
#include "servers/World/World.h"

// The reservation has a code for the preference; these methods have a word.
static const QStringList smokingWords{"", "non-smoking", "smoking"};

static QVariant getHotelReservationChangeInfo(const ServerCall &call, World &world)
{
    const ManagedReservation reservation(call, world);
    if (reservation.fault.isValid())
        return reservation.fault;
    const WorldProperty &property = *reservation.property;
    const QString currency = property.city->currency();

    // Entries and rooms are paired by index, so reservationResponse has to list the rooms in the
    // order of reservation.rooms, cancelled ones included.
    QVariantList entries = reservationResponse(reservation.record, call, world)["room"].toList();
    double totalFee = 0;
    for (qsizetype index = 0; index < entries.size(); ++index) {
        const QVariantMap &room = reservation.rooms[index];
        const bool isCancelled = room.contains("cancelled");
        // A cancelled room shows what it was charged at the time; a held one shows what cancelling
        // it today would cost.
        const double fee = isCancelled ? room["charged"].toDouble() : reservation.cancellationFee(room);
        QVariantMap entry = entries[index].toMap();
        entry.insert({{"id", entry["room_reservation_id"]},
                      {"max_nr_guests", reservation.capacity(room)},
                      {"smoking_preference", smokingWords.value(room["smoking"].toInt())},
                      {"can_change_smoking", int(offersSmokingChoice(property))},
                      {"cancellation_date", entry["cancel_date"]},
                      {"can_cancel", int(!isCancelled && reservation.canCancel())},
                      {"cancellation_fee", fee},
                      {"cancellation_currency", currency}});
        entries[index] = entry;
        // Counts held rooms only, so the total is what cancelling the rest of the reservation
        // would cost now.
        totalFee += isCancelled ? 0 : fee;
    }
    const QVariantMap arrival = checkinWindow(property), departure = checkoutWindow(property);
    return QVariantMap{{"first_checkin", reservation.checkin().toString(Qt::ISODate)},
                       {"last_checkout", reservation.checkin().addDays(reservation.nights()).toString(Qt::ISODate)},
                       {"can_cancel", int(reservation.canCancel())},
                       {"can_change_cico_dates", int(reservation.canChangeDates())},
                       {"cancellation_fee", totalFee},
                       {"cancellation_currency", currency},
                       {"hotel_phone_number", telephoneOf(property)},
                       {"hotel_checkin_from", arrival["from"]},
                       {"hotel_checkin_until", arrival["until"]},
                       {"hotel_checkout_from", departure["from"]},
                       {"hotel_checkout_until", departure["until"]},
                       {"lumaro_reservation_freebies", freebiesResponse(reservation, call, world)},
                       {"reservations", QVariantMap{{"room_reservation", entries}}}};
}
SERVER_METHOD("mobile.getHotelReservationChangeInfo", getHotelReservationChangeInfo);

// The same room type with the same meals. Its flexible rate is only sold while free cancellation is possible. A room
// that wasn't reserved from an offer gets the cheapest terms.
static WorldOffer *offerForReservedRoom(std::vector<WorldOffer> &offers, const QVariantMap &room)
{
    // Without stored meals, any offer of the room type matches.
    const bool hasTerms = room.contains("meals");
    WorldOffer *found = nullptr;
    for (WorldOffer &each : offers) {
        const bool isSameRoom =
            each.room.id == room["room_id"].toLongLong() && (!hasTerms || int(each.meals) == room["meals"].toInt());
        // With terms, a later refundable match replaces an earlier one, so a non-refundable offer
        // is returned only if no match is refundable. Without terms the first match stays, which
        // is the cheapest only as long as the offers come cheapest first.
        if (isSameRoom && (!found || (hasTerms && each.refundableUntil)))
            found = &each;
    }
    // The caller lowers `left` for each room it places, so this can become null partway through a
    // reservation with several rooms.
    return found && found->left > 0 ? found : nullptr;
}

// The add-ons of a room that has moved to a stay of another length. They are priced per night.
static QString repriced(const QString &addons, int nightsBefore, int nights)
{
    QStringList repriced;
    for (const QString &pair : addons.split(u';')) {
        // Add-ons are "key:price" pairs joined by semicolons, with the price for the whole stay.
        // From 3 nights to 2, "cot:30" becomes "cot:20.00". A part without a colon, such as the
        // empty string of a room without add-ons, passes through unchanged.
        const double price = pair.section(u':', 1).toDouble() * nights / nightsBefore;
        repriced << (pair.contains(u':') ? pair.section(u':', 0, 0) + u':' + QString::number(price, 'f', 2) : pair);
    }
    return repriced.join(u';');
}

// Moves the reservation in memory and returns its new total; nullopt if its rooms aren't free then.
static std::optional<double> moveToRequestedDates(ManagedReservation &reservation, const ServerCall &call, World &world)
{
    WorldStay stay{.arrival = call.day("new_checkin"), .adults = 1};
    constexpr int longest = 400; // the application offers all days of the next year here
    // A result of 0 nights is refused below, before the loop multiplies by it.
    stay.nights = nightsBetween(stay.arrival, call.day("new_checkout"), longest);
    stay.isSignedIn = reservation.record.owner != 0;
    stay.isForMember = reservation.record.values["member_rate"].toBool();
    // These checks come before the first room is touched. The arrival is compared with the date at
    // the property, not with the local one.
    if (!reservation.canChangeDates() || stay.arrival < reservation.today() || !stay.nights)
        return std::nullopt;

    // Asking for the dates already reserved succeeds and leaves the prices and add-ons of the
    // rooms alone.
    const bool isMoved = stay.arrival != reservation.checkin() || stay.nights != reservation.nights();
    // The rooms are held for the reserved nights. Without a free room, they keep the agreed price a night.
    const bool isWithinReserved =
        stay.arrival >= reservation.checkin() && stay.departure() <= checkoutOf(reservation.record);

    std::vector<WorldOffer> offers = RoomInventory(world, reservation.record.key).offers(*reservation.property, stay);
    // How many rooms of this reservation have been priced from each offer so far. The keys point
    // into `offers`, which therefore must not grow or shrink during the loop.
    std::map<const WorldOffer *, int> counts;
    double total = 0;
    for (QVariantMap &room : reservation.rooms) {
        // A cancelled room isn't moved, but its charge remains part of the total.
        if (room.contains("cancelled")) {
            total += room["charged"].toDouble();
            continue;
        }
        if (isMoved) {
            const double agreed = room["price"].toDouble();
            // The fallback price in proportion to the nights, rounded to a whole amount: 300 for 3
            // nights becomes 200 for 2. It is used only if no offer is left and the new stay lies
            // within the reserved one.
            double price = std::round(agreed * stay.nights / reservation.nights());
            if (WorldOffer *const offer = offerForReservedRoom(offers, room)) {
                // All offers of a room type share what is left.
                for (WorldOffer &each : offers)
                    each.left -= each.room.id == offer->room.id;
                // Each room costs what it adds to the price of all rooms from the same offer: the
                // second one costs priceOfRooms(2) - priceOfRooms(1). The room prices so add up to
                // priceOfRooms(count), even if that isn't a plain multiple.
                const int count = ++counts[offer];
                price = offer->priceOfRooms(count) - offer->priceOfRooms(count - 1);
            } else if (!isWithinReserved) {
                // Rooms earlier in the list may already have new prices here, so the reservation
                // must not be saved after a nullopt.
                return std::nullopt;
            }
            room["price"] = isWithinReserved ? std::min(price, agreed) : price; // a shorter stay never costs more
            // Needs the old number of nights, which the record holds until the dates are written
            // after the loop.
            room["addons"] = repriced(room["addons"].toString(), reservation.nights(), stay.nights);
        }
        total += room["price"].toDouble() + extrasPrice(room);
    }
    // A perk has to be requested again for another day. Its key remains, because prepared stays have their perks here.
    QVariantMap perks = reservation.record.values["freebies"].toMap();
    for (auto &&[type, status] : perks.asKeyValueRange()) {
        const bool isForLastDay = type == u"b_ext_deals_lumaro_freebie_cta";
        // The perk for the last day depends on the departure, the others on the arrival. Extending
        // a stay from the 10th to the 13th by one night at its end resets only the former.
        if (isForLastDay ? stay.departure() != checkoutOf(reservation.record) : stay.arrival != reservation.checkin())
            status = QVariantMap();
    }
    // Has to come last: the loops above compare with the old dates, which checkin(), nights() and
    // checkoutOf() take from this record.
    reservation.record.values.insert(
        {{"checkin", stay.arrival.toString(Qt::ISODate)}, {"nights", stay.nights}, {"freebies", perks}});
    return total;
}

// A trial run: the moved reservation is discarded when the call returns. The cost is 0 if the
// dates aren't possible.
static QVariant canModifyHotelReservation(const ServerCall &call, World &world)
{
    ManagedReservation reservation(call, world);
    if (reservation.fault.isValid())
        return reservation.fault;
    const std::optional<double> total = moveToRequestedDates(reservation, call, world);
    return QVariantMap{{"found_new_dates", int(total.has_value())}, {"new_reservation_cost", total.value_or(0)}};
}
SERVER_METHOD("mobile.canModifyHotelReservation", canModifyHotelReservation);

static QVariant changeHotelReservation(const ServerCall &call, World &world)
{
    ManagedReservation reservation(call, world);
    if (reservation.fault.isValid())
        return reservation.fault;
    // A reservation that refuses changes is turned down here but not in canModifyHotelReservation,
    // so a trial can find dates that the change itself then declines.
    const bool isMoved = !reservation.refusesChanges() && moveToRequestedDates(reservation, call, world);
    if (isMoved)
        reservation.saveChange();
    // A refused move is a regular response with 0, not a fault.
    return QVariantMap{{"change_success", int(isMoved)}};
}
SERVER_METHOD("mobile.changeHotelReservation", changeHotelReservation);

// Changes the room in memory and returns it; null if the change isn't possible.
static const QVariantMap *changeRequestedRoom(ManagedReservation &reservation, const ServerCall &call)
{
    // Points into reservation.rooms, so the edits below reach the record when it is saved.
    QVariantMap *const room = reservation.requestedRoom();
    const QStringList changes = call.list("change");
    if (!room || changes.isEmpty() || !reservation.canCancel())
        return nullptr;
    if (changes.contains("nr_guests")) {
        const qint64 guests = call.integer("nr_guests");
        // A room that already holds more guests than its capacity may keep them: with a capacity
        // of 2 and 3 guests, 3 is accepted and 4 is refused. This returns before anything has
        // changed.
        if (guests < 1 || guests > std::max(reservation.capacity(*room), (*room)["guests"].toInt()))
            return nullptr;
        const qint64 more = guests - (*room)["guests"].toInt();
        // Negative when guests leave. At 20 for each guest, going from 2 to 3 adds 20 and going
        // from 3 to 1 takes off 40.
        const double change = reservation.record.values["price_of_guest"].toDouble() * more;
        // The guests who stay at home may be the children.
        if (more < 0)
            reservation.record.values.remove("child_ages");
        room->insert({{"guests", guests}, {"price", (*room)["price"].toDouble() + change}});
    }
    if (changes.contains("guest_name"))
        room->insert("guest_name", call.text("guest_name"));
    // Stores the position in smokingWords as text, so "smoking" becomes "2".
    if (changes.contains("smoking_preference"))
        room->insert("smoking", QString::number(smokingWords.indexOf(call.text("smoking_preference"))));
    return room;
}

static QVariant canModifyRoomReservation(const ServerCall &call, World &world)
{
    ManagedReservation reservation(call, world);
    if (reservation.fault.isValid())
        return reservation.fault;
    // The old price has to be copied first, because changeRequestedRoom writes the new one into
    // the same room.
    const QVariantMap *const requested = reservation.requestedRoom();
    const QVariant oldPrice = requested ? requested->value("price") : QVariant();
    const QVariantMap *room = changeRequestedRoom(reservation, call);
    if (!room)
        return QVariantMap{{"can_modify", 0}};
    return QVariantMap{{"can_modify", 1},
                       {"old_price", oldPrice},
                       {"new_price", room->value("price")},
                       {"currencycode", reservation.property->city->currency()}};
}
SERVER_METHOD("mobile.canModifyRoomReservation", canModifyRoomReservation);

static QVariant changeRoomReservation(const ServerCall &call, World &world)
{
    ManagedReservation reservation(call, world);
    if (reservation.fault.isValid())
        return reservation.fault;
    // The refusal is checked before the room is touched, and saveChange() runs only if every
    // requested change was accepted.
    return !reservation.refusesChanges() && changeRequestedRoom(reservation, call) ? reservation.saveChange()
                                                                                   : refusedChange;
}
SERVER_METHOD("mobile.changeRoomReservation", changeRoomReservation);

static QVariant cancelResvana(const ServerCall &call, World &world)
{
    ManagedReservation reservation(call, world);
    if (reservation.fault.isValid())
        return reservation.fault;
    if (reservation.refusesChanges() || !reservation.canCancel())
        return refusedChange;
    // Rooms cancelled earlier keep the fee they were charged then, since cancel() skips them.
    for (QVariantMap &room : reservation.rooms)
        reservation.cancel(room);
    return reservation.save(); // the confirmation says that it is cancelled
}
SERVER_METHOD("mobile.cancelResvana", cancelResvana);

static QVariant cancelRoom(const ServerCall &call, World &world)
{
    ManagedReservation reservation(call, world);
    if (reservation.fault.isValid())
        return reservation.fault;
    // A room that is already cancelled isn't found, so repeating the call gets a refusal and no
    // second fee. After the last held room is cancelled, later calls get the constructor's fault
    // instead.
    QVariantMap *const room = reservation.requestedRoom();
    if (!room || reservation.refusesChanges() || !reservation.canCancel())
        return refusedChange;
    reservation.cancel(*room);
    // The ages are stored for the whole reservation, so nothing tells which of them belonged to
    // this room.
    reservation.record.values.remove("child_ages");
    Conversations(world).withdrawRequestsForRoom(call.text("rres_id"), reservation.record);
    return reservation.saveChange();
}
SERVER_METHOD("mobile.cancelRoom", cancelRoom);
