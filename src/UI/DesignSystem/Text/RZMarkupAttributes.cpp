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
    const double newSize = size > 0 ? size : font ? font->pointSize() : UIFont().pointSize();
    if (!name.isEmpty())
        attributes_.font = UIFont::fontWithName(name, newSize);
    else if (font && size > 0)
        attributes_.font = font->withSize(size);
    applyTraits();
}

void RZMarkupAttributes::applyTraits()
{
    if (!attributes_.font)
        return;
    const unsigned traits = (isItalic_ ? UIFontTraitItalic : 0u) | (isBold_ ? UIFontTraitBold : 0u);
    const UIFontDescriptor &descriptor = attributes_.font->fontDescriptor();
    if (descriptor.symbolicTraits() == traits)
        return;
    if (const auto changed = descriptor.withSymbolicTraits(traits))
        attributes_.font = UIFont(*changed);
}
