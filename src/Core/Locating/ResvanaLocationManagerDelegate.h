/*
 * Lets one object follow the location manager directly, beside its notifications.
 */
#pragma once

class Error;
class ResvanaLocationManager;
struct CLHeading;
struct CLLocation;

class ResvanaLocationManagerDelegate
{
public:
    virtual ~ResvanaLocationManagerDelegate() = default;
    virtual void locationManagerDidUpdateToLocation(ResvanaLocationManager &, const CLLocation &) = 0;
    /* Empty by default, so a delegate interested in positions alone overrides just one method. */
    virtual void locationManagerDidFailWithError(ResvanaLocationManager &, const Error &) {}
    virtual void locationManagerDidUpdateHeading(ResvanaLocationManager &, const CLHeading &) {}
};
