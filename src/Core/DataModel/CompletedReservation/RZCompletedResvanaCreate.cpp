/*
 * Creates reservation records from two sources: the reservation in progress, or a saved map.
 * fromSavedDictionary() keeps the map and lets the restore functions read their parts of it, with
 * the rooms last, grouped into offers by block ID. restoreTimes() has to run before
 * restoreRooms(), because the cancellation windows are read in the property's time zone.
 * attachHotel() completes a restored record: it takes the given property or builds one from the
 * restored fields, and then fills it from the map that was kept.
 */
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/CompletedReservation/RZInjectServerContentExp.h"
#include "Core/DataModel/Hotel/HotelPayment.h"
#include "Core/DataModel/Loyalty/RZLumaroFreebieTypes.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/DataModel/Transport/RZHotelTransportOptions.h"
#include "Core/Rooms/Recommendations/RecommendedRooms.h"
#include "Core/Support/Dates/EpochTime.h"
#include "Core/Support/TypedValues.h"
#include "Core/Support/WebURL.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Foundation/Calendar.h"

static QUrl offlineMapURL(const QVariantMap &info)
{
    // An empty URL stands for a map that isn't available, so isWayfinderAvailable() needs no flag
    // of its own.
    return boolForKey(info, "is_wayfinder_available") ? webURL(QUrl(stringForKey(info, "wayfinder_map_url"))) : QUrl();
}

// The form's prices are newer than those of the room list, and the order is sent with them.
static std::shared_ptr<RZRoomBlock> offerAsQuoted(const Resvana &stay, const RZRoomBlock &room)
{
    // The new amounts go into a copy, so the offer of the reservation in progress keeps its
    // prices.
    auto offer = std::make_shared<RZRoomBlock>(room);
    const std::vector<double> quoted = orEmpty(stay.priceBreakdown()).blocks.value(room.blockId).incrementalPrices;
    // Prices are matched by position, and the shorter list sets the limit. With two quoted prices
    // for an offer with three steps, the third step keeps the price of the room list.
    for (size_t index = 0; index < std::min(quoted.size(), offer->incrementalPrice.size()); ++index)
        offer->incrementalPrice[index].amount = quoted[index];
    return offer;
}

std::shared_ptr<RZCompletedResvana> RZCompletedResvana::fromBookProcessResvana(const Resvana &stay,
                                                                               const QString &number,
                                                                               const QString &pin,
                                                                               const QVariantMap &wayfinderInfo)
{
    if (number.isEmpty())
        return nullptr;
    const auto made = std::make_shared<RZCompletedResvana>();
    made->resvana_id = number;
    made->resvana_pincode = pin;
    made->confirmation_date = Calendar::now();
    made->checkin = stay.checkin();
    made->checkout = stay.checkout();
    made->travelPurpose = stay.searchOptions()->travelPurpose();
    made->wayfinderMapURL = offlineMapURL(wayfinderInfo);

    made->bookerFirstName = stay.guestDetails.firstName;
    made->bookerLastName = stay.guestDetails.lastName;
    made->guest_email = stay.guestDetails.email;
    made->guest_country = stay.guestDetails.country;
    made->comments = specialRequest(stay);
    // A provider without the user's ID for it isn't recorded.
    if (!stay.bonusProviderUserId.isEmpty()) {
        made->bonusProviderId = stay.bonusProviderId;
        made->bonusProviderUserId = stay.bonusProviderUserId;
    }

    if (trackVariant(tagForDevice("pb_correct_total_price_for_rzcompletedresvana")) != 0)
        made->storedTotalPrice = totalPriceValue(stay); // else the sum of the rooms and extras
    for (const auto &room : stay.roomBlocks()) {
        // The reference is good for this pass only, since the next emplace_back() may move the
        // entries.
        const auto &booked =
            made->booked_.emplace_back(BookedBlock{offerAsQuoted(stay, *room), stay.bookedRoomInstancesForRoom(*room)});
        // Each room has its own extras and number of guests, so they are priced room by room and
        // then collected in the one list of the offer.
        for (size_t index = 0; index < booked.rooms.size(); ++index) {
            for (const RoomAddon &addon : stay.activeAddonsForRoom(*room, index))
                booked.block->bookedRoomAddons.push_back(
                    addon.asBooked(booked.rooms[index].numberOfGuests, stay.numberOfNights()));
        }
    }

    // Only a place found by reverse geocoding counts as a searched address here. restoreBooker()
    // fills the same fields if the saved "place_type" is "address".
    if (const auto place = stay.searchLocation(); place && place->locationType() == LocationType::ReverseGeocoded) {
        made->searchDataAvailable = true;
        made->searchedLocationName = place->string();
        made->searchedLocationID = place->ID();
        made->searchedLocation = place->coordinate();
    }
    // The assignment is intended: it stores the property and tests for null in one step. Without a
    // property, hasCard keeps its default of true and the names stay empty.
    if ((made->hotel = stay.hotel())) {
        made->hasCard = shouldBookWithCCDetails(*made->hotel);
        made->hotelName = made->hotel->localizedName();
        made->hotelAddress = made->hotel->localizedAddress();
        made->hotelCity = made->hotel->localizedCityName();
        made->hotelDistrict = made->hotel->district_name;
        made->isHotelVeltrano = made->hotel->isHotelVeltrano;
    }
    // hotelIdentifier is still unset at this point, and isEqualToResvana() relies on that to make
    // such a record equal only to itself.
    return made;
}

