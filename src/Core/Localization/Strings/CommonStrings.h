/*
 * Declares general texts, with the types of their arguments part of each constant's type.
 */
#pragma once

#include "Core/Localization/LocalizedStrings.h"

inline constexpr LocalizedString<QString> localizedLastUpdate{"last_update"_tag};
inline constexpr LocalizedString<QString, QString> localizedResvanaformFieldnameOptional{
    "resvanaform_fieldname_optional"_tag};
