#pragma once

#include "Core/DataModel/Locations/Location.h"

// Carries out what is offered below the results. Distances are in the user's unit.
class MoreSectionControllerDelegate
{
public:
    virtual ~MoreSectionControllerDelegate() = default;

    // By how much the search has been widened so far.
    virtual double radiusExtend() const = 0;
    // Where else one could look; null when there is nothing near.
    virtual std::shared_ptr<const Location> nearestLocation() const = 0;

    virtual void actionResetFilters() = 0;
    virtual void actionResetOccupancy() = 0;
    virtual void actionExtendRadius(double distance) = 0;
    virtual void actionNearestCity() = 0;
    virtual void actionNearestDistrict() = 0;
};
