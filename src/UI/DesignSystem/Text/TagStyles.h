#pragma once

#include "Platform/Text/AttributedString.h"

#include <QMap>

// By the name of the tag; the one without a name is that of the whole text.
using TagStyles = QMap<QString, TextAttributes>;

// Gives what stands between <name> and </name> the style of that name, and takes the tags away.
void applyStyles(AttributedString &text, const TagStyles &styles);
AttributedString attributedStringWithString(const QString &text, const TagStyles &styles);