// A day is a QDate in a parsed response, and midnight GMT once it has been saved.
static QDate savedDay(const QVariant &day)
{
    // The conversion to GMT has to come before the date is taken. Midnight GMT on the 5th is 19:00
    // on the 4th in a zone five hours behind, so the local date would be a day early.
    return day.typeId() == QMetaType::QDateTime ? day.toDateTime().toUTC().date() : day.toDate();
}

static QDateTime savedMoment(double seconds)
{
    // A value of 0 means that the time is unknown, and it must not turn into a date in 1970.
    return seconds != 0 ? dateFromEpochSeconds(seconds) : QDateTime();
}

static void restoreTimes(RZCompletedResvana &to, const QVariantMap &saved)
{
    const double created = doubleForKey(saved, "created_epoch");
    // The exact moment is preferred. Maps without a positive "created_epoch" fall back to
    // "created".
    to.confirmation_date = created > 0 ? savedMoment(created) : dateForKey(saved, "created");
    to.checkin = savedDay(saved.value("checkin"));
    to.checkout = savedDay(saved.value("checkout"));
    to.startEpoch = doubleForKey(saved, "start_epoch");
    to.endEpoch = doubleForKey(saved, "end_epoch");
    // A negative number counts as unknown here, because max() turns it into 0 and savedMoment()
    // then gives an invalid time.
    to.checkInFromDateTime = savedMoment(std::max(doubleForKey(saved, "checkin_from_epoch"), 0.0));
    to.checkInUntilDateTime = savedMoment(doubleForKey(saved, "checkin_until_epoch"));
    to.checkOutFromDateTime = savedMoment(doubleForKey(saved, "checkout_from_epoch"));
    to.checkOutUntilDateTime = savedMoment(doubleForKey(saved, "checkout_until_epoch"));
    // Without a name the zone stays invalid, as a default QTimeZone is.
    if (const QString zone = stringForKey(saved, "hotel_timezone"); !zone.isEmpty())
        to.hotelTimeZone = QTimeZone(zone.toUtf8());
}

static std::vector<HotelImportantInformation> savedImportantInformation(const QVariantMap &saved)
{
    const QString key = "hotel_important_information";
    const bool hasCodes = trackVariant("rhpb_ios_better_clarity_for_payments") != 0;
    const QVariant value = saved.value(key);
    std::vector<HotelImportantInformation> sentences;
    // The value can be a single map or a list. A single map is wrapped in a list so that one loop
    // handles both.
    for (const QVariant &entry : value.typeId() == QMetaType::QVariantMap ? QVariantList{value} : value.toList()) {
        // An entry is either plain text or a map with a phrase. Plain text converts to an empty
        // map, which is how the two are told apart.
        const QVariantMap coded = entry.toMap();
        const QString phrase = coded.isEmpty() ? entry.toString() : stringForKey(coded, "phrase");
        // Entries without text are skipped. The sentence's ID stays 0 unless the experiment is on,
        // and it is 0 for plain text in either case.
        if (!phrase.isEmpty())
            sentences.push_back({phrase, hasCodes ? longLongForKey(coded, "sentence_id") : 0});
    }
    return sentences;
}

