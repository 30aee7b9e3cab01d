#pragma once

class AttributedString;
class QString;

// The text as assistive technology reads it: without the glyphs of icon fonts.
QString spokenText(const AttributedString &text);
