#pragma once

#include "Core/DataModel/Locations/City.h"

// The city that is the nearest place, or in which that lies. Null when it is neither a city nor a district.
std::shared_ptr<const City> nearestCity(const std::shared_ptr<const Location> &nearestLocation);
