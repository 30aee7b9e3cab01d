#pragma once

#include "Platform/Controls/UIButton.h"

std::shared_ptr<UIButton> makePropertyPostButton(const QString &title);
// Marks an area for input.
void addThinFrame(UIView &view);
