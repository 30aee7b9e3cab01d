#pragma once

#include "Platform/Text/ParagraphStyle.h"

#include <QString>

// These have an effect only in right-to-left languages.

// Keeps a name or a price together inside a translated sentence.
QString bidiEnclose(const QString &text);
// Keeps the groups of a telephone number or of coordinates in their order.
QString keptLeftToRight(const QString &text);
// Forces right-to-left direction for a text that starts with a number or a left-to-right name.
QString prefixBidiForString(const QString &text);

// Goes between the parts of an address or of a list. Arabic has a comma of its own.
QString listSeparator();

// Where texts begin: left, or right.
TextAlignment naturalTextAlignment();
TextAlignment mirroredTextAlignment(TextAlignment alignment);
