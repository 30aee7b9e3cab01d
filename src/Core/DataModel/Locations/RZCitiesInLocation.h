#pragma once

#include "Core/DataModel/Locations/Country.h"

#include <set>

// Some of a country's cities, searched together.
class RZCitiesInLocation : public Country
{
public:
    RZCitiesInLocation() = default;
    explicit RZCitiesInLocation(const Country &country) : Country(country) {}

    LocationType locationType() const override { return LocationType::CitiesInLocation; }

    const std::set<qint64> &cityIdsInLocation() const { return cityIds_; }
    void addCityId(qint64 id) { cityIds_.insert(id); }

    QVariantMap encodeToDictionary() const override;
    bool initFromDictionary(const QVariantMap &saved) override;

private:
    std::set<qint64> cityIds_;
};

// The cities that were chosen together; empty for other places.
const std::set<qint64> &cityIdsIn(const Location &place);
