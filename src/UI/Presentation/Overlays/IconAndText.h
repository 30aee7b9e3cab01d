#pragma once

#include "Platform/Controls/UILabel.h"

// Puts the picture of that name and the text beside each other in the middle of the view.
void centerIconAndText(UIView &view, const QString &iconName, const std::shared_ptr<UILabel> &text, double spacing);
