/*
 * Copies the hotel page's responses into a Hotel, checking the hotel ID of a response or of each
 * list entry before applying it. Availability overwrites fields and replaces the rooms, while
 * cards, policies and descriptions are merged into what the hotel already holds, so they may
 * arrive in several batches. Newly reported CVC requirements are announced through
 * NotificationCenter.
 */
#include "Core/DataModel/Hotel/HotelFillFromJSON.h"

#include "Core/DataModel/Loyalty/RZLumaroFreebieTypes.h"
#include "Core/DataModel/References/CreditCardType.h"
#include "Core/DataModel/References/HotelDescriptionType.h"
#include "Core/DataModel/Responses/Hotels/RZJSONCreditCard.h"
#include "Core/DataModel/Responses/Hotels/RZJSONHotelAvailability.h"
#include "Core/DataModel/Responses/Hotels/RZJSONHotelDescription.h"
#include "Core/DataModel/Responses/Hotels/RZJSONPoliciesGroup.h"
#include "Core/DataModel/Rooms/RZRoomBlockCreateFromJSON.h"
#include "Core/Localization/ResvanaI18N.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"

static RZRoomBlocks roomsOf(const RZJSONHotelAvailability &response)
{
    return mapped(response.block, [&](const auto &block) {
        // The block stays mutable while the hotel's ID and the texts shared by all blocks are
        // added; it is handed out as const afterwards.
        const auto room = std::make_shared<RZRoomBlock>(roomBlockWithJSON(*block));
        room->hotelId = response.hotel_id;
        fillHotelBlockTextFromJSON(*room, orEmpty(response.hotel_text));
        return std::shared_ptr<const RZRoomBlock>(room);
    });
}

// Only the hotel's ID is compared, not the stay, so Hotel::setOfferedStay must already have been
// called for the stay that was requested.
void fillFromAvailabilityJSON(Hotel &hotel, const RZJSONHotelAvailability &response)
{
    if (response.hotel_id != hotel.hotel_id)
        return;
    hotel.ccRequired = response.cc_required;
    hotel.cvcRequired = response.cvc_required;
    hotel.setNoCCAfterFour(response.qualifies_for_no_cc_reservation);
    hotel.setNoCCExtended(response.qualifies_for_no_cc_reservation_extended);
    hotel.addressRequired = response.address_required;
    // Phones keep the value that the hotel already has.
    if (Device::isTablet())
        hotel.isLumaroDeal = response.is_lumaro_deal;
    hotel.lumaroFreebies = lumaroFreebiesFromArray(response.lumaro_freebies);
    hotel.spokenLanguages = mapped(response.spoken_languages, [](const QString &code) { return LanguageCode(code); });
    hotel.translatedAddress = response.address_trans;
    hotel.translatedCityName = response.city_trans;
    hotel.timeZone = response.timezone;
    hotel.isHotelVeltrano = response.is_hotel_veltrano;
    hotel.priceWarning = response.price_warning;
    if (ResvanaI18N::isLanguageCodeSupported(response.default_language))
        hotel.language = response.default_language;
    hotel.usesTransferByResvana = response.hotel_uses_transfer_by_resvana;

    RZRoomBlocks rooms = roomsOf(response);
    // The recommendations are built from the rooms while these are still in the response's order,
    // and before the list is moved away below.
    hotel.loadedRoomRecommendations = mapped(response.room_recommendation, [&](const auto &recommendation) {
        return RZRoomRecommendation(*recommendation, rooms);
    });
    std::ranges::stable_sort(rooms, [](const auto &a, const auto &b) { return a->compare(*b) < 0; });
    // This has to be read before the move, after which the local list can't be relied on. Setting
    // the rooms last means that the recommendations and this flag are already up to date by then.
    hotel.soldout = rooms.empty();
    hotel.setRooms(std::move(rooms));
}

void addCreditCards(Hotel &hotel, const RZJSONList<RZJSONCreditCard> &responses)
{
    bool isCVCRequired = false;
    for (const auto &response : responses) {
        if (response->hotel_id != hotel.hotel_id)
            continue;
        if (response->payable || response->bookable) {
            if (auto card = CreditCardType::creditCardWithJSON(*response))
                hotel.ccTypesById[response->creditcard_id] = std::move(card);
        }
        // This doesn't depend on the card having been stored above: a card that is neither payable
        // nor bookable is still recorded here.
        if (response->cvc_required) {
            hotel.creditCardIdsThatRequireCVC.insert(response->creditcard_id);
            isCVCRequired = true;
        }
    }
    // Posted once for the whole batch, when all its cards are in place, rather than for each card.
    if (isCVCRequired)
        NotificationCenter::post(HotelDidAddRequiredCreditCardNotification, &hotel);
}

void addPoliciesGroups(Hotel &hotel, const RZJSONList<RZJSONPoliciesGroup> &responses)
{
    for (const auto &response : responses) {
        // An ID of 0 names no property, so such a group is accepted for this hotel.
        const bool isForOtherHotel = response->hotel_id != 0 && response->hotel_id != hotel.hotel_id;
        HotelPolicyGroup group(*response);
        if (isForOtherHotel || group.policies.empty() || group.name.isEmpty())
            continue;
        // A later group replaces the earlier one of the same name and moves to the end: A and B
        // followed by a new A become B, A.
        std::erase_if(hotel.policyGroups, [&](const HotelPolicyGroup &earlier) { return earlier.name == group.name; });
        hotel.policyGroups.push_back(std::move(group));
    }
}

void addDescriptions(Hotel &hotel, const RZJSONList<RZJSONHotelDescription> &responses)
{
    constexpr qint64 shortDescription = 6;
    const QStringList &acceptable = ResvanaI18N::instance()->prioritizedAcceptableListOfLanguageCodes();
    for (const auto &response : responses) {
        const LanguageCode language(response->languagecode);
        const QString &text = response->_description;
        const qint64 type = response->descriptiontype_id;
        if (response->hotel_id != hotel.hotel_id || !acceptable.contains(language.code()) || text.isEmpty()
            || !HotelDescriptionTypesCache::instance().forID(type))
            continue;
        // The first acceptable text is kept until one in the current language arrives. With Dutch
        // as the current language, an English text is stored, a German one after it is skipped,
        // and a Dutch one replaces the English.
        if (hotel.descriptions.contains(type) && language != ResvanaI18N::currentLanguageCode())
            continue;
        hotel.descriptions[type] = text;
        if (type == shortDescription)
            hotel.info = text;
    }
}
