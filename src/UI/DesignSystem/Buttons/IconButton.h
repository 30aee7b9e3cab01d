#pragma once

#include "Platform/Controls/UIButton.h"

// A button that shows one glyph of an icon font. Give it an accessibility label that says what it does.
std::shared_ptr<UIButton> buttonWithCustomFont(const UIFont &font, const QString &iconGlyph,
                                               const QColor &textColor = Qt::black);
// A back arrow with an accessibility label.
std::shared_ptr<UIButton> backButton(const UIFont &iconFont, const QColor &color);
// A close (X) button with an accessibility label.
std::shared_ptr<UIButton> closeButton(const UIFont &iconFont, const QColor &color);
