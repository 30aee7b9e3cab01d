#pragma once

#include "Core/Tracking/RZStableExperiment.h"
#include "Platform/Foundation/Singletons.h"

// The destination picker's experiments. Each variant is stable until the screen is reopened.

// Adds a badge to popular suggestions.
inline RZStableExperiment &popularBadgeExperiment()
{
    return singleton([] {
        return RZStableExperiment("ios_uf_disambiguation_popular_badge_iphone",
                                  "ios_uf_disambiguation_popular_badge_ipad");
    });
}

// Searches for the text as typed instead of lowercasing it.
inline RZStableExperiment &removeLowercaseExperiment()
{
    return singleton([] {
        return RZStableExperiment("ios_uf_fix_disambiguation_remove_lowercase",
                                  "ios_uf_fix_disambiguation_remove_lowercase");
    });
}

// Recent destinations come with the dates and guests of the search.
inline RZStableExperiment &mergeWithRecentSearchExperiment()
{
    return singleton([] {
        return RZStableExperiment("ios_disambiguation_merge_with_recents_search_iphone",
                                  "ios_disambiguation_merge_with_recents_search_ipad");
    });
}

// Sorts by distance when searching around the user.
inline RZStableExperiment &sortByDistanceAroundMeExperiment()
{
    return singleton([] { return RZStableExperiment("ios_default_sort_distance_around_me_iphone", {}); });
}
