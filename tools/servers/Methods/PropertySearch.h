#pragma once

#include "servers/Methods/ServerCall.h"
#include "servers/World/WorldOffer.h"

struct FoundProperty
{
    const WorldProperty *property = nullptr;
    std::optional<WorldOffer> offer; // the cheapest for the whole stay; none when it is sold out
    bool isExtended = false;         // lies beyond what was asked for
};

// All properties that a call asks for by place, box or name, in the order that it wants.
struct PropertySearch
{
    PropertySearch(const ServerCall &call, const WorldStay &stay, World &world);

    std::vector<FoundProperty> found;
    double soldOutPercent = 0;
};
