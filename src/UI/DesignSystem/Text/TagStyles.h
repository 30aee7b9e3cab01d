#pragma once

#include "Platform/Text/AttributedString.h"

#include <QMap>

// Keyed by tag name; the empty name styles the whole text.
using TagStyles = QMap<QString, TextAttributes>;

// Applies each style to the text between <name> and </name>, and removes the tags.
void applyStyles(AttributedString &text, const TagStyles &styles);
AttributedString attributedStringWithString(const QString &text, const TagStyles &styles);
