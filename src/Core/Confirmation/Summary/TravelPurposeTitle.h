#pragma once

#include "Core/DataModel/Search/TravelPurpose.h"

// Asks for the purpose if it isn't given.
QString travelPurposeTitle(TravelPurpose purpose);
