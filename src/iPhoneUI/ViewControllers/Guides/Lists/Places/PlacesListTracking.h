#pragma once

#include "Core/Guides/Content/CityGuide.h"

// The events of a list of places.
struct PlacesListTracking
{
    QString screen = {}; // also the category of its events
    QString listEvent = {}, detailEvent = {};
    QString (*openedAction)(const RZGuideLocation &place) = nullptr; // null without such an event

    void trackList(const CityGuide &guide) const;
    void trackFilter(const CityGuide &guide) const { trackEvent("Filter pressed", guide); }
    void trackOpenedPlace(const RZGuideLocation &place, const CityGuide &guide) const;

private:
    void trackEvent(const QString &action, const CityGuide &guide) const;
};
