#pragma once

#include "Platform/Foundation/PluggedIn.h"

// What other features need to know about the offline maps of reserved properties.
class OfflineMapStore
{
public:
    virtual ~OfflineMapStore() = default;

    static OfflineMapStore &shared() { return PluggedIn<OfflineMapStore>::get(); }

    virtual bool hasSavedMapForHotelId(int /*hotelID*/) const { return false; }
};
