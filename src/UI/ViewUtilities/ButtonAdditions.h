#pragma once

#include "Platform/Controls/UIButton.h"

// Nullopt removes the state's background.
void setBackgroundColor(UIButton &button, const std::optional<QColor> &color, unsigned state);
// Sets the tap handler, replacing the previous command. The button's other actions are kept.
void setCommand(UIButton &button, std::function<void()> command);
// Left, or right in a right-to-left layout.
void alignContentToLeadingEdge(UIButton &button);
