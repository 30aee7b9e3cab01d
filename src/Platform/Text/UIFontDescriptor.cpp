/*
 * Maps weight and slant to trait bits, and finds the face of a family that has the requested
 * traits.
 */
#include "Platform/Text/UIFontDescriptor.h"

#include "Platform/Text/FontBook.h"

unsigned UIFontDescriptor::symbolicTraits() const
{
    return isItalic * UIFontTraitItalic | (weight >= UIFontWeight::Semibold) * UIFontTraitBold;
}

std::optional<UIFontDescriptor> UIFontDescriptor::withSymbolicTraits(unsigned traits) const
{
    const unsigned changed = symbolicTraits() ^ traits;
    if (!changed)
        return *this;
    UIFontDescriptor descriptor = *this;
    // A named style belongs to the old face.
    descriptor.style.clear();
    descriptor.isItalic = traits & UIFontTraitItalic;
    // Weight changes only if the bold bit does: Light made italic stays Light, and Semibold
    // already counts as bold.
    if (changed & UIFontTraitBold)
        descriptor.weight = traits & UIFontTraitBold ? UIFontWeight::Bold : UIFontWeight::Regular;
    return FontBook::has(descriptor) ? std::optional(descriptor) : std::nullopt;
}
