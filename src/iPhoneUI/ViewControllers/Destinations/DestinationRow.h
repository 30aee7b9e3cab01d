#pragma once

#include "iPhoneUI/ViewControllers/Destinations/RZDisambiguationRecentSearch.h"

#include <variant>
#include <vector>

// What a row of the list stands for: a destination, or one with the search that was made for it.
using DestinationRow = std::variant<std::shared_ptr<const Location>, RZDisambiguationRecentSearch>;
using DestinationRows = std::vector<DestinationRow>;

inline std::shared_ptr<const Location> locationOf(const DestinationRow &row)
{
    const auto *search = std::get_if<RZDisambiguationRecentSearch>(&row);
    return search ? search->location : std::get<std::shared_ptr<const Location>>(row);
}
inline std::shared_ptr<const RZSearchOptions> searchOptionsOf(const DestinationRow &row)
{
    const auto *search = std::get_if<RZDisambiguationRecentSearch>(&row);
    return search ? search->searchOptions : nullptr;
}
