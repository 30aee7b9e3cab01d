/*
 * Builds a stay either from a stored reservation or from an entry of the server's list, and ranks
 * stays by how they relate to today. A reservation gives its hotel's city as both guide city and
 * original city, so only a server entry can describe a suburb. Current, upcoming and past are
 * worked out from the device's date at each call and aren't stored, so the order of two stays can
 * change overnight.
 */
#include "Core/Guides/Stays/GuideStay.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/Support/TypedValues.h"
#include "Platform/Foundation/Calendar.h"

GuideStay GuideStay::fromResvana(const RZCompletedResvana &resvana)
{
    // The hotel must be set; GuideStays skips reservations without one before it calls this.
    const Hotel &hotel = *resvana.hotel;
    const QUrl photo = mainPicture500URL(hotel).URL;
    const QString address = fullAddress(hotel);
    return {.resvanaID = resvana.resvana_id,
            .checkIn = resvana.checkin,
            .checkOut = resvana.checkout,
            .guideCityUFI = hotel.city_id,
            .originalCityUFI = hotel.city_id,
            .guideCityName = resvana.hotelCity,
            .hotelName = hotel.localizedName(),
            .hotelAddress = address.isEmpty() ? hotel.localizedAddress() : address,
            .hotelPhoneNumber = hotel.phoneNumber,
            .hotelImagePath = (photo.isEmpty() ? mainPictureFullURL(hotel).URL : photo).toString(),
            .hotelLocation = hotel.location,
            .hotelID = hotel.hotel_id,
            .districtID = hotel.district_id,
            .guestName = resvana.bookerFirstName,
            .hotelTimeZone = resvana.hotelTimeZone};
}

GuideStay GuideStay::fromUnlockedGuide(const QVariantMap &entry)
{
    const auto day = [&](const char *key) { return QDate::fromString(stringForKey(entry, key), Qt::ISODate); };
    // Fields that an entry doesn't supply keep their defaults. So hotelID stays 0, which
    // CityGuidesPersistence takes as an unknown hotel.
    return {.resvanaID = stringRepresentationForKey(entry, "resvana_number"),
            .checkIn = day("checkin"),
            .checkOut = day("checkout"),
            .guideCityUFI = longLongForKey(entry, "guide_ufi"),
            .originalCityUFI = longLongForKey(entry, "hotel_ufi"),
            .guideCityName = stringForKey(entry, "hotel_city"),
            .guideLanguages = arrayOfStringsForKey(entry, "languages"),
            .hotelName = stringForKey(entry, "hotel_name"),
            .hotelImagePath = stringForKey(entry, "hotel_main_photo_url"),
            .hotelLocation = {doubleForKey(entry, "hotel_latitude"), doubleForKey(entry, "hotel_longitude")}};
}

bool GuideStay::isCurrent() const
{
    const QDate today = Calendar::today();
    return checkIn <= today && today <= checkOut;
}

bool GuideStay::isUpcoming() const
{
    return Calendar::today() < checkIn;
}

bool isResvanaMoreRelevantThenResvana(const GuideStay &a, const GuideStay &b)
{
    // On 10 May, a stay from 9 to 12 May ranks 0, one from 20 May ranks 1, and one that ended on 2
    // May ranks 2.
    const auto rank = [](const GuideStay &stay) { return stay.isCurrent() ? 0 : stay.isUpcoming() ? 1 : 2; };
    if (rank(a) != rank(b))
        return rank(a) < rank(b);
    // Within a rank, the earliest check-in wins among upcoming stays, and the latest check-out
    // among current or past ones. Equal dates give false both ways.
    return a.isUpcoming() ? a.checkIn < b.checkIn : a.checkOut > b.checkOut;
}
