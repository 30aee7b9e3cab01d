/*
 * Receives what a location manager reports. The event methods do nothing by default, so a delegate
 * overrides only those it needs, and must itself include the headers of the forward-declared types
 * whose members it uses.
 */
#pragma once

#include "Platform/Positioning/CLAuthorizationStatus.h"

#include <vector>

class CLLocationManager;
class Error;
struct CLHeading;
struct CLLocation;

class CLLocationManagerDelegate
{
public:
    virtual ~CLLocationManagerDelegate() = default;
    // The newest location is last.
    virtual void locationManagerDidUpdateLocations(CLLocationManager &, const std::vector<CLLocation> &) {}
    virtual void locationManagerDidFailWithError(CLLocationManager &, const Error &) {}
    virtual void locationManagerDidChangeAuthorizationStatus(CLLocationManager &, CLAuthorizationStatus) {}
    virtual void locationManagerDidUpdateHeading(CLLocationManager &, const CLHeading &) {}
};
