#pragma once

#include "Platform/Views/UIView.h"

class UIFont;

// What a guide offers, the most important first: each an icon above its caption.
inline constexpr size_t guideSellingPointCount = 9;
std::shared_ptr<UIView> guideSellingPointView(size_t index, const UIFont &font, const QColor &color);
