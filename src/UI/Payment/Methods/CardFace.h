#pragma once

#include "Platform/Views/UIView.h"

// A green card with rounded corners, to draw on.
std::shared_ptr<UIView> makeCardFace();
