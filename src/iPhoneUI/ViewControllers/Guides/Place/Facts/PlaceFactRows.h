#pragma once

#include "iPhoneUI/ViewControllers/Guides/Place/PlaceRow.h"
#include "iPhoneUI/ViewControllers/Guides/Place/PlaceTracking.h"

struct PlaceFactActions
{
    std::function<void()> showOnMap, openWebsite, call;
};

// One row for each fact about the place, and one with its map.
std::vector<PlaceRow> placeFactRows(const CityGuide &guide, const RZGuideLocation &place, const PlaceTracking &tracking,
                                    const PlaceFactActions &actions);
