#pragma once

#include "Platform/Text/AttributedString.h"

// Turns the little markup of translated texts into attributes: <b>, <i>, <br/>, <a href="..."> and
// <font color="..." face="..." size="..." font="...">. What isn't well-formed ends the text where it stops being so.
class RZAttributedStringProvider
{
public:
    static AttributedString attributedStringForTag(const QString &markup, const TextAttributes &defaultAttributes);
    static AttributedString attributedStringForTag(const QString &markup, const std::optional<UIFont> &font);
    // Makes a text safe to be put into markup.
    static QString escapeString(const QString &text);
};
