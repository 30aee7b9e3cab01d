#pragma once

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// A grey text of any length in the middle of its card.
std::shared_ptr<UILabel> centeredLabel(const UIFont &font, const QString &text = {});
