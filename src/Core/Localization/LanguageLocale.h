#pragma once

#include "Core/Support/LanguageCode.h"

// The locale by which numbers and dates are written in a language, such as "en-GB"; QLocale and ICU read it. Null
// without a language.
QString localeForLanguageCode(const LanguageCode &language);
QString currentLanguageLocale();
inline const QString englishLocale = QStringLiteral("en-GB");
// For numbers, which Arabic texts have in Western digits.
QString currentNumberLocale();
