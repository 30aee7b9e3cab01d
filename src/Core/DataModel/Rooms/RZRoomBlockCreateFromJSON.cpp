#include "Core/DataModel/Rooms/RZRoomBlockCreateFromJSON.h"

#include "Core/DataModel/Answers/Hotels/RZJSONHotelText.h"
#include "Core/DataModel/Answers/Rooms/RZJSONRoomBlock.h"
#include "Platform/Foundation/Device.h"

template <class Policies>
static void addPolicies(RZRoomBlock &room, const Policies &answers)
{
    for (const auto &answer : answers) {
        const HotelPolicy policy(*answer);
        if (policy.policyType() != HotelPolicyType::Title && !room.alreadyContainsPolicy(policy))
            room.addPolicy(policy);
    }
    room.haveBlockText = true;
}

static QUrl inSize(const QUrl &url, const char *size, const char *largerSize, bool isLarger)
{
    return isLarger ? QUrl(url.toString(QUrl::FullyEncoded).replace(size, largerSize)) : url;
}

static void fillPhotos(RZRoomBlock &room, const RZJSONList<RZJSONRoomBlockPhoto> &photos)
{
    const bool isSharp = Device::isRetina();
    for (const auto &photo : photos) {
        if (photo->url_square60.isEmpty() || photo->url_max300.isEmpty())
            continue;
        PhotoURL reference{.ID = photo->photo_id, .roomId = room.roomId};
        reference.URL = inSize(photo->url_square60, "square60", "square90", isSharp);
        room.picture60URLs.push_back(reference);
        reference.URL = inSize(photo->url_max300, "max300", "max600", isSharp || Device::isTablet());
        room.pictureFullURLs.push_back(reference);
    }
}

static void fillIncrementalPrices(RZRoomBlock &room, const RZJSONList<RZJSONRoomBlockIncrementalPrice> &prices)
{
    room.incrementalPrice.reserve(prices.size());
    room.noLumaroIncrementalPrice.reserve(prices.size());
    for (const auto &answer : prices) {
        if (answer->price == 0)
            continue;
        room.currencyCode = CurrencyCode(answer->currency);
        Price price{answer->price, room.currencyCode};
        if (const auto &breakdown = answer->extra_charges_breakdown) {
            price.netPrice = breakdown->net_price;
            price.extraCharges.reserve(breakdown->extra_charge.size());
            for (const auto &charge : breakdown->extra_charge)
                price.addExtraCharge(PriceExtraCharge(*charge));
        }
        const double forEverybody = answer->price_with_no_lumaro == 0 ? answer->price : answer->price_with_no_lumaro;
        room.noLumaroIncrementalPrice.push_back({forEverybody, room.currencyCode});
        room.incrementalPrice.push_back(std::move(price));
    }
}

static void fillAddons(RZRoomBlock &room, const RZJSONList<RZJSONRoomBlockAddon> &addons,
                       const RZJSONList<RZJSONRoomBlockTextAddon> &texts)
{
    for (const auto &addon : addons) {
        if (addon->addon_id.isEmpty())
            continue;
        const auto text = std::ranges::find(texts, addon->addon_id, [](const auto &text) { return text->_class; });
        std::erase_if(room.possibleAddons, [&](const RoomAddon &earlier) { return earlier.ID == addon->addon_id; });
        room.possibleAddons.emplace_back(*addon, text == texts.end() ? QString() : (*text)->content);
    }
}

static void fillBedConfigurations(RZRoomBlock &room, const RZJSONList<RZJSONRoomBlockBedConfiguration> &configurations)
{
    for (const auto &answer : configurations) {
        RoomBedConfiguration &configuration = room.bedConfigurations.emplace_back();
        for (const auto &bed : answer->bed_types) {
            configuration.roomBedTypes.push_back({bed->name, bed->count, bed->_description, bed->description_imperial});
        }
    }
}

static void fillRoomFacilities(RZRoomBlock &room, const RZJSONList<RZJSONRoomBlockHighlights> &highlights)
{
    for (const auto &highlight : highlights) {
        // "room_balcony" is the glyph "balcony".
        if (!highlight->translated_name.isEmpty() && !highlight->icon.isEmpty())
            room.roomFacilities.push_back({highlight->translated_name, highlight->icon.section('_', -1)});
    }
}

RZRoomBlock roomBlockWithJSON(const RZJSONRoomBlock &answer)
{
    RZRoomBlock room;
    room.roomId = answer.room_id;
    room.blockId = answer.block_id;
    room.isRecommended = answer.recommend_block;
    room.smokingPreferenceAllowed = answer.smoking;
    room.name = answer.name;
    room.nameWithoutPolicies = answer.room_name;
    room.averagePrice = answer.avg_price;
    room.noLumaroMinRate = orEmpty(answer.min_price).price_with_no_lumaro;
    room.bonusPoints = orEmpty(answer.min_price).bb_rewards_points;
    room.isLastMinuteDeal = answer.is_last_minute_deal;
    room.lastMinuteDealPercentage = answer.last_minute_deal_percentage;
    room.isSmartDeal = answer.is_smart_deal;
    room.isFlashDeal = answer.is_flash_deal;
    room.flashDealPercentage = answer.flash_percentage;
    room.isLumaroDeal = answer.is_lumaro_deal;
    room.maxPersons = answer.max_occupancy;
    room.maxChildren = answer.max_children_free;
    room.maxChildAge = answer.max_children_free_age;
    room.refundable = answer.refundable;
    room.refundableUntil = answer.refundable_until;
    room.breakfastIncluded = answer.breakfast_included;
    room.mealPlan = answer.mealplan;
    room.isDepositRequired = answer.deposit_required;
    room.surface = answer.room_surface_in_m2;
    room.justBooked = answer.just_booked;
    room.isDomesticRate = answer.is_domestic_rate;
    room.hasSpecialConditions = answer.cancellation_special_condition;
    room.roomUrgencyMessageServer = answer.urgency;
    room.matchesFilters = !answer.filtered_by_search_categories;
    room.extraBedAvailable = answer.extrabed_available;
    if (!answer.rack_rate.empty())
        room.givenRackRate = answer.rack_rate.back()->price;

    const RZJSONRoomBlockText &text = orEmpty(answer.block_text);
    room.roomDescription = text.room_desc;
    room.facilities = text.facilities;
    addPolicies(room, text.policies);
    fillPhotos(room, answer.photos);
    fillIncrementalPrices(room, answer.incremental_price);
    fillAddons(room, answer.addon, text.addons);
    fillBedConfigurations(room, answer.bed_configurations);
    fillRoomFacilities(room, answer.room_highlights);
    return room;
}

void fillHotelBlockTextFromJSON(RZRoomBlock &room, const RZJSONHotelText &answer)
{
    addPolicies(room, answer.policies);
}
