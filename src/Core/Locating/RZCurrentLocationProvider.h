#pragma once

#include "Core/DataModel/Locations/City.h"
#include "Platform/Foundation/Cancellable.h"
#include "Platform/Positioning/CLLocation.h"

#include <optional>

// Posted about the provider each time the address is set, be it to the same one.
inline const QString RZCurrentLocationProviderAddressUpdated =
    QStringLiteral("RZCurrentLocationProviderAddressUpdated");

// The position around which the traveller searches last, with its address as soon as that is known. Its keys
// "currentLocation" and "currentLocationCoordinate" can be observed. Main thread.
class RZCurrentLocationProvider : public Object
{
public:
    RZCurrentLocationProvider();
    static const std::shared_ptr<RZCurrentLocationProvider> &sharedProvider();

    const std::optional<CLLocation> &currentLocationPosition() const { return currentLocationPosition_; }
    // Looks for the address of a place that is another one.
    void setCurrentLocationPosition(const CLLocation &position);
    CLLocationCoordinate2D currentLocationCoordinate() const;

    // The destination that stands for the surroundings.
    std::shared_ptr<const Location> currentLocation() const;

    // Null until it is known.
    const QString &currentLocationAddress() const { return currentLocationAddress_; }
    void setCurrentLocationAddress(const QString &address);
    QString currentLocationAddressOrStub() const;
    // The town, or the last one that was known.
    const QString &currentLocality() const { return currentLocality_; }
    void setCurrentLocality(const QString &locality) { currentLocality_ = locality; }

private:
    void updateLocalizedStrings();
    void findAddress();

    std::optional<CLLocation> currentLocationPosition_;
    QString currentLocationAddress_;
    QString currentLocality_;
    mutable std::shared_ptr<const Location> currentLocation_; // made when asked for
    std::shared_ptr<Cancellable> geocoding_;
    Subscription languageChanges_;
};
