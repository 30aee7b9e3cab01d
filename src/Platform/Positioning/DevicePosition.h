#pragma once

#include "Platform/Maps/MapGeometry.h"
#include "Platform/Positioning/CLAuthorizationStatus.h"

#include <QString>

#include <functional>
#include <optional>

// The simulated device location and permissions. The host has no location sensor, so the position is Lisbon unless
// tests or the developer window change it. Main thread only.
struct DevicePosition
{
    std::optional<CLLocationCoordinate2D> coordinate{{38.7107, -9.1366}}; // empty while there is no fix
    double accuracy = 50;                                                 // in metres
    std::optional<double> heading = {};                                   // empty without a compass

    bool isServiceOn = true; // the system-wide switch
    CLAuthorizationStatus authorization = CLAuthorizationStatus::NotDetermined;
    bool allowsWhenAsked = true;

    static const DevicePosition &current();
    static void change(const std::function<void(DevicePosition &)> &change);
};

inline const QString DevicePositionDidChangeNotification = QStringLiteral("DevicePositionDidChangeNotification");
