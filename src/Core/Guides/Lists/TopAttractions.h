#pragma once

#include "Core/Guides/Content/CityGuide.h"

// Distances start at the reserved property, or at the city's centre if there is none in the guide's area.

// The three nearest landmarks, or fewer.
GuidePlaces<RZGuideLandmark> topThreeAttractionsFromGuide(const CityGuide &guide);
QString distanceTextForPlace(const CityGuide &guide, const RZGuideLocation &place);
