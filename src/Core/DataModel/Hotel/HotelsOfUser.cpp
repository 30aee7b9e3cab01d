/*
 * Gives access to one shared HotelsOfUser object, which plugIn() sets and current() returns by
 * reference.
 */
#include "Core/DataModel/Hotel/HotelsOfUser.h"

#include "Platform/Foundation/PluggedIn.h"

void HotelsOfUser::plugIn(std::shared_ptr<const HotelsOfUser> hotels)
{
    PluggedIn<const HotelsOfUser>::set(std::move(hotels));
}

const HotelsOfUser &HotelsOfUser::current()
{
    return PluggedIn<const HotelsOfUser>::get();
}
