#pragma once

#include "UI/Navigation/Router.h"

class Hotel;

// A tap on a property's heart: presents the choice of wishlists, or toggles the favourite while those are still in use.
struct SaveHotelRoute
{
    std::shared_ptr<Hotel> hotel;
};
