#pragma once

#include <memory>

class UIButton;

// The small cross at the leading edge of cards and panels, to be placed by constraints.
std::shared_ptr<UIButton> panelCloseButton();
