#pragma once

#include "UI/Navigation/Router.h"

class Resvana;
class RZRoomBlock;

// The rooms that are available for a stay.
struct AvailabilityRoute
{
    std::shared_ptr<Resvana> stay;
    bool asRoomsOnlyModal = false; // presented in its own navigation controller instead of pushed
    std::vector<std::shared_ptr<const RZRoomBlock>> roomsToDisplay = {}; // all if empty
};

// The details of one offer.
struct RoomInfoRoute
{
    std::shared_ptr<Resvana> stay;
    std::shared_ptr<const RZRoomBlock> room;
};

// A base of the reservation form's screens, by which other screens recognise them in a navigation stack.
class ReservationFormScreen
{
public:
    virtual ~ReservationFormScreen() = default;
};
