#pragma once

#include "Core/Guides/Catalogue/RZTravelGuideCity.h"
#include "Core/Guides/Stays/GuideStay.h"
#include "Core/Stores/Destinations/CityGuideStore.h"

#include <array>
#include <optional>

// A guide in the list of all guides, which doesn't need its content.
struct ListedGuide
{
    RZTravelGuideCity city;
    std::optional<GuideStay> stay; // the one that matters most
    CityGuideState state;
};

// By the stay that unlocks them.
enum class GuideGroup { CurrentStays, UpcomingStays, PastStays, OtherCities };
inline constexpr size_t guideGroupCount = 4;
using ListedGuides = std::array<std::vector<ListedGuide>, guideGroupCount>;

// Current and upcoming stays begin with the earliest, past ones with the latest. Other cities are in alphabetical
// order.
ListedGuides listedGuides();

// The guides for the user's stays that aren't stored and weren't there when the user last saw the list.
int newGuidesCount();
void markGuidesAsSeen();
