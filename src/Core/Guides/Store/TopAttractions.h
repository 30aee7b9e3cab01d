#pragma once

#include "Core/Guides/Store/CityGuide.h"

// The three landmarks, or fewer, nearest to where the traveller stays. For a stay in a suburb they are those nearest to
// the city's centre.
GuidePlaces<RZGuideLandmark> topThreeAttractionsFromGuide(const CityGuide &guide);

// How far the place is from the reserved property, or from the centre if the property lies outside the guide's area.
QString distanceTextForPlace(const CityGuide &guide, const RZGuideLocation &place);
