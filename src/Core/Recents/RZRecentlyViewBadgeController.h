#pragma once

#include "Core/Recents/RZRecentlyViewModelDatasource.h"

// Counts the cities that have moved ahead of the one that was first when the user last saw the recently viewed list.
class RZRecentlyViewBadgeController
{
public:
    // Tracks the exposure.
    static bool isEnabled();

    int badgeCount() const { return badgeCount_; }
    void updateBadgeCount(const RecentlyViewedSections &sections);
    void markAsSeen();

private:
    int badgeCount_ = 0;
    int unverifySeenHash_ = 0; // of the first section at the last count
};
