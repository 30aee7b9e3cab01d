#pragma once

#include "Platform/Foundation/Error.h"

#include <QFlags>

#include <map>

// The parts of a guide, which are downloaded separately.
enum class GuideComponent {
    Content = 1,  // texts and places
    Graphics = 2, // photos
    Map = 4,      // tiles of the offline map
    Routing = 8,  // streets for walking routes
};
Q_DECLARE_FLAGS(GuideComponents, GuideComponent)
Q_DECLARE_OPERATORS_FOR_FLAGS(GuideComponents)

inline constexpr GuideComponents offlineMapComponents = GuideComponent::Map | GuideComponent::Routing;
inline constexpr GuideComponents allGuideComponents =
    GuideComponent::Content | GuideComponent::Graphics | offlineMapComponents;

enum class RZTravelGuideDownloadState { None, InProgress, Paused, Failed, Finished, Cancelled };

struct RZTravelGuideDownloadStatus
{
    RZTravelGuideDownloadState state = RZTravelGuideDownloadState::None;
    double progress = 0; // from 0 to 1
    Error error = {};    // why it failed

    bool isLoading() const
    {
        return state == RZTravelGuideDownloadState::InProgress || state == RZTravelGuideDownloadState::Paused;
    }
    friend bool operator==(const RZTravelGuideDownloadStatus &, const RZTravelGuideDownloadStatus &) = default;
};

// How far the download of a city's guide is, for the components that it has.
struct RZOfflineGuideIndex
{
    qint64 UFI = 0;
    std::map<GuideComponent, RZTravelGuideDownloadStatus> components = {};

    RZTravelGuideDownloadStatus statusOfComponent(GuideComponent component) const;
    bool isLoading() const;
    // Of the archives together. The content is small and reports none.
    double progress() const;
    // The first failure; empty if there is none.
    Error error() const;
};
