#pragma once

#include "Platform/Text/AttributedString.h"

// Parses the markup in translations into attributes: <b>, <i>, <br/>, <a href="..."> and <font color="..." face="..."
// size="..." font="...">. Parsing stops at the first malformed element.
class RZAttributedStringProvider
{
public:
    static AttributedString attributedStringForTag(const QString &markup, const TextAttributes &defaultAttributes);
    static AttributedString attributedStringForTag(const QString &markup, const std::optional<UIFont> &font);
    // Escapes text for use in markup.
    static QString escapeString(const QString &text);
};
