#pragma once

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// A centred, grey, multiline label.
std::shared_ptr<UILabel> centeredLabel(const UIFont &font, const QString &text = {});
