/*
 * Takes the guest, extra bed and price numbers of one recommended room straight from the response,
 * and finds the offer they belong to by matching its block ID with the property's offers.
 */
#include "Core/DataModel/Rooms/RZRoomRecommendation.h"

#include "Core/DataModel/Responses/Hotels/RZJSONHotelAvailability.h"

RZRoomRecommendation::RZRoomRecommendation(const RZJSONHotelRoomRecommendation &response, const RZRoomBlocks &rooms)
    : adultsCount(response.adults), childrenCount(response.children), babiesCount(response.babies),
      extraBedsForAdultsCount(response.number_of_extra_beds_for_adults),
      extraBedsForChildrenCount(response.number_of_extra_beds_for_children),
      extraBabyCotsCount(response.number_of_extra_babycots),
      extraBedsForAdultsPrice(response.extra_beds_for_adults_price_in_hotel_currency),
      extraBedsForChildrenPrice(response.extra_beds_for_children_price_in_hotel_currency),
      totalExtraBabyCotsPrice(response.extra_babycots_price_in_hotel_currency)
{
    const auto room = std::ranges::find(rooms, response.block_id, [](const auto &room) { return room->blockId; });
    // Shares the list's offer instead of copying it. Without a match roomBlock stays null while
    // the counts and prices are still filled in.
    if (room != rooms.end())
        roomBlock = *room;
}
