#pragma once

#include "Core/Localization/ResvanaI18N.h"
#include "Core/Localization/TranslationTag.h"
#include "FoundationExtensions/SSFormat.h"

// Substitutes the values for the placeholders ("$1@", "$2d"). Without values, returns the text unchanged.
template <class... Values>
QString withValues(const QString &text, const Values &...values)
{
    if constexpr (sizeof...(Values) == 0)
        return text;
    else
        return stringWithSSFormat(text, {QVariant(values)...});
}

// The text of a tag in the application's language: translatedStringForTag("city_in_region", region, country).
template <class... Values>
QString translatedStringForTag(TranslationTagArgument tag, const Values &...values)
{
    return withValues(ResvanaI18N::instance()->translationForTag(tag.text()), values...);
}

// Like translatedStringForTag(), with the plural form for the number, which replaces the placeholder in braces
// ("{nights} nights"). If it is the only value, it also replaces "$1d".
template <class... Values>
QString pluralizedStringForTag(TranslationTagArgument tag, qint64 number, const Values &...values)
{
    const QString text = ResvanaI18N::instance()->pluralizedTranslationForTag(tag.text(), number);
    if constexpr (sizeof...(Values) == 0)
        return withValues(text, number);
    else
        return withValues(text, values...);
}
