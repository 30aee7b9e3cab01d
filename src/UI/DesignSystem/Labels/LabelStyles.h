#pragma once

#include "Platform/Controls/UILabel.h"

// The brand's usual texts: each sets the font and the colour.
void styleNavyBody(UILabel &label);
void styleNavyBodyLight(UILabel &label);
void styleNavyTitleLight(UILabel &label);
void styleNavyTitle(UILabel &label);
void styleNavySubtitleLight(UILabel &label);
void styleNavySubtitle(UILabel &label);
void styleBrightBlueBodyMedium(UILabel &label);

// For everything else: a label that has both already, and wraps into that many lines (0 for all that it needs).
std::shared_ptr<UILabel> styledLabel(const UIFont &font, const QColor &color, int numberOfLines = 1);

// The green tag of a room that can be given back without costs.
std::shared_ptr<UILabel> freeCancellationLabel();
