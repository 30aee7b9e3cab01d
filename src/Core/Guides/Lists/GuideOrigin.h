#pragma once

#include "Core/Guides/Content/CityGuide.h"

#include <algorithm>

// Where the distances to a guide's places are measured from.
struct GuideOrigin
{
    enum class Kind { OwnPosition, Hotel, CityCentre };

    // Whole metres, so that places beside each other keep their order.
    int metresTo(const RZGuideLocation &place) const { return int(metersBetween(coordinate, place.location)); }
    // "5 minutes' walk". Empty if the place's position isn't known.
    QString distanceText(const RZGuideLocation &place) const;
    template <class Place>
    GuidePlaces<RZGuideLocation> nearestFirst(const GuidePlaces<Place> &places) const
    {
        GuidePlaces<RZGuideLocation> sorted(places.begin(), places.end());
        std::ranges::stable_sort(sorted, {}, [this](const auto &place) { return metresTo(*place); });
        return sorted;
    }

    Kind kind;
    CLLocationCoordinate2D coordinate;
};

// The reserved property. Without a stay, or for one in a suburb, it is the city's centre.
GuideOrigin stayOrigin(const CityGuide &guide);
// The user's position, if it is known and the guide covers it.
std::optional<GuideOrigin> ownOrigin(const CityGuide &guide);
inline GuideOrigin nearestOrigin(const CityGuide &guide)
{
    return ownOrigin(guide).value_or(stayOrigin(guide));
}

// The user's choice between the two, which applies to all guides.
bool prefersOwnOrigin();
void setPrefersOwnOrigin(bool prefers);
Subscription observePreferredOrigin(std::function<void()> changed);
inline GuideOrigin preferredOrigin(const CityGuide &guide)
{
    return prefersOwnOrigin() ? nearestOrigin(guide) : stayOrigin(guide);
}
