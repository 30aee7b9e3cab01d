#pragma once

#include "Core/Guides/Content/CityGuide.h"

// Reports what the user does with a place's details.
class PlaceTracking
{
public:
    PlaceTracking(const CityGuide &guide, std::shared_ptr<const RZGuideLocation> place)
        : guide_(guide), place_(std::move(place))
    {
    }

    // Each appearance of the screen.
    void trackVisit() const;
    void trackEvent(const QString &action) const;
    // Something that led away from the screen.
    void trackOpened(const QString &action) const { trackOpened(action, category()); }
    void trackOpenedMap() const { trackOpened("map_opened", "Cityguide Map Opened"); }
    void trackTappedStation() const;
    void trackTappedSavedMessage() const;

private:
    QString category() const;
    void trackOpened(const QString &action, const QString &category) const;

    const CityGuide guide_;
    const std::shared_ptr<const RZGuideLocation> place_;
};
