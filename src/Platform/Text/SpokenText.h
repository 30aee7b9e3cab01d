#pragma once

class AttributedString;
class QString;
class UIFont;

// Whether the family's glyphs are icons. Such a font has no capital letters; its small ones spell the icons' names.
bool isIconFont(const QString &family);

// The text as assistive technology reads it: without pictures and the glyphs of icon fonts. `font` applies to the parts
// without one.
QString spokenText(const AttributedString &text, const UIFont &font);
QString spokenText(const AttributedString &text);
