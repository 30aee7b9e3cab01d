/*
 * Declares destination and address texts; the plural one has no arguments listed besides its
 * count.
 */
#pragma once

#include "Core/Localization/LocalizedStrings.h"

inline constexpr LocalizedString<QString> localizedAddressNonAlphabetic{"address_non_alphabetic"_tag};
inline constexpr LocalizedString<QString, QString> localizedHotelIn{"hotel_in"_tag};
inline constexpr LocalizedString<int> localizedNearbyCitiesNum{"nearby_cities_(num)"_tag};
inline constexpr LocalizedPlural<> localizedSrLocNumPropertiesZhcn{"sr_loc_num_properties_zhcn"_tag};
