#pragma once

#include "Core/Tracking/RZStableExperiment.h"

// The destination picker's experiments. Each variant is stable until the screen is reopened.

// Adds a badge to popular suggestions.
inline RZStableExperiment &popularBadgeExperiment()
{
    static RZStableExperiment experiment("ios_uf_disambiguation_popular_badge_iphone",
                                         "ios_uf_disambiguation_popular_badge_ipad");
    return experiment;
}

// Searches for the text as typed instead of lowercasing it.
inline RZStableExperiment &removeLowercaseExperiment()
{
    static RZStableExperiment experiment("ios_uf_fix_disambiguation_remove_lowercase",
                                         "ios_uf_fix_disambiguation_remove_lowercase");
    return experiment;
}

// Recent destinations come with the dates and guests of the search.
inline RZStableExperiment &mergeWithRecentSearchExperiment()
{
    static RZStableExperiment experiment("ios_disambiguation_merge_with_recents_search_iphone",
                                         "ios_disambiguation_merge_with_recents_search_ipad");
    return experiment;
}

// Sorts by distance when searching around the user.
inline RZStableExperiment &sortByDistanceAroundMeExperiment()
{
    static RZStableExperiment experiment("ios_default_sort_distance_around_me_iphone", {});
    return experiment;
}
