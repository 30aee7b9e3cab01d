#pragma once

#include "Core/DataModel/Locations/Location.h"

// The same place with its name in the current language, if that is known. Null for null.
std::shared_ptr<const Location> translatedLocation(const std::shared_ptr<const Location> &place);
