#pragma once

#include "Platform/Views/UIView.h"

// The white card behind each piece of practical information.
std::shared_ptr<UIView> makePracticalInfoCard();
// The space between a card and the sides of the screen, and between a card and its text.
inline constexpr double practicalInfoMargin = 8, practicalInfoPadding = 16;
