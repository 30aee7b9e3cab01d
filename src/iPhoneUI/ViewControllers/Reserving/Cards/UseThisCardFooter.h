#pragma once

#include "Platform/Views/UIView.h"

// A table footer with the button that confirms a new card.
std::shared_ptr<UIView> makeUseThisCardFooter(std::function<void()> action);
