#pragma once

#include <QMap>
#include <QString>

#include <optional>

// Without the white space around it; line breaks stay.
QString trim(const QString &text);
// Each run of white space, line breaks included, becomes one blank.
QString stringByRemovingDoubleSpaces(const QString &text);
QString stringByRemovingNonDigits(const QString &text);
// As texts are compared when somebody looks for one: without case, accents and the like.
QString folded(const QString &text);
// Digits of any script, or none at all.
bool isInteger(const QString &text);

// Nothing when the escapes are broken or don't make up UTF-8. A plus sign stays one.
std::optional<QString> stringURLDecode(const QString &text);
// Of a query such as "a=1&b=2": the values decoded, the keys as they stand. The last value of a key holds, and one that
// can't be decoded takes its key away.
QMap<QString, QString> parsedURLParams(const QString &query);
