/*
 * Turns changes of the shared device position into delegate calls. A position change or a start
 * call schedules one pass on the main queue, and further ones join it while it is pending. The
 * pass reports a changed authorization first, then the location, then the heading, comparing each
 * with what was last reported. Starting updates clears the last value, so a known position is
 * reported again even if the device has not moved.
 */
#include "Platform/Positioning/CLLocationManager.h"

#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Positioning/CLError.h"
#include "Platform/Positioning/CLHeading.h"
#include "Platform/Positioning/DevicePosition.h"

// Observing begins at construction, so authorization changes are reported even if no updates were
// started.
CLLocationManager::CLLocationManager()
    : changes_(
          NotificationCenter::observe(DevicePositionDidChangeNotification, [this](const auto &) { scheduleNotify(); }))
{
}

bool CLLocationManager::locationServicesEnabled()
{
    return DevicePosition::current().isServiceOn;
}

CLAuthorizationStatus CLLocationManager::authorizationStatus()
{
    return DevicePosition::current().authorization;
}

bool CLLocationManager::headingAvailable()
{
    return DevicePosition::current().heading.has_value();
}

void CLLocationManager::request(CLAuthorizationStatus status)
{
    // The first answer stands: asking for permanent access after access in use was granted changes
    // nothing and posts no notification.
    if (authorizationStatus() != CLAuthorizationStatus::NotDetermined)
        return;
    DevicePosition::change([status](DevicePosition &device) {
        device.authorization = device.allowsWhenAsked ? status : CLAuthorizationStatus::Denied;
    });
}

void CLLocationManager::startUpdatingLocation()
{
    isUpdatingLocation_ = true;
    location_.reset();
    scheduleNotify();
}

void CLLocationManager::startUpdatingHeading()
{
    isUpdatingHeading_ = true;
    heading_.reset();
    scheduleNotify();
}

void CLLocationManager::scheduleNotify()
{
    // The exchange returns the old flag, so three changes in a row lead to one pass.
    if (std::exchange(notifyPending_, true))
        return;
    DispatchQueue::main().async(guarded(this, [this] { notifyDelegate(); }));
}

void CLLocationManager::notifyDelegate()
{
    const auto keptAlive = weak_from_this().lock(); // the delegate may release the manager after the first location
    // Cleared before the delegate is called, so that a change it makes schedules another pass.
    notifyPending_ = false;
    const CLAuthorizationStatus known = std::exchange(status_, authorizationStatus());
    if (status_ != known && delegate_)
        delegate_->locationManagerDidChangeAuthorizationStatus(*this, status_);
    // The flags and the delegate are tested again before each step, because the previous call may
    // have stopped updates or cleared the delegate.
    if (isUpdatingLocation_ && delegate_)
        notifyLocation();
    if (isUpdatingHeading_ && delegate_)
        notifyHeading();
}

void CLLocationManager::notifyLocation()
{
    const DevicePosition &device = DevicePosition::current();
    // While the user has not answered there is nothing to report yet. A switched-off service is an
    // error even then.
    if (device.isServiceOn && status_ == CLAuthorizationStatus::NotDetermined)
        return;
    if (!device.isServiceOn || !isAuthorized(status_)) {
        delegate_->locationManagerDidFailWithError(*this, Error(kCLErrorDomain, kCLErrorDenied));
        return;
    }
    if (!device.coordinate) {
        delegate_->locationManagerDidFailWithError(*this, Error(kCLErrorDomain, kCLErrorLocationUnknown));
        return;
    }
    // The reported accuracy is the coarser of the two: with a device accuracy of 50, a desired 10
    // gives 50 and a desired 100 gives 100.
    const CLLocation found{*device.coordinate, std::max(device.accuracy, desiredAccuracy_), Calendar::now()};
    // Reports the first fix, a more accurate one, or a move beyond the filter. With a filter of 0
    // an unchanged position is still held back, as 0 is not greater than 0.
    const bool isSignificant = !location_ || found.horizontalAccuracy < location_->horizontalAccuracy
        || metersBetween(location_->coordinate, found.coordinate) > distanceFilter_;
    if (!isSignificant)
        return;
    // Stored before the call, since the delegate may restart updates and so clear it; storing
    // afterwards would undo that.
    location_ = found;
    delegate_->locationManagerDidUpdateLocations(*this, {found});
}

void CLLocationManager::notifyHeading()
{
    const std::optional<double> heading = DevicePosition::current().heading;
    if (!heading || heading == heading_)
        return;
    heading_ = heading;
    delegate_->locationManagerDidUpdateHeading(*this, {*heading, Calendar::now()});
}
