#pragma once

#include "Core/DataModel/Locations/City.h"

// A place within a city.
class CityPart : public Location
{
public:
    CityPart() = default;
    // Leaves the subtitle to the subclass.
    CityPart(qint64 id, const QString &name, std::shared_ptr<const City> city, const CLLocationCoordinate2D &coordinate,
             const CountryCode &country);

    const std::shared_ptr<const City> &city() const { return city_; }
    QString areaName() const override { return orEmpty(city_).string(); }
    bool isEqualToLocation(const Location &other) const override;

    QVariantMap encodeToDictionary() const override;
    bool initFromDictionary(const QVariantMap &saved) override;
    bool initFromRemoteDictionary(const QVariantMap &response) override;

protected:
    // Contains the city and, for places usually searched from abroad, the country.
    virtual QString subtitleInCity() const { return {}; }

private:
    std::shared_ptr<const City> knownCity() const;
    void setParentCity(std::shared_ptr<const City> city);

    std::shared_ptr<const City> city_;
};
