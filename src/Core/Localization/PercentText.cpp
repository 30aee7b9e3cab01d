/*
 * Formats a percentage in the number locale, then protects the order of sign and digits for
 * right-to-left texts.
 */
#include "Core/Localization/PercentText.h"

#include "Core/Localization/IcuText.h"
#include "Core/Localization/LanguageLocale.h"
#include "Core/Localization/RightToLeftText.h"

#include <unicode/numberformatter.h>

QString percentText(double percentage, int mostDecimals)
{
    using namespace icu::number;
    UErrorCode status = U_ZERO_ERROR;
    // The unit adds the sign without multiplying, so ten percent is passed as 10, not 0.1. ICU
    // rounds halves to even: 12.5 without decimals gives "12%".
    const auto text = NumberFormatter::withLocale(icu::Locale(currentNumberLocale().toLatin1().constData()))
                          .unit(icu::MeasureUnit::getPercent())
                          .precision(Precision::maxFraction(mostDecimals))
                          .formatDouble(percentage, status)
                          .toString(status);
    return keptLeftToRight(fromUnicodeString(text));
}
