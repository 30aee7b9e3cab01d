#pragma once

#include "Core/Support/LanguageCode.h"

#include <QDate>
#include <QLocale>

// The QLocale and ICU locale name for a language, such as "en-GB". Null for an empty language.
QString localeForLanguageCode(const LanguageCode &language);
QString currentLanguageLocale();
inline const QString englishLocale = QStringLiteral("en-GB");
// For numbers, which Arabic texts have in Western digits.
QString currentNumberLocale();
// Decides which day begins the week, and which days are the weekend. A device without a region follows the
// application's language.
QLocale weekLocale();
bool isWeekend(QDate day);
