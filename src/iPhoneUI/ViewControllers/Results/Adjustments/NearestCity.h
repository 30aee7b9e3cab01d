#pragma once

#include "Core/DataModel/Locations/City.h"

// The location itself if it is a city, its city if it is a district, and otherwise null.
std::shared_ptr<const City> nearestCity(const std::shared_ptr<const Location> &nearestLocation);
