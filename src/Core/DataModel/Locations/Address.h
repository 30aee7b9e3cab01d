#pragma once

#include "Core/DataModel/Locations/Location.h"
#include "Platform/Maps/CLPlacemark.h"

// A street address that a geocoder found for a point. The server has no identifier for it.
class Address : public Location
{
public:
    // Null when the placemark has neither a name nor a street.
    static std::shared_ptr<const Address> withPlacemark(const CLPlacemark &placemark);

    LocationType locationType() const override { return LocationType::ReverseGeocoded; }

    const QString &name() const { return parts_.name; }
    const QString &locality() const { return parts_.locality; }
    const QString &country() const { return parts_.country; }
    const CLPlacemark &parts() const { return parts_; }

    QVariantMap encodeToDictionary() const override;
    bool initFromDictionary(const QVariantMap &saved) override;
    bool initFromRemoteDictionary(const QVariantMap &response) override;

private:
    void loadFromDictionary(const QVariantMap &dictionary);
    void setParts(const CLPlacemark &parts);

    CLPlacemark parts_;
};
