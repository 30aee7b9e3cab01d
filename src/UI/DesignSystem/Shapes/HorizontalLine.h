#pragma once

#include "Platform/Views/UIView.h"

// For columns: as wide as its superview makes it. See RZSeparatorView for lines of one pixel.
std::shared_ptr<UIView> horizontalLine(const QColor &color, double thickness = 1);
