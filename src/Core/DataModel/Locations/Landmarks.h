#pragma once

#include "Core/DataModel/Locations/CityPart.h"

// A sight. Only the server knows them, so that records keep its whole answer.
class Landmarks : public CityPart
{
public:
    LocationType locationType() const override { return LocationType::Landmark; }

    QVariantMap encodeToDictionary() const override;
    bool initFromRemoteDictionary(const QVariantMap &response) override;

private:
    QVariantMap response_;
};
