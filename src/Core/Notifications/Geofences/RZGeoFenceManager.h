#pragma once

#include "Platform/Positioning/CLRegionMonitor.h"

#include <QUuid>

// A circle whose owner is notified when the device enters or leaves it.
struct RZGeoFence
{
    QString identifier = QUuid::createUuid().toString(QUuid::WithoutBraces);
    CLLocationCoordinate2D coordinate = {};
    double radius = 0;       // in metres
    QString notificationKey; // the notification's name
    QVariantMap data;        // the owner's, of property-list types

    friend bool operator==(const RZGeoFence &, const RZGeoFence &) = default;
};

// Keys of the notification's info: the fence, and whether the device entered it.
inline const QString RZGeoFenceDataKey = QStringLiteral("RZGeoFenceDataKey");
inline const QString RZGeoFenceStatusKey = QStringLiteral("RZGeoFenceStatusKey");
enum class RZGeoFenceStatus { Entered = 1, Left = 2 };

// Keeps fences across restarts. Main thread only.
class RZGeoFenceManager
{
public:
    static RZGeoFenceManager &sharedManager();
    RZGeoFenceManager();

    static bool regionMonitoringAvailable() { return CLRegionMonitor::isAvailable(); }
    std::vector<RZGeoFence> fences() const;
    // Replaces a fence with the same identifier.
    void addFence(const RZGeoFence &fence);
    void removeFence(const RZGeoFence &fence);

private:
    CLRegionMonitor monitor_;
};
