#pragma once

#include "Platform/Text/ParagraphStyle.h"

#include <QString>

// Where the application is read from right to left; elsewhere these change nothing.

// Keeps a name or a price together inside a translated sentence.
QString bidiEnclose(const QString &text);
// Lets a text that begins with a number or a foreign name be read from the right.
QString prefixBidiForString(const QString &text);

// Where texts begin: left, or right.
TextAlignment naturalTextAlignment();
TextAlignment mirroredTextAlignment(TextAlignment alignment);