static void restoreProperty(RZCompletedResvana &to, const QVariantMap &saved)
{
    to.hotelIdentifier = longLongNumberForKey(saved, "hotel_id");
    to.hotelName = stringForKey(saved, "hotel_name");
    to.hotelAddress = stringForKey(saved, "hotel_address");
    to.hotelCity = stringForKey(saved, "hotel_city");
    to.hotelDistrict = stringForKey(saved, "hotel_district");
    to.hotelFullAddress = stringForKey(saved, "hotel_full_address");
    // The nested map has a "hotel_name" of its own, so these two names have to be read from it and
    // not from the outer map.
    const QVariantMap localized = dictionaryForKey(saved, "localized_hotel_info");
    to.hotelLocalizedName = stringForKey(localized, "hotel_name");
    to.hotelLocalizedFullAddress = stringForKey(localized, "address");
    to.hotelCityImageURL = stringForKey(saved, "city_image");
    to.hotelImportantInformation = savedImportantInformation(saved);
    to.hotelHasVantro = boolForKey(saved, "hotel_has_vantro");
    to.isHotelVeltrano = boolForKey(saved, "hotel_is_veltrano_property");
    to.wayfinderMapURL = offlineMapURL(dictionaryForKey(saved, "wayfinder_info"));
    // Without this map resvanaHome stays unset, and isHomeRental() is then false.
    if (const QVariantMap home = dictionaryForKey(saved, "resvana_home"); !home.isEmpty())
        to.resvanaHome.emplace(home);
}

static void restoreBooker(RZCompletedResvana &to, const QVariantMap &saved)
{
    to.bookerFirstName = stringForKey(saved, "booker_firstname");
    to.bookerLastName = stringForKey(saved, "booker_lastname");
    to.guest_email = stringForKey(saved, "booker_email");
    to.guest_country = CountryCode(stringForKey(saved, "booker_cc1"));
    to.comments = stringForKey(saved, "guestcomments");
    to.travelPurpose = travelPurposeFromString(stringForKey(saved, "travel_purpose"));
    to.noShow = boolForKey(saved, "no_show");
    to.reviewInvitationID = stringForKey(saved, "reviewInvitationID");
    to.reviewAlreadySubmitted = boolForKey(saved, "reviewAlreadySubmitted");
    to.reviewGuestRating = floatForKey(saved, "reviewGuestRating");

    // The provider is restored only together with points. A record with 0 points leaves all four
    // fields at their defaults.
    if (const qint64 points = longLongForKey(saved, "bb_rewards_points"); points > 0) {
        to.bonusPoints = points;
        to.bonusProviderId = stringForKey(saved, "bb_rewards_partner_id");
        to.bonusProviderCode = stringForKey(saved, "bb_rewards_partner_name");
        to.bonusProviderUserId = stringForKey(saved, "bb_rewards_program_identifier");
    }
    // Other kinds of searched places are ignored, and searchDataAvailable stays false for them.
    if (const QVariantMap search = dictionaryForKey(saved, "search_data");
        stringForKey(search, "place_type") == u"address") {
        to.searchDataAvailable = true;
        to.searchedLocationName = stringForKey(search, "place_description");
        to.searchedLocationID = longLongForKey(search, "place_id");
        to.searchedLocation = {doubleForKey(search, "latitude"), doubleForKey(search, "longitude")};
    }
}

