#pragma once

#include "Platform/Text/UIFont.h"

#include <QFont>

// The available font faces and their QFonts.
class FontBook
{
public:
    // For a size of one point.
    struct Metrics
    {
        double ascender;
        double descender;
        double leading;
        double capHeight;
        double xHeight;
    };

    static QString systemFamily();
    static bool add(const QString &path);
    static std::optional<UIFontDescriptor> find(const QString &name);
    static bool has(const UIFontDescriptor &face);
    static Metrics metrics(const UIFontDescriptor &face);

    // Sets the application's language, such as "ja" or "zh-Hant", which selects the glyph variants of shared CJK
    // characters. Chinese, Japanese and Korean texts use no thin faces.
    static void setLanguage(const QString &language);
    // Another one for each language with its own fonts.
    static const void *languageKey();

    // Qt rounds the sizes of fonts to whole units, so texts are laid out in units finer than a point.
    static constexpr int unitsPerPoint = 8;
    static QFont qtFont(const UIFont &font);
    static QFont qtEmojiFont(const UIFont &font);
};
