#pragma once

#include "Platform/Controls/UILabel.h"

// Standard brand styles; each sets the font and the colour.
void styleNavyBody(UILabel &label);
void styleNavyBodyLight(UILabel &label);
void styleNavyTitleLight(UILabel &label);
void styleNavyTitle(UILabel &label);
void styleNavySubtitleLight(UILabel &label);
void styleNavySubtitle(UILabel &label);
void styleBrightBlueBodyMedium(UILabel &label);

// A label with the given font, colour and number of lines (0 for unlimited).
std::shared_ptr<UILabel> styledLabel(const UIFont &font, const QColor &color, int numberOfLines = 1);

// The green "free cancellation" tag.
std::shared_ptr<UILabel> freeCancellationLabel();
