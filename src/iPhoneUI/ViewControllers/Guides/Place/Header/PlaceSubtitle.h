#pragma once

#include "Core/Guides/Content/CityGuide.h"
#include "Platform/Text/AttributedString.h"

// What kind of place it is, the price level of a restaurant, and how far it is from the user, the reserved property or
// the city's centre.
AttributedString subtitleForLocation(const CityGuide &guide, const RZGuideLocation &place);
// The same for screen readers: "Thai, Mid-range, 5 min".
QString spokenSubtitleForLocation(const CityGuide &guide, const RZGuideLocation &place);
