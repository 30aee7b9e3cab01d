#pragma once

#include "Platform/Text/UIFontDescriptor.h"

enum class UIFontTextStyle {
    Title1,
    Title2,
    Title3,
    Headline,
    Subheadline,
    Body,
    Callout,
    Footnote,
    Caption1,
    Caption2,
};

// A font face and size in points. Cheap to copy.
class UIFont
{
public:
    UIFont(); // the system font at 17 points
    explicit UIFont(const UIFontDescriptor &descriptor);

    static UIFont systemFont(double size, UIFontWeight weight = UIFontWeight::Regular);
    static UIFont boldSystemFont(double size);
    static UIFont italicSystemFont(double size);
    // Follows the preferred content size.
    static UIFont preferredFont(UIFontTextStyle style);
    // Takes a family or face name ("Open Sans", "OpenSans-Italic"). Returns std::nullopt if there is no such font.
    static std::optional<UIFont> fontWithName(const QString &name, double size);
    // Makes a font file's face available by name.
    static bool registerFile(const QString &path);

    const UIFontDescriptor &fontDescriptor() const { return font_->descriptor; }
    const QString &familyName() const { return font_->descriptor.family; }
    double pointSize() const { return font_->descriptor.pointSize; }
    UIFont withSize(double size) const;

    double ascender() const { return font_->ascender; }
    double descender() const { return font_->descender; } // below the baseline, thus negative
    double leading() const { return font_->leading; }
    double lineHeight() const { return font_->ascender - font_->descender + font_->leading; }
    double capHeight() const { return font_->capHeight; }
    double xHeight() const { return font_->xHeight; }

    friend bool operator==(const UIFont &, const UIFont &) = default;
    friend size_t qHash(const UIFont &font, size_t seed = 0) { return ::qHash(quintptr(font.font_), seed); }

private:
    struct Font
    {
        UIFontDescriptor descriptor;
        double ascender;
        double descender;
        double leading;
        double capHeight;
        double xHeight;
    };

    const Font *font_; // interned per descriptor, never freed
};
