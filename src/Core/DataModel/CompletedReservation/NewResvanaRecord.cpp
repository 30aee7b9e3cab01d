/*
 * Writes a reservation held in memory as a map, with keys that
 * RZCompletedResvana::fromSavedDictionary() reads back. savedDictionaryOfNewResvana() fills in the
 * stay, the property and the booker, and saveRooms() appends an entry for each booked room of an
 * offer. What the rooms of an offer have in common is built once and copied, and then each copy
 * gets its own guest, extras and price. The property's time zone is set up once and handed down,
 * because both the free cancellation period and the check-in and check-out times depend on it.
 */
#include "Core/DataModel/CompletedReservation/NewResvanaRecord.h"

#include "Core/DataModel/CompletedReservation/CompletedResvanaPrices.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "FoundationExtensions/StringUtilities.h"

namespace {

// Only the free period. The fees come with the server's record.
QVariantList savedSchedule(const RZRoomBlock &offer, const QTimeZone &propertyZone)
{
    // With an empty list, the restored offer isn't refundable either, since restoreRoom() looks
    // for a window with a fee of 0.
    if (!offer.refundable)
        return {};
    QVariantMap freeWindow{{"currency", offer.currencyCode.code()}, {"fee", 0}};
    // The text names no zone, so it has to be the property's local time, which is what
    // restoreRoom() assumes when it passes on hotelTimeZone. An end at 22:00 GMT is written as
    // 00:00:00 of the next day for a property two hours ahead. GMT is used if the zone is unknown,
    // and an unknown end leaves the key out.
    if (const QDateTime &until = offer.refundableUntil; until.isValid())
        freeWindow["until"] =
            (propertyZone.isValid() ? until.toTimeZone(propertyZone) : until.toUTC()).toString(u"yyyy-MM-dd HH:mm:ss");
    return {freeWindow};
}

QVariantList savedPolicies(const RZRoomBlock &offer)
{
    QVariantList saved;
    for (const HotelPolicy &policy : offer.policies()) {
        // describeBlock() reads these entries back and also takes the meal plan from them, by the
        // policy type, so the meal plan has no key of its own.
        saved << QVariantMap{
            {"type", policy.typeString()}, {"title", policy.localizedTitleString()}, {"description", policy.text}};
    }
    return saved;
}

QStringList addressesOf(const std::vector<PhotoURL> &pictures)
{
    QStringList addresses;
    // The full encoding keeps special characters escaped, so that the text can be parsed as an
    // address again.
    for (const PhotoURL &picture : pictures)
        addresses << picture.URL.toString(QUrl::FullyEncoded);
    return addresses;
}

QVariantList savedAddons(const RZCompletedResvana &made, const RZRoomBlock &offer, size_t index, int guests)
{
    QVariantList saved;
    for (const RoomAddon &each : made.activeAddonsForRoom(offer, index)) {
        // The extra is priced with the guests of this one room, so two rooms of an offer can have
        // different totals for the same extra.
        const BookedRoomAddon addon = each.asBooked(guests, made.numberOfNights());
        saved << QVariantMap{{"name", addon.name},
                             {"price", addon.totalPrice},
                             {"price_per_unit", addon.pricePerUnit},
                             {"currencycode", addon.currencyCode.code()},
                             {"persons", addon.persons},
                             {"nights", addon.nrNights},
                             {"quantity", addon.quantity}};
    }
    return saved;
}

QVariantList savedCharges(const Price &price)
{
    QVariantList saved;
    for (const PriceExtraCharge &charge : price.extraCharges)
        saved << charge.encodeToDictionary();
    return saved;
}

void saveRooms(QVariantList &rooms, const RZCompletedResvana &made, const RZRoomBlock &offer,
               const QTimeZone &propertyZone)
{
    const HotelPolicy *const cancellation = offer.policyForType(HotelPolicyType::Cancellation);
    // Both IDs are saved because blockIdOfEntry() may use either one to put the rooms of an offer
    // together again.
    QVariantMap shared{{"room_id", offer.roomId},
                       {"block_id", offer.blockId},
                       {"name", offer.name},
                       {"currencycode", offer.currencyCode.code()},
                       {"deposit_required", offer.isDepositRequired},
                       {"is_lumaro_deal", offer.isLumaroDeal},
                       {"cancellation_policy", cancellation ? cancellation->text : QString()},
                       {"policy_translation", savedPolicies(offer)},
                       {"cancellation_info", savedSchedule(offer, propertyZone)},
                       {"picture60URLs", addressesOf(offer.picture60URLs)},
                       {"pictureFullURLs", addressesOf(offer.pictureFullURLs)}};
    // The first step of the cumulative list covers one room, so each entry gets the charges of a
    // single room and not those of several.
    if (!offer.incrementalPrice.empty())
        shared.insert("extra_charges_breakdown",
                      QVariantMap{{"extra_charge", savedCharges(offer.incrementalPrice.front())}});
    const auto instances = made.bookedRoomInstancesForRoom(offer);
    double earlierRooms = 0;
    for (size_t index = 0; index < instances.size(); ++index) {
        const BookedRoomInstance &booked = instances[index];
        QVariantMap room = shared;
        room.insert({{"room_desc", made.descriptionOfRoom(offer, index)},
                     {"guest_name", booked.guestName},
                     {"nr_guests", booked.numberOfGuests},
                     {"smoking_preference", QString::number(int(booked.smokingPreference))},
                     {"addons", savedAddons(made, offer, index, booked.numberOfGuests)}});
        // A room beyond the end of the price list gets no "price" key.
        if (index < offer.incrementalPrice.size()) {
            const double upToThisRoom = offer.incrementalPrice[index].amount;
            // The list is cumulative, but an entry holds the price of its own room. For steps of
            // 100 and 180, exchange() returns 0 and then 100, so the entries get 100 and 80.
            // restoreRoom() adds the prices up to steps again.
            room.insert("price", upToThisRoom - std::exchange(earlierRooms, upToThisRoom));
        }
        rooms << room;
    }
}

// Seconds since 1970, as the server sends them; 0 if the property has stated no time.
double savedTime(QDate day, const StatedTime &stated, const QTimeZone &propertyZone)
{
    const std::optional<RZTime> time = stated.time();
    if (!time || !propertyZone.isValid())
        return 0;
    // The clock time is added in GMT, where no day has a clock change. Then setTimeZone() keeps
    // the date and time as they read and only changes the zone they belong to, so 15:00 in a zone
    // two hours ahead of GMT becomes the moment of 13:00 GMT. Seconds added to local midnight
    // would be an hour off on a day when the clocks change before that time.
    QDateTime moment = day.startOfDay(Qt::UTC).addSecs(time->seconds());
    moment.setTimeZone(propertyZone);
    return double(moment.toSecsSinceEpoch());
}

} // namespace

