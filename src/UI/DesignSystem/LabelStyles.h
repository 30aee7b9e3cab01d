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

// The green tag of a room that can be given back without costs.
std::shared_ptr<UILabel> freeCancellationLabel();
