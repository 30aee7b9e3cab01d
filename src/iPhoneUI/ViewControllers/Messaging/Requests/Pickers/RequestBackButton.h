#pragma once

#include <memory>

class UIButton;

// The arrow that leaves a step of a request.
std::shared_ptr<UIButton> makeRequestBackButton();
