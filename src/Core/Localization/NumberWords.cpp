/*
 * Spells out a number by ICU's rules for the application's language, which are created anew on
 * each call.
 */
#include "Core/Localization/NumberWords.h"

#include "Core/Localization/IcuText.h"
#include "Core/Localization/LanguageLocale.h"

#include <unicode/rbnf.h>

QString numberInWords(int number)
{
    UErrorCode status = U_ZERO_ERROR;
    const icu::Locale locale = icu::Locale::forLanguageTag(currentLanguageLocale().toStdString(), status);
    const icu::RuleBasedNumberFormat format(icu::URBNF_SPELLOUT, locale, status);
    // Locale and rules report to the same status, so a failure of either gives digits instead: "4"
    // for "four".
    if (U_FAILURE(status))
        return QString::number(number);
    icu::UnicodeString words;
    format.format(number, words);
    return fromUnicodeString(words);
}
