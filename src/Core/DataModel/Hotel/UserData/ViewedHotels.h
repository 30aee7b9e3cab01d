#pragma once

#include "Platform/Foundation/PluggedIn.h"

#include <QDateTime>

class Hotel;

// The properties whose page the user has opened. Main thread only.
class ViewedHotels
{
public:
    virtual ~ViewedHotels() = default;

    // Invalid if never.
    virtual QDateTime lastViewed(const Hotel &) const { return {}; }

    static void plugIn(std::shared_ptr<const ViewedHotels> hotels)
    {
        PluggedIn<const ViewedHotels>::set(std::move(hotels));
    }
    static const ViewedHotels &current() { return PluggedIn<const ViewedHotels>::get(); }
};
