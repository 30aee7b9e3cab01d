/*
 * Edits the saved map of a reservation in place to match a change of dates, guest details or
 * cancellations. Edits of rooms go through changeRooms(), which copies the room list, lets a
 * function alter each room and carries the difference in cost over to the total. Guest details and
 * cancellations find their room by its ID, so the IDs have to be filled in before them.
 */
#include "Core/Managing/AcceptedChanges.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Support/TypedValues.h"

// Days are saved as midnight GMT.
static void moveDay(QVariantMap &record, const QString &key, QDate day, const QStringList &exactTimes)
{
    const QDateTime moved = day.startOfDay(Qt::UTC);
    // Measured before the old day is overwritten. A move from 10 to 12 May gives 172800, which is
    // added to each exact time, so the time of day stays the same.
    const double seconds = double(dateForKey(record, key).secsTo(moved));
    record[key] = moved;
    for (const QString &time : exactTimes) {
        // Only a positive time is moved, because adding the shift to 0 would make up a moment near
        // 1970.
        if (const double before = doubleForKey(record, time); before > 0)
            record[time] = before + seconds;
    }
}

static bool isCancelled(const QVariantMap &room)
{
    return !cancellationDate(room["cancel_date"]).isEmpty();
}

// A cancelled room counts with its fee alone, another one with its add-ons: a price of 100 with
// add-ons of 10 and 5 gives 115.
static double costOf(const QVariantMap &room)
{
    if (isCancelled(room))
        return doubleForKey(room, "cancellation_fee");
    double cost = doubleForKey(room, "price");
    for (const QVariantMap &addon : arrayOfDictsForKey(room, "addons"))
        cost += doubleForKey(addon, "price");
    return cost;
}

// Calls the function with the saved form and the ID of each room. The total changes with their prices.
template <class Change>
static void changeRooms(QVariantMap &record, Change change)
{
    QList<QVariantMap> rooms = arrayOfDictsForKey(record, "rooms");
    double total = doubleForKey(record, "totalprice"), sum = 0;
    for (QVariantMap &room : rooms) {
        // The total moves only by the difference, which keeps what it holds besides the rooms: 250
        // becomes 270 when a room goes from 100 to 120.
        const double before = costOf(room);
        change(room, stringRepresentationForKey(room, "room_reservation_id"));
        total += costOf(room) - before;
        sum += costOf(room);
    }
    if (std::ranges::all_of(rooms, isCancelled))
        total = sum;
    if (total != doubleForKey(record, "totalprice"))
        record.remove("direct_payment_info"); // it has the parts of the former price
    record.insert({{"rooms", QVariantList(rooms.begin(), rooms.end())}, {"totalprice", total}});
}

// It names the last day of free cancellation.
static void forgetCancellationPolicy(QVariantMap &room)
{
    QVariantList others;
    for (const QVariantMap &policy : arrayOfDictsForKey(room, "policy_translation")) {
        if (stringForKey(policy, "type") != u"POLICY_CANCELLATION")
            others << policy;
    }
    room["policy_translation"] = others;
    room.remove("cancellation_policy");
}

void recordRoomIDs(QVariantMap &record, const RZCompletedResvana &resvana)
{
    size_t index = 0;
    changeRooms(record, [&](QVariantMap &room, const QString &id) {
        // An unset ID is taken from the room at the same position, so both lists need the same
        // order.
        if (id.isEmpty() && index < resvana.roomReservations.size())
            room["room_reservation_id"] = resvana.roomReservations[index]->remoteId;
        ++index;
    });
}

void recordDates(QVariantMap &record, QDate checkIn, QDate checkOut, double totalPrice)
{
    moveDay(record, "checkin", checkIn, {"start_epoch", "checkin_from_epoch", "checkin_until_epoch"});
    moveDay(record, "checkout", checkOut, {"end_epoch", "checkout_from_epoch", "checkout_until_epoch"});
    double held = 0, cancelled = 0;
    for (const QVariantMap &room : arrayOfDictsForKey(record, "rooms"))
        (isCancelled(room) ? cancelled : held) += costOf(room);
    // With a new total of 330, fees of 30 and held rooms worth 200, this is 300 / 200 = 1.5, and a
    // price of 80 becomes 120. If the held rooms cost nothing, there is nothing to scale.
    const double rise = held > 0 ? (totalPrice - cancelled) / held : 1;
    changeRooms(record, [&](QVariantMap &room, const QString &) {
        if (isCancelled(room))
            return;
        // Only the total is known, so the rooms share it as before.
        room["price"] = doubleForKey(room, "price") * rise;
        QVariantList addons;
        for (QVariantMap addon : arrayOfDictsForKey(room, "addons")) {
            addon["price"] = doubleForKey(addon, "price") * rise;
            addons << addon;
        }
        room["addons"] = addons;
        forgetCancellationPolicy(room);
    });
    // Set outright, because the differences summed by changeRooms() miss the new total if the old
    // one had parts outside the rooms.
    record["totalprice"] = totalPrice;
}

void recordRoomDetails(QVariantMap &record, const QString &roomID, const RoomGuestDetails &details, double price)
{
    changeRooms(record, [&](QVariantMap &room, const QString &id) {
        if (id != roomID)
            return;
        room.insert({{"nr_guests", details.numberOfGuests}, {"price", price}});
        if (!details.guestName.isEmpty())
            room["guest_name"] = details.guestName;
        if (!details.smokingPreference.isNull())
            room["smoking_preference"] = details.smokingPreference;
    });
}

void recordCancellations(QVariantMap &record, const RZCompletedResvana &resvana)
{
    const auto &rooms = resvana.roomReservations;
    changeRooms(record, [&](QVariantMap &room, const QString &id) {
        const auto accepted = std::ranges::find(rooms, id, &RZRoomReservation::remoteId);
        // costOf() then counts the fee in place of the price: a room of 100 with a fee of 20
        // lowers the total by 80.
        if (accepted != rooms.end() && (*accepted)->isCancelled)
            room.insert({{"cancel_date", (*accepted)->cancelDate}, {"cancellation_fee", (*accepted)->cancellationFee}});
    });
}
