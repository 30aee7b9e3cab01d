#pragma once

#include "Core/Localization/ResvanaI18N.h"
#include "Core/Localization/TranslationTag.h"
#include "FoundationExtensions/SSFormat.h"

// Puts the values in the places that the text has for them ("$1@", "$2d"). Without values it stays as it is.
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

// The same in the form for the number, which takes the place of whatever the text has in braces ("{nights} nights").
// Where it is the only value, "$1d" stands for it, too.
template <class... Values>
QString pluralizedStringForTag(TranslationTagArgument tag, qint64 number, const Values &...values)
{
    const QString text = ResvanaI18N::instance()->pluralizedTranslationForTag(tag.text(), number);
    if constexpr (sizeof...(Values) == 0)
        return withValues(text, number);
    else
        return withValues(text, values...);
}
