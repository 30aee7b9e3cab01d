/*
 * Pairs texts that place an airport, city, district or other area within a larger one with the
 * names they need. None of them varies with a number, so there are no plurals here.
 */
#pragma once

#include "Core/Localization/LocalizedStrings.h"

inline constexpr LocalizedString<QString, QString> localizedAirportIn{"airport_in"_tag};
inline constexpr LocalizedString<QString> localizedAirportInCountry{"airport_in_country"_tag};
inline constexpr LocalizedString<QString> localizedCityIn{"city_in"_tag};
/* Takes the region first and the country second. Both are QString, so swapped arguments would
   still compile. */
inline constexpr LocalizedString<QString, QString> localizedCityInRegion{"city_in_region"_tag};
inline constexpr LocalizedString<QString> localizedDistrictIn{"district_in"_tag};
inline constexpr LocalizedString<QString, QString> localizedIosBbAddressSearchAddress{
    "ios_bb_address_search_address"_tag};
inline constexpr LocalizedString<QString, QString> localizedIosBbAddressSearchLocationAddress{
    "ios_bb_address_search_location_address"_tag};
inline constexpr LocalizedString<QString> localizedIslandIn{"island_in"_tag};
inline constexpr LocalizedString<QString> localizedProvinceIn{"province_in"_tag};
inline constexpr LocalizedString<QString> localizedRegionIn{"region_in"_tag};
