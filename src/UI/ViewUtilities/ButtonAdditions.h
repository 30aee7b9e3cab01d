#pragma once

#include "Platform/Controls/UIButton.h"

// Without a colour the state has no background of its own.
void setBackgroundColor(UIButton &button, const std::optional<QColor> &color, unsigned state);
// What a tap does, in place of the command before it. Other actions of the button stay.
void setCommand(UIButton &button, std::function<void()> command);
