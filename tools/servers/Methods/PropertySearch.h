#pragma once

#include "servers/Methods/Rooms/RoomCombination.h"
#include "servers/Methods/ServerCall.h"

struct FoundProperty
{
    const WorldProperty *property = nullptr;
    std::vector<WorldOffer> offers;       // as its list of rooms shows them
    std::optional<RoomCombination> rooms; // none when it is sold out
    bool isExtended = false;              // outside the requested area
};

// The properties that match a call's place, bounding box or name, in the requested order.
struct PropertySearch
{
    PropertySearch(const ServerCall &call, const WorldStay &stay, World &world);

    std::vector<FoundProperty> found;
    double soldOutPercent = 0;
};
