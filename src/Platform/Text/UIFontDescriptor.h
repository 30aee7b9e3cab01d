#pragma once

#include <QHash>
#include <QString>

#include <optional>

enum class UIFontWeight {
    UltraLight = 100,
    Thin = 200,
    Light = 300,
    Regular = 400,
    Medium = 500,
    Semibold = 600,
    Bold = 700,
    Heavy = 800,
    Black = 900,
};

enum UIFontTraits : unsigned {
    UIFontTraitItalic = 1,
    UIFontTraitBold = 2,
};

// The attributes that select a font.
struct UIFontDescriptor
{
    QString family;
    QString style = {}; // for faces that weight and slant don't tell apart, such as condensed ones
    UIFontWeight weight = UIFontWeight::Regular;
    bool isItalic = false;
    double pointSize = 0;

    unsigned symbolicTraits() const;
    // std::nullopt if the family has no such face.
    std::optional<UIFontDescriptor> withSymbolicTraits(unsigned traits) const;

    friend bool operator==(const UIFontDescriptor &, const UIFontDescriptor &) = default;
    friend size_t qHash(const UIFontDescriptor &font, size_t seed = 0)
    {
        return qHashMulti(seed, font.family, font.style, int(font.weight), font.isItalic, font.pointSize);
    }
};
