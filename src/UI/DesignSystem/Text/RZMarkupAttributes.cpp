/*
 * Keeps bold and italic as flags beside the attributes and fits the font to them when a flag
 * changes or setFontWithName() runs. A plain setFont() leaves the new font as it is until then.
 */
#include "UI/DesignSystem/Text/RZMarkupAttributes.h"

void RZMarkupAttributes::setBold(bool bold)
{
    if (std::exchange(isBold_, bold) != bold)
        applyTraits();
}

void RZMarkupAttributes::setItalic(bool italic)
{
    if (std::exchange(isItalic_, italic) != italic)
        applyTraits();
}

void RZMarkupAttributes::setFontWithName(const QString &name, double size)
{
    const std::optional<UIFont> &font = attributes_.font;
    if (!name.isEmpty()) {
        const UIFont before = font.value_or(UIFont());
        const auto named = UIFont::fontWithName(name, size > 0 ? size : before.pointSize());
        // Without a size, the previous font takes over the new face and so keeps its own size.
        attributes_.font = named && size <= 0 ? before.withFace(named->fontDescriptor()) : named;
    } else if (font && size > 0)
        attributes_.font = font->withSize(size);
    applyTraits();
}

void RZMarkupAttributes::applyTraits()
{
    // The flags stay set, so a font given later can still receive them.
    if (!attributes_.font)
        return;
    const unsigned traits = (isItalic_ ? UIFontTraitItalic : 0u) | (isBold_ ? UIFontTraitBold : 0u);
    const UIFontDescriptor &descriptor = attributes_.font->fontDescriptor();
    if (descriptor.symbolicTraits() == traits)
        return;
    // If there is no face with these traits, the font stays unchanged.
    if (const auto changed = descriptor.withSymbolicTraits(traits))
        attributes_.font = attributes_.font->withFace(*changed);
}
