/*
 * Copies ICU text into a QString; both hold UTF-16, so nothing is converted.
 */
#pragma once

#include <QString>

#include <unicode/unistr.h>

inline QString fromUnicodeString(const icu::UnicodeString &text)
{
    return QStringView(text.getBuffer(), text.length()).toString();
}
