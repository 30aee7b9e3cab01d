#pragma once

#include "Platform/Controls/UILabel.h"

// Centres the named image and the text side by side in the view.
void centerIconAndText(UIView &view, const QString &iconName, const std::shared_ptr<UILabel> &text, double spacing);
