#pragma once

#include "UI/Navigation/Router.h"

class Resvana;

// The rooms that are available for a stay.
struct AvailabilityRoute
{
    std::shared_ptr<Resvana> stay;
    bool asRoomsOnlyModal = false; // presented in its own navigation controller instead of pushed
};

// A base of the reservation form's screens, by which other screens recognise them in a navigation stack.
class ReservationFormScreen
{
public:
    virtual ~ReservationFormScreen() = default;
};
