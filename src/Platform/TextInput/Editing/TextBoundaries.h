#pragma once

#include "Platform/TextInput/Editing/TextRange.h"

enum class TextUnit { Character, Word, Text };

// The next or previous unit boundary from a position.
qsizetype boundaryAfter(const QString &text, qsizetype position, TextUnit unit);
qsizetype boundaryBefore(const QString &text, qsizetype position, TextUnit unit);
// The word at a position, or else the closest one before it.
TextRange wordAt(const QString &text, qsizetype position);
// The paragraph that contains a position.
QStringView paragraphAt(const QString &text, qsizetype position);
