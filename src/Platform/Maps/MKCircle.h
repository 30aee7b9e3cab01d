/*
 * Describes a circle by its centre and a radius in metres.
 */
#pragma once

#include "Platform/Maps/MKOverlay.h"

class MKCircle : public MKOverlay
{
public:
    MKCircle(const CLLocationCoordinate2D &center, double radius) : center_(center), radius_(radius) {}

    double radius() const { return radius_; } // in metres
    CLLocationCoordinate2D coordinate() const override { return center_; }
    MKMapRect boundingMapRect() const override
    {
        const MKMapPoint center = MKMapPointForCoordinate(center_);
        // Uses the scale at the centre for the whole circle. At 60 degrees the radius takes twice
        // as many map points as at the equator.
        const double radius = radius_ / MKMetersPerMapPointAtLatitude(center_.latitude);
        return {center.x - radius, center.y - radius, 2 * radius, 2 * radius};
    }

private:
    CLLocationCoordinate2D center_;
    double radius_;
};
