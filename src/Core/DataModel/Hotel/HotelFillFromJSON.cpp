#include "Core/DataModel/Hotel/HotelFillFromJSON.h"

#include "Core/DataModel/Answers/Hotels/RZJSONCreditCard.h"
#include "Core/DataModel/Answers/Hotels/RZJSONHotelAvailability.h"
#include "Core/DataModel/Answers/Hotels/RZJSONHotelDescription.h"
#include "Core/DataModel/Answers/Hotels/RZJSONPoliciesGroup.h"
#include "Core/DataModel/References/CreditCardType.h"
#include "Core/DataModel/References/HotelDescriptionType.h"
#include "Core/DataModel/Rooms/RZRoomBlockCreateFromJSON.h"
#include "Core/Localization/ResvanaI18N.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"

static RZRoomBlocks roomsOf(const RZJSONHotelAvailability &answer)
{
    return mapped(answer.block, [&](const auto &block) {
        const auto room = std::make_shared<RZRoomBlock>(roomBlockWithJSON(*block));
        room->hotelId = answer.hotel_id;
        fillHotelBlockTextFromJSON(*room, orEmpty(answer.hotel_text));
        return std::shared_ptr<const RZRoomBlock>(room);
    });
}

void fillFromAvailabilityJSON(Hotel &hotel, const RZJSONHotelAvailability &answer)
{
    if (answer.hotel_id != hotel.hotel_id)
        return;
    hotel.ccRequired = answer.cc_required;
    hotel.cvcRequired = answer.cvc_required;
    hotel.setNoCCAfterFour(answer.qualifies_for_no_cc_reservation);
    hotel.setNoCCExtended(answer.qualifies_for_no_cc_reservation_extended);
    hotel.addressRequired = answer.address_required;
    if (Device::isTablet())
        hotel.isLumaroDeal = answer.is_lumaro_deal;
    hotel.lumaroFreebies = {answer.lumaro_freebies};
    hotel.spokenLanguages = mapped(answer.spoken_languages, [](const QString &code) { return LanguageCode(code); });
    hotel.translatedAddress = answer.address_trans;
    hotel.translatedCityName = answer.city_trans;
    hotel.timeZone = answer.timezone;
    hotel.isHotelVeltrano = answer.is_hotel_veltrano;
    hotel.priceWarning = answer.price_warning;
    if (ResvanaI18N::isLanguageCodeSupported(answer.default_language))
        hotel.language = answer.default_language;
    hotel.usesTransferByResvana = answer.hotel_uses_transfer_by_resvana;

    RZRoomBlocks rooms = roomsOf(answer);
    hotel.roomRecommendations = mapped(answer.room_recommendation, [&](const auto &recommendation) {
        return RZRoomRecommendation(*recommendation, rooms);
    });
    std::ranges::stable_sort(rooms, [](const auto &a, const auto &b) { return a->compare(*b) < 0; });
    hotel.soldout = rooms.empty();
    hotel.setRooms(std::move(rooms));
}

void addCreditCards(Hotel &hotel, const RZJSONList<RZJSONCreditCard> &answers)
{
    bool isCVCRequired = false;
    for (const auto &answer : answers) {
        if (answer->hotel_id != hotel.hotel_id)
            continue;
        if (answer->payable || answer->bookable) {
            if (auto card = CreditCardType::creditCardWithJSON(*answer))
                hotel.ccTypesById[answer->creditcard_id] = std::move(card);
        }
        if (answer->cvc_required) {
            hotel.creditCardIdsThatRequireCVC.insert(answer->creditcard_id);
            isCVCRequired = true;
        }
    }
    if (isCVCRequired)
        NotificationCenter::post(HotelDidAddRequiredCreditCardNotification, &hotel);
}

void addPoliciesGroups(Hotel &hotel, const RZJSONList<RZJSONPoliciesGroup> &answers)
{
    for (const auto &answer : answers) {
        const bool isOfAnother = answer->hotel_id != 0 && answer->hotel_id != hotel.hotel_id;
        HotelPolicyGroup group(*answer);
        if (isOfAnother || group.policies.empty() || group.name.isEmpty())
            continue;
        std::erase_if(hotel.policyGroups, [&](const HotelPolicyGroup &earlier) { return earlier.name == group.name; });
        hotel.policyGroups.push_back(std::move(group));
    }
}

void addDescriptions(Hotel &hotel, const RZJSONList<RZJSONHotelDescription> &answers)
{
    constexpr qint64 shortDescription = 6;
    const QStringList &acceptable = ResvanaI18N::instance()->prioritizedAcceptableListOfLanguageCodes();
    for (const auto &answer : answers) {
        const LanguageCode language(answer->languagecode);
        const QString &text = answer->_description;
        const qint64 type = answer->descriptiontype_id;
        if (answer->hotel_id != hotel.hotel_id || !acceptable.contains(language.code()) || text.isEmpty()
            || !HotelDescriptionTypesCache::instance().forID(type))
            continue;
        if (hotel.descriptions.contains(type) && language != ResvanaI18N::currentLanguageCode())
            continue;
        hotel.descriptions[type] = text;
        if (type == shortDescription)
            hotel.info = text;
    }
}
