/*
 * Lets the program plug in how wishlist alerts are shown; the default bodies do nothing, so an
 * implementation overrides only what it needs, and current() hands it out.
 */
#pragma once

#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/PluggedIn.h"

// The alerts of the wishlist service. Main thread only.
class WishListAlerts
{
public:
    virtual ~WishListAlerts() = default;
    virtual void showError(const Error &) const {}
    virtual void explainFirstFavorite() const {}

    static void plugIn(std::shared_ptr<const WishListAlerts> alerts)
    {
        PluggedIn<const WishListAlerts>::set(std::move(alerts));
    }
    static const WishListAlerts &current() { return PluggedIn<const WishListAlerts>::get(); }
};
