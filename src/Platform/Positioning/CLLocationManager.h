#pragma once

#include "Platform/Foundation/Weak.h"
#include "Platform/Positioning/CLLocation.h"
#include "Platform/Positioning/CLLocationManagerDelegate.h"

#include <optional>

// Reports the device's location and heading to its delegate, if the user has authorised it. Main thread only.
class CLLocationManager : public Object
{
public:
    CLLocationManager();

    static bool locationServicesEnabled();
    static CLAuthorizationStatus authorizationStatus();
    static bool headingAvailable();
    static bool significantLocationChangeMonitoringAvailable() { return locationServicesEnabled(); }

    void setDelegate(Weak<CLLocationManagerDelegate> delegate) { delegate_ = std::move(delegate); }
    // In metres: the best accuracy needed, and the minimum distance between updates.
    void setDesiredAccuracy(double accuracy) { desiredAccuracy_ = accuracy; }
    void setDistanceFilter(double distance) { distanceFilter_ = distance; }

    // Prompts the user once; later changes are made in the system settings.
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

    // The state last reported to the delegate.
    CLAuthorizationStatus status_ = authorizationStatus();
    std::optional<CLLocation> location_;
    std::optional<double> heading_;

    Subscription changes_;
};
