#pragma once

#include "Core/DataModel/Locations/City.h"
#include "Platform/Foundation/RequestHandle.h"
#include "Platform/Positioning/CLLocation.h"

#include <optional>

// Posted by the provider whenever the address is set, even if unchanged.
inline const QString RZCurrentLocationProviderAddressUpdated =
    QStringLiteral("RZCurrentLocationProviderAddressUpdated");

// The position of the last search around the user, and its address once known. The keys "currentLocation" and
// "currentLocationCoordinate" are observable. Main thread only.
class RZCurrentLocationProvider : public Object
{
public:
    RZCurrentLocationProvider();
    static const std::shared_ptr<RZCurrentLocationProvider> &sharedProvider();

    const std::optional<CLLocation> &currentLocationPosition() const { return currentLocationPosition_; }
    // Starts reverse geocoding if the position changed.
    void setCurrentLocationPosition(const CLLocation &position);
    CLLocationCoordinate2D currentLocationCoordinate() const;

    // The "current location" destination.
    std::shared_ptr<const Location> currentLocation() const;

    // Null until it is known.
    const QString &currentLocationAddress() const { return currentLocationAddress_; }
    void setCurrentLocationAddress(const QString &address);
    QString currentLocationAddressOrStub() const;
    // The town, or the last one that was known.
    const QString &currentLocality() const { return currentLocality_; }
    void setCurrentLocality(const QString &locality) { currentLocality_ = locality; }

    const Fields &fields() const override;

private:
    void updateLocalizedStrings();
    void findAddress();

    std::optional<CLLocation> currentLocationPosition_;
    QString currentLocationAddress_;
    QString currentLocality_;
    mutable std::shared_ptr<const Location> currentLocation_; // created lazily
    RequestHandle geocoding_;
    Subscription languageChanges_;
};