QVariantMap savedDictionaryOfNewResvana(const RZCompletedResvana &made)
{
    const Hotel &hotel = orEmpty(made.hotel);
    // An empty or unknown name gives an invalid zone. savedTime() then returns 0 and
    // savedSchedule() writes GMT.
    const QTimeZone propertyZone(hotel.timeZone.toUtf8());
    QVariantList rooms;
    // The rooms of an offer stay next to each other in the list, and restoring creates the offers
    // in the order in which their first rooms appear.
    for (const auto &offer : made.roomBlocks())
        saveRooms(rooms, made, *offer, propertyZone);

    // Check-in until "00:00" or "24:00" ends with the day.
    const QDate lastCheckinDay = made.checkin.addDays(hotel.checkInUntil.time() == RZTime() ? 1 : 0);

    // Days are saved as midnight GMT.
    return {{"pending", true},
            {"id", made.resvana_id},
            {"pincode", made.resvana_pincode},
            {"created_epoch", double(made.confirmation_date.toSecsSinceEpoch())},
            {"checkin", made.checkin.startOfDay(Qt::UTC)},
            {"checkout", made.checkout.startOfDay(Qt::UTC)},
            {"checkin_from_epoch", savedTime(made.checkin, hotel.checkInFrom, propertyZone)},
            {"checkin_until_epoch", savedTime(lastCheckinDay, hotel.checkInUntil, propertyZone)},
            {"checkout_from_epoch", savedTime(made.checkout, hotel.checkOutFrom, propertyZone)},
            {"checkout_until_epoch", savedTime(made.checkout, hotel.checkOutUntil, propertyZone)},
            {"rooms", rooms},
            {"totalprice", totalPrice(made)},
            {"cc_required", made.hasCard},
            {"hotel_id", hotel.hotel_id},
            {"hotel_name", made.hotelName},
            {"hotel_address", made.hotelAddress},
            {"hotel_city", made.hotelCity},
            {"hotel_district", made.hotelDistrict},
            {"hotel_full_address", joinedNonEmpty({made.hotelAddress, made.hotelCity}, ", ")},
            {"hotel_telephone", hotel.phoneNumber},
            {"hotel_email", hotel.email},
            {"hotel_timezone", hotel.timeZone},
            {"hotel_is_veltrano_property", made.isHotelVeltrano},
            {"booker_firstname", made.bookerFirstName},
            {"booker_lastname", made.bookerLastName},
            {"booker_email", made.guest_email},
            {"booker_cc1", made.guest_country.code()},
            {"guestcomments", made.comments},
            {"travel_purpose", travelPurposeToString(made.travelPurpose)},
            {"wayfinder_info",
             QVariantMap{{"is_wayfinder_available", !made.wayfinderMapURL.isEmpty()},
                         {"wayfinder_map_url", made.wayfinderMapURL.toString(QUrl::FullyEncoded)}}}};
}