// A field whose experiment is off keeps its default even if the map has a value for it. The value
// can still be found in savedDictionary().
static void restoreExperimentalFields(RZCompletedResvana &to, const QVariantMap &saved)
{
    if (RZInjectServerContentExp::isContentInjectionEnabled())
        to.confirmationScreenContentInjection = arrayForKey(saved, "confirmation_content_injection");
    if (trackVariant(tagForDevice("pb_cancelled_resvana_by_property")) != 0)
        to.cancelledByHotel = boolForKey(saved, "cancelled_by_hotel");
    if (trackVariant(tagForDevice("pb_enable_p2g")) != 0)
        to.hotelResponsive = boolForKey(saved, "hotel_responsive");
    // This needs variant 1 exactly, while the other trackVariant() checks in this function accept
    // whatever isn't 0.
    if (trackVariant("revc_review_url_iphone") == 1)
        to.reviewURL = stringForKey(saved, "reviewURLString");
    if (trackVariant("destos_uber_ride_everyone_iphone") != 0)
        to.canRideWithUber = boolForKey(dictionaryForKey(saved, "uber"), "enabled");
    // updateAttractionPass() writes to the same key of the saved map, so a changed pass is found
    // here when that map is restored.
    if (trackVariant("attraction_activate_pass_destination_os_entry_point_iphone") != 0)
        to.attractionPass = dictionaryForKey(saved, "attractions_info");
}

std::shared_ptr<RZCompletedResvana> RZCompletedResvana::fromSavedDictionary(const QVariantMap &saved)
{
    const auto restored = std::make_shared<RZCompletedResvana>();
    restored->resvana_id = stringRepresentationForKey(saved, "id");
    restored->resvana_pincode = stringRepresentationForKey(saved, "pincode");
    if (restored->resvana_id.isEmpty() || restored->resvana_pincode.isEmpty())
        return nullptr;
    restored->saved_ = saved;
    restoreTimes(*restored, saved);
    restoreProperty(*restored, saved);
    restoreBooker(*restored, saved);
    restoreExperimentalFields(*restored, saved);
    restored->confirmationScreenNotificationMessage = dictionaryForKey(saved, "modification_content_injection");
    restored->storedTotalPrice = doubleForKey(saved, "totalprice");
    // A map without this key counts as a stay with a card, which agrees with the field's default.
    restored->hasCard = boolNumberForKey(saved, "cc_required").value_or(true);
    if (const auto payment = objectForKey<QVariantMap>(saved, "direct_payment_info"))
        restored->resvanaManagedPayment.emplace(*payment);
    restored->restoreRooms(arrayOfDictsForKey(saved, "rooms"));
    return restored;
}

static std::shared_ptr<Hotel> hotelFromSnapshot(const RZCompletedResvana &resvana)
{
    const auto hotel = std::make_shared<Hotel>();
    // A record without a property number gets 0 here.
    hotel->hotel_id = resvana.hotelIdentifier.value_or(0);
    hotel->name = resvana.hotelName;
    hotel->address = resvana.hotelAddress;
    hotel->cityName = resvana.hotelCity;
    hotel->city_id = -1;
    hotel->district_name = resvana.hotelDistrict;
    hotel->timeZone = QString::fromUtf8(resvana.hotelTimeZone.id());
    hotel->isHotelVeltrano = resvana.isHotelVeltrano;
    // The record has no currency of its own, so the one of its first room is used. Without rooms
    // the property keeps its default currency.
    if (!resvana.roomReservations.empty())
        hotel->currencyCode = resvana.roomReservations.front()->currencyCode;
    return hotel;
}

void RZCompletedResvana::attachHotel(std::shared_ptr<Hotel> property)
{
    // After this line hotel isn't null, which the code below depends on. A given property is
    // shared with its other holders, so they see what is written to it here.
    hotel = property ? std::move(property) : hotelFromSnapshot(*this);
    // Only a map that has this key replaces the perks. Without it the property keeps those it has.
    if (saved_.contains("lumaro_freebies"))
        hotel->lumaroFreebies = lumaroFreebiesFromArray(arrayOfStringsForKey(saved_, "lumaro_freebies"));
    hotel->transportOptions = RZHotelTransportOptions::fromDictionary(dictionaryForKey(saved_, "transport_info"));
    // The record only fills gaps: a phone number or e-mail address that the property already has
    // isn't overwritten.
    if (hotel->phoneNumber.isEmpty())
        hotel->phoneNumber = stringForKey(saved_, "hotel_telephone");
    if (hotel->email.isEmpty())
        hotel->email = stringForKey(saved_, "hotel_email");
    if (trackVariant(tagForDevice("payment_transfer_by_resvana_clarity_p2")) != 0)
        hotel->usesTransferByResvana = boolForKey(saved_, "hotel_uses_transfer_by_resvana");
}

