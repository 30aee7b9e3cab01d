#pragma once

#include "Core/Localization/ResvanaI18N.h"
#include "Core/Localization/TranslationTag.h"
#include "FoundationExtensions/SSFormat.h"

// The text of a tag in the application's language. With values, its placeholders ("$1@", "$2d") take them:
// translatedStringForTag("city_in_region", region, country).
template <class... Values>
QString translatedStringForTag(TranslationTagArgument tag, const Values &...values)
{
    const QString text = ResvanaI18N::instance()->translationForTag(tag.text());
    if constexpr (sizeof...(Values) == 0)
        return text;
    else
        return stringWithSSFormat(text, {QVariant(values)...});
}

// The same in the form for the number, which stands where the text says "{nights}" or the like.
template <class... Values>
QString pluralizedStringForTag(TranslationTagArgument tag, qint64 number, const Values &...values)
{
    const QString text = ResvanaI18N::instance()->pluralizedTranslationForTag(tag.text(), number);
    if constexpr (sizeof...(Values) == 0)
        return text;
    else
        return stringWithSSFormat(text, {QVariant(values)...});
}
