#pragma once

#include "Core/DataModel/Locations/UfiWithType.h"

#include <vector>

// Fetches locations that the databases lack or know only in part, and stores them there.
class MissingLocationsSource
{
public:
    virtual ~MissingLocationsSource() = default;

    virtual void fetch(const std::vector<UfiWithType> &) {}
};
