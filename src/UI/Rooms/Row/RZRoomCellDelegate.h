#pragma once

class RZRoomBlock;
class RZRoomCell;

// The phone's room list, which changes the selection.
class RZRoomCellDelegate
{
public:
    virtual ~RZRoomCellDelegate() = default;
    virtual void roomCellPlusButtonTappedForRoom(const RZRoomBlock &room) = 0;
    virtual void roomCellMinusButtonTappedForRoom(const RZRoomBlock &room) = 0;
    // The reserve button; the second one while the cell is adding rooms.
    virtual void roomCellSetRoomInCurrentResvana(const RZRoomBlock &room) = 0;
    virtual void roomCellAddRoomInCurrentResvana(const RZRoomBlock &room) = 0;
};

// The tablet's rooms section, which changes the selection.
class RZRoomTableViewCellDelegate
{
public:
    virtual ~RZRoomTableViewCellDelegate() = default;
    virtual void roomTableViewCellDidChangeNumberOfRooms(RZRoomCell &cell, int count) = 0;
    virtual void roomTableViewCellCannotChangeNumberOfRooms(RZRoomCell &cell) = 0;
};
