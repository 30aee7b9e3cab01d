#pragma once

#include "Core/DataModel/Locations/Location.h"

class City : public Location
{
public:
    City() = default;
    // An empty subtitle is generated from the country.
    City(qint64 id, const QString &name, const QString &subtitle, const CountryCode &country,
         const CLLocationCoordinate2D &coordinate);
    City(qint64 id, const QString &name, const CountryCode &country, const CLLocationCoordinate2D &coordinate)
        : City(id, name, {}, country, coordinate)
    {
    }

    // For a name that isn't translated, such as the address that the user searched around. It stays out of the cache.
    static LanguageCode anyLanguage() { return LanguageCode("und"); }

    LocationType locationType() const override { return LocationType::City; }
    QString areaName() const override { return countryName(); }
    bool isLatLon() const override { return isCurrentLocation() || ID() == pointOnMap || ID() == regionOnMap; }

    // 0 without a region.
    qint64 region_id() const { return region_id_; }
    // Also updates the subtitle if the region is known.
    void setRegion_id(qint64 id);

    // Lacks a coordinate or a name.
    bool isIncomplete() const { return !hasCoordinate() || !countryCode() || string().isEmpty(); }
    void fillFrom(const City &known);

    QVariantMap encodeToDictionary() const override;
    bool initFromDictionary(const QVariantMap &saved) override;
    bool initFromRemoteDictionary(const QVariantMap &response) override;

protected:
    std::shared_ptr<const Location> dbObject() const override;

private:
    bool settle(const QVariant &region, const QString &subtitle, const QString &otherSubtitle = {});
    void translate();

    qint64 region_id_ = 0;
};

// "City · Bavaria, Germany", as far as the names are known.
QString cityIn(const QString &region, const QString &country);
