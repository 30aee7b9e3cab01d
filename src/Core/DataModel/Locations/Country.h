#pragma once

#include "Core/DataModel/Locations/Location.h"

// The server tells countries apart by their codes; the identifier is worked out from the code.
class Country : public Location
{
public:
    Country() = default;
    Country(const CountryCode &code, const QString &name);

    LocationType locationType() const override { return LocationType::Country; }
};
