#pragma once

#include "UI/DesignSystem/Labels/RZUILabel.h"

// Whether the rows of the property page use their uniform label style.
bool usesConsistentLabels();
// A score in white on bright blue.
std::shared_ptr<RZUILabel> makeScorePill(const UIFont &font);
