#pragma once

#include <QString>

struct GuideDistanceStyle
{
    bool toOwnPosition = false; // from where the user is, not from another place
    bool forNavigation = false; // gives both the walking time and the distance
    bool useShortText = false;
};

// The walking time up to 2 km, and the distance beyond that: "5 minutes' walk", "3.4 km away".
QString textForDistance(double metres, const GuideDistanceStyle &style = {});
// For a text that changes while the user walks: a minute counts as soon as it has begun.
QString textForLiveDistance(double metres, const GuideDistanceStyle &style = {});
