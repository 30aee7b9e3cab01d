#include "Core/DataModel/Rooms/RZRoomRecommendation.h"

#include "Core/DataModel/Answers/Hotels/RZJSONHotelAvailability.h"

RZRoomRecommendation::RZRoomRecommendation(const RZJSONHotelRoomRecommendation &answer, const RZRoomBlocks &rooms)
    : adultsCount(answer.adults), childrenCount(answer.children), babiesCount(answer.babies),
      extraBedsForAdultsCount(answer.number_of_extra_beds_for_adults),
      extraBedsForChildrenCount(answer.number_of_extra_beds_for_children),
      extraBabyCotsCount(answer.number_of_extra_babycots),
      extraBedsForAdultsPrice(answer.extra_beds_for_adults_price_in_hotel_currency),
      extraBedsForChildrenPrice(answer.extra_beds_for_children_price_in_hotel_currency),
      totalExtraBabyCotsPrice(answer.extra_babycots_price_in_hotel_currency)
{
    const auto room = std::ranges::find(rooms, answer.block_id, [](const auto &room) { return room->blockId; });
    if (room != rooms.end())
        roomBlock = *room;
}
