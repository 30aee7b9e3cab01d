#pragma once

#include "Platform/Text/UIContentSizeCategory.h"
#include "Platform/Text/UIFontDescriptor.h"

#include <array>
#include <atomic>
#include <memory>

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

// A font face and size in points. Cheap to copy. The size of some fonts follows the preferred text size, also where
// they are already in use; the views lay out their texts again by themselves.
class UIFont
{
public:
    // Returns a font's size at a preferred text size.
    using SizeRule = double (*)(double usualSize, UIContentSizeCategory textSize);

    UIFont(); // the system font at 17 points
    explicit UIFont(const UIFontDescriptor &descriptor);

    static UIFont systemFont(double size, UIFontWeight weight = UIFontWeight::Regular);
    static UIFont boldSystemFont(double size);
    static UIFont italicSystemFont(double size);
    // These two follow the preferred text size.
    static UIFont preferredFont(UIFontTextStyle style);
    static UIFont scaledFont(const UIFontDescriptor &usual, SizeRule rule);
    // Takes a family or face name ("Open Sans", "OpenSans-Italic"). Returns std::nullopt if there is no such font.
    static std::optional<UIFont> fontWithName(const QString &name, double size);
    // Makes a font file's face available by name.
    static bool registerFile(const QString &path);

    const UIFontDescriptor &fontDescriptor() const { return current().descriptor; }
    const QString &familyName() const { return font_->descriptor.family; }
    double pointSize() const { return current().descriptor.pointSize; }
    // The same face in a fixed size.
    UIFont withSize(double size) const;
    // Another face in the same size, which follows the text size if this font does.
    UIFont withFace(UIFontDescriptor face) const;
    // This font at the present text size, which it keeps.
    UIFont fixed() const { return UIFont(&current()); }

    double ascender() const { return current().ascender; }
    double descender() const { return current().descender; } // below the baseline, thus negative
    double leading() const { return current().leading; }
    double lineHeight() const { return ascender() - descender() + leading(); }
    double capHeight() const { return current().capHeight; }
    double xHeight() const { return current().xHeight; }

    friend bool operator==(const UIFont &, const UIFont &) = default;
    friend size_t qHash(const UIFont &font, size_t seed = 0) { return ::qHash(quintptr(font.font_), seed); }

private:
    struct Font;
    struct Sizes
    {
        SizeRule rule;
        std::array<std::atomic<const Font *>, UIContentSizeCategoryCount> fonts = {}; // made when first used
    };
    struct Font
    {
        UIFontDescriptor descriptor;
        double ascender;
        double descender;
        double leading;
        double capHeight;
        double xHeight;
        std::unique_ptr<Sizes> sizes; // null if the size is fixed
    };

    explicit UIFont(const Font *font) : font_(font) {}
    static const Font *interned(const UIFontDescriptor &descriptor, SizeRule rule);
    const Font &current() const { return font_->sizes ? scaled() : *font_; }
    const Font &scaled() const;

    const Font *font_; // interned per descriptor and rule, never freed
};
