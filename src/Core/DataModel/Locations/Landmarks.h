#pragma once

#include "Core/DataModel/Locations/CityPart.h"

// A landmark. It isn't in the reference data, so records store the whole server response.
class Landmarks : public CityPart
{
public:
    LocationType locationType() const override { return LocationType::Landmark; }

    QVariantMap encodeToDictionary() const override;
    bool initFromRemoteDictionary(const QVariantMap &response) override;

private:
    QVariantMap response_;
};
