#pragma once

#include <memory>

class RZRoomBlock;

// What offers ask of the reservation in progress, which plugs itself in. Main thread.
class RoomSelection
{
public:
    virtual ~RoomSelection() = default;
    virtual int bookedCountForRoom(const RZRoomBlock &room) const = 0;
    virtual int cancelledCountForRoom(const RZRoomBlock &room) const = 0;
    virtual int adultsCount() const = 0;

    static void plugIn(std::shared_ptr<const RoomSelection> selection);
    // Before that, nothing is chosen and nobody travels.
    static const RoomSelection &current();
};
