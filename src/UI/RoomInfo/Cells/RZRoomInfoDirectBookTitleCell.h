#pragma once

#include "Core/DataModel/Rooms/RZRoomBlock.h"
#include "UI/RoomInfo/Cells/RoomInfoTextCell.h"

// The name of an offer's room type, to stand above the reserve row. Self-sizing. Shown only in the catalogue.
class RZRoomInfoDirectBookTitleCell : public RoomInfoTextCell
{
public:
    explicit RZRoomInfoDirectBookTitleCell(const RZRoomBlock &room) : RoomInfoTextCell(room.nameWithoutPolicies) {}
};
