#pragma once

#include "Core/Tracking/RZStableExperiment.h"

// What is tried out while a destination is chosen. Each stays as it is until the screen is opened anew.

// Marks the suggestions that many travellers go to.
inline RZStableExperiment &popularBadgeExperiment()
{
    static RZStableExperiment experiment("ios_uf_disambiguation_popular_badge_iphone",
                                         "ios_uf_disambiguation_popular_badge_ipad");
    return experiment;
}

// Searches for what was typed, rather than for its small letters.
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

// Around the traveller, the nearest properties come first.
inline RZStableExperiment &sortByDistanceAroundMeExperiment()
{
    static RZStableExperiment experiment("ios_default_sort_distance_around_me_iphone", {});
    return experiment;
}
