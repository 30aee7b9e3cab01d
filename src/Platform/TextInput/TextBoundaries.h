#pragma once

#include "Platform/TextInput/TextRange.h"

enum class TextUnit { Character, Word, Text };

// Where the next or the previous unit ends, seen from a position.
qsizetype boundaryAfter(const QString &text, qsizetype position, TextUnit unit);
qsizetype boundaryBefore(const QString &text, qsizetype position, TextUnit unit);
// The word at a position, or else the closest one before it.
TextRange wordAt(const QString &text, qsizetype position);
// The line around a position, as it was written.
QStringView paragraphAt(const QString &text, qsizetype position);
