#pragma once

#include "Core/DataModel/Locations/Location.h"

// Performs the actions offered below the results. Distances are in the user's unit.
class MoreSectionControllerDelegate
{
public:
    virtual ~MoreSectionControllerDelegate() = default;

    // The total radius extension so far.
    virtual double radiusExtend() const = 0;
    // An alternative location to search; null if there is none nearby.
    virtual std::shared_ptr<const Location> nearestLocation() const = 0;

    virtual void actionResetFilters() = 0;
    virtual void actionResetOccupancy() = 0;
    virtual void actionExtendRadius(double distance) = 0;
    virtual void actionNearestCity() = 0;
    virtual void actionNearestDistrict() = 0;
};
