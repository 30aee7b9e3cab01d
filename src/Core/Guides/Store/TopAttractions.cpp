/*
 * Sorts and labels a guide's places by their distance from where the traveller starts. Both
 * functions need a guide whose content is loaded.
 */
#include "Core/Guides/Store/TopAttractions.h"

#include "Core/Guides/Lists/GuideOrigin.h"
#include "Core/Guides/Places/GuideDistances.h"

#include <algorithm>

GuidePlaces<RZGuideLandmark> topThreeAttractionsFromGuide(const CityGuide &guide)
{
    constexpr size_t most = 3;
    const CLLocationCoordinate2D start = stayOrigin(guide).coordinate;
    GuidePlaces<RZGuideLandmark> landmarks = guide.content->landmarks;
    // Sorts a copy, so the guide keeps its own order, which also decides between equal distances.
    std::ranges::stable_sort(landmarks, {}, [&](const auto &place) { return metersBetween(start, place->location); });
    // The minimum keeps the list from growing: ten landmarks become three, two stay two.
    landmarks.resize(std::min(landmarks.size(), most));
    return landmarks;
}

QString distanceTextForPlace(const CityGuide &guide, const RZGuideLocation &place)
{
    const auto &bounds = guide.content->bounds;
    // A hotel outside the guide's bounds isn't a useful start, so the city's location and the
    // short text are used instead.
    const bool staysInCity = guide.resvana && bounds && bounds->contains(guide.resvana->hotelLocation);
    const CLLocationCoordinate2D &start = staysInCity ? guide.resvana->hotelLocation : guide.city.location;
    return textForDistance(metersBetween(start, place.location), {.useShortText = !staysInCity});
}
