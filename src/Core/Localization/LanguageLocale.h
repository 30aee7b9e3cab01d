#pragma once

#include "Core/Support/LanguageCode.h"

#include <QDate>

// The QLocale and ICU locale name for a language, such as "en-GB". Null for an empty language.
QString localeForLanguageCode(const LanguageCode &language);
QString currentLanguageLocale();
inline const QString englishLocale = QStringLiteral("en-GB");
// For numbers, which Arabic texts have in Western digits.
QString currentNumberLocale();
// Depends on the application's language.
bool isWeekend(QDate day);
