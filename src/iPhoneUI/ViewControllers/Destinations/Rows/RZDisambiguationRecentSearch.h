#pragma once

#include "Core/DataModel/Search/RZSearchOptions.h"

// A previously chosen destination with the user's last search for it.
struct RZDisambiguationRecentSearch
{
    // If the search's check-in has passed, only the destination is kept.
    RZDisambiguationRecentSearch(std::shared_ptr<const Location> location, const RZSearchOptions *searchOptions);

    std::shared_ptr<const Location> location;
    std::shared_ptr<const RZSearchOptions> searchOptions;
};
