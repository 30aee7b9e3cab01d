#pragma once

#include <QVariantList>

// Fills a translated text. Its placeholders are a dollar sign, the number of the argument (1 to 9) and how to write it:
// "@" as text, "d" as an integer, "f" with two decimals. Numbers that the text leaves out take no argument: the next
// one in use gets it. What is filled in stays as it is, dollar signs and all.
//
//     stringWithSSFormat("$2d nights in $1@", {city, nights})
//
// "%@", "%d", "%.1f" and "%2$@" are understood as well: texts from the server have them, and some numbers need another
// count of decimals. Nothing else is, and no argument is read that isn't there.
QString stringWithSSFormat(const QString &format, const QVariantList &arguments);
