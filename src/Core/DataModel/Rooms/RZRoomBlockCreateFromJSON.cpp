/*
 * Converts the server's JSON for a room block into an offer. One function builds the whole offer,
 * copying plain fields first and then filling each list through a helper. The other adds the
 * hotel's policies to an offer that exists already. Both add policies through the same helper,
 * which keeps what is there, so the room's own policies win over the hotel's if the offer is built
 * first.
 */
#include "Core/DataModel/Rooms/RZRoomBlockCreateFromJSON.h"

#include "Core/DataModel/Responses/Hotels/RZJSONHotelText.h"
#include "Core/DataModel/Responses/Rooms/RZJSONRoomBlock.h"
#include "Platform/Foundation/Device.h"

template <class Policies>
static void addPolicies(RZRoomBlock &room, const Policies &responses)
{
    for (const auto &response : responses) {
        const HotelPolicy policy(*response);
        // The first policy of a kind wins here, whereas addPolicy() alone would replace it. Titles
        // are left out, and addPolicy() itself drops unknown types.
        if (policy.policyType() != HotelPolicyType::Title && !room.alreadyContainsPolicy(policy))
            room.addPolicy(policy);
    }
    room.haveBlockText = true;
}

static QUrl inSize(const QUrl &url, const char *size, const char *largerSize, bool isLarger)
{
    // The size is part of the URL's text, so replacing its name asks for another size. A URL that
    // doesn't contain the name stays as it is. Full encoding keeps percent escapes intact on the
    // way through the string.
    return isLarger ? QUrl(url.toString(QUrl::FullyEncoded).replace(size, largerSize)) : url;
}

static void fillPhotos(RZRoomBlock &room, const RZJSONList<RZJSONRoomBlockPhoto> &photos)
{
    const bool isSharp = Device::isRetina();
    for (const auto &photo : photos) {
        // A photo needs both sizes. Skipping it in both lists keeps them equally long, with the
        // same photo at each index.
        if (photo->url_square60.isEmpty() || photo->url_max300.isEmpty())
            continue;
        PhotoURL reference{.ID = photo->photo_id, .roomId = room.roomId};
        reference.URL = inSize(photo->url_square60, "square60", "square90", isSharp);
        room.picture60URLs.push_back(reference);
        // A tablet gets the larger full photo even if its screen isn't sharp, while the thumbnail
        // goes by sharpness alone.
        reference.URL = inSize(photo->url_max300, "max300", "max600", isSharp || Device::isTablet());
        room.pictureFullURLs.push_back(reference);
    }
}

static void fillIncrementalPrices(RZRoomBlock &room, const RZJSONList<RZJSONRoomBlockIncrementalPrice> &prices)
{
    // The number of responses is only an upper limit, since the loop stops at the first price of
    // 0.
    room.incrementalPrice.reserve(prices.size());
    room.noLumaroIncrementalPrice.reserve(prices.size());
    for (const auto &response : prices) {
        // The position in the list is the number of rooms, so later prices can't move up.
        if (response->price == 0)
            break;
        room.currencyCode = CurrencyCode(response->currency);
        Price price{response->price, room.currencyCode};
        // Without a breakdown, the price has its amount and currency but no charges from the
        // server.
        if (const auto &breakdown = response->extra_charges_breakdown) {
            price.netPrice = breakdown->net_price;
            price.extraCharges.reserve(breakdown->extra_charge.size());
            for (const auto &charge : breakdown->extra_charge)
                price.addExtraCharge(PriceExtraCharge(*charge));
        }
        // A public price of 0 means that none was given, so the normal price stands in: 90 with a
        // public price of 100 gives 100, and 90 with 0 gives 90. Both lists thus get an element
        // for each price and stay aligned.
        const double publicPrice =
            response->price_with_no_lumaro == 0 ? response->price : response->price_with_no_lumaro;
        room.noLumaroIncrementalPrice.push_back({publicPrice, room.currencyCode});
        // The price is moved from, so this has to be its last use.
        room.incrementalPrice.push_back(std::move(price));
    }
}

