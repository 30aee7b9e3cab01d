#pragma once

#include "Core/Localization/TranslatedStrings.h"

// A text with typed arguments: localizedCityInRegion(region, country). Declare one in the feature that uses it; those
// shared by several features are in Strings/, one header for each translation file.
template <class... Values>
struct LocalizedString
{
    TranslationTag tag;

    QString operator()(const Values &...values) const { return translatedStringForTag(tag, values...); }
};

// Selects the plural form by the first argument.
template <class... Values>
struct LocalizedPlural
{
    TranslationTag tag;

    QString operator()(int count, const Values &...values) const
    {
        return pluralizedStringForTag(tag, count, values...);
    }
};
