#pragma once

#include "Core/Guides/Content/CityGuide.h"

// The guide's district in which the traveller stays; 0 if there is none.
qint64 userDistrictID(const CityGuide &guide);
