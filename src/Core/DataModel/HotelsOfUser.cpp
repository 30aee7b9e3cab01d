/*
 * Holds the one shared HotelsOfUser, which plugIn() replaces and current() returns.
 */
#include "Core/DataModel/HotelsOfUser.h"

#include <utility>

static std::shared_ptr<const HotelsOfUser> &pluggedInHotels()
{
    static std::shared_ptr<const HotelsOfUser> hotels = std::make_shared<HotelsOfUser>();
    return hotels;
}

void HotelsOfUser::plugIn(std::shared_ptr<const HotelsOfUser> hotels)
{
    // Null brings back the defaults, so current() can dereference the pointer unchecked.
    // References obtained earlier may dangle afterwards.
    pluggedInHotels() = hotels ? std::move(hotels) : std::make_shared<HotelsOfUser>();
}

const HotelsOfUser &HotelsOfUser::current()
{
    return *pluggedInHotels();
}
