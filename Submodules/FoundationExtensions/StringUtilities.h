#pragma once

#include <QMap>
#include <QStringList>

#include <optional>

// Removes surrounding whitespace, except line breaks.
QString trim(const QString &text);
// Collapses each run of whitespace, including line breaks, to one space.
QString stringByRemovingDoubleSpaces(const QString &text);
QString stringByRemovingNonDigits(const QString &text);
// The first character, which may consist of several code points, in upper case.
QString initialOfName(const QString &name);
// Leaves out the empty ones.
QString joinedNonEmpty(QStringList texts, const QString &separator);
// For searching, never for display: the words in lower case, as they are typed without accents and punctuation.
QString folded(const QString &text);
// The folded text, and the rest of it from each further word on: "L'Aquila" gives "laquila" and "aquila".
QStringList foldedFromEachWord(const QString &text);
// True for digits of any script, and for an empty string.
bool isInteger(const QString &text);

// Returns nullopt for malformed escapes or invalid UTF-8. A plus sign is not decoded.
std::optional<QString> stringURLDecode(const QString &text);
// Parses a query such as "a=1&b=2". Values are decoded, keys are not. The last value of a key wins; an undecodable
// value removes its key.
QMap<QString, QString> parsedURLParams(const QString &query);
