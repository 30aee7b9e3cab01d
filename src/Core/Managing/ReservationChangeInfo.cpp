/*
 * Copies one change-information response onto a reservation object in place. applyChangeInfo()
 * takes the days first, then the reservation-wide permissions and fee, the hotel's hours, the
 * freebies and last the rooms, where roomForEntry() finds or adds a room and updateRoom()
 * overwrites its changeable fields. A few values survive a response that lacks them: the days, the
 * phone number, the freebies and a room's cancellation policy. The rest take whatever the parsing
 * yields, so a missing permission turns into false.
 */
#include "Core/Managing/ReservationChangeInfo.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/CompletedReservation/RZRoomReservation.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Managing/Freebies/RZSpecialRequest.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

namespace {

// Text that isn't an ISO date, such as an empty string, leaves the day as it was.
void updateDay(QDate &day, const QString &text)
{
    if (const QDate parsed = QDate::fromString(text, Qt::ISODate); parsed.isValid())
        day = parsed;
}

RZRoomReservation &roomForEntry(RZCompletedResvana &resvana, const QVariantMap &entry)
{
    const QString id = stringRepresentationForKey(entry, "id");
    const auto found = std::ranges::find(resvana.roomReservations, id, &RZRoomReservation::remoteId);
    if (found != resvana.roomReservations.end())
        return **found;
    const auto added = std::make_shared<RZRoomReservation>(entry);
    // The id has to be the string that the search compares, or the same entry in the next response
    // would not find this room again.
    added->remoteId = id;
    resvana.addRoomReservation(added);
    return *added;
}

// Only the fields below are taken from the entry. The room keeps its object, its name and its
// price, so others that hold the shared pointer see the new state.
void updateRoom(RZRoomReservation &room, const QVariantMap &entry)
{
    const RZRoomReservation latest(entry);
    room.guestName = latest.guestName;
    room.numberOfGuests = latest.numberOfGuests;
    room.maxNumberOfGuests = intForKey(entry, "max_nr_guests");
    room.smokingPreference = latest.smokingPreference;
    room.canChangeSmokingPreference = latest.canChangeSmokingPreference;
    trackExposure(tagForDevice("pbss_confirmation_room_policy_fix"));
    room.cancelDate = cancellationDate(entry.value("cancellation_date"));
    // A cancellation date is enough by itself: an entry that has one counts as cancelled even if
    // its own flag doesn't say so.
    room.isCancelled = latest.isCancelled || !room.cancelDate.isEmpty();
    room.canCancel = boolForKey(entry, "can_cancel");
    room.cancellationFee = latest.cancellationFee;
    room.cancellationCurrency = latest.cancellationCurrency;
    // The policy names the last day of free cancellation, which moves with the dates.
    if (!latest.cancellationPolicy.isEmpty())
        room.cancellationPolicy = latest.cancellationPolicy;
}

} // namespace

ReservationChangeInfo::ReservationChangeInfo(const QVariantMap &response)
    : canChangeDates(boolForKey(response, "can_change_cico_dates")), canCancel(boolForKey(response, "can_cancel")),
      cancellationFee(doubleForKey(response, "cancellation_fee")),
      cancellationCurrency(stringForKey(response, "cancellation_currency")),
      hotelPhoneNumber(stringForKey(response, "hotel_phone_number")),
      checkIn{stringForKey(response, "hotel_checkin_from"), stringForKey(response, "hotel_checkin_until")},
      checkOut{stringForKey(response, "hotel_checkout_from"), stringForKey(response, "hotel_checkout_until")}
{
}

void applyChangeInfo(RZCompletedResvana &resvana, const QVariantMap &response)
{
    updateDay(resvana.checkin, stringForKey(response, "first_checkin"));
    updateDay(resvana.checkout, stringForKey(response, "last_checkout"));

    const ReservationChangeInfo info(response);
    resvana.canCancel = info.canCancel;
    resvana.canChangeDates = info.canChangeDates;
    resvana.cancellationFee = info.cancellationFee;
    resvana.cancellationCurrency = info.cancellationCurrency;
    // Without a hotel object the hours are dropped. With one they are overwritten even by empty
    // text, unlike the phone number.
    if (Hotel *hotel = resvana.hotel.get()) {
        hotel->checkInFrom = info.checkIn.from;
        hotel->checkInUntil = info.checkIn.until;
        hotel->checkOutFrom = info.checkOut.from;
        hotel->checkOutUntil = info.checkOut.until;
        if (!info.hotelPhoneNumber.isEmpty())
            hotel->phoneNumber = info.hotelPhoneNumber;
    }
    if (const auto freebies = objectForKey<QVariantMap>(response, "lumaro_reservation_freebies"))
        resvana.lumaroSpecialRequests = RZSpecialRequest::specialRequestsFromDictionary(*freebies);

    // Rooms that the response doesn't mention stay in the list unchanged, as entries only update
    // or add.
    for (const QVariantMap &entry : arrayOfDictsForKey(dictionaryForKey(response, "reservations"), "room_reservation"))
        updateRoom(roomForEntry(resvana, entry), entry);
    // This has to come after the loop, because an entry without an id still gets a room there.
    std::erase_if(resvana.roomReservations, [](const auto &room) { return room->remoteId.isEmpty(); });
}
