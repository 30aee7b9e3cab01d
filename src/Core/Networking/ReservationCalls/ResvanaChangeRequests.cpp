/*
 * Builds the requests for a reservation's change information and for changing one of its rooms,
 * and leaves sending to the caller. Both take the number and PIN from the credentials.
 */
#include "Core/Networking/ReservationCalls/ResvanaChangeRequests.h"

RZKGetHotelReservationChangeInfoRequestConfig changeInfoRequest(const ResvanaCredentials &resvana)
{
    RZKGetHotelReservationChangeInfoRequestConfig request(resvana.number, resvana.pincode);
    request.showCancellationPolicy = 1;
    request.showLumaroFreebieRequests = 1;
    request.lumaroPerksWidgetShuttle = 1;
    request.lumaroPerksWidgetBike = 1;
    return request;
}

RZKChangeRoomReservationRequestConfig changeRoomRequest(const ResvanaCredentials &resvana, quint64 roomReservationId,
                                                        const RoomGuestDetails &current, const RoomGuestDetails &wanted)
{
    // Collects the names of the changed arguments. Going from 2 guests to 3 with an empty name and
    // a null preference lists just "nr_guests".
    QStringList changes;
    if (!wanted.guestName.isEmpty() && wanted.guestName != current.guestName)
        changes += "guest_name";
    // No count means "leave as is": a wanted count left at its default 0 differs from a current 2
    // and is listed.
    if (wanted.numberOfGuests != current.numberOfGuests)
        changes += "nr_guests";
    // Not compared with the current preference, so an equal one is listed too.
    if (!wanted.smokingPreference.isNull())
        changes += "smoking_preference";

    RZKChangeRoomReservationRequestConfig request(resvana.number, changes, resvana.pincode, roomReservationId);
    request.guestName = wanted.guestName;
    request.nrGuests = wanted.numberOfGuests;
    request.smokingPreference = wanted.smokingPreference;
    return request;
}
