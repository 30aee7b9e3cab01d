#pragma once

#include "Core/DataModel/Locations/Location.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"

// Finds a destination that a link names by its ID alone, downloading it if the reference data lacks it. Without an
// error, null means that there is no such place. Completes before it returns if no download is needed. Main thread
// only.
using LinkedDestinationFound = std::function<void(const std::shared_ptr<const Location> &place, const Error &error)>;
RequestHandle findLinkedDestination(const UfiWithType &place, const LinkedDestinationFound &completion);
