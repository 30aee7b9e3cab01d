#pragma once

#include "Core/DataModel/Rooms/RZRoomBlock.h"

// What the rooms' conditions take from the card when the stay is reserved. The form and the confirmation both show it.
enum class CardCharge { None, Part, Total };

CardCharge cardChargeForRooms(const RZRoomBlocks &rooms);
// Empty if the card is only a guarantee.
QString cardChargeText(const RZRoomBlocks &rooms);
