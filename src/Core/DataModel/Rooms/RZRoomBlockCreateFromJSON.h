#pragma once

#include "Core/DataModel/Rooms/RZRoomBlock.h"

struct RZJSONHotelText;
struct RZJSONRoomBlock;

// Offers from the answer about a property's availability.
RZRoomBlock roomBlockWithJSON(const RZJSONRoomBlock &response);
// Takes up the property's policies about what the offer itself says nothing of.
void fillHotelBlockTextFromJSON(RZRoomBlock &room, const RZJSONHotelText &response);
