/*
 * Remembers for each circular region whether the device was last inside it, and calls back when
 * that changes. The regions are loaded from the user defaults at construction and written back as
 * a whole after each start or stop. The inside state is not stored but worked out when watching
 * begins, and that first state is only a baseline, without a callback. Later position
 * notifications are compared with it.
 */
#include "Platform/Positioning/CLRegionMonitor.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Positioning/DevicePosition.h"
#include "Platform/Storage/UserDefaults.h"

static const QString regionsKey = QStringLiteral("MonitoredRegions");

static bool isDeviceIn(const CLMonitoredRegion &region)
{
    const auto &position = DevicePosition::current().coordinate;
    // Without permanent permission, the service or a fix, the device counts as outside, so losing
    // one of them while inside is reported as leaving. The edge belongs to the region: at a radius
    // of 100, a distance of exactly 100 is inside.
    return CLRegionMonitor::isAvailable() && position && metersBetween(*position, region.center) <= region.radius;
}

CLRegionMonitor::CLRegionMonitor(Crossed crossed)
    : crossed_(std::move(crossed)),
      changes_(NotificationCenter::observe(DevicePositionDidChangeNotification, [this](auto) { positionChanged(); }))
{
    // The keys read here must match those written by store.
    for (const QVariant &stored : UserDefaults::standard()->object(regionsKey).toList()) {
        const QVariantMap values = stored.toMap();
        const CLMonitoredRegion region{values["identifier"].toString(),
                                       {values["latitude"].toDouble(), values["longitude"].toDouble()},
                                       values["radius"].toDouble()};
        // A border crossed while the application was not running is absorbed into this state and
        // not reported.
        watched_.push_back({region, isDeviceIn(region)});
    }
}

bool CLRegionMonitor::isAvailable()
{
    const DevicePosition &device = DevicePosition::current();
    return device.isServiceOn && device.authorization == CLAuthorizationStatus::AuthorizedAlways;
}

std::vector<CLMonitoredRegion> CLRegionMonitor::monitoredRegions() const
{
    std::vector<CLMonitoredRegion> regions;
    for (const Watched &watched : watched_)
        regions.push_back(watched.region);
    return regions;
}

void CLRegionMonitor::startMonitoringForRegion(const CLMonitoredRegion &region)
{
    // Keeps identifiers unique. A replaced region moves to the end of the list and starts with a
    // fresh state.
    std::erase_if(watched_, [&](const Watched &watched) { return watched.region.identifier == region.identifier; });
    watched_.push_back({region, isDeviceIn(region)});
    store();
}

void CLRegionMonitor::stopMonitoringForRegion(const QString &identifier)
{
    std::erase_if(watched_, [&](const Watched &watched) { return watched.region.identifier == identifier; });
    store();
}

void CLRegionMonitor::store() const
{
    QVariantList regions;
    for (const Watched &watched : watched_)
        regions.append(QVariantMap{{"identifier", watched.region.identifier},
                                   {"latitude", watched.region.center.latitude},
                                   {"longitude", watched.region.center.longitude},
                                   {"radius", watched.region.radius}});
    UserDefaults::standard()->set(regionsKey, regions);
}

void CLRegionMonitor::positionChanged()
{
    std::vector<std::pair<CLMonitoredRegion, bool>> crossings; // a callback may add or remove regions
    for (Watched &watched : watched_) {
        const bool isInside = isDeviceIn(watched.region);
        // The exchange stores the new state and returns the old one, so a region is noted only
        // when they differ: from true to false gives a crossing with entered false.
        if (std::exchange(watched.isInside, isInside) != isInside)
            crossings.push_back({watched.region, isInside});
    }
    // All states are already updated and the regions are copies, so a region that one callback
    // stops still gets its own call from this pass.
    for (const auto &[region, entered] : crossings)
        crossed_(region, entered);
}
