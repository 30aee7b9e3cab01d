/*
 * Lets one list mix plain destinations with recent searches, and reads the location and search
 * options of either kind through the same two functions.
 */
#pragma once

#include "iPhoneUI/ViewControllers/Destinations/Rows/RZDisambiguationRecentSearch.h"

#include <variant>
#include <vector>

// A row's model: a destination or a recent search.
using DestinationRow = std::variant<std::shared_ptr<const Location>, RZDisambiguationRecentSearch>;
using DestinationRows = std::vector<DestinationRow>;

inline std::shared_ptr<const Location> locationOf(const DestinationRow &row)
{
    const auto *search = std::get_if<RZDisambiguationRecentSearch>(&row);
    return search ? search->location : std::get<std::shared_ptr<const Location>>(row);
}
inline std::shared_ptr<const RZSearchOptions> searchOptionsOf(const DestinationRow &row)
{
    // Null for a plain destination, which therefore has no search options.
    const auto *search = std::get_if<RZDisambiguationRecentSearch>(&row);
    return search ? search->searchOptions : nullptr;
}
