/*
 * Feeds device positions and headings into a map. While running, each position creates or moves
 * one annotation, and followUser() passes the position on if the mode asks for it. The location
 * manager exists only while running and so doubles as the running flag.
 */
#include "Platform/MapView/MapUserTracker.h"

#include "Platform/MapView/MKMapView.h"
#include "Platform/MapView/MKUserLocation.h"
#include "Platform/Positioning/CLHeading.h"
#include "Platform/Positioning/CLLocationManager.h"

void MapUserTracker::setRunning(bool runs)
{
    if (runs == (manager_ != nullptr))
        return;
    if (runs) {
        manager_ = std::make_shared<CLLocationManager>();
        manager_->setDelegate(this);
        manager_->startUpdatingLocation();
        manager_->startUpdatingHeading();
    } else {
        manager_ = nullptr;
        // The mode is kept, so following resumes with the first position after a restart.
        map_.removeAnnotation(std::exchange(location_, nullptr));
    }
}

void MapUserTracker::setMode(MKUserTrackingMode mode, bool animated)
{
    if (std::exchange(mode_, mode) != mode && map_.delegate())
        map_.delegate()->mapViewDidChangeUserTrackingMode(map_, mode);
    // Also done when the mode is unchanged, which brings a map that was moved away back to the
    // user.
    followUser(animated);
}

void MapUserTracker::locationManagerDidUpdateLocations(CLLocationManager &, const std::vector<CLLocation> &locations)
{
    // The list must not be empty; its last entry is used.
    const CLLocationCoordinate2D coordinate = locations.back().coordinate;
    if (location_) {
        location_->setCoordinate(coordinate);
    } else {
        location_ = std::make_shared<MKUserLocation>(coordinate);
        map_.addAnnotation(location_);
    }
    followUser(true);
    if (map_.delegate())
        map_.delegate()->mapViewDidUpdateUserLocation(map_, *location_);
}

void MapUserTracker::locationManagerDidUpdateHeading(CLLocationManager &, const CLHeading &heading)
{
    // Remembered in every mode, so that switching to FollowWithHeading can turn the map at once.
    heading_ = heading.trueHeading;
    followUser(true);
}

void MapUserTracker::followUser(bool animated) const
{
    // Before the first position there is nothing to follow. Plain following passes heading 0,
    // which puts north at the top.
    if (mode_ != MKUserTrackingMode::None && location_)
        follow_(location_->coordinate(), mode_ == MKUserTrackingMode::FollowWithHeading ? heading_ : 0, animated);
}
