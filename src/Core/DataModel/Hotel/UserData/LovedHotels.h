/*
 * Tells whether a property is on the user's wishlists, through a replaceable object that plugIn()
 * sets and current() returns.
 */
#pragma once

#include "Platform/Foundation/PluggedIn.h"

#include <QString>

class Hotel;

inline const QString RZWishListDidChange = QStringLiteral("RZWishListDidChange");

// The properties on the user's wishlists. Main thread only.
class LovedHotels
{
public:
    virtual ~LovedHotels() = default;

    // Unless this is overridden, no property counts as loved.
    virtual bool hotelIsLoved(const Hotel &) const { return false; }

    static void plugIn(std::shared_ptr<const LovedHotels> hotels)
    {
        PluggedIn<const LovedHotels>::set(std::move(hotels));
    }
    static const LovedHotels &current() { return PluggedIn<const LovedHotels>::get(); }
};
