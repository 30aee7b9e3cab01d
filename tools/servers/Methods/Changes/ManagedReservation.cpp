/*
 * Loads a reservation for a change, works out what may be changed and at what fee, and writes it
 * back. The constructor copies the record and unpacks its rooms; callers edit these copies, and
 * save() packs the rooms into the record again. The amount paid is noted at loading, so that
 * save() can tell whether the change affected it.
 */
#include "servers/Methods/Changes/ManagedReservation.h"

#include "Platform/Foundation/Calendar.h"
#include "servers/Methods/Notifications/Pushes.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/Reservations/CollectedPayment.h"
#include "servers/World/World.h"
#include "servers/World/WorldRoom.h"

static bool isHeld(const QVariantMap &room)
{
    return !room.contains("cancelled");
}

ManagedReservation::ManagedReservation(const ServerCall &call, World &world) : call_(call), world_(world)
{
    const auto found = Reservations(world).find(call.text("bn"), call.text("pincode"));
    // A reservation without a known property is treated like a wrong PIN. `property` is then null
    // and the record empty, so callers must look at `fault` before using anything else.
    property = found ? propertyOf(*found, world) : nullptr;
    if (!property) {
        fault = wrongPinFault(call);
        return;
    }
    record = *found;
    for (const QVariant &room : record.values["rooms"].toList())
        rooms << room.toMap();
    paid_ = CollectedPayment(record).paid();
    // Also true for an empty list, so a reservation without rooms counts as cancelled.
    if (std::ranges::none_of(rooms, isHeld))
        fault = serverFault(ServerFaultCode::AlreadyCancelled, call, "the reservation is cancelled");
}

QDate ManagedReservation::today() const
{
    return timeAt(*property).date();
}

bool ManagedReservation::canCancel() const
{
    // The arrival day itself still counts, by the date at the property.
    return checkin() >= today() && !record.values["no_show"].toBool();
}

bool ManagedReservation::canChangeDates() const
{
    // One held room that isn't refundable fixes the dates of all rooms; cancelled rooms don't
    // matter.
    const auto isFixed = [](const QVariantMap &room) { return isHeld(room) && !room["refundable"].toBool(); };
    return canCancel() && !record.values["fixed_dates"].toBool() && std::ranges::none_of(rooms, isFixed);
}

double ManagedReservation::cancellationFee(const QVariantMap &room) const
{
    if (!room["refundable"].toBool())
        return room["price"].toDouble() + extrasPrice(room);
    // Free up to and including the last free day, then the first night's price.
    return today() <= lastFreeCancellationDay(room, checkin()) ? 0 : priceOfFirstNight(room, nights());
}

void ManagedReservation::cancel(QVariantMap &room) const
{
    if (isHeld(room))
        room.insert({{"charged", cancellationFee(room)}, {"cancelled", Calendar::now().toSecsSinceEpoch()}});
}

int ManagedReservation::capacity(const QVariantMap &room) const
{
    // Each of its extra beds and cots is for one more guest.
    const int extras = int(room["addons"].toString().count(u':'));
    // Each add-on has one colon, so a type for 2 persons with "cot:30;bed:45" holds 4.
    return typeOfRoom(room, *property).persons + extras;
}

QVariantMap *ManagedReservation::requestedRoom()
{
    // The ID depends on the position, so cancelled rooms must stay in the list.
    for (qsizetype index = 0; index < rooms.size(); ++index) {
        if (roomReservationID(record, index) == call_.text("rres_id") && isHeld(rooms[index]))
            return &rooms[index];
    }
    return nullptr;
}

void ManagedReservation::addRequest(const QVariantMap &request)
{
    record.values["requests"] = record.values["requests"].toList() << request;
}

QVariantMap ManagedReservation::save()
{
    // CollectedPayment reads the record, so the rooms have to be back in it first. If 500 was paid
    // and the new total is 400, "paid" becomes 400; with a total of 600 it stays 500.
    record.values["rooms"] = QVariantList(rooms.begin(), rooms.end());
    // A change takes nothing back, except what exceeds the new total. Without a new price, the payments stay apart.
    if (const CollectedPayment payment(record); paid_ > 0 && payment.paid() != paid_)
        record.values["paid"] = std::min(paid_, payment.total());
    Reservations(world_).save(record);
    // Some notifications about the stay may not be true any more.
    if (record.owner != 0)
        sendPush(record.owner, {{"notifications_updated", 1}}, world_);
    return {{"status", "success"}};
}

QVariantMap ManagedReservation::saveChange()
{
    record.values["modified"] = Calendar::now().toSecsSinceEpoch();
    return save();
}