void RZCompletedResvana::restoreRooms(const QList<QVariantMap> &entries)
{
    for (const QVariantMap &entry : entries) {
        // restoreRoom() takes its data from the last room reservation, so the new one has to be in
        // the list before the call.
        roomReservations.push_back(std::make_shared<RZRoomReservation>(entry));
        restoreRoom(entry);
    }
    // The fees need a second pass, because the number of rooms still held is known only once all
    // entries have been read. The binding is const, but block is a pointer, so the offer behind it
    // can be changed.
    for (const auto &[block, rooms] : booked_) {
        // Counts the rooms whose cancelled flag is false. If one of three rooms is cancelled and
        // the fee is 50, held is 2 and the total fee is 100.
        const auto held = std::ranges::count(rooms, false, &BookedRoomInstance::cancelled);
        // An offer whose rooms are all cancelled has nothing left to cancel, so its windows are
        // removed.
        if (held == 0)
            block->cancellationInfos.clear();
        // An unknown fee makes the total unknown too, and not 0.
        for (RZRoomCancellationInfo &info : block->cancellationInfos)
            info.totalFee = info.fee ? std::optional(*info.fee * double(held)) : std::nullopt;
    }
    // none_of() is true for an empty list, so without the first test a record with no rooms would
    // count as cancelled.
    cancelled = !roomReservations.empty()
        && std::ranges::none_of(roomReservations, [](const auto &room) { return room->cancelDate.isEmpty(); });
}

static QString blockIdOfEntry(const QVariantMap &entry)
{
    const QString roomId = stringRepresentationForKey(entry, "room_id");
    // In variant 0 the room ID alone identifies the offer, and "block_id" isn't read at all.
    if (trackVariant("room_block_id_fix") == 0)
        return roomId;
    const QString blockId = stringRepresentationForKey(entry, "block_id");
    // An entry with neither ID is logged, with its reservation ID if it has one. The function then
    // returns an empty string, and restoreRoom() skips the entry.
    if (blockId.isEmpty() && roomId.isEmpty()) {
        QVariantMap data;
        if (const QString id = stringRepresentationForKey(entry, "room_reservation_id"); !id.isEmpty())
            data.insert("roomReservationId", id);
        EventLog::skrell("missing_room_block_id", SkrellType::Error, data);
        trackCustomGoal(1, "room_block_id_fix");
    }
    // The block ID comes first, and the room ID stands in for it only if it is empty.
    return blockId.isEmpty() ? roomId : blockId;
}

// Called only for the first room of an offer, so the name, the number of guests and the policies
// of the offer are those of that entry. Later rooms keep their own description and guests in their
// BookedRoomInstance.
static void describeBlock(RZRoomBlock &block, const QVariantMap &entry)
{
    block.maxPersons = intForKey(entry, "nr_guests");
    block.name = stringForKey(entry, "name");
    block.roomDescription = stringForKey(entry, "room_desc");
    for (const QVariantMap &saved : arrayOfDictsForKey(entry, "policy_translation")) {
        // With the experiment on, the policy is created from the whole saved map, otherwise from
        // its type and text alone.
        const HotelPolicy policy = trackVariant("room_custom_policy_support") != 0
            ? HotelPolicy::withSavedDictionary(saved)
            : HotelPolicy(stringForKey(saved, "type"), stringForKey(saved, "description"));
        // The meal plan is also kept as an ordinary policy. If there are several of this type, the
        // last one sets mealPlan.
        if (policy.typeString() == u"POLICY_HOTEL_MEALPLAN")
            block.mealPlan = policy.text;
        block.addPolicy(policy);
    }
}

