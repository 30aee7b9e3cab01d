#pragma once

#include "Platform/Foundation/Object.h"
#include "Platform/MapView/MKUserTrackingMode.h"
#include "Platform/Maps/MapGeometry.h"
#include "Platform/Positioning/CLLocationManagerDelegate.h"

class MKMapView;
class MKUserLocation;

// Marks the device's location on a map, and keeps the map centred on it if the tracking mode says so.
class MapUserTracker : public Object, public CLLocationManagerDelegate
{
public:
    using Follow = std::function<void(const CLLocationCoordinate2D &center, double heading, bool animated)>;

    MapUserTracker(MKMapView &map, Follow follow) : map_(map), follow_(std::move(follow)) {}

    void setRunning(bool runs);
    const std::shared_ptr<MKUserLocation> &location() const { return location_; }
    MKUserTrackingMode mode() const { return mode_; }
    void setMode(MKUserTrackingMode mode, bool animated);

    void locationManagerDidUpdateLocations(CLLocationManager &, const std::vector<CLLocation> &locations) override;
    void locationManagerDidUpdateHeading(CLLocationManager &, const CLHeading &heading) override;

private:
    void followUser(bool animated) const;

    MKMapView &map_;
    const Follow follow_;
    std::shared_ptr<CLLocationManager> manager_;
    std::shared_ptr<MKUserLocation> location_;
    MKUserTrackingMode mode_ = MKUserTrackingMode::None;
    double heading_ = 0; // the last known one of the device
};
