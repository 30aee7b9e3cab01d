#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Controls/UILabel.h"

// One glyph of an icon font: a character, or a name such as "ricon-heart". Assistive technology passes it over.
std::shared_ptr<UILabel> labelWithCustomFont(const UIFont &font, const QString &iconGlyph,
                                             const QColor &textColor = Qt::black);
// What the label looks like, as sharp as the screen.
UIImage imageFromIcon(const UILabel &label);
// What assistive technology can read of a text that has such glyphs in it.
QString textWithoutIcons(const AttributedString &text);
