/*
 * Answers the calls that show reservations, move them between accounts and, for the controls,
 * create, edit and list them. Guests identify a reservation by number and PIN, or list those of
 * their signed-in account; linking needs both. The controls take the number or an email alone.
 * Changes follow one pattern: find a record, alter this copy and save it, since nothing is kept
 * before save().
 */
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

// Pairs with an unknown number or a wrong PIN are skipped.
static std::vector<StoredRecord> requestedReservations(const ServerCall &call, World &world)
{
    const QStringList numbers = call.list("bn"), pins = call.list("pincode");
    std::vector<StoredRecord> found;
    // Numbers and PINs belong together by position. If there are fewer PINs than numbers, value()
    // returns an empty string where an index would be out of range.
    for (qsizetype index = 0; index < numbers.size(); ++index) {
        if (const auto reservation = Reservations(world).find(numbers[index], pins.value(index)))
            found.push_back(*reservation);
    }
    return found;
}

// The same fault answers an unknown number and a wrong PIN, so the client can't tell from it
// whether the number exists.
QVariant wrongPinFault(const ServerCall &call)
{
    return serverFault(ServerFaultCode::NotFound, call, "no reservation has this number and PIN");
}

static QVariant getMyResvana(const ServerCall &call, World &world)
{
    if (!call.has("bn") || !call.has("pincode"))
        return serverFault(ServerFaultCode::MissingArgument, call, "bn and pincode are required");
    // One matching pair is enough for a normal answer; the fault is returned only if none matches.
    QVariantList entries;
    for (const StoredRecord &reservation : requestedReservations(call, world))
        entries << reservationResponse(reservation, call, world);
    return entries.isEmpty() ? wrongPinFault(call) : entries;
}
SERVER_METHOD("resvanas.getMyResvana", getMyResvana);

static QVariant getMyResvanas(const ServerCall &call, World &world)
{
    const auto account = accountOf(call, world);
    if (!account)
        return invalidTokenFault(call);
    constexpr size_t pageSize = 10;
    // The token names the account and the index of the next entry: for account 7, "page-7-10"
    // continues at index 10.
    const auto tokenAt = [&](size_t offset) { return QString("page-%1-%2").arg(account->id).arg(offset); };
    const QString token = call.text("pagination");
    const size_t offset = token.section('-', 2).toUInt();
    // Building the token again and comparing catches another account's token and malformed
    // numbers: "page-7-x" is read as offset 0, but "page-7-0" differs from it. No token or "1"
    // asks for the first page.
    if (!token.isEmpty() && token != u"1" && token != tokenAt(offset))
        return serverFault(ServerFaultCode::MissingArgument, call, "the pagination token is invalid");

    const std::vector<StoredRecord> all = Reservations(world).ofAccount(account->id);
    // With 25 reservations the pages end at 10, 20 and 25, and the last one has an empty token. An
    // offset beyond the end gives an empty page, as the loop doesn't run.
    const size_t end = std::min(offset + pageSize, all.size());
    QVariantList entries;
    for (size_t index = offset; index < end; ++index)
        entries << reservationResponse(all[index], call, world);
    return QVariantMap{{"result", entries}, {"pagination_token", end < all.size() ? tokenAt(end) : ""}};
}
SERVER_METHOD("mobile.getMyResvanas", getMyResvanas);

// Changes nothing if one of the reservations belongs to another account.
static QVariant changeOwner(const ServerCall &call, World &world, bool link)
{
    const auto account = accountOf(call, world);
    if (!account)
        return invalidTokenFault(call);
    std::vector<StoredRecord> requested = requestedReservations(call, world);
    if (requested.empty())
        return wrongPinFault(call);
    // Checks all records before the first is saved, so that a refusal leaves none of them half
    // done. Owner 0 means no account; such a reservation can be linked by whoever has its PIN, and
    // unlinking it again succeeds.
    if (std::ranges::any_of(requested, [&](const auto &each) { return each.owner != 0 && each.owner != account->id; }))
        return QVariantMap{{"ok", 0}};
    for (StoredRecord &reservation : requested) {
        reservation.owner = link ? account->id : 0;
        Reservations(world).save(reservation);
    }
    return QVariantMap{{"ok", 1}};
}

static QVariant linkResvana(const ServerCall &call, World &world)
{
    return changeOwner(call, world, true);
}
SERVER_METHOD("mobile.linkResvana", linkResvana);

static QVariant unlinkResvana(const ServerCall &call, World &world)
{
    return changeOwner(call, world, false);
}
SERVER_METHOD("mobile.unlinkResvana", unlinkResvana);

// Arguments: "email" of an account, "hotel_id" and "values" (see Reservations.h), all optional.
static QVariant addReservation(const ServerCall &call, World &world)
{
    const auto account = Accounts(world).findByEmail(call.text("email"));
    // Without "hotel_id", the property is the last by popularity in the atlas's first city.
    const WorldProperty *property = call.has("hotel_id")
        ? world.property(call.integer("hotel_id"))
        : world.city(world.atlas().cities().front()).byPopularity().back();
    // An email that matches no account is a fault; without an email, the reservation is made with
    // owner 0.
    if (!property || (call.has("email") && !account))
        return serverFault(ServerFaultCode::NotFound, call, "unknown property or account");
    const StoredRecord added =
        Reservations(world).add(account ? account->id : 0, *property, call.value("values").toMap());
    return QVariantMap{{"bn", added.key}, {"pincode", added.values["pincode"]}, {"hotel_id", property->id}};
}
SERVER_CONTROL("addReservation", addReservation);

static QVariant editReservation(const ServerCall &call, World &world, qsizetype roomsToCancel)
{
    auto reservation = Reservations(world).find(call.text("bn"));
    if (!reservation)
        return serverFault(ServerFaultCode::NotFound, call, "unknown reservation");
    QVariantMap values = call.value("values").toMap();
    // The property of a reservation can't be changed here. The other values given replace the
    // stored ones, and keys that aren't mentioned stay.
    values.remove("hotel_id");
    reservation->values.insert(values);
    // Comes after the merge, so it works on the new values; both changes are then saved together.
    cancelRooms(*reservation, roomsToCancel);
    Reservations(world).save(*reservation);
    return QVariantMap{{"ok", 1}};
}

// Arguments: "bn" and "values".
static QVariant changeReservation(const ServerCall &call, World &world)
{
    return editReservation(call, world, 0);
}
SERVER_CONTROL("changeReservation", changeReservation);

// Arguments: "bn" and, to cancel only some, the number of "rooms".
static QVariant cancelReservation(const ServerCall &call, World &world)
{
    // Without "rooms" the count is -1, which stands for all rooms, whereas changeReservation
    // passes 0 to cancel none.
    return editReservation(call, world, call.integer("rooms", -1));
}
SERVER_CONTROL("cancelReservation", cancelReservation);

// Lists the reservations of the account with this "email" or, without one, those that have no account.
static QVariant listReservations(const ServerCall &call, World &world)
{
    const auto account = Accounts(world).findByEmail(call.text("email"));
    if (call.has("email") && !account)
        return serverFault(ServerFaultCode::NotFound, call, "unknown account");
    // The map sorts by reservation number, so the order of ofAccount is lost.
    QVariantMap byNumber;
    for (const StoredRecord &reservation : Reservations(world).ofAccount(account ? account->id : 0))
        byNumber.insert(reservation.key, reservation.values);
    return byNumber;
}
SERVER_CONTROL("listReservations", listReservations);
