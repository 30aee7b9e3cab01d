#pragma once

#include "Core/DataModel/Rooms/RZRoomBlock.h"

struct RZJSONHotelText;
struct RZJSONRoomBlock;

// Creates offers from the availability response.
RZRoomBlock roomBlockWithJSON(const RZJSONRoomBlock &response);
// Adds the property's policies for types that the offer lacks.
void fillHotelBlockTextFromJSON(RZRoomBlock &room, const RZJSONHotelText &response);
