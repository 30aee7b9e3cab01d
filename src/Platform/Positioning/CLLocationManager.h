#pragma once

#include "Platform/Foundation/Weak.h"
#include "Platform/Positioning/CLLocation.h"
#include "Platform/Positioning/CLLocationManagerDelegate.h"

#include <optional>

// Tells its delegate where the device is, and where it is heading, as far as the user allows it. Main thread.
class CLLocationManager : public Object
{
public:
    CLLocationManager();

    static bool locationServicesEnabled();
    static CLAuthorizationStatus authorizationStatus();
    static bool headingAvailable();
    static bool significantLocationChangeMonitoringAvailable() { return locationServicesEnabled(); }

    void setDelegate(Weak<CLLocationManagerDelegate> delegate) { delegate_ = std::move(delegate); }
    // In metres: nothing is looked for more exactly, and nothing is told of a shorter way.
    void setDesiredAccuracy(double accuracy) { desiredAccuracy_ = accuracy; }
    void setDistanceFilter(double distance) { distanceFilter_ = distance; }

    // The user is asked once; later they decide in the system's settings.
    void requestWhenInUseAuthorization() { request(CLAuthorizationStatus::AuthorizedWhenInUse); }
    void requestAlwaysAuthorization() { request(CLAuthorizationStatus::AuthorizedAlways); }

    void startUpdatingLocation();
    void stopUpdatingLocation() { isUpdatingLocation_ = false; }
    void startUpdatingHeading();
    void stopUpdatingHeading() { isUpdatingHeading_ = false; }

private:
    void request(CLAuthorizationStatus status);
    void scheduleNotify();
    void notifyDelegate();
    void notifyLocation();
    void notifyHeading();

    Weak<CLLocationManagerDelegate> delegate_;
    double desiredAccuracy_ = 0;
    double distanceFilter_ = 0;
    bool isUpdatingLocation_ = false;
    bool isUpdatingHeading_ = false;
    bool notifyPending_ = false;

    // What the delegate knows.
    CLAuthorizationStatus status_ = authorizationStatus();
    std::optional<CLLocation> location_;
    std::optional<double> heading_;

    Subscription changes_;
};
