#pragma once

#include <QString>

// Appends a value to the part of a text before it. A Hebrew preposition, written with a hyphen in the text, is one word
// with a Hebrew name and keeps the hyphen before a Latin name or a number: "בחיפה", but "ב-Delft".
void appendValue(QString &text, const QString &value);
