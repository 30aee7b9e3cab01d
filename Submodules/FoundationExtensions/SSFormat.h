#pragma once

#include <QVariantList>

// Formats a translated string. A placeholder is a dollar sign, the argument number (1 to 9) and a conversion: "@" for a
// string, "d" for an integer, "f" for two decimals. Numbers that the format skips consume no argument. Substituted
// values are not scanned for placeholders.
//
//     stringWithSSFormat("$2d nights in $1@", {city, nights})
//
// "%@", "%d", "%.1f" and "%2$@" are also supported, for server strings and other precisions. No other conversion is,
// and missing arguments are never read.
QString stringWithSSFormat(const QString &format, const QVariantList &arguments);
