#pragma once

#include "Core/DataModel/Locations/Location.h"

// The server identifies countries by code; the ID is derived from it.
class Country : public Location
{
public:
    Country() = default;
    Country(const CountryCode &code, const QString &name);

    LocationType locationType() const override { return LocationType::Country; }
};
