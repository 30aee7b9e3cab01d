#pragma once

#include <string_view>

// Variant 1 shows RZHotelsMapViewController in place of HotelResultsMapViewController.
inline constexpr std::string_view newResultsMapExperiment = "ios_uf_new_search_results_map_staged";
