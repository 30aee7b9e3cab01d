#pragma once

#include "Core/DataModel/Search/RZSearchOptions.h"

// A destination chosen earlier, with the traveller's last search for it.
struct RZDisambiguationRecentSearch
{
    // Of a search whose check-in has passed, only the destination is left.
    RZDisambiguationRecentSearch(std::shared_ptr<const Location> location, const RZSearchOptions *searchOptions);

    std::shared_ptr<const Location> location;
    std::shared_ptr<const RZSearchOptions> searchOptions;
};