static void restorePictures(std::vector<PhotoURL> &pictures, const QVariantMap &entry, const QString &key)
{
    // A missing key leaves the pictures as they are, but a key with an empty list clears them.
    // This runs for each room of an offer, so the last entry that has the key decides.
    if (!entry.contains(key))
        return;
    pictures.clear();
    for (const QString &address : arrayOfStringsForKey(entry, key))
        pictures.emplace_back().URL = address;
}

// Adds the room reservation that was restored last to its offer.
void RZCompletedResvana::restoreRoom(const QVariantMap &entry)
{
    // The list holds pointers, so this reference goes to the reservation itself and doesn't depend
    // on where the list stores its elements.
    const RZRoomReservation &room = *roomReservations.back();
    const QString blockId = blockIdOfEntry(entry);
    // The room then belongs to no offer. It is still in roomReservations, so it counts for the
    // cancelled flag and the fees that were charged, but not for totalNumberOfRooms().
    if (blockId.isEmpty())
        return;
    auto booked = std::ranges::find(booked_, blockId, [](const BookedBlock &each) { return each.block->blockId; });
    if (booked == booked_.end()) {
        // The new entry goes to the end, and insert() returns its position for the steps below.
        // The entry has no rooms yet, but it gets one before this method returns.
        booked = booked_.insert(booked, {std::make_shared<RZRoomBlock>(), {}});
        booked->block->blockId = blockId;
        describeBlock(*booked->block, entry);
    }

    RZRoomBlock &block = *booked->block;
    // Entries hold the price of one room, but the offer's list is cumulative, so each price is
    // added to the last step. Rooms at 100 and 80 give steps of 100 and 180. A cancelled room gets
    // a step as well, because priceOfHeldRooms() matches rooms with steps by index and takes it
    // off there.
    const double earlierRooms = block.incrementalPrice.empty() ? 0 : block.incrementalPrice.back().amount;
    Price &price = block.incrementalPrice.emplace_back(Price{earlierRooms + room.price, room.currencyCode});
    // Unlike the amount, the charges of a step belong to this room alone and aren't summed up.
    for (const PriceExtraCharge &charge : room.extraCharges)
        price.addExtraCharge(charge);
    // The currency, the deposit and the cancellation windows are set again for each room, so the
    // offer ends up with those of its last entry.
    block.currencyCode = room.currencyCode;
    // Without this key a deposit counts as required.
    block.isDepositRequired = boolNumberForKey(entry, "deposit_required").value_or(true);
    block.cancellationInfos =
        RZRoomCancellationInfo::cancellationInfosFromArray(arrayForKey(entry, "cancellation_info"), hotelTimeZone);
    // One window with a fee of exactly 0 makes the offer refundable. An unknown fee is an empty
    // optional, which doesn't equal 0.0, so it isn't taken for a free one.
    block.refundable =
        std::ranges::any_of(block.cancellationInfos, [](const auto &window) { return window.fee == 0.0; });
    // Each room of an offer has its own. The total leaves out cancelled rooms.
    if (room.cancelDate.isEmpty()) {
        for (const QVariantMap &addon : arrayOfDictsForKey(entry, "addons"))
            block.bookedRoomAddons.push_back(BookedRoomAddon::withDictionary(addon));
    }
    restorePictures(block.picture60URLs, entry, "picture60URLs");
    restorePictures(block.pictureFullURLs, entry, "pictureFullURLs");

    // Each entry adds one room here and one price step above, so the same index stands for the
    // same room in both lists.
    BookedRoomInstance &instance = booked->rooms.emplace_back();
    instance.roomBlockId = blockId;
    // No bed choice is restored, so descriptionOfRoom() falls back to this text.
    instance.description = stringForKey(entry, "room_desc");
    instance.guestName = room.guestName;
    instance.numberOfGuests = room.numberOfGuests;
    instance.smokingPreference = room.smoking();
    // A date of cancellation is what marks a room as cancelled. restoreRooms() applies the same
    // test to the whole reservation.
    instance.cancelled = !room.cancelDate.isEmpty();
}
