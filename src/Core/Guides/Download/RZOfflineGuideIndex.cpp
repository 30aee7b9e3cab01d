/*
 * Answers questions about a whole download from the states of its components.
 */
#include "Core/Guides/Download/RZOfflineGuideIndex.h"

#include <algorithm>
#include <ranges>

RZTravelGuideDownloadStatus RZOfflineGuideIndex::statusOfComponent(GuideComponent component) const
{
    const auto status = components.find(component);
    return status == components.end() ? RZTravelGuideDownloadStatus() : status->second;
}

bool RZOfflineGuideIndex::isLoading() const
{
    return std::ranges::any_of(components | std::views::values, &RZTravelGuideDownloadStatus::isLoading);
}

double RZOfflineGuideIndex::progress() const
{
    // Each archive has the same weight, whatever its size: photos at 0.5 and a map at 1 give 0.75.
    double sum = 0;
    int archives = 0;
    for (const auto &[component, status] : components) {
        if (component == GuideComponent::Content)
            continue;
        sum += status.progress;
        ++archives;
    }
    return archives == 0 ? 0 : sum / archives;
}

Error RZOfflineGuideIndex::error() const
{
    // The map is ordered by the values of GuideComponent, so an error of the content comes before
    // one of the photos, whichever happened earlier.
    for (const RZTravelGuideDownloadStatus &status : components | std::views::values) {
        if (status.error)
            return status.error;
    }
    return {};
}
