#pragma once

#include "Core/Localization/TranslationTag.h"

#include <array>

// The names of the price buckets, which are counted from 1.
inline constexpr std::array priceBucketNames{
    "ios_profile_price_range_option_budget"_tag,    "ios_profile_price_range_option_economy"_tag,
    "ios_profile_price_range_option_mid_range"_tag, "ios_profile_price_range_option_deluxe"_tag,
    "ios_profile_price_range_option_premium"_tag,
};