static void fillAddons(RZRoomBlock &room, const RZJSONList<RZJSONRoomBlockAddon> &addons,
                       const RZJSONList<RZJSONRoomBlockTextAddon> &texts)
{
    for (const auto &addon : addons) {
        // The ID links an extra to its text and to earlier entries, so one without it can't be
        // matched.
        if (addon->addon_id.isEmpty())
            continue;
        // The text's _class holds the ID of the extra that it describes.
        const auto text = std::ranges::find(texts, addon->addon_id, [](const auto &text) { return text->_class; });
        // A repeated ID replaces the earlier extra, and the new one goes to the end.
        std::erase_if(room.possibleAddons, [&](const RoomAddon &earlier) { return earlier.ID == addon->addon_id; });
        // An extra without a matching text is kept, with an empty detailed label.
        room.possibleAddons.emplace_back(*addon, text == texts.end() ? QString() : (*text)->content);
    }
}

static void fillBedConfigurations(RZRoomBlock &room, const RZJSONList<RZJSONRoomBlockBedConfiguration> &configurations)
{
    for (const auto &response : configurations) {
        // The reference is used only within this pass, because the next emplace_back may move the
        // elements.
        RoomBedConfiguration &configuration = room.bedConfigurations.emplace_back();
        for (const auto &bed : response->bed_types) {
            configuration.roomBedTypes.push_back({bed->name, bed->count, bed->_description, bed->description_imperial});
        }
    }
}

static void fillRoomFacilities(RZRoomBlock &room, const RZJSONList<RZJSONRoomBlockHighlights> &highlights)
{
    // Highlights without a name or an icon are skipped. Only the part after the last underscore is
    // kept, so an icon name without one stays whole.
    for (const auto &highlight : highlights) {
        // "room_balcony" is the glyph "balcony".
        if (!highlight->translated_name.isEmpty() && !highlight->icon.isEmpty())
            room.roomFacilities.push_back({highlight->translated_name, highlight->icon.section('_', -1)});
    }
}

RZRoomBlock roomBlockWithJSON(const RZJSONRoomBlock &response)
{
    RZRoomBlock room;
    room.roomId = response.room_id;
    room.blockId = response.block_id;
    room.isRecommended = response.recommend_block;
    room.smokingPreferenceAllowed = response.smoking;
    room.name = response.name;
    room.nameWithoutPolicies = response.room_name;
    room.averagePrice = response.avg_price;
    // The minimum price may be absent; its values are then those of an empty one.
    room.noLumaroMinRate = orEmpty(response.min_price).price_with_no_lumaro;
    room.bonusPoints = orEmpty(response.min_price).bb_rewards_points;
    room.isLastMinuteDeal = response.is_last_minute_deal;
    room.lastMinuteDealPercentage = response.last_minute_deal_percentage;
    room.isSmartDeal = response.is_smart_deal;
    room.isFlashDeal = response.is_flash_deal;
    room.flashDealPercentage = response.flash_percentage;
    room.isLumaroDeal = response.is_lumaro_deal;
    room.maxPersons = response.max_occupancy;
    room.maxChildren = response.max_children_free;
    room.maxChildAge = response.max_children_free_age;
    room.refundable = response.refundable;
    room.refundableUntil = response.refundable_until;
    room.breakfastIncluded = response.breakfast_included;
    room.mealPlan = response.mealplan;
    room.isDepositRequired = response.deposit_required;
    room.surface = response.room_surface_in_m2;
    room.justBooked = response.just_booked;
    room.isDomesticRate = response.is_domestic_rate;
    room.hasSpecialConditions = response.cancellation_special_condition;
    room.roomUrgencyMessageServer = response.urgency;
    // The server says which rooms its filters exclude, so the value is inverted.
    room.matchesFilters = !response.filtered_by_search_categories;
    room.extraBedAvailable = response.extrabed_available;
    // The last entry counts. Without one the rate stays 0, which means unknown.
    if (!response.rack_rate.empty())
        room.givenRackRate = response.rack_rate.back()->price;

    // An absent block text reads as an empty one, so the lines below need no null checks.
    const RZJSONRoomBlockText &text = orEmpty(response.block_text);
    room.roomDescription = text.room_desc;
    room.facilities = text.facilities;
    addPolicies(room, text.policies);
    // The photos copy the room's ID, so it must be set before this call.
    fillPhotos(room, response.photos);
    fillIncrementalPrices(room, response.incremental_price);
    fillAddons(room, response.addon, text.addons);
    fillBedConfigurations(room, response.bed_configurations);
    room.bedTypes = response.offered_bed_types;
    fillRoomFacilities(room, response.room_highlights);
    return room;
}

void fillHotelBlockTextFromJSON(RZRoomBlock &room, const RZJSONHotelText &response)
{
    // Policies that the offer already has are kept, so the hotel's only fill the gaps.
    addPolicies(room, response.policies);
}
