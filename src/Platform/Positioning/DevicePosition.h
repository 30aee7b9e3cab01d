#pragma once

#include "Platform/Maps/MapGeometry.h"
#include "Platform/Positioning/CLAuthorizationStatus.h"

#include <QString>

#include <functional>
#include <optional>

// Where the device stands, and what its user says of that. This machine has no sense of it: it is in Lisbon until tests
// or the developer's window say otherwise. Main thread.
struct DevicePosition
{
    std::optional<CLLocationCoordinate2D> coordinate{{38.7107, -9.1366}}; // none while it can't be found
    double accuracy = 50;                                                 // in metres
    std::optional<double> heading = {};                                   // none without a compass

    bool isServiceOn = true; // for any application
    CLAuthorizationStatus authorization = CLAuthorizationStatus::NotDetermined;
    bool allowsWhenAsked = true;

    static const DevicePosition &current();
    static void change(const std::function<void(DevicePosition &)> &change);
};

inline const QString DevicePositionDidChangeNotification = QStringLiteral("DevicePositionDidChangeNotification");
