/*
 * Copies the attributes that are set in one TextAttributes over those of another, and leaves the
 * rest alone.
 */
#include "Platform/Text/TextAttributes.h"

void TextAttributes::merge(const TextAttributes &others)
{
    const auto take = [this, &others](auto... members) {
        ((others.*members ? void(this->*members = others.*members) : void()), ...);
    };
    // A new attribute has to be added to this list, or merge() ignores it. One set to false or 0
    // counts as set.
    take(&TextAttributes::font, &TextAttributes::color, &TextAttributes::backgroundColor,
         &TextAttributes::paragraphStyle, &TextAttributes::kerning, &TextAttributes::baselineOffset,
         &TextAttributes::underline, &TextAttributes::underlineColor, &TextAttributes::strikethrough,
         &TextAttributes::strikethroughColor, &TextAttributes::shadow, &TextAttributes::link,
         &TextAttributes::attachment, &TextAttributes::writingDirection);
}
