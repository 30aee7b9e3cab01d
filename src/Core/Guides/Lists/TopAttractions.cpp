/*
 * Ranks a guide's landmarks by distance and puts a place's distance into words. Both go through
 * distanceTo, so the order and the texts share one starting point.
 */
#include "Core/Guides/Lists/TopAttractions.h"

#include "Core/Guides/Lists/GuideOrigin.h"
#include "Core/Guides/Places/GuideDistances.h"

#include <algorithm>

static bool staysInGuidesArea(const CityGuide &guide)
{
    const auto &bounds = guide.content->bounds;
    // A stay outside the bounds, or a guide without bounds, counts as no stay.
    return guide.resvana && bounds && bounds->contains(guide.resvana->hotelLocation);
}

static double distanceTo(const RZGuideLocation &place, const CityGuide &guide)
{
    return metersBetween(staysInGuidesArea(guide) ? guide.resvana->hotelLocation : guide.city.location, place.location);
}

GuidePlaces<RZGuideLandmark> topThreeAttractionsFromGuide(const CityGuide &guide)
{
    constexpr size_t most = 3;
    // A copy is sorted, so the content keeps its own order.
    GuidePlaces<RZGuideLandmark> landmarks = guide.content->landmarks;
    std::ranges::stable_sort(landmarks, {}, [&](const auto &place) { return distanceTo(*place, guide); });
    // Without the minimum, a shorter list would be filled up with empty entries.
    landmarks.resize(std::min(landmarks.size(), most));
    return landmarks;
}

QString distanceTextForPlace(const CityGuide &guide, const RZGuideLocation &place)
{
    return textForDistance(distanceTo(place, guide), {.useShortText = !staysInGuidesArea(guide)});
}
