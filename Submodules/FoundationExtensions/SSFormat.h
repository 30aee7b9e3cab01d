#pragma once

#include <QVariantList>

// Fills a translated text. Its placeholders are a dollar sign, the number of the argument (1 to 9) and how to write it:
// "@" as text, "d" as an integer, "f" with two decimals. Numbers that the text leaves out take no argument: the next
// one in use gets it. What is filled in stays as it is, dollar signs and all.
//
//     stringWithSSFormat("$2d nights in $1@", {city, nights})
//
// The conversions "%@", "%d", "%.1f" and "%2$@" are understood as well: texts from the server have them, and a number may
// need its own count of decimals. No other conversion is, and no argument is ever read that isn't there.
QString stringWithSSFormat(const QString &format, const QVariantList &arguments);
