#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Controls/UILabel.h"

// One icon font glyph: a character, or a name such as "ricon-heart". Hidden from accessibility.
std::shared_ptr<UILabel> labelWithCustomFont(const UIFont &font, const QString &iconGlyph,
                                             const QColor &textColor = Qt::black);
// Renders the label at the screen's scale.
UIImage imageFromIcon(const UILabel &label);
// A glyph of the application's icon font as an image.
UIImage iconImage(const QString &glyph, double size, const QColor &color = Qt::black);
