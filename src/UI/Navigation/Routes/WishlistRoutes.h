#pragma once

#include "UI/Navigation/Router.h"

class Hotel;
class UIView;

// A tap on a property's heart: presents the choice of wishlists, or toggles the favourite while those are still in use.
struct SaveHotelRoute
{
    std::shared_ptr<Hotel> hotel;
    std::shared_ptr<UIView> sourceView = {}; // the wishlists open in a popover at this view
};

// Pushes the list of the user's wishlists.
struct MyWishlistsRoute
{
};
