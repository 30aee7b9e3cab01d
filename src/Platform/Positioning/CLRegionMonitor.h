#pragma once

#include "Platform/Foundation/Subscription.h"
#include "Platform/Maps/MapGeometry.h"

#include <QString>

#include <functional>
#include <vector>

struct CLMonitoredRegion
{
    QString identifier;
    CLLocationCoordinate2D center;
    double radius = 0; // in metres

    friend bool operator==(const CLMonitoredRegion &, const CLMonitoredRegion &) = default;
};

// Watches regions that the device enters and leaves while the application runs. The regions are kept across restarts.
// Needs the permission to use the location always. Main thread only.
class CLRegionMonitor
{
public:
    using Crossed = std::function<void(const CLMonitoredRegion &region, bool entered)>;
    explicit CLRegionMonitor(Crossed crossed);

    static bool isAvailable();
    std::vector<CLMonitoredRegion> monitoredRegions() const;
    // Replaces a region with the same identifier.
    void startMonitoringForRegion(const CLMonitoredRegion &region);
    void stopMonitoringForRegion(const QString &identifier);

private:
    struct Watched
    {
        CLMonitoredRegion region;
        bool isInside;
    };

    void store() const;
    void positionChanged();

    Crossed crossed_;
    std::vector<Watched> watched_;
    Subscription changes_;
};
